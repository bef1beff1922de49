import './dashboard.css';
import { drawIcons } from '../pages/icons';
import { startActivity } from './activity-card';
import { startBlockedCard } from './blocked-card';
import { startFilm } from './film';
import { startFooter } from './footer';
import { startHero } from './hero';
import { startLockInCard } from './lock-in-card';
import { startLockTitle } from './lock-title';
import { startMealCard } from './meal-card';
import { refresh, render } from './page-state';
import { startTimelapses } from './timelapses-card';

drawIcons();
startHero();
startLockTitle();
startLockInCard();
startBlockedCard();
startFilm();
tarnwick.onUpdate(render);
void refresh().then(() => {
  startFooter();
  startActivity();
  startMealCard();
  startTimelapses();
});

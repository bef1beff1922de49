/*
 * Starts the parts of the dashboard: some at once, so that they are there for the first answer and
 * for updates, the footer and three more cards after the first refresh.
 */
import './dashboard.css';
import { drawIcons } from '../pages/icons';
import { startActivityCard } from './activity-card';
import { startBlockedCard } from './blocked-card';
import { startFilmSwitches } from './film-switches';
import { startFooter } from './footer';
import { startHero } from './hero';
import { startLockInCard } from './lock-in-card';
import { startLockTitle } from './lock-title';
import { startMealCard } from './meal-card';
import { refresh, render } from './page-state';
import { startTimelapsesCard } from './timelapses-card';

drawIcons();
startHero();
startLockTitle();
startLockInCard();
startBlockedCard();
startFilmSwitches();
tarnwick.onUpdate(render);
void refresh().then(() => {
  startFooter();
  startActivityCard();
  startMealCard();
  startTimelapsesCard();
});

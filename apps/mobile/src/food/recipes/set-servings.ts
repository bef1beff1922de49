import { thisWeek } from '../fuel/days';
import { useFuel } from '../fuel/fuel-store';
import { withServings } from './recipe-week';
import { keepTicks, weekGroceries } from './week-ticks';

/** How many servings of a recipe are cooked this week; none takes it off. */
export async function setServings(recipeId: string, servings: number): Promise<void> {
  // The week is saved as a whole: what else is planned has to be known first.
  if (useFuel.getState().week?.weekStart !== thisWeek()) await useFuel.getState().loadWeek();
  const { week, saveWeek } = useFuel.getState();
  if (!week) throw new Error('Nobody is signed in');
  const before = weekGroceries();
  const saving = saveWeek(withServings(week, recipeId, servings));
  const shown = weekGroceries();
  keepTicks(before);
  try {
    await saving;
  } catch (error) {
    keepTicks(shown);
    throw error;
  }
}

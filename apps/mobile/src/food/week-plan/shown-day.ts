import { type DayDate, localDay, type Meal, mealWeekday, mealWeekOrder } from '@brovik/shared';

import { mealsOn } from '../plan/meals';
import { mealDate } from '../plan/weeks';

/** The day that the home shows: the picked one, else today, else the first; none without meals. */
export function shownDay(
  week: DayDate,
  meals: readonly Meal[],
  picked: number | undefined,
  today = localDay(),
): number | undefined {
  const days = mealWeekOrder(mealWeekday(week)).filter((day) => mealsOn(meals, day).length > 0);
  const now = days.find((day) => mealDate(week, day) === today);
  return picked !== undefined && days.includes(picked) ? picked : (now ?? days[0]);
}

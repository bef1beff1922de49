import type { Meal, MealPlan } from './plan-records';
import { mealDayOffset, mealDaysSincePrep, mealWeekday, mealWeekOrder, SUNDAY } from './weekdays';

const FRIDGE_DAYS = 3;

export interface ThawNight {
  /** Evenings since the week opened: 0 is its first, -1 the one before. */
  night: number;
  /** The one or two weekdays whose meals come out of the freezer then. */
  days: number[];
}

export interface FreezerPlan {
  /** A day is in both when some of its meals keep until then and others don't. */
  fridge: number[];
  freezer: number[];
  thaw: ThawNight[];
}

type Prepped = Pick<MealPlan, 'weekStart' | 'prep'>;

/** Whether a batch's portions for a day wait in the freezer: in the fridge they wouldn't keep until then. */
export const mealIsFrozen = (
  { weekStart, prep }: Prepped,
  { freezes, fridgeDays = FRIDGE_DAYS }: Pick<Meal, 'freezes' | 'fridgeDays'>,
  day: number,
): boolean =>
  freezes !== false && mealDaysSincePrep(day, prep?.day ?? SUNDAY, mealWeekday(weekStart)) > fridgeDays;

/** Which days' batch meals wait in the fridge or in the freezer, and when to thaw them. */
export function mealFreezerPlan(plan: Prepped & Pick<MealPlan, 'meals'>): FreezerPlan {
  const opens = mealWeekday(plan.weekStart);
  const position = (day: number) => mealDayOffset(day, opens);
  const daysWith = (frozen: boolean) =>
    mealWeekOrder(opens).filter((day) =>
      plan.meals.some((meal) => meal.days?.includes(day) && mealIsFrozen(plan, meal, day) === frozen),
    );

  const freezer = daysWith(true);
  const thaw: ThawNight[] = [];
  for (const day of freezer) {
    const last = thaw.at(-1);
    // Two days in a row come out together, the evening before the first.
    if (last?.days.length === 1 && position(day) === last.night + 2) last.days.push(day);
    else thaw.push({ night: position(day) - 1, days: [day] });
  }
  return { fridge: daysWith(false), freezer, thaw };
}

import type { MealPlan } from './plan-records';
import { mealDayOffset, mealDaysSincePrep, mealWeekday, SUNDAY } from './weekdays';

const FRIDGE_DAYS = 3;

export interface ThawNight {
  /** Evenings since the week opened: 0 is its first, -1 the one before. */
  night: number;
  /** The one or two weekdays whose meals come out of the freezer then. */
  days: number[];
}

export interface FreezerPlan {
  fridge: number[];
  freezer: number[];
  thaw: ThawNight[];
}

/** Which days' batch meals wait in the fridge or in the freezer, and when to thaw them. */
export function mealFreezerPlan(plan: Pick<MealPlan, 'weekStart' | 'prep' | 'meals'>): FreezerPlan {
  const prepDay = plan.prep?.day ?? SUNDAY;
  const opens = mealWeekday(plan.weekStart);
  const position = (day: number) => mealDayOffset(day, opens);

  const fridge = new Set<number>();
  const batchDays = new Set<number>();
  for (const { days = [], freezes, fridgeDays = FRIDGE_DAYS } of plan.meals) {
    for (const day of days) {
      batchDays.add(day);
      if (freezes === false || mealDaysSincePrep(day, prepDay, opens) <= fridgeDays) fridge.add(day);
    }
  }

  const ordered = [...batchDays].sort((a, b) => position(a) - position(b));
  const freezer = ordered.filter((day) => !fridge.has(day));
  const thaw: ThawNight[] = [];
  for (const day of freezer) {
    const last = thaw.at(-1);
    // Two days in a row come out together, the evening before the first.
    if (last?.days.length === 1 && position(day) === last.night + 2) last.days.push(day);
    else thaw.push({ night: position(day) - 1, days: [day] });
  }
  return { fridge: ordered.filter((day) => fridge.has(day)), freezer, thaw };
}

import { FUEL_SLOTS, type FuelSlot } from '../meal-planning/food-tables';
import type { FuelMealLog } from './meal-records';

/** The meal that people have at this hour. */
export function slotForHour(hour: number): FuelSlot {
  if (hour < 4) return 'snack';
  if (hour < 11) return 'breakfast';
  if (hour < 16) return 'lunch';
  return hour < 22 ? 'dinner' : 'snack';
}

const NOON = 12;

export function mealSlot(meal: Pick<FuelMealLog, 'createdAt'> & { slot?: string }): FuelSlot {
  const hour = new Date(meal.createdAt).getHours();
  return FUEL_SLOTS.find((slot) => slot === meal.slot) ?? slotForHour(Number.isNaN(hour) ? NOON : hour);
}

/** The day's calories, with those that exercise burned if the user counts them. */
export function kcalTargetWithBurned(target: number, burned: number | undefined, counts: boolean): number {
  return counts && burned !== undefined && burned > 0 ? Math.round(target + burned) : target;
}

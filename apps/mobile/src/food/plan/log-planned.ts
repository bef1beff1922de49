import {
  type DayDate,
  type FuelLogMealRequest,
  type FuelMealLog,
  hasMicros,
  localDay,
  type Meal,
} from '@brovik/shared';

import { useFuel } from '../fuel/fuel-store';
import { eatenOn, slotOf } from './meals';
import { mealDate } from './weeks';

/** One serving of a planned meal for the diary, on the latest of its days that has come. */
export function plannedServing(meal: Meal, weekStart: DayDate, today = localDay()): FuelLogMealRequest {
  const dates = eatenOn(meal).map((day) => mealDate(weekStart, day));
  const { name, perServing, micros } = meal;
  const { kcal, proteinG, carbsG, fatG } = perServing;
  return {
    date:
      dates
        .filter((date) => date <= today)
        .sort()
        .at(-1) ?? today,
    slot: slotOf(meal),
    source: 'plan',
    name,
    kcal: Math.round(kcal),
    proteinG: Math.round(proteinG),
    carbsG: Math.round(carbsG),
    fatG: Math.round(fatG),
    foodKey: `plan:${name.toLowerCase()}`,
    ...(micros && hasMicros(micros) && { items: [{ name, ...perServing, ...micros }] }),
  };
}

/** Logs one serving of a planned meal as eaten. */
export const logPlanned = (meal: Meal, weekStart: DayDate): Promise<FuelMealLog> =>
  useFuel.getState().log(plannedServing(meal, weekStart));

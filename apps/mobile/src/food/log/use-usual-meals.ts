import type { DayDate, FuelSlot, FuelUsualMeal } from '@brovik/shared';
import { useEffect, useState } from 'react';

import { fuelApi } from '../fuel/fuel-api';

/** What the user usually has in a slot; nothing while that is being asked. */
export function useUsualMeals(slot: FuelSlot, day: DayDate): readonly FuelUsualMeal[] | undefined {
  const [found, setFound] = useState<{ slot: FuelSlot; meals: FuelUsualMeal[] }>();
  useEffect(() => {
    let isCurrent = true;
    const show = (meals: FuelUsualMeal[]) => isCurrent && setFound({ slot, meals });
    fuelApi.usual(slot, new Date().getHours(), day).then(
      ({ meals }) => show(meals),
      () => show([]),
    );
    return () => {
      isCurrent = false;
    };
  }, [slot, day]);
  return found?.slot === slot ? found.meals : undefined;
}

import type { NutritionDay } from '@brovik/shared';
import { useMemo } from 'react';

import { useStore } from '@/store';
import { useFresh } from '@/store/use-fresh';

import { forgetLostMeals } from '../fuel/fuel-api';
import { useFuel } from '../fuel/fuel-store';
import { withUnderway } from '../fuel/underway';

/** Today, also with the meals that are still on their way. */
export function useThisDay(): NutritionDay | null {
  const record = useStore((state) => state.nutritionDay);
  const underway = useFuel((fuel) => fuel.underway);
  return useMemo(() => record && withUnderway(record, underway), [record, underway]);
}

export async function readToday(): Promise<void> {
  if (await useStore.getState().refreshNutrition()) forgetLostMeals();
}

/** Reads the day each time its screen comes to the front; tells whether that fails. */
export function useDayRead(): boolean {
  useFresh(readToday);
  return useStore((state) => state.nutritionError);
}

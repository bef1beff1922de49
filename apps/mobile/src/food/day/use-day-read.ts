import { useStore } from '@/store';
import { useFresh } from '@/store/use-fresh';

import { forgetLostMeals } from '../fuel/fuel-api';

export async function readToday(): Promise<void> {
  if (await useStore.getState().refreshNutrition()) forgetLostMeals();
}

/** Reads the day each time its screen comes to the front; tells whether that fails. */
export function useDayRead(): boolean {
  useFresh(readToday);
  return useStore((state) => state.nutritionError);
}

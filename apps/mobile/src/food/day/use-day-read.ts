import { useStore } from '@/store';
import { useFresh } from '@/store/use-fresh';

import { forgetLostMeals } from '../fuel/fuel-api';

export async function readToday(): Promise<void> {
  if (await useStore.getState().refreshNutrition()) forgetLostMeals();
}

export const useDayRead = () => useFresh(readToday);

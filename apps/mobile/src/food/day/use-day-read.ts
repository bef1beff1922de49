import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { useStore } from '@/store';
import { useAskAgain } from '@/store/ask-again';

import { forgetLostMeals } from '../fuel/fuel-api';

export async function readToday(): Promise<void> {
  if (await useStore.getState().refreshNutrition()) forgetLostMeals();
}

/** Reads the day each time its screen comes to the front, and again until it can be read. */
export function useDayRead() {
  const hasFailed = useStore((state) => state.nutritionError);
  useFocusEffect(useCallback(() => void readToday(), []));
  useAskAgain(hasFailed, readToday);
}

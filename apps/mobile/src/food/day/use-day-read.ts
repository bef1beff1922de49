import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { useStore } from '@/store';
import { useUntilLoaded } from '@/store/squad';

import { forgetLostMeals } from '../fuel/fuel-api';

const read = async () => {
  if (await useStore.getState().refreshNutrition()) forgetLostMeals();
};

/** Reads the day each time its screen comes to the front, and again until it can be read. */
export function useDayRead() {
  const hasFailed = useStore((state) => state.nutritionError);
  useFocusEffect(useCallback(() => void read(), []));
  useUntilLoaded({ data: hasFailed ? null : true, error: 0, refresh: read });
}

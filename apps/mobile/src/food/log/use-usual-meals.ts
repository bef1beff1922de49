import type { DayDate, FuelSlot, FuelUsualMeal } from '@brovik/shared';
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { createFor, requireUser } from '@/store';
import { whenOutdated } from '@/store/when-outdated';

import { fuelApi } from '../fuel/fuel-api';

/** By slot and day, so that a sheet opens with what the day's screen has read. */
const useUsual = createFor<Readonly<Record<string, readonly FuelUsualMeal[] | undefined>>>(
  'account',
  () => ({}),
);

/** What the user usually has in a slot, read again at each visit; nothing while it was never answered. */
export function useUsualMeals(slot: FuelSlot, day: DayDate): readonly FuelUsualMeal[] | undefined {
  const key = `${slot} ${day}`;
  useFocusEffect(
    useCallback(() => {
      let isCurrent = true;
      const show = (meals: readonly FuelUsualMeal[]) => isCurrent && useUsual.setState({ [key]: meals });
      const ask = async () => {
        await requireUser();
        show((await fuelApi.usual(slot, new Date().getHours(), day)).meals);
      };
      const read = () => void ask().catch(() => show(useUsual.getState()[key] ?? []));
      read();
      const stop = whenOutdated(read);
      return () => {
        isCurrent = false;
        stop();
      };
    }, [slot, day, key]),
  );
  return useUsual((usual) => usual[key]);
}

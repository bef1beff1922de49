import type { DayDate } from '@brovik/shared';
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { activeKcalAsked, askForActiveKcal, healthAvailable, healthConnectedHere } from '@/health/access';
import { readActiveKcal } from '@/health/readings';
import { createFor, sameSession } from '@/store';

import { keptChoice } from '../fuel/kept-choice';

const counted = keptChoice('account', 'brovik.food.countExercise', ['0', '1']);

type Burned = {
  /** "off": there is no health store, or it isn't connected. "ask": the user was never asked for this. */
  status: 'unknown' | 'off' | 'ask' | 'on';
  /** By day; null for one that can't be read. */
  kcal: Readonly<Record<DayDate, number | null | undefined>>;
  load: (day: DayDate) => Promise<void>;
  ask: (day: DayDate) => Promise<void>;
};

/** The active calories that the phone's health store knows. */
export const useBurned = createFor<Burned>('account', (set, get) => ({
  status: 'unknown',
  kcal: {},
  load: async (day) => {
    const still = sameSession();
    const isConnected = healthAvailable() && (await healthConnectedHere());
    const status = isConnected ? ((await activeKcalAsked()) ? 'on' : 'ask') : 'off';
    const kcal = status === 'on' ? ((await readActiveKcal(day)) ?? null) : null;
    if (still()) set({ status, kcal: { ...get().kcal, [day]: kcal } });
  },
  ask: async (day) => {
    if (await askForActiveKcal()) await get().load(day);
  },
}));

/** Whether burned calories are added to the day's target. */
export const useCountsBurned = () => counted.use().value === '1';
export const setCountsBurned = (on: boolean) => counted.set(on ? '1' : '0');

/** The calories burned on a day, read again each time the screen comes to the front. */
export function useBurnedDay(day: DayDate) {
  const status = useBurned((state) => state.status);
  const kcal = useBurned((state) => state.kcal[day]) ?? undefined;
  useFocusEffect(useCallback(() => void useBurned.getState().load(day), [day]));
  return { status, kcal, counts: useCountsBurned() };
}

import type { FuelRecipe, FuelSlot, FuelUsualMeal, Meal } from '@brovik/shared';
import { localDay } from '@brovik/shared';
import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { onForeground } from '@/native/on-foreground';
import { useStore } from '@/store';
import { MEAL_PREP_SOON, useFeatures } from '@/store/settings';
import { haptic } from '@/ui';

import { checkinKey, firstShow, useCoachCard } from '../fuel/coach-card';
import { fuelApi } from '../fuel/fuel-api';
import { useFuel } from '../fuel/fuel-store';
import { currentSlot } from '../log/slot-and-date';
import { mealsOn, slotOf } from '../plan/meals';
import { useCurrentPlan } from '../plan/use-week-plan';

/** Reads the day again each time its screen comes to the front. What can't be read stays as it was. */
export function useFreshDay() {
  useFocusEffect(
    useCallback(() => {
      const { refreshPreps, refreshCheckin } = useFuel.getState();
      void useStore.getState().refreshNutrition();
      refreshPreps().catch(() => {});
      const checkIn = () => void refreshCheckin().catch(() => {});
      checkIn();
      return onForeground(checkIn);
    }, []),
  );
}

/** Opens a new check-in once by itself, unless the user wants it small. */
export function useCheckinPopUp() {
  const key = useFuel((fuel) => checkinKey(fuel.checkin));
  const { card, loaded } = useCoachCard();
  const mayOpen = loaded && card === 'full';
  useFocusEffect(
    useCallback(() => {
      if (!key || !mayOpen) return;
      let isInFront = true;
      void firstShow(key).then((isFirst) => {
        if (!isFirst || !isInFront) return;
        haptic.medium();
        router.push('/fuel/checkin');
      });
      return () => {
        isInFront = false;
      };
    }, [key, mayOpen]),
  );
}

/** What was cooked ahead: lunch is offered the first of it, dinner the second. */
export function useReadyPreps(): (slot: FuelSlot) => FuelRecipe | undefined {
  const preps = useFuel((fuel) => fuel.preps);
  if (MEAL_PREP_SOON) return () => undefined;
  const [first, second = first] = (preps ?? []).filter(({ servingsLeft }) => servingsLeft > 0);
  return (slot) => ({ breakfast: undefined, lunch: first, dinner: second, snack: undefined })[slot];
}

/** What the user mostly has at this time of the day. The slot is that of when the screen was first seen. */
export function useUsualNow(): { slot: FuelSlot; usual?: FuelUsualMeal } {
  const [slot] = useState(currentSlot);
  const [usual, setUsual] = useState<FuelUsualMeal>();
  useFocusEffect(
    useCallback(() => {
      let isInFront = true;
      const show = (meals: readonly FuelUsualMeal[]) =>
        isInFront && setUsual(meals.find(({ kind }) => kind === 'repeat'));
      fuelApi.usual(slot, new Date().getHours(), localDay()).then(
        ({ meals }) => show(meals),
        () => show([]),
      );
      return () => {
        isInFront = false;
      };
    }, [slot]),
  );
  return { slot, usual };
}

/** Today's planned meal of each slot, while the user plans meals. */
export function usePlannedToday(): { week: string; plannedFor: (slot: FuelSlot) => Meal | undefined } {
  const { features } = useFeatures();
  const { week, plan } = useCurrentPlan(features.mealPrep);
  const today = plan ? mealsOn(plan.meals, (new Date().getDay() + 6) % 7) : [];
  return { week, plannedFor: (slot) => today.find((meal) => slotOf(meal) === slot) };
}

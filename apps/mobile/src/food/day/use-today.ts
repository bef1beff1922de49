import { type FuelRecipe, type FuelSlot, type FuelUsualMeal, type Meal, mealWeekday } from '@brovik/shared';
import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { MEAL_PREP_SOON, useFeatures } from '@/store/settings';
import { useFresh } from '@/store/use-fresh';
import { haptic, useToday } from '@/ui';

import { checkinKey, firstShow, useCoachCard } from '../fuel/coach-card';
import { useFuel } from '../fuel/fuel-store';
import { currentSlot } from '../log/slot-and-date';
import { useUsualMeals } from '../log/use-usual-meals';
import { mealsOn, slotOf } from '../plan/meals';
import { useCurrentPlan } from '../plan/use-week-plan';
import { useDayRead } from './use-day-read';

const readCheckin = () =>
  void useFuel
    .getState()
    .refreshCheckin()
    .catch(() => {});

/** What stands beside the day. What can't be read stays as it was. */
function readBeside() {
  const { recents, refreshPreps, refreshRecents } = useFuel.getState();
  refreshPreps().catch(() => {});
  // For the sheet that logs a meal.
  if (!recents) refreshRecents().catch(() => {});
  readCheckin();
}

/** Reads all that the day shows. */
export function useFreshDay() {
  useDayRead();
  useFresh(readBeside);
  useFocusEffect(
    // Until the first check-in it counts the days with food.
    useCallback(
      () => useFuel.subscribe((now, before) => now.changes !== before.changes && readCheckin()),
      [],
    ),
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
export function useUsualNow(): { slot: FuelSlot; usual?: FuelUsualMeal; isKnown: boolean } {
  const [slot] = useState(currentSlot);
  const meals = useUsualMeals(slot, useToday());
  return { slot, usual: meals?.find(({ kind }) => kind === 'repeat'), isKnown: meals !== undefined };
}

/** Today's planned meal of each slot, while the user plans meals. */
export function usePlannedToday() {
  const { features } = useFeatures();
  const weekday = mealWeekday(useToday());
  const { week, plan, failed } = useCurrentPlan(features.mealPrep);
  const today = plan ? mealsOn(plan.meals, weekday) : [];
  return {
    week,
    plannedFor: (slot: FuelSlot): Meal | undefined => today.find((meal) => slotOf(meal) === slot),
    isKnown: !features.mealPrep || plan !== undefined || failed,
  };
}

/*
 * Joins the stored weights, the weight ruler and the saving of today's weight into one object for
 * the result screen and its card. Weights are stored in pounds and shown in the user's unit, so
 * values are converted on the way in and out.
 */
import { type BodyScan, localDay } from '@brovik/shared';
import { useState } from 'react';

import { useToldWeight } from '@/onboarding/use-told-weight';
import { useStore } from '@/store';
import { bodyIn, bodyToLb } from '@/store/mass';
import { haptic, showFailure } from '@/ui';
import { useWeightRuler } from '@/ui/controls/weight-ruler';

import { useScans } from '../scan-store';
import { weightOn } from '../scan-weights';
import { signed } from '../scores';

/** Today's body weight beside a check-in of today, and the ruler that changes it. */
export function useWeighIn(previous?: BodyScan) {
  const weights = useScans((scans) => scans.weights);
  const [saving, setSaving] = useState(false);
  const today = weights?.find(({ date }) => date === localDay())?.weightLb;
  const told = useToldWeight();
  // The ruler starts from today's weight, else the last one in the list, else the one told in
  // onboarding.
  const { unit, shown, ruler, open, choose, close } = useWeightRuler(
    today ?? weights?.at(-1)?.weightLb ?? told,
  );
  // Stays undefined without an earlier check-in or a weight for it, and then no change is given.
  const before = previous && weightOn(weights, previous.date);
  return {
    unit,
    shown,
    ruler,
    saving,
    /** Nothing until that is settled. */
    isRead: weights === undefined ? undefined : weights !== null,
    hasToday: today !== undefined,
    /** "+1.2", since the check-in before. */
    change: before === undefined ? undefined : signed(shown - bodyIn(before, unit), 1),
    edit: open,
    choose,
    /** Answers whether it is saved. */
    async save(): Promise<boolean> {
      setSaving(true);
      try {
        await useStore.getState().saveWeight(bodyToLb(shown, unit));
        // Reads the list again before the ruler closes, so that today's entry can come from the
        // store. An error on the way leaves the ruler open for another try.
        await useScans.getState().refreshWeights();
        close();
        return true;
      } catch (error) {
        haptic.warning();
        showFailure("Couldn't save your weight", error);
        return false;
      } finally {
        setSaving(false);
      }
    },
  };
}

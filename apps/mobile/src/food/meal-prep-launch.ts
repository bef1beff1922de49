import type { Features } from '@brovik/shared';
import { useEffect } from 'react';

import { storedTextFor } from '@/store';
import { useFeatures } from '@/store/settings';

const launched = storedTextFor('device', 'brovik.mealPrepLaunched');

/** Who has switched meal prep on or off knows it. */
export function switchMealPrep(mealPrep: boolean): Partial<Features> {
  void launched.write('1');
  return { mealPrep, mealPrepLaunched: true };
}

/** Turns meal prep on once for who uses the Food tab and has never seen it on; turned off again it stays off. */
export function useMealPrepLaunch() {
  const { features, synced, set } = useFeatures();
  const { mealPrep, mealPrepLaunched } = features;
  const isDue =
    synced && !mealPrepLaunched && (mealPrep || features.calories || features.water || features.weight);
  useEffect(() => {
    if (!isDue) return;
    void (async () => {
      if (await launched.read()) return;
      if (mealPrep) await launched.write('1');
      else await set(switchMealPrep(true)).catch(() => {});
    })();
  }, [isDue, mealPrep, set]);
}

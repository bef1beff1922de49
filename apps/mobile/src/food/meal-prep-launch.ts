import { useEffect } from 'react';

import { storedTextFor } from '@/store';
import { useFeatures } from '@/store/settings';

const launched = storedTextFor('device', 'brovik.mealPrepLaunched');

/** Who has switched meal prep on or off knows it. */
export const noteMealPrepLaunch = () => launched.write('1');

/** Turns meal prep on once for who uses the Food tab and has never seen it on; turned off again it stays off. */
export function useMealPrepLaunch() {
  const { features, synced, set } = useFeatures();
  const { mealPrep } = features;
  const isDue = synced && (mealPrep || features.calories || features.water || features.weight);
  useEffect(() => {
    if (!isDue) return;
    void (async () => {
      if (await launched.read()) return;
      await noteMealPrepLaunch();
      if (!mealPrep) await set({ mealPrep: true }).catch(() => {});
    })();
  }, [isDue, mealPrep, set]);
}

import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { useMealPlan } from './plan-store';

/** Reads the planner's settings at each visit. */
export function usePrefs(): [failed: boolean, load: () => void] {
  const [failed, setFailed] = useState(false);
  const load = useCallback(() => {
    setFailed(false);
    useMealPlan
      .getState()
      .loadPrefs()
      .catch(() => setFailed(true));
  }, []);
  useFocusEffect(load);
  return [failed, load];
}

import { useLoad } from '@/store/use-load';

import { useMealPlan } from './plan-store';

/** Reads the planner's settings at each visit. */
export const usePrefs = () => useLoad(useMealPlan((state) => state.loadPrefs));

import { useMealPlan } from './plan-store';
import { useLoad } from './use-load';

/** Reads the planner's settings at each visit. */
export const usePrefs = () => useLoad(useMealPlan((state) => state.loadPrefs));

import type { DayDate } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';

import { useMealPlan } from './plan-store';
import { usePrefs } from './use-prefs';
import { useThisWeek } from './use-this-week';
import { useWeekPlan, type WeekPlan } from './use-week-plan';
import { weekParam } from './weeks';

/** The plan of the week that the screen's address asks for, else of the current one. */
export function useAskedPlan(): WeekPlan & { week: DayDate } {
  const { week: text } = useLocalSearchParams<{ week?: string }>();
  const asked = weekParam(text);
  const prefs = useMealPlan((state) => state.prefs);
  const [prefsFailed, loadPrefs] = usePrefs();
  // On which day the current week begins is in the settings.
  const isKnown = asked !== undefined || prefs !== undefined;
  const current = useThisWeek();
  const week = asked ?? current;
  const { plan, failed, retry } = useWeekPlan(week, isKnown);
  return {
    week,
    plan,
    failed: failed || (!isKnown && prefsFailed),
    retry() {
      if (prefsFailed) loadPrefs();
      retry();
    },
  };
}

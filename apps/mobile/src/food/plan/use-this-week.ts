import type { DayDate } from '@brovik/shared';

import { useToday } from '@/ui';

import { useMealPlan } from './plan-store';
import { thisWeek } from './weeks';

/** The first day of the week that today lies in. */
export function useThisWeek(): DayDate {
  const today = useToday();
  return useMealPlan((known) => thisWeek(known, today));
}

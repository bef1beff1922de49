import { addDaysIso, localDay, weekStart } from '@brovik/shared';

import { AppBlocker } from '@/native/app-blocker';
import { useFocusRead } from '@/ui';

import type { RecordedDays } from './screen-time-view';

export interface ScreenTime {
  status: 'loading' | 'off' | 'on';
  days: RecordedDays;
  /** When it was read. */
  at: Date;
}

/** The days that the views of this week and this month need, last week's for its comparison. */
function neededDays(now: Date): string[] {
  const today = localDay(now);
  const lastWeek = addDaysIso(weekStart(today), -7);
  const month = `${today.slice(0, 8)}01`;
  const days: string[] = [];
  for (let day = lastWeek < month ? lastWeek : month; day <= today; day = addDaysIso(day, 1)) days.push(day);
  return days;
}

async function readScreenTime(): Promise<ScreenTime> {
  const at = new Date();
  if (!AppBlocker.canCountScreenTime()) return { status: 'off', days: {}, at };
  const [isCounting, isComplete] = await Promise.all([
    AppBlocker.isScreenTimeCounting(),
    AppBlocker.screenTimeComplete(),
  ]);
  if (!isCounting || !isComplete) return { status: 'off', days: {}, at };
  const days = await Promise.all(
    neededDays(at).map(async (day) => {
      const [total, blocked] = await Promise.all([
        AppBlocker.screenTimeMinutes(day),
        AppBlocker.blockedTimeMinutes(day),
      ]);
      return [day, { total, blocked }] as const;
    }),
  );
  return { status: 'on', days: Object.fromEntries(days), at };
}

/** The screen time that this phone has counted, read at each focus. */
export function useScreenTime(): ScreenTime {
  const [screenTime] = useFocusRead<ScreenTime>(readScreenTime, () => ({
    status: AppBlocker.canCountScreenTime() ? 'loading' : 'off',
    days: {},
    at: new Date(),
  }));
  return screenTime;
}

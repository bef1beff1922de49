/*
 * Pins the numbers and texts of the week and month views on small records with known results.
 * `counted` builds the record from consecutive days, `at` supplies the current time, and the
 * resulting view goes on to `changeLine`, so the figures and the wording are checked together.
 */
import { expect, test } from 'vitest';

import { blockedSub, changeLine, type RecordedDays, screenTimeView } from './screen-time-view';

/** Days from `first` on, each as [total, blocked]. */
function counted(first: string, ...minutes: [number | null, number | null][]): RecordedDays {
  const [year = 0, month = 1, date = 1] = first.split('-').map(Number);
  return Object.fromEntries(
    minutes.map(([total, blocked], index) => {
      // Date.UTC rolls over the end of a month: 2026-11-30 with index 1 gives 2026-12-01. UTC
      // throughout keeps the device's time zone from shifting the day.
      const day = new Date(Date.UTC(year, month - 1, date + index)).toISOString().slice(0, 10);
      return [day, { total, blocked }];
    }),
  );
}
// 2026-12-07 is a Monday.
const at = (day: string) => new Date(`${day}T15:00:00`);

test('a week against the one before: today does not count, blocked time is held to the total', () => {
  // The day without a total drops out, its 30 blocked minutes too: last week averages 300 / 2 =
  // 150, and 150 / 2 = 75 blocked.
  const lastWeek = counted('2026-11-30', [200, 100], [null, 30], [100, 50]);
  const days = { ...lastWeek, ...counted('2026-12-07', [120, 300], [60, null], [60, 20], [999, 999]) };
  // Finished days give 240 / 3 = 80. Blocked time counts as 120, 0 and 20, so 140 / 3 rounds to
  // 47. Against 150 and 75 that is -47 and -37 percent. Two days tie at 60, and the later one is
  // best.
  const view = screenTimeView('week', days, at('2026-12-10'));
  expect(view).toMatchObject({
    label: 'Dec 7 – 13',
    avg: 80,
    blockedAvg: 47,
    finishedDays: 3,
    change: -47,
    blockedChange: -37,
    best: { day: '2026-12-09' },
    since: null,
  });
  expect(view.bars.map(({ total }) => total)).toEqual([120, 60, 60, 999, null, null, null]);
  expect(changeLine('week', view)).toEqual({ change: -47, text: 'less than last week' });
  expect(blockedSub('week', view)).toBe('Daily average · 37% less');
});

test('a week that began today has nothing to say yet', () => {
  const view = screenTimeView('week', counted('2026-12-28', [90, 10]), at('2026-12-28'));
  expect(view).toMatchObject({ label: 'Dec 28 – Jan 3', avg: null, best: null, finishedDays: 0 });
  expect(changeLine('week', view)).toBeNull();
});

test('counting that began in the middle of a week', () => {
  // Zero is a counted total, unlike null, so counting begins on the 9th and only Monday and
  // Tuesday lie before it.
  const days = counted('2026-12-09', [0, 0], [0, 0]);
  const week = screenTimeView('week', days, at('2026-12-10'));
  expect(week.bars.map(({ notCounted }) => notCounted)).toEqual([true, true, ...Array(5).fill(false)]);
  expect(changeLine('week', week)?.text).toBe('Counting since Dec 9 · 1 day so far');
  // Last week's average is 0 here, which gives no percentage.
  const next = screenTimeView('week', { ...days, ...counted('2026-12-14', [60, 5]) }, at('2026-12-15'));
  expect(next.change).toBeNull();
});

test('a month counts its finished days', () => {
  // November 30 falls outside the month: (60 + 90 + 60) / 3 = 70.
  const days = counted('2026-11-30', [60, 0], [60, 0], [90, 0], [60, 0]);
  const view = screenTimeView('month', days, at('2026-12-04'));
  expect(view).toMatchObject({ label: 'December', avg: 70, change: null, best: { day: '2026-12-03' } });
  expect(view.bars).toHaveLength(31);
  expect(changeLine('month', view)).toEqual({ text: '3 days so far' });
});

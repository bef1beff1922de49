/*
 * Checks the chart's geometry through real views of one week, so the view and the layout are
 * tested together. At a width of 382 the plot is 350 points wide and each of the 7 slots 50.
 */
import { expect, test } from 'vitest';

import { barAt, chartLayout } from './chart-layout';
import { type RecordedDays, screenTimeView } from './screen-time-view';

const thursday = new Date('2026-12-10T15:00:00');
const week = (days: RecordedDays) => chartLayout(screenTimeView('week', days, thursday), 'week', 382);
const monday = (total: number, blocked: number) => week({ '2026-12-07': { total, blocked } });

test.each([
  [170, ['3h', '2h', '1h']],
  [250, ['6h', '4h', '2h']],
])('a longest day of %i minutes has lines at %j', (total, labels) => {
  const { lines } = week({ '2026-12-10': { total, blocked: 0 } });
  expect(lines.map(({ label }) => label)).toEqual(labels);
});

// 125 minutes lie about 4.6 points from the 2h line, under the 12 that a label needs.
test('the average takes the place of a label beside it', () => {
  expect(monday(125, 0).lines.map(({ label }) => label)).toEqual(['3h', undefined, '1h']);
});

test.each([
  ['nothing blocked', 100, 0, true, false],
  ['some blocked', 100, 40, true, true],
  ['all blocked', 100, 100, false, true],
  ['hardly any time', 2, 0, false, false],
])('a day with %s', (_, total, blocked, grey, accent) => {
  // Two minutes are under 2 points high, less than the corner radius of 6, so no grey part is
  // drawn.
  const [shape] = monday(total, blocked).shapes;
  expect([!!shape?.grey, !!shape?.accent]).toEqual([grey, accent]);
});

test('a point finds the nearest day that was counted, the earlier of two', () => {
  const layout = week({
    '2026-12-07': { total: 60, blocked: 0 },
    '2026-12-09': { total: 60, blocked: 0 },
  });
  // The counted bars have their centres at 25 and 125, so 75 is a tie and 76 is past it.
  expect([0, 75, 76, 380].map((x) => barAt(layout, x)?.day.slice(-2))).toEqual(['07', '07', '09', '09']);
  expect(barAt(week({}), 75)).toBeUndefined();
});

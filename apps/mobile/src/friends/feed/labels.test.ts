/*
 * Pins the wording of the tab's times, days and figures at the edges where one label gives way to
 * the next. Each time test passes its own present, so the results don't depend on when it runs.
 */
import { expect, test } from 'vitest';

import { ago, commas, dayLabel, daysLabel, timer } from './labels';

const MINUTE = 60_000;
// Seen from noon on March 10, 35 h 59 min ago is 00:01 on March 9, still yesterday. Two minutes
// more reach 23:59 on March 8.
test.each([
  [-0.5, 'just now'],
  [59.4, '59 min ago'],
  [59.5, '1 h ago'],
  [90, '2 h ago'],
  [23.5 * 60, 'Yesterday'],
  [35 * 60 + 59, 'Yesterday'],
  [36 * 60 + 1, '2 days ago'],
])('%d minutes ago read %s', (minutes, label) => {
  const now = new Date(2026, 2, 10, 12).getTime();
  expect(ago(new Date(now - minutes * MINUTE).toISOString(), now)).toBe(label);
});

test('what was today is never called yesterday', () => {
  // The 23 h 45 min between them round to 24 hours, but both lie on one date, so the hours are
  // kept.
  const [time, now] = [new Date(2026, 2, 10, 0, 5), new Date(2026, 2, 10, 23, 50)];
  expect(ago(time.toISOString(), now.getTime())).toBe('24 h ago');
});

test.each([
  ['2026-03-11T01:00', 'Today'],
  ['2026-03-09T23:59', 'Yesterday'],
  ['2026-03-04T00:01', 'Wednesday'],
  ['2026-03-03T23:59', 'Mar 3'],
])('%s reads %s on March 10', (time, label) => {
  expect(dayLabel(time, new Date('2026-03-10T00:05'))).toBe(label);
});

test('figures, a running time and week days', () => {
  expect([1234.5, 999, 1e6, -1234, -0.4].map(commas)).toEqual(['1,235', '999', '1,000,000', '-1,234', '0']);
  expect([3725.9, 0].map(timer)).toEqual(['1:02:05', '0:00:00']);
  expect([[6, 0], [1, 2, 3], [4, 3, 2, 1], []].map(daysLabel)).toEqual([
    'Weekends',
    'Some days',
    'Weeknights',
    'Some days',
  ]);
});

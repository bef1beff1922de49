/*
 * Pins the wording and icons that describe a routine from its start and end minutes and its
 * weekdays. Minutes count from midnight and weekdays from Sunday as 0. The rows sit on the edges
 * where the wording switches.
 */
import { expect, test } from 'vitest';
import { daysLabel, scheduleIcon, scheduleName, windowLabel } from './routine-labels';

test.each([
  [540, 690, '9:00–11:30 am'],
  [1320, 360, '10:00 pm–6:00 am'],
  [780, 1020, '1:00–5:00 pm'],
])('window %i to %i reads %s', (startMinutes, endMinutes, label) => {
  expect(windowLabel({ startMinutes, endMinutes })).toBe(label);
});

// Order and repeats in the list must not show: [5, 1, 3, 3] reads like [1, 3, 5].
test.each([
  [[5, 1, 3, 3], 'Mon, Wed, Fri'],
  [[], 'Every day'],
  [[6, 5, 4, 3, 2, 1, 0], 'Every day'],
  [[5, 4, 3, 2, 1], 'Mon–Fri'],
  [[6, 0], 'Weekends'],
  [[0], 'Sun'],
])('days %j read %s', (days, label) => {
  expect(daysLabel(days)).toBe(label);
});

const weekdays = [1, 2, 3, 4, 5];

// Each part of the day begins on its limit: minute 659 is still morning, 660 no longer.
test.each([
  [[2, 4], 3 * 60 + 30, 'Evenings', 'moon'],
  [[2, 4], 4 * 60, 'Mornings', 'sun'],
  [[], 12 * 60, 'Afternoons', 'calendar'],
  [[6, 0], 18 * 60, 'Weekend nights', 'moon'],
  [[0, 6], 11 * 60 - 1, 'Weekend mornings', 'sun'],
  [[0, 6], 11 * 60, 'Weekends', 'calendar'],
  [weekdays, 18 * 60, 'Weeknights', 'moon'],
  [weekdays, 9 * 60, 'Weekday mornings', 'sun'],
  [weekdays, 18 * 60 - 1, 'Weekdays', 'calendar'],
])('a routine on %j from minute %i is called %s', (days, startMinutes, name, icon) => {
  expect(scheduleName({ days, startMinutes })).toBe(name);
  expect(scheduleIcon({ startMinutes })).toBe(icon);
});

/*
 * Pins down the short texts for sets, planned loads, durations and days, mostly at the values
 * where the wording changes. The functions are pure, so each case is just an input and its line.
 */
import { defaultRule, type GymSet } from '@brovik/shared';
import { expect, test } from 'vitest';

import { agoWhen, exerciseCount, fmtClock, fmtDuration, fmtK, noteWhen, plannedLine, setsLine } from '.';

const sets = (...done: [number, number][]): GymSet[] => done.map(([weightLb, reps]) => ({ weightLb, reps }));

// The "last set" form needs at least two equal sets before the odd one; otherwise each set is
// listed. A weight of 0 is left out, and warm-ups don't count.
test.each<[GymSet[], string]>([
  [sets([100, 8], [100, 8], [100, 8], [110, 6]), '3 × 8 @ 100 · last set 110 × 6'],
  [sets([100, 8], [110, 6]), '100×8 · 110×6'],
  [sets([0, 12], [0, 12], [0, 12]), '3 × 12'],
  [sets([0, 8], [0, 8], [0, 1]), '2 × 8 · last set 1 rep'],
  [sets([0, 10], [0, 7], [25, 6]), '10 reps · 7 reps · 25×6'],
  [[{ weightLb: 45, reps: 8, kind: 'warmup' }], 'no sets'],
])('sets in a line', (done, line) => {
  expect(setsLine(done, 'lb')).toBe(line);
});

test('a plan names the load that its sets suggest', () => {
  // 100 kg and ten pounds more.
  const target = { weightLb: 230.462, reps: 5, changed: true };
  // 230.462 lb is about 104.5 kg, which is written as 105. The target's weight is used, as there
  // is no last time here.
  const te = { exerciseId: 'back_squat', sets: 3, reps: 5 };
  expect(plannedLine({ te, target, rule: defaultRule() }, 'kg')).toBe('3 × 5 @ 105');
});

test('a lift that went on at another machine is one exercise', () => {
  const press = { name: 'Leg press', exerciseId: 'leg_press' };
  expect(exerciseCount([press, { name: 'Squat' }, press])).toBe('2 exercises');
});

test('durations round over the hour', () => {
  expect([45, 59.6, 65].map(fmtDuration)).toEqual(['45 min', '1 h 00', '1 h 05']);
  // 3725 seconds are 1 h, 2 min and 5 s; a negative time is held at zero.
  expect([3725, 59.6, -3].map(fmtClock)).toEqual(['1:02:05', '1:00', '0:00']);
  // 14,950 is 14.95 thousand and rounds up to "15.0k", keeping its decimal.
  expect([9_999, 12_345, 14_950].map((lb) => fmtK(lb, 'lb'))).toEqual(['9,999', '12.3k', '15.0k']);
});

// Both sides of the week limits: 13 days back is still last week, 14 is two weeks. A day ahead
// reads as today.
test.each([
  ['2026-03-10', 'today'],
  ['2026-03-08', 'yesterday'],
  ['2026-03-03', '6 days ago'],
  ['2026-02-24', 'last week'],
  ['2026-02-23', '2 weeks ago'],
])('%s was %s', (day, words) => {
  expect(agoWhen(day, '2026-03-09')).toBe(words);
});

test('an old day is named', () => {
  // 67 days back is past the 60-day limit, so the date takes over; the pattern leaves the month's
  // wording open.
  expect(agoWhen('2026-01-01', '2026-03-09')).toMatch(/^on .*1/);
  expect(noteWhen('2026-03-08', '2026-03-09')).toMatch(/^Yesterday · .*8/);
});

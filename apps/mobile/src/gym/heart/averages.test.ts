/*
 * Checks the averages with thirty readings, one a minute, whose beats give their minute away, so
 * each expected figure can be worked out by hand. Each row runs through both the map of all lifts
 * and the single-lift lookup, which must agree for the first exercise.
 */
import { expect, test } from 'vitest';

import {
  averageSince,
  type HeartPoint,
  type HeartSession,
  liftAverageSoFar,
  liftAverages,
  sessionHeartRate,
} from './averages';

const minute = 60_000;
const done = (minutes: number) => ({ done: true, doneAt: minutes * minute });
/** A reading a minute, whose beats tell the minute: 101 in the first. */
const readings: HeartPoint[] = Array.from({ length: 30 }, (_, i) => [(i + 1) * minute, 101 + i]);

// For a tick at minute 10 the window leaves out minute 5 itself, so 106 to 110 give 108. A tick at
// 12 is cut off at 10: 111 and 112 average 111.5, rounded up to 112.
test.each<[string, Omit<HeartSession, 'startedAt'>, Record<number, number>]>([
  ['the five minutes before a set', { exercises: [{ sets: [done(10)] }] }, { 0: 108 }],
  [
    'nothing before the last tick',
    { exercises: [{ sets: [done(10)] }, { sets: [done(12)] }] },
    { 0: 108, 1: 112 },
  ],
  [
    'cardio in between belongs to no lift',
    { exercises: [{ sets: [done(10)] }], cardio: [done(9)] },
    { 0: 110 },
  ],
  ['all sets of a lift', { exercises: [{ sets: [done(1), done(20), { done: false }] }] }, { 0: 115 }],
  ['two ticks at once', { exercises: [{ sets: [done(5)] }, { sets: [done(5)] }] }, { 0: 103 }],
])('a lift’s heart rate: %s', (_what, session, expected) => {
  const live = { ...session, startedAt: 0 };
  expect(Object.fromEntries(liftAverages(live, readings))).toEqual(expected);
  expect(liftAverageSoFar(live, readings, 0)).toBe(expected[0]);
});

test('the figures of a session, and none without readings', () => {
  expect(sessionHeartRate(readings)).toEqual({ avgHr: 116, maxHr: 130 });
  expect(sessionHeartRate([])).toEqual({});
  // Both bounds are inclusive: 129 and 130 average 129.5, which rounds to 130.
  expect(averageSince(readings, 29 * minute)).toBe(130);
  expect(averageSince(readings, 20 * minute, 22 * minute)).toBe(121);
  expect(averageSince(readings, 31 * minute)).toBeUndefined();
});

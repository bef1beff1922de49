/*
 * Sends commands to `runWorkoutCommand` and reads the outcome from the live store, which is
 * started afresh with three lifts before each test.
 */
import { beforeEach, expect, test } from 'vitest';

import { useLive } from './live-store';
import { runWorkoutCommand } from './workout-command';

const set = (weight: string, reps: string) => ({ weight, reps, done: false });
const session = () => useLive.getState().session;
const check = (ei: number, si = 0) => {
  runWorkoutCommand({ cmd: 'done', ei, si });
  return session()?.exercises[ei]?.sets[si]?.done;
};

beforeEach(() => {
  const lift = (name: string, weight: string, reps: string) => ({
    name,
    restSec: 90,
    sets: [set(weight, reps)],
  });
  useLive.getState().start({
    date: '2026-03-09',
    title: 'Push',
    startedAt: Date.now(),
    current: 0,
    savedAt: 0,
    exercises: [lift('Bench press', '', '8'), lift('Sled drag home', '', '8'), lift('Dips', '', ' ')],
  });
});

test('a set is checked off from afar only with all that it needs', () => {
  // The bench press lacks a weight and the dips have blank reps, so both stay unchecked; the sled
  // drag needs no weight, and place 9 has no lift.
  expect([check(0), check(1), check(2), check(9)]).toEqual([false, true, false, undefined]);
});

test('a rest is made longer and ended from afar', () => {
  runWorkoutCommand({ cmd: 'addRest', sec: 30 });
  // No rest is running yet, so the 30 seconds are dropped. After the check they make 90 into 120.
  expect(session()?.restEndsAt).toBeUndefined();
  check(1);
  expect(session()?.restTotal).toBe(90);
  runWorkoutCommand({ cmd: 'addRest', sec: 30 });
  expect(session()?.restTotal).toBe(120);
  runWorkoutCommand({ cmd: 'skipRest' });
  expect(session()?.restEndsAt).toBeUndefined();
});

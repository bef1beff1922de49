/*
 * Checks which lifts are kept apart by machine, how the machine last used is found and how entries
 * on other machines are left out of a history.
 */
import { expect, test } from 'vitest';
import { EXERCISE_BY_ID } from './exercises/library';
import { lastMachine, machineLift, onMachine } from './machines';
import { lift, workout } from './test-workouts';

test('a machine lift keeps its history for each machine', () => {
  expect(['leg_press', 'smith_squat', 'back_squat'].map((id) => machineLift(EXERCISE_BY_ID.get(id)))).toEqual(
    [true, true, false],
  );
  const onB = lift('Leg press', 1, { machine: 'B' });
  const history = [workout('2024-03-08', [lift('Leg press')]), workout('2024-03-06', [onB, lift('Squat')])];
  expect(lastMachine(history, 'leg_press')).toBe('A');
  // The dates decide, not the order of the list.
  expect(lastMachine([...history].reverse(), 'leg_press')).toBe('A');
  expect(lastMachine(history, 'hack_squat')).toBeUndefined();
  // Within one workout the later entry wins.
  expect(lastMachine([workout('2024-03-08', [lift('Leg press'), onB])], 'leg_press')).toBe('B');
  expect(onMachine(history, 'leg_press', 'A')).toEqual([
    history[0],
    { ...history[1], exercises: [lift('Squat')] },
  ]);
  // No squat was done on another machine, so the list itself must come back; toEqual would also
  // pass for a copy.
  const squats = onMachine(history, 'back_squat', 'A');
  expect(squats).toBe(history);
});

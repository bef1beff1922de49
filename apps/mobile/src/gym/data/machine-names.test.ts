/*
 * Checks how a lift's machines are named, listed and lettered, and that records are kept apart by
 * machine. Two workouts with the same lift and one set of names serve most of the cases.
 */
import type { GymWorkout } from '@brovik/shared';
import { expect, test } from 'vitest';

import { machineName, machineRecords, machineShort, machinesOf, nextMachine } from './machine-names';

const press = (date: string, weightLb: number, machine?: string) =>
  ({
    id: date,
    date,
    createdAt: date,
    title: 'Legs',
    exercises: [
      {
        name: 'Leg press',
        exerciseId: 'leg_press',
        sets: [{ weightLb, reps: 8 }],
        ...(machine && { machine }),
      },
    ],
  }) satisfies GymWorkout;
/**
 * The second workout has no letter at all, which is the case that counts as machine A.
 */
const workouts = [press('2026-03-09', 300, 'C'), press('2026-03-02', 200)];
/**
 * B has an entry with an empty name: it is listed as a machine, yet shown under its default name.
 */
const prefs = { machineNames: { leg_press: { A: 'By the door', B: '' } } };

test('a machine is called by its name, if it has one', () => {
  const names = ['A', 'B'].map((letter) => machineName(prefs, 'leg_press', letter));
  expect(names).toEqual(['By the door', 'Machine B']);
  expect(machineShort(prefs, 'leg_press', 'B')).toBe('B');
});

test('a lift has the machines that were named, used or asked for', () => {
  // A and B come from the names, C from a workout and E from the argument.
  expect(machinesOf(workouts, prefs, 'leg_press', 'E')).toEqual(['A', 'B', 'C', 'E']);
  expect(machinesOf([], { machineNames: {} }, 'leg_press')).toEqual(['A']);
  // The next letter follows the highest one, so the gap at B isn't filled; after Z there is none,
  // whatever the order of the list.
  expect(
    [
      ['A', 'C'],
      ['Z', 'A'],
    ].map(nextMachine),
  ).toEqual(['D', undefined]);
});

test('each machine keeps its own records; without a letter it was machine A', () => {
  expect(machineRecords(workouts, 'leg_press', 'A').best?.bestWeightLb).toBe(200);
  expect(machineRecords(workouts, 'leg_press', 'B').last).toBeUndefined();
});

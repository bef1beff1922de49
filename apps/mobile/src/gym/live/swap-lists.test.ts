/*
 * Checks which lifts are offered for a bench press that replaced dips, in a workout that also has
 * a pec deck. The lists are built once and shared by the first two tests, against the real
 * exercise library, so its ids and muscles matter here.
 */
import type { Exercise } from '@brovik/shared';
import { expect, test } from 'vitest';

import type { LiveExercise } from '@/gym/session';

import { equipmentName, swapLists } from './swap-lists';

const lift = (exerciseId: string, more?: Partial<LiveExercise>): LiveExercise => ({
  name: exerciseId,
  exerciseId,
  restSec: 90,
  sets: [],
  ...more,
});
const done = (date: string) => ({ date, title: 'Push', sets: [{ weightLb: 50, reps: 8 }] });
/**
 * The older date comes first on purpose of the check below: the order of the map must not pass for
 * the sorted one.
 */
const last = new Map([
  ['cable_fly', done('2026-03-01')],
  ['push_up', done('2026-03-08')],
]);
const bench = lift('bench_press', { swappedFrom: lift('dips') });
const lists = swapLists(bench, [bench, lift('pec_deck')], last);
const ids = (found: Exercise[]) => found.map(({ id }) => id);

test('lifts for the same muscle are offered, but none that the workout has', () => {
  expect(lists.swappedOut?.id).toBe('dips');
  expect(ids(lists.doneBefore)).toEqual(['push_up', 'cable_fly']);
  expect(ids(lists.neverDone)[0]).toBe('incline_db_press');
  // Each is left out for its own reason: the lift itself, one in the workout, the replaced one,
  // and one done before.
  for (const id of ['bench_press', 'pec_deck', 'dips', 'push_up'])
    expect(ids(lists.neverDone)).not.toContain(id);
  expect(lists.kinds).toContain('dumbbell');
});

test('a search goes over the whole library, and finds the replaced lift too', () => {
  expect(ids(lists.search('dip').sameMuscle)).toContain('dips');
  // The blank and the capital must not get in the way of a match.
  expect(ids(lists.search(' Squat').others)).toContain('back_squat');
  expect(lists.search('pec deck').sameMuscle.map(({ id }) => id)).not.toContain('pec_deck');
});

test('a lift of one’s own has no alternatives, but can be searched for', () => {
  // No exerciseId and a name that the library doesn't have, so there is no muscle to go by.
  const own = { name: 'Zzyzx', restSec: 60, sets: [] };
  const none = swapLists(own, [own], last);
  expect([...none.doneBefore, ...none.neverDone]).toEqual([]);
  expect(ids(none.search('bench').others)).toContain('bench_press');
});

test('equipment by name', () => {
  expect((['dumbbell', 'smith', 'ez_bar'] as const).map(equipmentName)).toEqual([
    'Dumbbells',
    'Smith machine',
    'EZ bar',
  ]);
});

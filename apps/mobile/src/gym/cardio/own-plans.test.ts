/*
 * Tests that plans are added, moved and deleted correctly in the program and in the user's own
 * list. Each test starts from a store filled to both limits, calls one of the functions and reads
 * the store straight after.
 */
import { type CardioPlan, GymPrefsSchema, type GymProgramState } from '@brovik/shared';
import { beforeEach, expect, test, vi } from 'vitest';

import { gymApi, useGymData } from '@/gym/data';

import { addToProgram, deletePlan, keepPlan } from './own-plans';

const plan = (id: string): CardioPlan => ({ id, name: id, type: 'run', minutes: 30 });
const ids = (count: number) => Array.from({ length: count }, (_, at) => `own_${at}`);
/**
 * Holds ten kinds of cardio, which is as many as a program takes, so one more has to be refused.
 */
const program: GymProgramState = {
  programId: 'ppl',
  startedOn: '2026-03-02',
  weeks: 8,
  cardio: ids(10).map((planId) => ({ planId, perWeek: 2 })),
};
const kept = () => useGymData.getState().prefs.customCardio.map(({ id }) => id);
const weekly = () => useGymData.getState().program?.cardio?.map(({ planId }) => planId);

// Both requests fail, so what the tests see are the changes made in the store before any answer.
// The empty summary is enough to count as loaded.
beforeEach(() => {
  vi.spyOn(gymApi, 'putProgram').mockRejectedValue(new Error('offline'));
  vi.spyOn(gymApi, 'putPrefs').mockRejectedValue(new Error('offline'));
  const prefs = GymPrefsSchema.parse({ customCardio: ids(30).map(plan) });
  useGymData.setState({ program, prefs, summary: {} });
});

// Adding own_0 again works on a full list because its old entry is taken out before counting: 9
// others leave room in the program, 29 in the list.
test('what a full list can’t take is refused; what it has moves to its end', () => {
  expect(addToProgram(plan('new'))?.title).toBe('Your program is full');
  expect(keepPlan(plan('new'))?.title).toBe('Your list is full');
  expect([addToProgram(plan('own_0')), keepPlan(plan('own_0'))]).toEqual([undefined, undefined]);
  expect([weekly()?.length, weekly()?.at(-1), kept().length, kept().at(-1)]).toEqual([
    10,
    'own_0',
    30,
    'own_0',
  ]);
});

test('a deleted plan leaves the program too', () => {
  deletePlan(plan('own_3'));
  expect([...kept(), ...(weekly() ?? [])]).not.toContain('own_3');
});

// Without a summary the plan is refused before the list is touched, so own_29 is still last.
test('nothing is kept over plans that were never read', () => {
  useGymData.setState({ summary: undefined });
  expect(keepPlan(plan('own_0'))?.title).toBe("Couldn't save it");
  expect(kept().at(-1)).toBe('own_29');
});

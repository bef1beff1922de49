import type { GymProgramState, WorkoutTemplate } from '@brovik/shared';
import { beforeEach, expect, test, vi } from 'vitest';

import { useGymData } from '@/gym/data';

import { shortcomings } from './plan-lines';
import { optionsFromParams, startingOptions } from './plan-options';
import { useScanPlan } from './scan-plan';

const program = (extra: Partial<GymProgramState>): GymProgramState => ({
  programId: 'custom',
  startedOn: '2026-03-02',
  weeks: 8,
  ...extra,
});
const usual = { days: 4, minutes: 60, equipment: 'full_gym' } as const;

test('a plan starts from the last one, else from the days that are trained now', () => {
  const options = { days: 3, minutes: 45, equipment: 'dumbbells' } as const;
  expect(startingOptions(program({ planOptions: options }), 5)).toEqual(options);
  expect(startingOptions(program({ programId: 'ppl' }), 2)).toEqual({ ...usual, days: 6 });
  expect([1, 7, undefined].map((days) => startingOptions(undefined, days).days)).toEqual([2, 6, 4]);
});

test.each([
  [
    { days: '5', minutes: '75' },
    { days: 5, minutes: 75, equipment: 'full_gym' },
  ],
  [{ days: '7', minutes: '75' }, undefined],
  [{ days: '5', minutes: '50' }, undefined],
  [{}, undefined],
])('the options in an address: %o', (params, options) => {
  expect(optionsFromParams(params)).toEqual(options);
});

test('what a plan leaves out is said, with what would help', () => {
  const targets = { calves: { tier: 'build', sets: 0 }, chest: { tier: 'keep', sets: 8 } } as const;
  const notes = (days: number, minutes: number) =>
    shortcomings({ targets, options: { days, minutes, equipment: 'dumbbells' } as never }, false);
  expect(notes(4, 90)).toEqual([
    'Not trained with dumbbells: calves.',
    "These days and minutes don't fit the full 16 / 12 / 10. Add a day to get closer.",
  ]);
  expect(notes(6, 90)[1]).toBe("These days and minutes don't fit the full 16 / 12 / 10.");
});

const day = (exerciseId: string): WorkoutTemplate => ({
  id: 'a',
  name: 'Upper A',
  focus: '',
  exercises: [{ exerciseId, sets: 3, reps: 8 }],
});

beforeEach(() => useScanPlan.setState(useScanPlan.getInitialState(), true));

test.each([
  { of: 's1', written: 1 },
  { of: 's2', written: 0 },
])('a swap in the plan that is followed ($of) changes the program: $written', ({ of, written }) => {
  const setProgram = vi.fn();
  const followed = program({
    madeFrom: { scanId: 's1', date: '2026-03-02' },
    customDays: [day('bench_press')],
  });
  useGymData.setState({
    program: { ...followed, madeFrom: { scanId: of, date: '2026-03-02' } },
    setProgram,
  });
  useScanPlan.getState().open(followed);
  useScanPlan.getState().swap(0, 0, 'push_up');
  expect(useScanPlan.getState().draft?.days).toEqual([day('push_up')]);
  expect(setProgram).toHaveBeenCalledTimes(written);
});

/*
 * Tests the rules around a plan made from a check-in: which options it starts with, which ones an
 * address may carry, what the notes say when it falls short, and when a swap reaches the saved
 * program. The swap tests run on the real useScanPlan store with a mocked setProgram.
 */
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
  // The last plan's options win as a whole, even over 5 days that are trained now.
  expect(startingOptions(program({ planOptions: options }), 5)).toEqual(options);
  // A program without plan options gives its own number of days, 6 for ppl, and not the 2 that are
  // trained.
  expect(startingOptions(program({ programId: 'ppl' }), 2)).toEqual({ ...usual, days: 6 });
  // Without a program the trained days count, held between 2 and 6: 1 becomes 2 and 7 becomes 6.
  // Unknown days give 4.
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
  // One value out of range rejects the whole set, so 7 days also drops a valid 75 min. Missing
  // equipment is filled in as full_gym.
  expect(optionsFromParams(params)).toEqual(options);
});

test.each([
  [{ days: 4, minutes: 60, equipment: 'full_gym' }, ' Add a day or 15 min to get closer.'],
  [{ days: 6, minutes: 90, equipment: 'full_gym' }, ''],
  // It has too few lifts to fill more time.
  [{ days: 5, minutes: 60, equipment: 'bodyweight' }, ''],
] as const)('a plan of %o that stays under the full sets says what would help: "%s"', (options, add) => {
  const scan = { id: 's1', muscles: { chest: { score: 40, confidence: 1 } } };
  const few = 'This plan has fewer sets than the full 16 / 12 / 10.';
  expect(shortcomings({ targets: {}, options }, false, scan)).toEqual([few + add]);
});

test('the muscles that a plan can’t train are named', () => {
  // A muscle with 0 sets counts as not trained. Full dose is passed as true, so that the note on
  // too few sets stays out.
  const targets = { calves: { tier: 'build', sets: 0 }, chest: { tier: 'keep', sets: 8 } } as const;
  expect(shortcomings({ targets, options: { ...usual, equipment: 'dumbbells' } }, true)).toEqual([
    'Not trained with dumbbells: calves.',
  ]);
});

const day = (exerciseId: string): WorkoutTemplate => ({
  id: 'a',
  name: 'Upper A',
  focus: '',
  exercises: [{ exerciseId, sets: 3, reps: 8 }],
});

// The second argument replaces the state instead of merging it; merging would leave the draft of
// the test before in place. The initial state includes the store's methods, so they survive.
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
  // The draft comes from the plan of s1 and is active in both cases. What differs is the check-in
  // behind the saved program, so s2 stands for a program that changed after the draft was opened.
  useScanPlan.getState().open(followed);
  useScanPlan.getState().swap(0, 0, 'push_up');
  // The draft changes either way; just the write to the program depends on the match.
  expect(useScanPlan.getState().draft?.days).toEqual([day('push_up')]);
  expect(setProgram).toHaveBeenCalledTimes(written);
});

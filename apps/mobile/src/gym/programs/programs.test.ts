/*
 * Checks the way from the split editor's store to a saved program, and what becomes of a program
 * when it is switched, edited, given other cardio or shared as text. The editor's store is shared
 * by the tests and reset before each; the rest works on plain objects and a fixed day.
 */
import { type GymProgramState, programDef } from '@brovik/shared';
import { beforeEach, expect, test } from 'vitest';

import { weekCardio } from '../cardio/week-cardio';
import { useCustomSplit } from './custom-split';
import { planTitle } from './plan-title';
import { ownSplit, programText, switchedTo, withCardio } from './program-changes';

/**
 * A Monday, so the day before it already belongs to another week; the test of recorded runs
 * depends on that.
 */
const today = '2026-03-09';
/**
 * The getter itself, called anew each time: a state kept from before a change would still show the
 * old days.
 */
const split = useCustomSplit.getState;
const names = () => split().days.map(({ name }) => name);

// Loading no days leaves one blank day, which is why two additions make three.
beforeEach(() => split().load([]));

test('a split begins with one day, and days made at once are still different ones', () => {
  split().addDay();
  split().addDay();
  expect(names()).toEqual(['Day A', 'Day B', 'Day C']);
  expect(new Set(split().days.map(({ id }) => id)).size).toBe(3);
  split().removeDay(1);
  // Two days are left, so the new one is named as the third although a "Day C" exists: names can
  // repeat, and only ids tell days apart.
  split().addDay();
  expect(names()).toEqual(['Day A', 'Day C', 'Day C']);
});

test('only days with a name and a lift go into the program', () => {
  // Repeats are dropped within one call and across calls: four ids given, two lifts kept.
  split().addExercises(0, ['dips', 'dips', 'crunch']);
  split().addExercises(0, ['crunch']);
  split().rename(0, '  Push ');
  // This day has a name but no lift, so `filledDays` leaves it out and `customDays` holds one
  // entry.
  split().addDay();
  const own = ownSplit(split().days, today);
  expect(own).toMatchObject({ programId: 'custom', startedOn: today, weeks: 8 });
  expect(own.customDays).toMatchObject([{ name: 'Push', exercises: [{ exerciseId: 'dips' }, {}] }]);
  split().removeExercise(0, 0);
  expect(split().days[0]?.exercises).toEqual([{ exerciseId: 'crunch', sets: 3, reps: 10 }]);
});

test('a split that is changed runs on; a plan from a check-in becomes a plain one', () => {
  const plan: GymProgramState = {
    programId: 'custom',
    startedOn: '2026-02-02',
    weeks: 6,
    customDays: [],
    madeFrom: { scanId: 's', date: '2026-02-01' },
    targets: { chest: { sets: 12, tier: 'build' } },
    cardio: [{ planId: 'zone2_run', perWeek: 2 }],
  };
  // `ownSplit` lists the fields it keeps, so `madeFrom` and `targets` fall away, while the start,
  // the 6 weeks and the cardio carry over from a program that was 'custom' already.
  const own = ownSplit([], today, plan);
  expect(own).toEqual({
    programId: 'custom',
    startedOn: '2026-02-02',
    weeks: 6,
    customDays: [],
    cardio: plan.cardio,
  });
  // The empty `customDays` is carried along as well, because an empty array is truthy.
  expect(switchedTo('ppl', today, plan)).toEqual({ ...own, programId: 'ppl', startedOn: today, weeks: 8 });
  expect(planTitle(plan)).toBe('Full body');
});

test('cardio set to no times a week leaves the program', () => {
  const program = switchedTo('ppl', today, {
    cardio: [
      { planId: 'zone2_run', perWeek: 2 },
      { planId: 'gone', perWeek: 1 },
    ],
  });
  expect(withCardio(program, 'zone2_run', 3).cardio?.[0]?.perWeek).toBe(3);
  // 'gone' matches no plan but survives: `withCardio` compares ids and looks none up.
  expect(withCardio(program, 'zone2_run', 0).cardio).toEqual([{ planId: 'gone', perWeek: 1 }]);
});

test('a run that a watch recorded counts for the steady plans of its kind, since Monday', () => {
  const cardio = ['zone2_run', 'norwegian_4x4', 'gone'].map((planId) => ({ planId, perWeek: 1 }));
  const program = switchedTo('ppl', today, { cardio });
  const run = (date: string, more = {}) => ({
    id: date,
    date,
    createdAt: date,
    title: 'Run',
    exercises: [],
    activity: 'running',
    ...more,
  });
  const block = {
    planId: 'norwegian_4x4',
    name: '4×4',
    type: 'run' as const,
    placement: 'session' as const,
    minutes: 40,
  };
  // The bare run of today counts for the zone 2 plan, Sunday's lies before the week, and the run
  // with a block counts for that block's plan only. 'gone' yields no entry, so two numbers remain.
  const workouts = [run(today), run('2026-03-08'), run(today, { cardio: [block] })];
  const prefs = { customCardio: [] } as never;
  expect(weekCardio(program, prefs, workouts, today).map(({ done }) => done)).toEqual([1, 1]);
});

test('a program is shared as text, with the lifts that it is done with', () => {
  const sets = [{ weightLb: 50, reps: 12 }];
  // One set is logged here, yet the shared line says 3×12: the number of sets comes from the
  // program day and only the lift from the log.
  const log = { name: 'Skull crusher', exerciseId: 'skull_crusher', swappedFrom: 'triceps_pushdown', sets };
  const push = { id: 'w1', date: today, title: 'Push', templateId: 'ppl_push', exercises: [log] };
  const program = programDef(switchedTo('ppl', today)) as NonNullable<ReturnType<typeof programDef>>;
  const [title, day] = programText(program, [push as never]).split('\n');
  expect(title).toBe('Push / Pull / Legs — my Brovik program');
  expect(day).toMatch(/^Push: Bench press \d×\d+, .*, Skull crusher 3×12, Overhead cable extension 3×12$/);
});

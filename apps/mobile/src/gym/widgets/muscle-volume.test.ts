/*
 * Checks the figures and sentences of the gym widgets through their plain functions, without
 * rendering. Two helpers build logged lifts and workouts by exercise id, and the real exercise
 * library decides which muscles those train. The expected numbers therefore rest on direct sets
 * counting whole and helping sets counting half. Dates are fixed, and "today" is passed in, so the
 * results don't hang on the clock.
 */
import type { GymExerciseLog, GymWorkout } from '@brovik/shared';
import { EXERCISE_BY_ID, EXERCISES, planFromScan, setsPerMuscle, TARGET_MUSCLES } from '@brovik/shared';
import { expect, test } from 'vitest';

import { BODY_MAP } from '@/ui/figures';

import { routePoints, weekLabels } from './chart-shapes';
import { liveMuscles } from './live-muscles-view';
import { viewFor } from './mini-figure';
import { countReached, muscleGoals, orUsualTarget, zoneBadge } from './muscle-goals';
import { recentSets } from './use-recent-sets';
import { workoutMuscles } from './workout-muscles-view';

/**
 * An id that the library lacks becomes the name itself. All sets are alike, with 10 reps, so the
 * volume is count × 10 × weight.
 */
const lift = (exerciseId: string, count: number, weightLb = 100): GymExerciseLog => ({
  name: EXERCISE_BY_ID.get(exerciseId)?.name ?? exerciseId,
  exerciseId,
  sets: Array.from({ length: count }, () => ({ weightLb, reps: 10 })),
});
/**
 * The date doubles as id, so two workouts of one day would share theirs.
 */
const workout = (date: string, ...exercises: GymExerciseLog[]): GymWorkout => ({
  id: date,
  date,
  createdAt: date,
  title: 'Push',
  exercises,
});
const standard = muscleGoals();

// Half sets round up: 9.5 of 10 leaves 0.5, shown as "1 to go", and 8.5 leaves 1.5, shown as 2. A
// goal of 24 goes straight from "1 to go" to "Max results", with no "Optimal" between, and 23 sets
// still fall short of it although 20 are enough for the top with a goal of 10.
test.each([
  [9.5, 10, '1 to go'],
  [8.5, 10, '2 to go'],
  [0, 10, '10 to go'],
  [10, 10, 'Optimal'],
  [20, 10, 'Max results'],
  [23, 24, '1 to go'],
  [24, 24, 'Max results'],
])('%d sets with a goal of %d: %s', (sets, goal, label) => {
  expect(zoneBadge(sets, goal).label).toBe(label);
});

test('a target of no sets is none', () => {
  const goals = muscleGoals({ chest: { sets: 0, tier: 'keep' } });
  // The usual 10 stands in for a target of 0, which also keeps bars from dividing by zero.
  expect(goals.goal('chest')).toBe(10);
  expect(goals.hasTarget('chest')).toBe(false);
  expect(orUsualTarget(goals)).toBe(', or 10 sets where it has none');
  expect(muscleGoals({}).planned).toBe(false);
});

test('who does all of a plan has reached its targets', () => {
  const { days, targets } = planFromScan({ id: 'check-in', muscles: {} }, { days: 3 });
  // Logs exactly the sets that each day of the plan asks for, so a plan that falls short of its
  // own targets fails here.
  const done = days.map(({ exercises }) => ({
    exercises: exercises.map(({ exerciseId, sets }) => lift(exerciseId, sets)),
  }));
  const goals = muscleGoals(targets, days);
  expect(countReached(TARGET_MUSCLES, setsPerMuscle(done), goals)).toBe(TARGET_MUSCLES.length);
});

test('a workout stands out from the other days of its week', () => {
  // Chest gets 3 + 3 direct sets and half of the 2 dips, so 7. Triceps get 2 direct and half of
  // the 6 presses, so 5. Shoulders only help, with half of all 8, so 4.
  const push = workout(
    '2026-03-04',
    lift('bench_press', 3),
    lift('incline_db_press', 3),
    lift('bench_dip', 2),
  );
  // 2 March 2026 is a Monday, so its 4 flyes share the week of the push and the 9 of Sunday the
  // 1st don't: 7 + 4 = 11 for the chest.
  const lifts = [push, workout('2026-03-02', lift('db_fly', 4)), workout('2026-03-01', lift('db_fly', 9))];
  const viewOf = workoutMuscles(push, lifts, standard, true, push.date);
  expect(viewOf?.('workout')).toMatchObject({
    lead: '2 muscles worked directly, 1 more as helpers',
    bars: [
      { muscle: 'chest', sets: 7, caption: 'Bench press 3 · incline db press 3 · half of bench dip' },
      { muscle: 'triceps', sets: 5 },
    ],
    foot: 'Helped, counted half: shoulders 4',
  });
  expect(viewOf?.('week')).toMatchObject({
    lead: '1 of the 2 muscles you trained hit optimal this week',
    bars: [{ sets: 11, caption: '+7 today', parts: [{ sets: 4 }, { sets: 7 }] }, { muscle: 'triceps' }],
    foot: 'Helped today, counted half: shoulders',
  });
  // All three days count here: (7 + 4 + 9) / 4 weeks = 5.
  expect(viewOf?.('month').bars[0]?.sets).toBe(5);
  // The 9th is the Monday after, so "this week" turns into "that week" and "today" into "this
  // workout".
  const later = workoutMuscles(push, lifts, standard, true, '2026-03-09');
  expect(later?.('week')).toMatchObject({
    lead: '1 of the 2 muscles you trained hit optimal that week',
    foot: 'Helped this workout, counted half: shoulders',
  });
  // The lower back is trained directly but has no weekly goal: it gets a bar without a badge, and
  // the sentence speaks of "target muscles".
  const pull = workout('2026-03-04', lift('deadlift', 3));
  const pulled = workoutMuscles(pull, [pull], standard, false, pull.date)?.('week');
  expect(pulled?.lead).toBe('0 of the 2 target muscles you trained hit optimal this week');
  expect(pulled?.bars.map(({ muscle, badge }) => [muscle, badge?.label])).toContainEqual([
    'lower_back',
    undefined,
  ]);
  // A run trains no muscle directly, so there is nothing to show.
  expect(
    workoutMuscles(workout('2026-03-04', lift('run', 1)), [], standard, false, '2026-03-04'),
  ).toBeUndefined();
});

test('the workout under way counts with what was saved today', () => {
  const ex = lift('db_fly', 2);
  // Its one set isn't done, so it must not add to the counts below.
  const open = { ...lift('bench_press', 1), sets: [{ weightLb: 1, reps: 1, done: false }] };
  const viewOf = liveMuscles(
    {
      date: '2026-03-04',
      exercises: [ex, open],
      ex,
      lifts: [workout('2026-03-04', lift('db_fly', 3)), workout('2026-02-25', lift('db_fly', 4))],
    },
    standard,
  );
  // 3 saved and 2 under way make 5. The 4 of 25 February are seven days back, one too many.
  expect(viewOf('recent').bars[0]).toMatchObject({ muscle: 'chest', sets: 5, caption: '+5 today' });
  expect(viewOf('today').lead).toBe('1 muscle worked directly, 1 more as helpers');
  expect(viewOf('lift').bars).toMatchObject([
    { muscle: 'chest', caption: 'Main muscle · +2 from this lift', parts: [{ sets: 3 }, { sets: 2 }] },
    { muscle: 'delts', caption: 'Helper, counted half · +1 from this lift' },
  ]);
});

test('the last seven days begin six days ago', () => {
  // Only the 9th and the 3rd lie within the seven days; the 10th is after "today". The odd weight
  // tests rounding at the end: 2 × 10 × 617.235 = 12,344.7, shown as 12,345 lb.
  const lifts = ['2026-03-10', '2026-03-09', '2026-03-03', '2026-03-02'].map((date) =>
    workout(date, lift('db_fly', 1, 617.235)),
  );
  expect(recentSets(lifts, '2026-03-09', 'lb').summary).toBe('2 lifting workouts · 12,345 lb');
  expect(recentSets(lifts, '2026-03-09', 'kg').summary).toBe('2 lifting workouts · 5,599 kg');
  // Without workouts the load is left out, but all 11 target muscles are still listed.
  expect(recentSets([], '2026-03-09', 'lb')).toMatchObject({
    summary: '0 lifting workouts',
    byMost: { length: 11 },
  });
});

test('a lift shows from the side with most of its muscles', () => {
  expect(['deadlift', 'bench_press', 'run'].map((id) => viewFor(EXERCISE_BY_ID.get(id)))).toEqual([
    'back',
    'front',
    'front',
  ]);
  for (const lift of EXERCISES) {
    const shown = BODY_MAP[`male_${viewFor(lift)}`].muscles.map(({ key }) => key);
    // The id stands on both sides so that a failure names the lift.
    expect([lift.id, lift.primary.some((muscle) => shown.includes(muscle))]).toEqual([lift.id, true]);
  }
});

test('weeks are named by their Monday, and a route has north up', () => {
  expect(weekLabels(['2024-03-04', '2024-03-11'], '2024-03-11')).toEqual(['3/4', 'Now']);
  const north = routePoints(
    [
      [40, -74],
      [40.1, -74],
    ],
    300,
    180,
  );
  // The first number of a point is its latitude. Screen y grows downwards, so the northern end
  // gets the smaller y, 20, and a margin of 20 stays free.
  expect(north).toEqual([
    [20, 160],
    [20, 20],
  ]);
});

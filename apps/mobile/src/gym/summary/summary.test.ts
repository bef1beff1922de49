/*
 * Checks the plain functions behind the summary and the edit form on small hand-made workouts,
 * without rendering or a store. They cover the way into a draft and back, the next set, the next
 * targets, heart rates, supersets and the suggested name. Weights in the workouts are in pounds,
 * whatever unit a draft shows.
 */
import { GymPrefsSchema, type GymSet, type GymWorkout } from '@brovik/shared';
import { expect, test } from 'vitest';

import { draftToExercises, nextEditSet, workoutToDraft } from './workout-draft';
import {
  earlierLifts,
  exerciseBlocks,
  heartByLift,
  heartChange,
  namePlaceholder,
  nextLifts,
} from './workout-facts';

const set = (weightLb: number, reps: number, more: Partial<GymSet> = {}): GymSet => ({
  weightLb,
  reps,
  ...more,
});
/**
 * The id is made of date and `createdAt`, so two workouts on one day need different times to be
 * told apart.
 */
const workout = (date: string, exercises: GymWorkout['exercises'], createdAt = ''): GymWorkout => ({
  id: date + createdAt,
  date,
  createdAt,
  title: 'Push',
  exercises,
});

test('an edited workout keeps what was not touched, to the last digit', () => {
  const bench = {
    name: 'Bench press',
    notes: 'Slow',
    superset: 'A',
    sets: [set(137.789, 5, { restSec: 90 }), set(100.3, 8)],
  };
  const dips = { name: 'Dips', superset: 'A', sets: [set(0, 12)] };
  const draft = workoutToDraft(workout('2026-03-09', [bench, dips]), () => 'kg');
  // 100.3 lb is shown as 45.5 kg, which would convert back to about 100.31. The draft therefore
  // has to keep the stored weight for a set whose text wasn't touched.
  expect(draft.exercises[0]?.sets.map(({ w }) => w)).toEqual(['62.5', '45.5']);
  expect(draftToExercises(draft)).toEqual([bench, dips]);

  const [first, second] = draft.exercises as [(typeof draft.exercises)[0], (typeof draft.exercises)[0]];
  // The stored weight and reps are 0 here, so what comes out can stem from the text alone.
  const typed = (w: string, r: string) =>
    draftToExercises({ exercises: [{ ...first, sets: [{ ...set(0, 0), w, r }] }] })[0]?.sets[0];
  // A decimal comma counts as a point, and 62.5 kg comes to 137.789 lb. Reps are rounded, 7.6 to
  // 8, while unreadable or negative input becomes 0.
  expect(typed('62,5', '7.6')).toMatchObject({ weightLb: 137.789, reps: 8 });
  expect(typed('abc', '-3')).toMatchObject({ weightLb: 0, reps: 0 });
  // One without sets stays for its note, and alone it is in no superset.
  expect(
    draftToExercises({
      exercises: [
        { ...first, sets: [] },
        { ...second, sets: [] },
      ],
    }),
  ).toEqual([{ name: 'Bench press', notes: 'Slow', sets: [] }]);
});

test('one more set is like the last working one', () => {
  const typed = (weightLb: number, kind?: GymSet['kind']) => ({
    ...set(weightLb, 5, { kind }),
    w: String(weightLb),
    r: '5',
  });
  // The warm-up at the end is passed over, so the 120 before it is copied.
  expect(nextEditSet([typed(100), typed(120), typed(45, 'warmup')])).toMatchObject({
    w: '120',
    kind: 'working',
    done: true,
  });
  // With nothing but a warm-up its load is taken, but the new set counts as working.
  expect(nextEditSet([typed(45, 'warmup')])).toMatchObject({ w: '45', kind: 'working' });
  expect(nextEditSet([])).toMatchObject({ w: '', r: '' });
});

test('next time asks for more where the goal was reached', () => {
  const now = workout('2026-03-09', [
    { name: 'Bench press', sets: [set(45, 10, { kind: 'warmup' }), set(135, 5, { targetReps: 5 })] },
    { name: 'Squat', sets: [set(225, 3, { targetReps: 5 })] },
    { name: 'Dips', sets: [set(0, 8)] },
    { name: 'Lateral raise', sets: [set(20, 15, { targetReps: 10 }), set(20, 15, { targetReps: 10 })] },
  ]);
  // The bench press made its 5 reps and goes from 135 to 140. The squat made 3 of 5 and stays at
  // 225. Dips had no target, so place 2 is absent.
  expect(nextLifts(now, [], GymPrefsSchema.parse({}))).toMatchObject([
    { place: 0, usedLb: 135, target: { weightLb: 140, reps: 5 } },
    { place: 1, target: { weightLb: 225, changed: false } },
    { place: 3, usedLb: 20, target: { weightLb: 25, reps: 10 } },
  ]);
  // The squat was done again a week later, so its next time has already been and place 1 drops
  // out.
  const since = workout('2026-03-16', [{ name: 'Squat', sets: [set(225, 5)] }]);
  expect(nextLifts(now, [since, now], GymPrefsSchema.parse({})).map(({ place }) => place)).toEqual([0, 3]);
});

test('next time of a program’s day has the lifts and the goals that the day will begin with', () => {
  const press = (machine: string, weightLb: number) => ({
    name: 'Leg press',
    exerciseId: 'leg_press',
    machine,
    sets: [set(weightLb, 12, { targetReps: 12 })],
  });
  const raise = { name: 'Lateral raise', exerciseId: 'lateral_raise', sets: [set(20, 10)] };
  const now = workout('2026-03-09', [press('A', 200), press('B', 300), raise]);
  const day = { id: 'legs', name: 'Push', exercises: [{ exerciseId: 'leg_press', sets: 2, reps: 8 }] };
  // The day asks for one leg press, and the later of the two, on machine B, answers it. Its load
  // rises from 300 to 305, the reps come from the day's 8 rather than the set's 12, and the
  // lateral raise is left out as the day doesn't have it.
  expect(nextLifts(now, [], GymPrefsSchema.parse({}), day)).toMatchObject([
    { place: 1, usedLb: 300, target: { weightLb: 305, reps: 8 } },
  ]);
});

test('a lift’s heart rate is told beside its last one before this workout', () => {
  const at = (date: string, avgHr: number, createdAt = '') =>
    workout(date, [{ name: 'Squat', avgHr, sets: [set(100, 5)] }], createdAt);
  const [now, ...others] = [
    at('2026-03-09', 130, 'b'),
    at('2026-03-10', 99),
    at('2026-03-09', 126.4, 'a'),
    at('2026-03-01', 90),
  ] as [GymWorkout, ...GymWorkout[]];
  // The workout of the 10th is later and doesn't count. The one made earlier on the same day is
  // nearer than that of the 1st, and its 126.4 is rounded to 126.
  expect(heartByLift(now, earlierLifts([now, ...others], now))).toEqual([
    { place: 0, avgHr: 130, before: 126 },
  ]);
  expect([126, 130, 133, undefined].map((before) => heartChange({ place: 0, avgHr: 130, before }))).toEqual([
    '↑ 4',
    'same',
    '↓ 3',
    undefined,
  ]);
});

test('a superset stands together where its first exercise does', () => {
  const lifts = ['A', undefined, 'A', 'B'].map((superset, at) => ({ name: String(at), superset, sets: [] }));
  // Places 0 and 2 share a letter and join at 0, ahead of place 1. B has a single lift, so it
  // stands without a letter.
  expect(exerciseBlocks(lifts)).toEqual([{ letter: 'A', places: [0, 2] }, { places: [1] }, { places: [3] }]);
});

// "Push" gains "day", while "Leg Day" already has it. "Workout" says nothing about the training,
// so the squat supplies the name.
test.each([
  ['Push', 'Push day'],
  ['Upper body', 'Upper body'],
  ['Leg Day', 'Leg Day'],
  ['Workout', 'Leg day'],
])('a workout titled %s is offered the name %s', (title, name) => {
  expect(namePlaceholder({ title, exercises: [{ name: 'Squat', sets: [set(100, 5)] }] })).toBe(name);
  // Case and outer spaces don't matter in the plain title, and without exercises there is nothing
  // better to offer.
  expect(namePlaceholder({ title: ' workout ', exercises: [] })).toBe('Workout');
});

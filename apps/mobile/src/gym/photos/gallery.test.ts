/*
 * Checks the texts and orders of the photo gallery and of the comparison of two days. The entries
 * come from a small builder and pass straight into the pure functions, so no store, device or
 * backend takes part. Today's date is handed in as well, which keeps the month titles independent
 * of the clock.
 */
import { expect, test } from 'vitest';

import { gapText, sharedLift } from './compare';
import { galleryLine, newestFirst, photoMonths } from './gallery';

/**
 * `at` goes into the id and into the shots, so two workouts of one day stay apart and can be
 * ordered.
 */
const entry = (date: string, count = 1, at = '') => ({
  workoutId: date + at,
  date,
  share: 'post' as const,
  shots: Array.from({ length: count }, (_, place) => ({ id: String(place), file: '', at })),
});

// Entries are given newest first, since the line takes its "since" day from the last one. Two
// photos of two workouts leave out "from 2 workouts"; three photos of two name it. One posted
// photo is enough to drop "Only you see these."
test.each([
  [[entry('2026-03-07', 3)], 'Only you see these. 3 photos on this device since Mar 7.'],
  [[entry('2026-03-09'), entry('2026-03-07')], 'Only you see these. 2 photos on this device since Mar 7.'],
  [
    [entry('2026-03-09', 2), entry('2026-03-07')],
    'Only you see these. 3 photos from 2 workouts on this device since Mar 7.',
  ],
  [[{ ...entry('2026-03-07'), posted: ['0'] }], '1 photo on this device since Mar 7.'],
])('the gallery says what it holds', (entries, line) => {
  expect(galleryLine(entries)).toBe(line);
});

test('photographed workouts stand by month, the newest first', () => {
  // Both workouts of 7 March share a day, so the later `at` decides: "b" comes before "a".
  const entries = newestFirst([
    entry('2025-03-09'),
    entry('2026-03-07', 1, 'a'),
    entry('2026-03-07', 1, 'b'),
    entry('2026-03-09'),
  ]);
  expect(
    photoMonths(entries, '2026-04-01').map(({ title, items: all }) => [
      title,
      ...all.map((e) => e.workoutId),
    ]),
  ).toEqual([
    ['March', '2026-03-09', '2026-03-07b', '2026-03-07a'],
    ['March 2025', '2025-03-09'],
  ]);
});

// Days are told up to 13, weeks from 14. 18 days are about 2.6 weeks and read as 3, so weeks are
// rounded, not cut.
test.each([
  ['2026-03-01', '0 days'],
  ['2026-03-14', '13 days'],
  ['2026-03-15', '2 weeks'],
  ['2026-03-19', '3 weeks'],
])('from 1 March to %s it is %s', (to, text) => {
  expect(gapText('2026-03-01', to)).toBe(text);
});

test('two days are compared by the heaviest lift that they share', () => {
  const lift = (name: string, ...weights: number[]) => ({
    name,
    sets: weights.map((weightLb) => ({ weightLb, reps: 5 })),
  });
  // Heavier than all the other bench sets, yet the result has to stay 130: warm-up sets don't
  // count.
  const warmup = { name: 'Bench press', sets: [{ weightLb: 400, reps: 1, kind: 'warmup' as const }] };
  const before = { exercises: [lift('Bench press', 100, 120), lift('Squat', 200), lift('Dips', 0)] };
  const after = { exercises: [lift('Deadlift', 400), lift('Bench press', 130), warmup, lift('Dips', 0)] };
  expect(sharedLift(before, after)).toMatchObject({ name: 'Bench press', beforeLb: 120, afterLb: 130 });
  // Dips are in both workouts but with no weight, which isn't enough for a comparison.
  expect(sharedLift(before, { exercises: [lift('Deadlift', 400), lift('Dips', 0)] })).toBeUndefined();
});

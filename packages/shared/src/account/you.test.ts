/*
 * Probes an import request at its limits: the number of workouts and the maximum of single fields.
 */
import { expect, it } from 'vitest';
import { ImportWorkoutsRequestSchema } from './you';

const workout = {
  externalId: 'w1',
  activity: 'running',
  date: '2026-01-05',
  startAt: '2026-01-05T07:00:00Z',
  endAt: '2026-01-05T07:30:00Z',
  durationMin: 30,
};

// One `workout` repeated shows that duplicates pass. The other rows go one past a maximum, such as
// 1441 minutes.
it.each([
  [Array(200).fill(workout), true],
  [Array(201).fill(workout), false],
  [[{ ...workout, durationMin: 1441 }], false],
  [[{ ...workout, distanceKm: 1001 }], false],
  [[{ ...workout, kcal: 20_001 }], false],
  [[{ ...workout, sourceName: 'x'.repeat(81) }], false],
])('imports workouts within their bounds (%#)', (workouts, accepted) => {
  expect(ImportWorkoutsRequestSchema.safeParse({ workouts }).success).toBe(accepted);
});

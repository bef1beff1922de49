import { expect, it } from 'vitest';
import { NotificationPrefsSchema, UpdateNotificationPrefsSchema, UpdatePrivacySchema } from './preferences';
import { ImportWorkoutsRequestSchema } from './you';

it('leaves everything else alone when one setting changes', () => {
  expect(UpdatePrivacySchema.parse({ tasks: 'me' })).toEqual({ tasks: 'me' });
  expect(UpdatePrivacySchema.safeParse({ tasks: 'everyone' }).success).toBe(false);
});

it.each([
  [239, false],
  [240, true],
  [450.5, false],
  [720, true],
  [721, false],
])('morning reminders at minute %d: %s', (morningMin, accepted) => {
  expect(NotificationPrefsSchema.safeParse({ morningMin }).success).toBe(accepted);
  expect(UpdateNotificationPrefsSchema.safeParse({ morningMin }).success).toBe(accepted);
});

const workout = {
  externalId: 'w1',
  activity: 'running',
  date: '2026-01-05',
  startAt: '2026-01-05T07:00:00Z',
  endAt: '2026-01-05T07:30:00Z',
  durationMin: 30,
};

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

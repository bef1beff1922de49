/*
 * Checks which date and which numbers a planned meal gets when it is logged to the diary.
 */
import type { Meal } from '@brovik/shared';
import { expect, test } from 'vitest';

import { plannedServing } from './log-planned';

/**
 * Days count from Monday as 0, so in the week of 2026-03-02 this is eaten on the 2nd and the 5th.
 * Before both, today's date is used.
 */
const chili = {
  name: 'Turkey Chili',
  day: 0,
  days: [0, 3],
  slot: 'lunch',
  perServing: { kcal: 520.4, proteinG: 40, carbsG: 50, fatG: 15 },
  micros: { fiberG: 12 },
} as Meal;

test.each([
  ['between two of its days', '2026-03-04', '2026-03-02'],
  ['before its first day', '2026-03-01', '2026-03-01'],
  ['after its week', '2026-03-10', '2026-03-05'],
])('a meal eaten %s is logged for its latest day that has come', (_, today, date) => {
  // The log's own kcal are rounded, while its item keeps 520.4.
  expect(plannedServing(chili, '2026-03-02', today)).toMatchObject({
    date,
    slot: 'lunch',
    kcal: 520,
    foodKey: 'plan:turkey chili',
    items: [{ name: 'Turkey Chili', kcal: 520.4, fiberG: 12 }],
  });
});

test('in a week that opens on Sunday, Monday is the later day', () => {
  // Here Sunday, day 6, is March 1 and Monday, day 0, is March 2, so the dates must be compared
  // and not the weekday numbers.
  const batch = { ...chili, days: [0, 6] };
  expect(plannedServing(batch, '2026-03-01', '2026-03-04').date).toBe('2026-03-02');
});

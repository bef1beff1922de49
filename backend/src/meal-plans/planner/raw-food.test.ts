import type { MealPlan } from '@brovik/shared';
import { expect, test } from 'vitest';
import { freezingNote } from './raw-food';

test.each([
  ['on the prep day', 'fresh ground beef', /^Freeze .* for Wednesday/],
  ['for a dish that came on Tuesday', 'fresh onion', /^false$/],
])('beef for Wednesday that is bought %s', (_, bought, note) => {
  const meals = [{ day: 2, ingredients: [{ name: 'Ground beef', aisle: 'meat' }] }];
  const plan = { weekStart: '2026-03-01', meals, prep: { day: 6 } } as unknown as MealPlan;
  expect(String(freezingNote(plan, { today: '2026-03-03', bought: new Set([bought]) }))).toMatch(note);
});

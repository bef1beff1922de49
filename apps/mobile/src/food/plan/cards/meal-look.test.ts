/*
 * Pins the first colour for three names, and the rounding of figures: 611.5 is shown as 612 and
 * 47.5 as 48.
 */
import { expect, test } from 'vitest';

import { mealMeta, mealTint } from './meal-look';

test.each([
  ['Chili', '#F0F7FF'],
  ['Beef tacos', '#FFF6EC'],
  ['Sheet-pan salmon', '#F2FAEF'],
])('%s always lies on the same colour', (name, from) => expect(mealTint(name)[0]).toBe(from));

test('halves of a serving’s figures round up', () => {
  const perServing = { kcal: 611.5, proteinG: 47.5, carbsG: 0, fatG: 0 };
  expect(mealMeta({ minutes: 35, perServing })).toBe('35 min · 612 kcal · 48 g protein');
});

/*
 * Checks the arithmetic and the wording of serving counts, without rendering anything. The steps
 * are tested together with `canStep`, since `stepFrom` alone also gives a number at the ends.
 */
import type { FuelFood } from '@brovik/shared';
import { expect, test } from 'vitest';

import { canStep, countText, servingChoices, servingLine, stepFrom, typedCount } from './servings';

test('counts read in halves', () => {
  // 1.504 is 3.008 halves, near enough to 3 to read "1½"; 0.25 is half of a half and stays a
  // decimal.
  expect([0, 0.5, 1, 1.5, 1.504, 0.25].map(countText)).toEqual(['0', '½', '1', '1½', '1½', '0.25']);
});

// A typed 50 lies beyond the steps: one step down lands on their limit of 20, and up is not
// possible.
test.each([
  [1, 1.5, 0.5],
  [1.3, 1.5, 1],
  [1.25, 1.5, 1],
  [0.5, 1, undefined],
  [0.3, 0.5, undefined],
  [20, undefined, 19.5],
  [50, undefined, 20],
])('from %d servings it goes up to %s and down to %s', (count, up, down) => {
  const step = (isUp: boolean) => (canStep(count, isUp) ? stepFrom(count, isUp) : undefined);
  expect([step(true), step(false)]).toEqual([up, down]);
});

test('what is typed counts when it is a number above 0', () => {
  expect(['1,25', '120', '0', '', '.'].map(typedCount)).toEqual([1.25, 99, undefined, undefined, undefined]);
});

test('a serving says its weight once', () => {
  const cup = { label: '1 cup (240 ml)', grams: 240 };
  const gram = { label: '100 g', grams: 100 };
  expect(servingChoices({ servings: [gram, cup] } as unknown as FuelFood)).toEqual([cup]);
  expect(servingChoices({ servings: [gram] } as unknown as FuelFood)).toEqual([gram]);
  expect(servingLine(cup, { count: 2, unit: 'g' })).toBe('× cup · 480 g');
  expect(servingLine(gram, { count: 1, unit: 'g' })).toBe('× 100 g');
  expect(servingLine(gram, { count: 2, unit: 'oz' })).toBe('× 3.5 oz · 7.1 oz');
  // 2 × 28.35 g is 2 oz, which the count and the name already say, so no weight follows.
  expect(servingLine({ label: '1 oz', grams: 28.35 }, { count: 2, unit: 'oz' })).toBe('× oz');
  expect(servingLine({ label: '1 serving', grams: 100 }, { count: 2, unit: 'g', weightless: true })).toBe(
    '× serving',
  );
});

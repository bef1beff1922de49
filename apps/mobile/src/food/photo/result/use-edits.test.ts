/*
 * Checks that an open editor does not outlive the reading it was opened on, since it remembers its
 * food by position alone.
 */
import type { FuelPhotoItem } from '@brovik/shared';
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useEdits } from './use-edits';

const food = (name: string): FuelPhotoItem => ({
  name,
  grams: 100,
  kcal: 90,
  proteinG: 6,
  carbsG: 1,
  fatG: 7,
});
const reading = (reads: number, ...names: string[]) => ({
  meal: { name: 'Lunch', amount: 1, items: names.map(food) },
  // Can do nothing here: at amount 1 `open` sets the target without changing the meal.
  setMeal: () => {},
  reads,
});

test('a new reading closes the editor: another food is in the place of the one that was corrected', () => {
  const { result, rerender } = renderHook(useEdits, { initialProps: reading(1, 'Rice', 'Egg') });
  act(() => result.current.open(1));
  expect(result.current.target?.item.name).toBe('Egg');
  rerender(reading(2, 'Rice', 'Beans'));
  expect(result.current.target).toBeUndefined();
});

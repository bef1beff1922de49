/*
 * Checks that the ruler's spoken value is the exact weight and not the tick it rests on.
 */
import type { FuelFood } from '@brovik/shared';
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { plainLayout, renderRoutes } from '../../../test/routes';
import { openFood } from '../fuel/hand-over';
import { FoodAmountScreen } from './food-amount-screen';

const banana: FuelFood = {
  key: 'banana',
  source: 'usda',
  name: 'Banana',
  per100g: { kcal: 89, proteinG: 1, carbsG: 23, fatG: 0 },
  servings: [{ label: '1 medium', grams: 118 }],
};

test('a screen reader hears the weight that is shown, also between two ticks of the ruler', async () => {
  // Has to come before the render, as the screen takes the food when it mounts.
  openFood(banana, 'breakfast');
  renderRoutes(
    { './_layout.tsx': plainLayout, './fuel/food.tsx': { default: FoodAmountScreen } },
    '/fuel/food',
  );
  const ruler = await screen.findByRole('slider', { name: 'Weight' });
  // With ticks of 5 g the ruler stands at 120.
  expect(ruler.getAttribute('aria-valuetext')).toBe('118 g');
});

/*
 * Checks how a weekday's meals add up, how slot shares stretch when no snack is planned, and when
 * a micronutrient has no fraction to give.
 */
import { expect, it } from 'vitest';
import { mealDayNutrition, mealSlotShares, microOfDv } from './day-nutrition';
import { meal } from './test-meals';

it('adds up a day', () => {
  const perServing = { kcal: 250.25, proteinG: 10.04, carbsG: 20, fatG: 5 };
  const plan = {
    meals: [
      meal({ slot: 'lunch', days: [1, 2], perServing, micros: { fiberG: 4 } }),
      meal({ slot: 'dinner', day: 2, perServing }),
      meal({ slot: 'dinner', day: 3 }),
    ],
  };
  // Day 2 takes the lunch and the first dinner: 500.5 kcal rounds to 501, and (0.3 + 0.35) / 0.9
  // gives a share of 0.722.
  expect(mealDayNutrition(plan, 2)).toEqual({
    macros: { kcal: 501, proteinG: 20.1, carbsG: 40, fatG: 10 },
    micros: { fiberG: 4 },
    share: 0.722,
    meals: 2,
  });
});

it('stretches the meals over a day without a snack', () => {
  // Only a missing snack stretches the others, so the empty breakfast and lunch leave dinner at
  // 0.35.
  expect(mealSlotShares(['dinner', 'snack'])).toEqual({ breakfast: 0, lunch: 0, dinner: 0.35, snack: 0.1 });
  const days = { breakfast: [], lunch: [], dinner: [1], snack: [] };
  expect(mealSlotShares(days).dinner).toBeCloseTo(0.3889, 4);
});

it('compares a micronutrient with its daily value', () => {
  expect(microOfDv({ fiberG: 14 }, 'fiberG')).toBe(0.5);
  expect(microOfDv({ sugarG: 14 }, 'sugarG')).toBeUndefined();
  expect(microOfDv({}, 'fiberG')).toBeUndefined();
});

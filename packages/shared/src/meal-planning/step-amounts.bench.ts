/*
 * Times the search for amounts in a step text against a week's foods, for a step that names some
 * and one that names none.
 */
import { bench, describe } from 'vitest';
import { cookFoods, stepAmounts } from './step-amounts';
import { food, meal } from './test-meals';

const FOODS = ['Rice', 'Chicken breast', 'Eggs', 'Olive oil', 'Broccoli', 'Onion', 'Black beans', 'Salsa'];
/**
 * 28 meals of 8 foods make one list of 224; passing the same array lets later runs reuse its name
 * index.
 */
const week = cookFoods(
  Array.from({ length: 28 }, (_, n) =>
    meal({ id: `meal ${n}`, ingredients: FOODS.map((name) => food(name, { unit: 'cup', grams: 150 })) }),
  ),
);

describe('the amounts in a step, among the foods of a whole week', () => {
  bench('a step with three amounts', () => {
    stepAmounts('Cook 1 1/2 cups rice, add 2 tbsp of olive oil and the broccoli (3 cups).', week);
  });
  bench('a step with none', () => {
    stepAmounts('Bake at 400°F for 20 minutes until the top is golden.', week);
  });
});

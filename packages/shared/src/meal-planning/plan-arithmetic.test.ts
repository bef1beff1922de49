/*
 * Pins down the arithmetic behind a week's plan: nutrition of a day, fridge and freezer nights,
 * grocery lines, amount labels and photo lookups. The cases build small plans from the shared meal
 * and food builders, pass them to one function each and compare the whole result, so an extra or
 * missing field shows up as well. Weekdays are numbers from 0 for Monday to 6 for Sunday. No state
 * is shared between the cases, and their order doesn't matter.
 */
import { describe, expect, it } from 'vitest';
import { mealAmountLabel } from './amount-labels';
import { mealDayNutrition, mealSlotShares, microOfDv } from './day-nutrition';
import { mealFreezerPlan } from './freezer-plan';
import { mealGroceryList } from './grocery-list';
import { foodPhotoQuery, mealDishPhotos, mealPhotoQueries } from './photo-queries';
import type { MealPhoto } from './plan-records';
import { food, meal } from './test-meals';

it('adds up a day', () => {
  const perServing = { kcal: 250.25, proteinG: 10.04, carbsG: 20, fatG: 5 };
  // The lunch is a batch whose days include 2, so it counts beside the dinner of day 2; the dinner
  // of day 3 must stay out.
  const plan = {
    meals: [
      meal({ slot: 'lunch', days: [1, 2], perServing, micros: { fiberG: 4 } }),
      meal({ slot: 'dinner', day: 2, perServing }),
      meal({ slot: 'dinner', day: 3 }),
    ],
  };
  // Rounding comes after adding: 250.25 twice is 500.5, shown as 501, and 10.04 twice is 20.08,
  // shown as 20.1. The dinner has no micros and adds nothing to the fiber. The share is lunch and
  // dinner on a day without a snack, 0.65 / 0.9 = 0.722.
  expect(mealDayNutrition(plan, 2)).toEqual({
    macros: { kcal: 501, proteinG: 20.1, carbsG: 40, fatG: 10 },
    micros: { fiberG: 4 },
    share: 0.722,
    meals: 2,
  });
});

it('stretches the meals over a day without a snack', () => {
  expect(mealSlotShares(['dinner', 'snack'])).toEqual({ breakfast: 0, lunch: 0, dinner: 0.35, snack: 0.1 });
  const days = { breakfast: [], lunch: [], dinner: [1], snack: [] };
  // Only the missing snack is spread over the other slots: 0.35 / 0.9 = 0.3889. The empty
  // breakfast and lunch don't raise the dinner's share, or it would be 1 here.
  expect(mealSlotShares(days).dinner).toBeCloseTo(0.3889, 4);
});

it('compares a micronutrient with its daily value', () => {
  expect(microOfDv({ fiberG: 14 }, 'fiberG')).toBe(0.5);
  // Without a daily value or without an amount the answer is undefined, not 0, which would read as
  // a measured zero.
  expect(microOfDv({ sugarG: 14 }, 'sugarG')).toBeUndefined();
  expect(microOfDv({}, 'fiberG')).toBeUndefined();
});

describe('fridge and freezer', () => {
  const sunday = '2026-01-04';
  const monday = '2026-01-05';
  const batch = (days: number[], rest = {}) => meal({ days, ...rest });

  // Days are weekdays, but a night is counted from weekStart. In a week from Sunday, night 3 is
  // Wednesday, the evening before day 3; in a week from Monday, night 0 is Monday, the evening
  // before day 1. In the last case day 5 has a batch that can't freeze, so the other batch's
  // portion for that day stays in the fridge too.
  it.each([
    {
      name: 'what keeps three days is thawed for the fourth and fifth',
      plan: { weekStart: sunday, meals: [batch([0, 1, 2, 3, 4]), meal({ day: 5 })] },
      expected: { fridge: [0, 1, 2], freezer: [3, 4], thaw: [{ night: 3, days: [3, 4] }] },
    },
    {
      name: 'at most two days thaw in one night',
      plan: { weekStart: monday, meals: [batch([1, 2, 3], { fridgeDays: 1 })] },
      expected: {
        fridge: [],
        freezer: [1, 2, 3],
        thaw: [
          { night: 0, days: [1, 2] },
          { night: 2, days: [3] },
        ],
      },
    },
    {
      name: 'a batch that must not freeze stays in the fridge and takes its days along',
      plan: { weekStart: sunday, meals: [batch([5], { freezes: false }), batch([4, 5])] },
      expected: { fridge: [5], freezer: [4], thaw: [{ night: 4, days: [4] }] },
    },
  ])('$name', ({ plan, expected }) => {
    expect(mealFreezerPlan(plan)).toEqual(expected);
  });
});

it('lists groceries by aisle, one line for a food and unit', () => {
  // Spelling must not split a line: case, outer and double spaces and the forms of a unit are
  // evened out, so 2 tablespoons and 1 Tbsp make 3 tbsp. A cup of the same oil keeps its own line.
  const list = mealGroceryList({
    meals: [
      meal({
        name: 'Pasta',
        ingredients: [
          food('Olive oil', { amount: 2, unit: 'tablespoons', costUsd: 0.105 }),
          food('Beef', { aisle: 'meat', amount: 1.5, unit: 'lbs', costUsd: 9 }),
        ],
      }),
      meal({
        name: 'Salad',
        ingredients: [
          food(' olive  oil', { amount: 1, unit: 'Tbsp', costUsd: 0.1 }),
          food('Olive oil', { amount: 1, unit: 'cup' }),
          food('Basil', { aisle: 'produce', unit: 'bunch' }),
        ],
      }),
    ],
  });
  // The order of the lines is checked too. The oil's 0.105 + 0.1 is rounded to cents once added,
  // giving 0.21.
  expect(list.map(({ key, label, costUsd, meals }) => [key, label, costUsd, meals])).toEqual([
    ['beef:lb', '1.5 lb', 9, ['Pasta']],
    ['basil:bunch', '1 bunch', 1, ['Salad']],
    ['olive oil:tbsp', '3 tbsp', 0.21, ['Pasta', 'Salad']],
    ['olive oil:cup', '1 cup', 1, ['Salad']],
  ]);
});

// Small amounts are raised so that they don't read as nothing: 0.1 cup becomes ¼ cup and 0.2 g
// becomes 1 g. Grams are rounded before the larger unit is chosen, which is why 999.6 g reads 1
// kg. A true 0 stays 0, and only a missing amount reads "as needed".
it.each<[number | undefined, string, string]>([
  [1.5, 'cups', '1½ cups'],
  [0.1, 'cup', '¼ cup'],
  [1.05, 'cup', '1 cup'],
  [2, 'bunch', '2 bunches'],
  [2, 'box', '2 boxes'],
  [3, 'Loaf', '3 loaves'],
  [2, 'dozen', '2 dozen'],
  [2.75, 'can', '2¾ cans'],
  [12, '', '12'],
  [2, 'large', '2 large'],
  [0.25, 'teaspoon', '0.25 tsp'],
  [12.4, 'oz', '12 oz'],
  [0.2, 'g', '1 g'],
  [999.6, 'g', '1 kg'],
  [1250, 'ml', '1.3 l'],
  [0, 'can', '0 can'],
  [undefined, '', 'as needed'],
])('%s %s reads "%s"', (amount, unit, label) => {
  expect(mealAmountLabel(amount, unit)).toBe(label);
});

describe('photos', () => {
  // Words on freshness, size and preparation are dropped, but a name made of nothing else is kept,
  // as "Frozen" shows.
  it.each([
    ['Fresh Baby Spinach (chopped)', 'spinach'],
    ['Frozen', 'frozen'],
    ['Extra-virgin olive oil', 'olive oil'],
    ['Low-sodium soy sauce, 8 oz', 'soy sauce oz'],
    ['Sun-dried tomatoes', 'sun-dried tomatoes'],
  ])('of %s: %s', (name, query) => {
    expect(foodPhotoQuery({ name })).toBe(query);
  });

  it('are asked for once each', () => {
    const chili = meal({
      name: 'Chili!',
      photoQuery: 'bean stew',
      ingredients: [food('Water'), food('Beans')],
    });
    // Both meals share the dish key "chili", so it is asked for once and the first meal's search
    // words win. Water gets no photo.
    expect(mealPhotoQueries([chili, { ...chili, photoQuery: 'other' }])).toEqual({
      dishes: ['chili'],
      foods: ['beans'],
      search: { chili: 'bean stew' },
    });
  });

  it('never show one picture for two dishes', () => {
    const photo = (id: string): MealPhoto => {
      const url = `https://photos.example/${id}`;
      return { url, thumb: url, by: '', license: '', page: url };
    };
    const dishes = ['A', 'B', 'C', 'D', 'A'].map((name, index) =>
      meal({ id: String(index), name: `${name}x` }),
    );
    const photos = { 'dish:ax': photo('1'), 'dish:bx': photo('1'), 'dish:cx': photo('1') };
    // Dish 1 finds photo 1 taken by dish 0 and moves on to its alternative; dish 2 has none and
    // gets null. Dish 3 has no entry in photos and so none in the result. Dish 4 has the name of
    // dish 0, so it may share its picture.
    expect(mealDishPhotos(dishes, photos, { 'dish:bx': [photo('1'), photo('2')] })).toEqual({
      0: photo('1'),
      1: photo('2'),
      2: null,
      4: photo('1'),
    });
  });
});

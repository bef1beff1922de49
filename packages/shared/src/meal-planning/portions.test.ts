/*
 * Checks how a cooked batch is divided into containers and how its weights are shown. The yield of
 * a food comes first: a factor from raw to cooked weight, read from its name, its unit and the
 * recipe's steps. The portions build on it, dividing by the servings and adding up cooked grams,
 * and the last cases turn the results into kitchen measures.
 */
import { expect, it } from 'vitest';
import { mealPortions, portionAmount, portionGrams } from './portions';
import { food, meal } from './test-meals';
import { foodYield } from './yields';

it.each<[name: string, factor: number, how?: string]>([
  ['boiling water', 0],
  ['water chestnuts', 1],
  ['Microwave brown rice', 1],
  ['canned black beans', 0.62, 'drained'],
  ['canned tomatoes', 1],
  ['Brown rice', 3, 'cooked'],
  ['cauliflower rice', 0.95, 'cooked'],
  ['Frozen cauliflower rice', 0.9, 'cooked'],
  ['Rice noodles', 2.25, 'cooked'],
  ['Spaghetti squash', 0.8, 'cooked'],
  ['Dry black beans', 2.4, 'cooked'],
  ['Textured soy protein', 3, 'cooked'],
  ['Ground turkey, 93% lean', 0.75, 'cooked'],
  ['Boneless chicken thighs', 0.75, 'cooked'],
  ['Stew beef', 0.72, 'cooked'],
  ['Turkey bacon', 0.6, 'cooked'],
  ['Chicken broth', 1],
  ['Pasta sauce', 1],
  ['Rice vinegar, seasoned', 1],
  ['Russet potatoes', 1],
  ['frozen spinach', 0.55, 'squeezed'],
  ['spinach', 0.35, 'cooked'],
  ['Red bell pepper', 0.8, 'cooked'],
  ['Greek yogurt', 1],
])('weighs cooked %s at %d of the raw', (name, factor, how) => {
  // The word for how is compared only where a row gives one. Factor 0 marks water, which
  // mealPortions reports as a flag instead of a line.
  expect(foodYield(food(name), [])).toMatchObject({ factor, ...(how && { how }) });
});

it.each([
  ['Broccoli', 0.8, 'roasted'],
  ['Frozen broccoli', 0.8, 'roasted'],
  ['Sweet potatoes', 0.75, 'roasted'],
  ['Firm tofu', 0.85, 'cooked'],
  ['Carrots', 0.95, 'cooked'],
  ['Red onion', 1, undefined],
])('reads in the steps how %s is cooked', (name, factor, how) => {
  // Names match whatever their case. Heating at the table is not cooking, so the onion keeps
  // factor 1.
  const steps = [
    { text: 'Roast the BROCCOLI and the sweet potatoes.' },
    { text: 'Air-fry the tofu.' },
    { text: 'Steam the carrots.' },
    { text: 'Slice ½ red onion thinly. When you eat, heat what you need.' },
  ];
  expect(foodYield(food(name), steps)).toMatchObject({ factor, ...(how && { how }) });
});

it('roasts what is cut first and then goes into the oven as "the vegetables"', () => {
  const steps = [
    { text: 'Cut the potatoes into chunks.' },
    { text: 'Roast the chicken and the vegetables.' },
  ];
  expect(foodYield(food('Potatoes'), steps)).toMatchObject({ factor: 0.75, how: 'roasted' });
});

it('knows a can by its unit', () => {
  const chickpeas = food('Chickpeas', { unit: 'cans' });
  expect(foodYield(chickpeas, [])).toEqual({ factor: 0.62, how: 'drained' });
  // Chickpeas used with their liquid aren't drained and keep their full weight.
  expect(foodYield(chickpeas, [{ text: 'Mash 1 can chickpeas with their liquid.' }])).toEqual({ factor: 1 });
});

it('leaves out of the containers what is added on the plate', () => {
  const steps = [{ text: 'Cook the rice. When you eat, top it with ½ cup salsa.' }];
  const ingredients = [food('Rice', { grams: 100 }), food('Salsa', { grams: 120 })];
  // The salsa is skipped before its weight is added, so a container holds 100 g of rice × 3 = 300
  // g.
  expect(mealPortions({ serves: 1, steps, ingredients })).toMatchObject({
    eachG: 300,
    lines: [{ ingredient: { name: 'Rice' } }],
  });
});

it('divides a batch into containers', () => {
  const rice = food('Rice', { amount: 2, unit: 'cup', grams: 400 });
  const yogurt = food('Greek yogurt', { amount: 200, unit: 'g', grams: 200 });
  const lime = food('Lime', { amount: 1 });
  const batch = { serves: 4, steps: [], ingredients: [rice, food('Water'), yogurt] };
  // Rice gives 400 / 4 × 3 = 300 g and yogurt 200 / 4 = 50 g, so each container holds 350 g and
  // the batch 1400 g. Yogurt has no cookedG because its factor is 1.
  expect(mealPortions(batch)).toEqual({
    serves: 4,
    water: true,
    lines: [
      { ingredient: rice, amount: 0.5, unit: 'cup', rawG: 100, cookedG: 300, how: 'cooked' },
      { ingredient: yogurt, amount: 50, unit: 'g', rawG: 50 },
    ],
    eachG: 350,
    batchG: 1400,
  });
  // Zero servings count as one. The lime has no weight, which makes the sum NaN, and NaN > 0 is
  // false, so both totals are left out rather than given too low.
  expect(mealPortions({ ...batch, serves: 0, ingredients: [yogurt, lime] })).toEqual({
    serves: 1,
    water: false,
    lines: [
      { ingredient: yogurt, amount: 200, unit: 'g', rawG: 200 },
      { ingredient: lime, amount: 1, unit: '' },
    ],
  });
  expect(mealPortions(meal())).toEqual({ serves: 2, water: false, lines: [] });
});

// A third of a cup is 0.083 from the nearest quarter, more than the allowed 15 percent (0.05), so
// it goes to tablespoons. The 0.02 cup steps down twice: 0.32 tbsp is still below 0.5 and becomes
// 0.96 tsp.
it.each([
  [1 / 3, 'cup', 5.33, 'tbsp'],
  [0.4, 'cup', 6.4, 'tbsp'],
  [0.5, 'Cups', 0.5, 'cup'],
  [0.02, 'cup', 0.96, 'tsp'],
  [0.1, 'lb', 1.6, 'oz'],
  [0.1, 'oz', 0.1, 'oz'],
  [0.4, 'can', 0.4, 'can'],
])('measures %d %s as %d %s', (amount, unit, expected, smaller) => {
  const portion = portionAmount(amount, unit);
  expect(portion.unit).toBe(smaller);
  expect(portion.amount).toBeCloseTo(expected, 2);
});

it('rounds grams for the scale', () => {
  // From 100 g on, steps of 5 are enough; below that it is whole grams, and at least 1.
  expect([87.4, 123, 0.3].map(portionGrams)).toEqual([87, 125, 1]);
});

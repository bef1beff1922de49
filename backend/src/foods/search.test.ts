/*
 * Pins down what typed text finds, from ranking through chain names to barcodes, using the real
 * tables. Scores depend on staples, kinds and name lengths together, so a new food or a changed
 * bonus can shift results here.
 */
import { FuelFoodSchema } from '@brovik/shared';
import { expect, test } from 'vitest';
import { foodWithBarcode, PACKAGED } from './packaged';
import { searchFoods, searchMenu } from './search';

// Only the top result counts. "2 milk" matches as typed, whereas "2 eggs" matches only once the
// amount is stripped. "2 peanut butter cups" loses just its leading 2, because that reading finds
// something before "cups" would be dropped as well.
test.each([
  ['egg', 'Egg'],
  ['eggs', 'Egg'],
  ['2 eggs', 'Egg'],
  ['an egg', 'Egg'],
  ['two large eggs', 'Egg'],
  ['a slice of pizza', 'Cheese pizza'],
  ['100g chicken', 'Chicken breast, cooked'],
  ['½ avocado', 'Avocado'],
  ['2 peanut butter cups', 'Peanut butter cups'],
  ['rice 1 cup', 'White rice, cooked'],
  ['2 milk', '2% milk'],
  ['tomatoes', 'Tomato'],
  ['burgers', 'Hamburger'],
  ['ban', 'Banana'],
  ['app', 'Apple'],
  ['chi', 'Chicken breast, cooked'],
  ['chicken', 'Chicken breast, cooked'],
  ['Chicken  breast', 'Chicken breast, cooked'],
  ['breast raw', 'Chicken breast, raw'],
  ['rice', 'White rice, cooked'],
  ['mil', 'Whole milk'],
  ['milk', 'Whole milk'],
  ['greek yog', 'Greek yogurt, nonfat'],
  ['cof', 'Coffee, black'],
  ['oj', 'Orange juice'],
  ['coke', 'Cola'],
  ['bread', 'White bread'],
  ['pizza', 'Cheese pizza'],
  ['burger', 'Hamburger'],
  ['oat', 'Oatmeal, cooked'],
  ['oat milk', 'Oat milk'],
  ['salmon', 'Salmon, cooked'],
  ['potato', 'Baked potato'],
  ['chicken salad', 'Chicken salad'],
  ['northfield bar', 'Protein bar, chocolate'],
])('“%s” means %s', (query, first) => {
  expect(searchFoods(query).foods[0]?.name).toBe(first);
});

// Once the best match is named by whole words, foods that merely contain them drop out, such as
// tuna in water.
test.each([
  ['banana', /banana/i],
  ['tea', /tea/i],
  ['beer', /beer/i],
  ['ham', /\bham\b/i],
  ['water', /water$/i],
])('“%s” brings nothing that only sounds like it', (query, meant) => {
  for (const { name } of searchFoods(query).foods) expect(name).toMatch(meant);
});

test('what names nothing finds nothing', () => {
  // Every typed word has to match, so "zzz" spoils "chicken".
  expect(['', '!?', 'zzz', 'chicken zzz'].map((query) => searchFoods(query).foods)).toEqual([[], [], [], []]);
});

test('a text that names a restaurant brings its menu, and is no name of foods any more', () => {
  expect(searchFoods("Taco Town's burrito")).toMatchObject({ chain: 'Taco Town' });
  // Nothing is left after the chain's name, so no foods are searched.
  expect(searchFoods('tacotown')).toEqual({ chain: 'Taco Town', foods: [] });
  expect(searchFoods('taco').chain).toBeUndefined();
  expect(searchMenu('taco town')).toHaveLength(13);
  // Bean and Beef tie at 142 points and keep their menu order; the bowl's third word costs it 4
  // more.
  expect(searchMenu('burrito taco town').map(({ name }) => name)).toEqual([
    'Bean burrito',
    'Beef burrito',
    'Chicken burrito bowl',
  ]);
  expect(searchMenu('taco')).toEqual([]);
});

test('products can be sent, and are found by their code however a scanner writes it', () => {
  for (const food of [...PACKAGED, ...searchMenu('taco town')]) FuelFoodSchema.parse(food);
  // Leading zeros are dropped from stored and scanned codes alike.
  expect(foodWithBarcode('02000000000015')?.name).toBe('Protein bar, chocolate');
  expect(foodWithBarcode('4006381333931')).toBeUndefined();
});

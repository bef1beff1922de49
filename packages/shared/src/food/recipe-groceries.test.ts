/*
 * Feeds planned recipes to buildGroceryList and checks which ingredients become one line, how
 * amounts scale with the servings cooked, and what the label says. Lines merge only where aisle,
 * name and unit agree, after the name and unit are normalized.
 */
import { expect, it } from 'vitest';
import { buildGroceryList } from './recipe-groceries';
import type { FuelIngredient } from './recipes';

const rice: FuelIngredient = { name: 'White rice, dry', amount: 150, unit: 'g', aisle: 'pantry' };
const batch = (servings: number, ingredients: FuelIngredient[]) => ({ servings, ingredients });

it('adds up one food of several recipes, each scaled to what is cooked', () => {
  // 150 g × 2/2 plus 150 g × 4/2 makes 450 g. The key ignores case and outer spaces, while the
  // name shown is the last one written, trimmed.
  const [item, ...others] = buildGroceryList([
    { recipe: batch(2, [rice]), servings: 2 },
    { recipe: { servingsTotal: 2, ingredients: [{ ...rice, name: 'white rice, dry ' }] }, servings: 4 },
  ]);
  expect(others).toEqual([]);
  expect(item).toEqual({
    key: 'pantry:white rice, dry:g',
    name: 'white rice, dry',
    aisle: 'pantry',
    amount: 450,
    unit: 'g',
    label: '450 g',
  });
});

it('keeps units and aisles apart, in the order of the shop', () => {
  const list = buildGroceryList([
    {
      recipe: batch(1, [
        { name: 'Eggs', aisle: 'other', amount: 2 },
        { name: 'Shredded cheese', aisle: 'dairy' },
        { name: 'Eggs', aisle: 'dairy', amount: 12 },
        { name: 'Salt', unit: 'a pinch', aisle: 'pantry' },
        { name: 'Flour', unit: 'g', aisle: 'pantry' },
        { name: 'Broccoli', amount: 1, unit: 'head', aisle: 'produce' },
        { name: 'broccoli ', amount: 200, unit: 'g', aisle: 'produce' },
      ]),
      servings: 1,
    },
  ]);
  // Eggs from two aisles and broccoli in two units stay separate lines. Without an amount, "a
  // pinch" is its own label, but a bare "g" would tell the shopper nothing.
  expect(list.map(({ key, label }) => [key, label])).toEqual([
    ['produce:broccoli:g', '200 g'],
    ['produce:broccoli:head', '1 head'],
    ['dairy:eggs:', '12'],
    ['dairy:shredded cheese:', 'as needed'],
    ['pantry:flour:g', 'as needed'],
    ['pantry:salt:a pinch', 'a pinch'],
    ['other:eggs:', '2'],
  ]);
});

it('takes the words for one unit together', () => {
  const tuna = (amount: number, unit: string): FuelIngredient => ({
    name: 'Tuna',
    amount,
    unit,
    aisle: 'pantry',
  });
  const list = buildGroceryList([{ recipe: batch(1, [tuna(1, 'can'), tuna(2, 'Cans')]), servings: 1 }]);
  // Both spellings share the key's unit, "can"; the label takes the plural from the sum.
  expect(list.map(({ key, label }) => [key, label])).toEqual([['pantry:tuna:can', '3 cans']]);
});

// A missing amount adds nothing but does not erase a known one. Zero servings leave the line in
// the list with 0. A batch of 0 cannot be divided by, so its amounts count once: 100, not 300.
it.each([
  { name: 'no amount, then one', amounts: [undefined, 100], servings: 1, made: 1, expected: 100 },
  { name: 'an amount, then none', amounts: [100, undefined], servings: 1, made: 1, expected: 100 },
  { name: 'none of it cooked', amounts: [100], servings: 0, made: 1, expected: 0 },
  { name: 'a batch of nothing', amounts: [100], servings: 3, made: 0, expected: 100 },
])('lists $expected g of $name', ({ amounts, servings, made, expected }) => {
  // Leaves the amount out altogether where the case has none.
  const planned = amounts.map((amount) => ({
    recipe: batch(made, [{ name: 'Cheese', aisle: 'dairy' as const, unit: 'g', ...(amount && { amount }) }]),
    servings,
  }));
  expect(buildGroceryList(planned)[0]?.amount).toBe(expected);
});

/*
 * Checks how amounts are read out of step texts, tied to planned foods and shown in other units.
 * The first block runs texts against one shared list of foods, with `found` flattening each result
 * to a short string. The later ones check that cutting a text into pieces loses nothing of it, and
 * that a written amount follows the preferred unit or moves on to the next.
 */
import { describe, expect, it } from 'vitest';
import { amountShown, cookFoods, nextUnit, stepAmounts, stepPieces } from './step-amounts';
import { food, meal } from './test-meals';

/**
 * Rice is in both dishes so that the nearer planned amount must decide: by ratio 1.5 cups are
 * closer to 2 than to 1, while 0.75 goes to the pudding's 1 cup.
 */
const foods = cookFoods([
  meal({
    id: 'bowl',
    ingredients: [
      food('Rice', { amount: 2, unit: 'cup', grams: 370 }),
      food('Eggs', { amount: 4 }),
      food('Olive oil', { amount: 2, unit: 'tbsp' }),
      food('Chicken', { amount: 1, unit: 'lb' }),
      food('Chicken breast', { amount: 2, unit: 'lb' }),
      food('Cherry', { amount: 10 }),
    ],
  }),
  meal({ id: 'pudding', ingredients: [food('Rice', { amount: 1, unit: 'cup', grams: 185 })] }),
]);

/** Each amount as "number unit food meal". */
const found = (text: string) =>
  stepAmounts(text, foods).map(({ amount, unit, food }) =>
    [amount, unit, food?.ingredient.name, food?.mealId].filter((part) => part !== '').join(' '),
  );

describe('the amounts in a step', () => {
  // A row with only a text expects no amount. "Half the rice (1 cup)" is matched as 1 × 2 = 2
  // cups, which is the bowl's, yet reported as the 1 cup written.
  it.each([
    ['Cook 1 ½ cups rice', '1.5 cup Rice bowl'],
    ['Cook 1 1/2 cups of rice.', '1.5 cup Rice bowl'],
    ['Cook 3/4 Cup rice', '0.75 cup Rice pudding'],
    ['Add 2 eggs, then 1 egg', '2 Eggs bowl', '1 Eggs bowl'],
    ['Add 12 cherries', '12 Cherry bowl'],
    ['Sear 1 lb chicken breast', '1 lb Chicken breast bowl'],
    ['Sear 2 lb chicken', '2 lb Chicken bowl'],
    ['Add the rice (1 cup)', '1 cup Rice pudding'],
    ['Stir in half the rice (1 cup)', '1 cup Rice bowl'],
    ['Drizzle with olive oil ( 2 tbsp )', '2 tbsp Olive oil bowl'],
    ['Bake at 400°F for 20 minutes'],
    ['Add 2 rice'],
    ['Add vitamin B12 and 0 eggs'],
    ['Simmer 2 l'],
    ['Weigh 1,500 g rice'],
  ])('%s', (text, ...expected) => {
    expect(found(text)).toEqual(expected);
  });

  it('are of the dish that heads the step, however much another one takes of the food', () => {
    const soup = meal({ name: 'Soup', ingredients: [food('Onion', { amount: 2 })] });
    const stew = meal({ name: 'Stew', ingredients: [food('Onion', { amount: 4 })] });
    // The soup's 2 onions fit exactly, so only the heading "Stew:" can make the stew's 4 win.
    const dishOf = (text: string) => stepAmounts(text, cookFoods([soup, stew]))[0]?.food?.dish;
    expect(['Stew: Chop 2 onions', 'Chop 2 onions'].map(dishOf)).toEqual(['Stew', 'Soup']);
  });

  it('keys an amount of no food by the words that follow', () => {
    // The full stop after "tbsp" ends the words that are looked at, so the first amount gets
    // neither food nor key.
    const [sugar, oil] = stepAmounts('Mix 2 tbsp. olive oil or 1 cup dark brown sugar cubes', foods);
    expect(sugar).toEqual({
      start: 4,
      end: 10,
      text: '2 tbsp',
      amount: 2,
      unit: 'tbsp',
      key: '',
      weight: {},
    });
    // The key takes three words at most, so "cubes" drops out.
    expect(oil).toMatchObject({ text: '1 cup', key: 'dark brown sugar' });
    expect(oil).not.toHaveProperty('food');
  });
});

it.each(['Cook 1½ cups of rice, then 2 eggs', '2 eggs', 'Serve.', ''])(
  'cuts "%s" into its pieces',
  (text) => {
    const pieces = stepPieces(text, foods);
    expect(pieces.map((piece) => piece.text).join('')).toBe(text);
    expect(pieces.flatMap(({ amount }) => amount ?? [])).toEqual(stepAmounts(text, foods));
    // "2 eggs" has no text before or after its amount, and those empty pieces must be left out.
    expect(pieces.every((piece) => piece.text)).toBe(true);
  },
);

describe('an amount in the unit that the user prefers', () => {
  const cup = { text: '1 cup', amount: 1, unit: 'cup', weight: { gPerMl: 185 / 236.588 } };
  const grams = { text: '1500 g', amount: 1500, unit: 'g', weight: {} };

  it.each([
    ['grams', '185 g'],
    ['tbsp', '16 tbsp'],
    ['cups', '1 cup'],
    ['tsp', '1 cup'],
    ['clove', '1 cup'],
    [undefined, '1 cup'],
  ])('%s', (unit, shown) => {
    expect(amountShown(cup, unit)).toBe(shown);
  });

  it('goes round the units', () => {
    // "oz" is the last of the round and wraps to "cup". "tsp" is not in it and counts as the
    // first, so "tbsp" follows.
    expect([undefined, 'cup', 'tbsp', 'oz', 'tsp'].map((unit) => nextUnit(cup, unit))).toEqual([
      'tbsp',
      'tbsp',
      'ml',
      'cup',
      'tbsp',
    ]);
    expect(nextUnit(grams, 'kg')).toBe('lb');
    expect(nextUnit({ amount: 2, unit: '', weight: {} }, 'cup')).toBe('');
  });
});

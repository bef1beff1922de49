/*
 * Follows a week's food from plan to store to pantry. The shop list joins the ingredients of the
 * meals, sets them against the grams at home and prices the rest by the store's packs. Its result
 * then feeds the pantry update, so the list must be made from the stock as it was before the week.
 * Pantry and packs are looked up by a food's plain name, with "fresh" in front for the packs of
 * fresh produce.
 */
import { describe, expect, it } from 'vitest';
import { PantryItemSchema } from './pantry-records';
import type { MealIngredient } from './plan-records';
import { mealPantryAfter, mealShopList } from './shop-list';
import { food, meal } from './test-meals';

const rice = (grams: number) => food('White rice', { amount: grams, unit: 'g', grams, costUsd: 2 });
const pack = (grams: number) => ({ label: 'Bag', grams, priceUsd: 3 });
/**
 * Each ingredient gets a dish of its own, so joined lines can be told by the dishes they name.
 */
const planOf = (...ingredients: MealIngredient[]) => ({
  meals: ingredients.map((ingredient, index) => meal({ name: `Dish ${index}`, ingredients: [ingredient] })),
});
/**
 * A food lands in items or in covered; this finds its line in either.
 */
const onlyLine = ({ items, covered }: ReturnType<typeof mealShopList>) => [...items, ...covered][0];

describe('the shop list', () => {
  // Small gaps are let go: 97 g covers a need of 100 but 96 g does not, and 501 missing grams are
  // met by one pack of 500. A remainder under a gram, as with 999.2 g from two packs, counts as
  // nothing left. carryUsd is the pack price of what remains: 496 / 500 × 3 = 2.98.
  it.each([
    { need: 100, have: 97, expected: { covered: true, buyUsd: 0, leftG: 0 }, carryUsd: 0 },
    { need: 100, have: 96, expected: { covered: false, packs: 1, buyUsd: 3, leftG: 496 }, carryUsd: 2.98 },
    { need: 600, have: 100, expected: { packs: 1, buyUsd: 3, leftG: 0 }, carryUsd: 0 },
    { need: 601, have: 100, expected: { packs: 1, buyUsd: 3, leftG: 0 }, carryUsd: 0 },
    { need: 600, have: 0, expected: { packs: 2, buyUsd: 6, leftG: 400 }, carryUsd: 2.4 },
    { need: 999.2, have: 0, expected: { packs: 2, buyUsd: 6, leftG: 0 }, carryUsd: 0 },
  ])('buys whole packs of what is missing: need $need, have $have', ({ need, have, expected, carryUsd }) => {
    const list = mealShopList(planOf(rice(need)), { 'white rice': have }, { 'white rice': pack(500) });
    expect(onlyLine(list)).toMatchObject(expected);
    expect(list).toMatchObject({ carryUsd, storeUsd: expected.buyUsd });
    expect(list.items).toHaveLength(expected.buyUsd > 0 ? 1 : 0);
  });

  it('joins what different recipes call one food', () => {
    const oil = (name: string, unit: string, amount: number, grams: number) =>
      food(name, { unit, amount, grams, costUsd: 0.5 });
    const list = mealShopList(
      planOf(oil('Extra-virgin olive oil', 'tbsp', 2, 28), oil('Olive oil', 'cup', 0.25, 56)),
      {},
      {},
    );
    expect(list.items).toHaveLength(1);
    // A quarter cup is 4 tbsp, so with the other 2 the label reads 6 tbsp. No pack is known, so
    // the two plan costs of 0.5 are added.
    expect(list.items[0]).toMatchObject({
      name: 'Olive oil',
      pantry: 'olive oil',
      needG: 84,
      label: '6 tbsp',
      buyUsd: 1,
      meals: ['Dish 0', 'Dish 1'],
    });
  });

  it('buys fresh food, water and what has no weight at plan cost', () => {
    const list = mealShopList(
      planOf(
        food('Kale', { aisle: 'produce', grams: 100 }),
        food('Water', { grams: 100 }),
        food('Salsa', { unit: 'jar', grams: 100 }),
        food('Salsa', { unit: 'jar' }),
      ),
      { kale: 500, water: 500, salsa: 500 },
      {},
    );
    // Although the pantry holds 500 g of each, nothing may count as covered. One salsa without a
    // weight is enough to keep the joined line at plan cost.
    expect(list.covered).toEqual([]);
    expect(list.items.map(({ name, buyUsd, pantry }) => [name, buyUsd, pantry])).toEqual([
      ['Kale', 1, undefined],
      ['Salsa', 2, undefined],
      ['Water', 1, undefined],
    ]);
  });

  // Both rows of romaine weigh 345 g together. That is 1.7 heads, bought as 2; 1.38 lb, bought as
  // 1.5; or 2.7 pieces, bought as 3. Two bags are needed in the last case, but the label keeps the
  // recipe's measure, 345 / 230 = 1½ cups.
  it.each([
    ['2 heads', { label: 'head', grams: 200, priceUsd: 1.5 }, 3],
    ['1.5 lb', { label: 'lb', grams: 250, priceUsd: 2 }, 3],
    ['3', { label: 'each', grams: 130, priceUsd: 1 }, 3],
    ['1½ cups', { label: '10 oz bag', grams: 284, priceUsd: 2.5 }, 5],
  ])('joins fresh food of two units and buys it as the store sells it: %s', (label, pack, buyUsd) => {
    const romaine = (unit: string, amount: number, grams: number) =>
      food('Romaine', { aisle: 'produce', unit, amount, grams });
    const plan = planOf(romaine('cup', 1, 230), romaine('head', 0.5, 115));
    const { items } = mealShopList(plan, {}, { 'fresh romaine': pack });
    expect(items).toHaveLength(1);
    expect(items[0]).toMatchObject({ label, buyUsd, meals: ['Dish 0', 'Dish 1'] });
  });

  // A few carrots are bought by the piece and priced by weight: 3 × 75 / 454 × 2 = 0.99. Larger
  // amounts go up to the next half pound: 20 weigh 1500 g, or 3.3 lb, and become 3.5.
  it.each([
    [2.5, '3', 0.99],
    [20, '3.5 lb', 7],
    [53, '9 lb', 18],
  ])('buys %d carrots as %s', (amount, label, buyUsd) => {
    const carrots = food('Carrots', { aisle: 'produce', unit: '', amount, grams: 75 * amount });
    const packs = { 'fresh carrots': { label: 'lb', grams: 454, priceUsd: 2 } };
    const { items } = mealShopList(planOf(carrots), {}, packs);
    expect(items[0]).toMatchObject({ label, buyUsd });
  });

  // Of 320 g, 170 remain. Counted pieces of 50 g can only be left whole, so that is cut to 150;
  // cups can be left in part.
  it.each([
    ['whole pieces', '', 150],
    ['a part of a cup', 'cup', 170],
  ])('leaves %s', (_, unit, leftG) => {
    const list = mealShopList(
      planOf(food('Frozen peas', { aisle: 'frozen', amount: 3, unit, grams: 150 })),
      { peas: 320 },
      {},
    );
    expect(onlyLine(list)?.leftG).toBe(leftG);
  });
});

describe('the pantry after the week', () => {
  const time = '2026-01-11T20:00:00Z';

  it('holds what is left and what the week took', () => {
    const beans = food('Beans', { amount: 100, unit: 'g', grams: 100 });
    const kale = food('Kale', { aisle: 'produce', grams: 100 });
    const shop = mealShopList(planOf(rice(600), beans, kale), { beans: 300 }, { 'white rice': pack(500) });
    const salt = {
      name: 'Salt',
      aisle: 'pantry',
      grams: 5,
      unit: 'g',
      gPerUnit: 1,
      updatedAt: 'before',
    } as const;
    // Salt wasn't in the plan and keeps even its old time. Rice holds 400 g from two packs of 500
    // less the 600 used. Kale is fresh and gets no entry.
    expect(mealPantryAfter({ salt }, shop, time)).toEqual({
      salt,
      beans: { ...salt, name: 'Beans', grams: 200, weekGrams: 100, updatedAt: time },
      'white rice': {
        name: 'White rice',
        aisle: 'pantry',
        grams: 400,
        packGrams: 500,
        unit: 'g',
        gPerUnit: 1,
        weekGrams: 600,
        updatedAt: time,
      },
    });
  });

  // Grams per unit can't be worked out from an amount of 0, yet the entry must still satisfy the
  // pantry's schema.
  it('can be stored even when a recipe gives a weight but no amount', () => {
    const shop = mealShopList(planOf(food('Salt', { amount: 0, grams: 2 })), {}, {});
    expect(PantryItemSchema.safeParse(mealPantryAfter({}, shop, time).salt).success).toBe(true);
  });
});

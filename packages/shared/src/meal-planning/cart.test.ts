/*
 * Takes one grocery line through changing needs and checks that its tick, or the share already
 * bought, follows.
 */
import { expect, test } from 'vitest';
import { checkedAfter, shareInCart } from './cart';
import { mealShopList, purchaseOf } from './shop-list';
import { food, meal } from './test-meals';

const packs = {
  'fresh cheddar': { label: '8 oz block', grams: 226.8, priceUsd: 3 },
  'fresh chicken': { label: 'lb', grams: 453.6, priceUsd: 4 },
};
const line = (name: string, grams: number) => {
  // 0 g gives a list without the food, as when the plan drops it for a while.
  const ingredients = grams > 0 ? [food(name, { aisle: 'dairy', amount: grams, unit: 'g', grams })] : [];
  return mealShopList({ meals: [meal({ ingredients })] }, {}, packs).items.map(purchaseOf);
};
const KEYS = { Cheddar: 'cheddar:g', Chicken: 'chicken:g' };

// 200 g of cheddar takes one block of 226.8 g and 300 g takes two, so a ticked line that grows is
// open again with 1/2 in the cart.
test.each([
  ['more than was bought', 'Cheddar', [200, 300], false, 1 / 2],
  ['more of what is weighed', 'Chicken', [600, 900], false, 1.5 / 2],
  ['as much as the pack still holds', 'Cheddar', [200, 220], true, 0],
  ['less', 'Cheddar', [300, 200], true, 0],
  ['less, and then as much again', 'Cheddar', [300, 200, 300], true, 0],
  ['nothing, and then more', 'Cheddar', [200, 0, 300], false, 1 / 2],
] as const)('what was bought counts when the plan needs %s', (_, name, needs, isTicked, share) => {
  const [first, ...later] = needs.map((grams) => line(name, grams));
  // "water:" has no line in either list, so `checkedAfter` must pass it through.
  let [checked, before] = [['water:', KEYS[name]], first ?? []];
  for (const after of later) {
    checked = checkedAfter(checked, before, after);
    before = after;
  }
  expect(checked).toContain('water:');
  expect(checked.includes(KEYS[name])).toBe(isTicked);
  expect(before.map((item) => shareInCart(item, checked))).toEqual([expect.closeTo(share, 2)]);
});

test('what was taken out of the cart again is to be bought whole', () => {
  const [one, two] = [line('Cheddar', 200), line('Cheddar', 300)];
  // Without its key, only the remembered amount of two blocks is left. It covers the whole open
  // line, which `boughtOf` reads as unticked, so nothing counts as bought.
  const kept = checkedAfter([KEYS.Cheddar], two, one).filter((key) => key !== KEYS.Cheddar);
  expect(one.map((item) => shareInCart(item, kept))).toEqual([0]);
  expect(checkedAfter(kept, one, two)).toEqual([]);
});

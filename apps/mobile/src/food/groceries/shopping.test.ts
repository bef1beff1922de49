/*
 * Pins the wording of grocery lines: why something is bought, what a covered food leaves, how much
 * is in the cart, and what the shared message holds. The cases spread small changes over one rice
 * line, so its weights decide which branch each text comes from.
 */
import type { ShopLine } from '@brovik/shared';
import { expect, test } from 'vitest';

import { lineAtHome, lineToBuy, listToShare, packText, toBuyText } from './shopping';

/**
 * At 900 g a pack, a rest counts only above 5%, which is 45 g. The cases with `leftG: 45` sit
 * exactly on that limit and so read as nearly nothing.
 */
const bag = { label: '2 lb bag', grams: 900, priceUsd: 2 };
/**
 * Without `pantry` and `pack`, `lineToBuy` can only name the meals.
 */
const rice: ShopLine = {
  key: 'rice:cup',
  name: 'Rice',
  aisle: 'pantry',
  amount: 2,
  unit: 'cup',
  label: '2 cups',
  costUsd: 1,
  meals: ['Bowl', 'Curry'],
  photoQuery: 'rice',
  buyUsd: 2,
  covered: false,
};
/**
 * One cup weighs 180 g, so the 360 g needed are the 2 cups of the label, and a pack leaves 540 g,
 * or 3 cups.
 */
const stocked: ShopLine = {
  ...rice,
  pantry: 'rice',
  needG: 360,
  gPerUnit: 180,
  haveG: 0,
  pack: bag,
  packs: 1,
};

// 345 g is 1.92 cups, which is labelled "2 cups" like the need itself; hence "nearly". For cans, 3
// packs against 2.5 used means one was opened, so no rest is promised.
test.each([
  ['an unknown pack', rice, 'Bowl, Curry'],
  ['some at home', { ...stocked, haveG: 180, leftG: 720 }, 'You have 1 cup · this week uses 2 cups'],
  ['not quite enough', { ...stocked, haveG: 345 }, 'You have nearly 2 cups · this week uses 2 cups'],
  ['a rest worth keeping', { ...stocked, leftG: 540 }, 'Uses 2 cups · 3 cups left for later'],
  ['hardly a rest', { ...stocked, leftG: 45 }, 'Uses nearly all of it'],
  ['hardly a rest of several', { ...stocked, packs: 3, leftG: 45 }, 'Uses nearly all 3'],
  [
    'half a can',
    { ...stocked, amount: 2.5, unit: 'can', label: '2½ cans', packs: 3, leftG: 0 },
    'Uses 2½ cans',
  ],
])('a line says why so much is bought: %s', (_, line, text) => expect(lineToBuy(line, [])).toBe(text));

// The opened can has 450 g at home for 360 g needed. Those 90 g exceed 5% of a 180 g unit, so the
// text doesn't claim that the last of it is used.
test.each([
  ['much', { leftG: 540 }, 'Uses 2 cups · 3 cups left after'],
  ['a trace', { leftG: 45 }, 'Uses 2 cups · nearly the last of it'],
  ['nothing', { leftG: 0 }, 'Uses 2 cups · the last of it'],
  ['an opened can', { leftG: 0, unit: 'can', label: '2 cans', haveG: 450 }, 'Uses 2 cans'],
])('a covered line says what the week leaves: %s', (_, line, text) =>
  expect(lineAtHome({ ...stocked, ...line }, [])).toBe(text),
);

test('what was bought for a dish that has gone since is left, too', () => {
  // No `buyG` means that nothing is to be bought, so the 900 g in the cart replace the stored
  // `leftG`: 400 + 900 − 360 = 940 g, about 5¼ cups.
  const covered = { ...stocked, haveG: 400, leftG: 40 };
  expect(lineAtHome(covered, ['900 × rice'])).toBe('Uses 2 cups · 5¼ cups left after');
  // 1800 g bought exceeds the 900 g listed, leaving 1440 g, or 8 cups. With only the line's own
  // key checked, the stored 540 g stands.
  const bought = { ...stocked, buyG: 900, leftG: 540 };
  expect(lineToBuy(bought, ['rice:cup', '1800 × rice'])).toBe('Uses 2 cups · 8 cups left for later');
  expect(lineToBuy(bought, ['rice:cup'])).toBe('Uses 2 cups · 3 cups left for later');
});

// 900 of 1800 g is half of 2 packs, so 1 is in the cart. A checked line says nothing extra unless
// the share passes 105%: 2700 g is 1.5 times the need, so 3 packs.
test.each([
  ['nothing yet', [], '2 × 2 lb bag'],
  ['one of two', ['900 × rice'], '2 × 2 lb bag, 1 in the cart'],
  ['what is listed', ['rice:cup'], '2 × 2 lb bag'],
  ['more than is needed since a dish has gone', ['rice:cup', '2700 × rice'], '2 × 2 lb bag, 3 in the cart'],
])('a line says how much of it was bought where that is another amount: %s', (_, checked, text) => {
  expect(toBuyText({ ...stocked, packs: 2, buyG: 1800 }, checked)).toBe(text);
});

test('the shared list holds what is not in the cart, by aisle', () => {
  // Beef is passed second but comes out first, because the aisles set the order. It has no pack,
  // so its label is the amount.
  const beef: ShopLine = { ...rice, key: 'beef:lb', name: 'Beef', aisle: 'meat', label: '1 lb' };
  const bags = { ...stocked, packs: 2 };
  expect(listToShare([bags, beef], [], packText)).toBe(
    'Meat & fish\n- Beef · 1 lb\n\nPantry\n- Rice · 2 × 2 lb bag',
  );
  // A checked key that matches no item, such as `gone:`, is ignored.
  expect(listToShare([bags, beef], ['rice:cup', 'gone:'], packText)).toBe('Meat & fish\n- Beef · 1 lb');
  expect(listToShare([bags], ['rice:cup'], packText)).toBe("Everything's in the cart.");
});

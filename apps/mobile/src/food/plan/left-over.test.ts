/*
 * Checks how the money for a week's shop splits into food and leftovers, and when a week counts as
 * having used the pantry.
 */
import { expect, test } from 'vitest';

import { paidFor, tookStock } from './left-over';

test('what comes from home is not paid for', () => {
  const line = { costUsd: 3, needG: 600 };
  const shop = { covered: [], storeUsd: 6, carryUsd: 1 };
  const paid = (totalUsd: number, haveG?: number) =>
    paidFor(totalUsd, { ...shop, items: [{ ...line, haveG }] } as never);
  // The store gets 6 - 1 = 5. With 400 of 600 g at home, 3 * 400 / 600 = 2 comes off the food, so
  // 3 is left over. A total of 5.2 would leave -0.2, which is held at 0.
  expect([paid(4), paid(4, 400), paid(5.2)]).toEqual([
    { foodUsd: 4, leftUsd: 1 },
    { foodUsd: 2, leftUsd: 3 },
    { foodUsd: 5, leftUsd: 0 },
  ]);
});

test.each([
  ['nothing ticked: all was bought', [], true],
  ['only fresh food ticked, and nothing at home', ['eggs'], false],
  ['stock ticked', ['rice'], true],
  ['some of it at home', ['eggs'], true, 100],
])('what a week takes out of the pantry: %s', (_, checked, took, haveG = 0) => {
  // Eggs have no pantry key, so ticking them never counts as taking stock.
  const items = [
    { key: 'eggs', name: 'Eggs', aisle: 'dairy', buyG: 600 },
    { key: 'rice', name: 'Rice', aisle: 'pantry', pantry: 'rice', buyG: 900, haveG },
  ];
  expect(tookStock(checked, { items, covered: [] } as never)).toBe(took);
});

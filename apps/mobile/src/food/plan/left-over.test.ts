import { expect, test } from 'vitest';

import { paidFor } from './left-over';

test('what comes from home is not paid for', () => {
  const line = { costUsd: 3, needG: 600 };
  const shop = { covered: [], storeUsd: 6, carryUsd: 1 };
  const paid = (haveG?: number) => paidFor(4, { ...shop, items: [{ ...line, haveG }] } as never);
  expect([paid(), paid(400)]).toEqual([
    { foodUsd: 4, leftUsd: 1 },
    { foodUsd: 2, leftUsd: 3 },
  ]);
});

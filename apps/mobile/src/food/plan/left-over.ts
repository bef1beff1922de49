import { type ShopList, sumOf, toCents } from '@brovik/shared';

/** What is paid at the store for the week's food, without what comes from home, and for the rest of fresh and opened packs. */
export function paidFor(totalUsd: number, { items, storeUsd, carryUsd }: ShopList) {
  const homeUsd = sumOf(items, ({ costUsd, haveG = 0, needG = 1 }) => (costUsd * haveG) / needG);
  const foodUsd = toCents(totalUsd - homeUsd);
  return { foodUsd, leftUsd: Math.max(0, toCents(storeUsd - foodUsd - carryUsd)) };
}

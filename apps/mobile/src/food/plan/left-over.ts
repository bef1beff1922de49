import { boughtOf, purchaseOf, type ShopList, sumOf, toCents } from '@brovik/shared';

/** What is paid at the store for the week's food, without what comes from home, and for the rest of fresh and opened packs. */
export function paidFor(totalUsd: number, { items, storeUsd, carryUsd }: ShopList) {
  const homeUsd = sumOf(items, ({ costUsd, haveG = 0, needG = 1 }) => (costUsd * haveG) / needG);
  const leftUsd = Math.max(0, toCents(storeUsd - carryUsd - (totalUsd - homeUsd)));
  // A week may be bought a little short: together they are what is paid.
  return { foodUsd: toCents(storeUsd - carryUsd - leftUsd), leftUsd };
}

/** Whether a week took something out of the pantry. Who ticked nothing has bought all of its list. */
export function tookStock(checked: readonly string[], { items, covered }: ShopList): boolean {
  const bought = boughtOf(checked, items.map(purchaseOf));
  const hadSome = (food: string, haveG = 0) => checked.length === 0 || haveG > 0 || bought.has(food);
  return (
    covered.length > 0 || items.some(({ pantry, haveG }) => pantry !== undefined && hadSome(pantry, haveG))
  );
}

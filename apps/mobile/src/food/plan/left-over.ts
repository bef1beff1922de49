import { type ShopList, toCents } from '@brovik/shared';

/** What is paid beyond the week's food and what the pantry keeps: fresh and opened food is sold in whole packs, too. */
export const leftOverUsd = (totalUsd: number, { storeUsd, carryUsd }: ShopList): number =>
  Math.max(0, toCents(storeUsd - totalUsd - carryUsd));

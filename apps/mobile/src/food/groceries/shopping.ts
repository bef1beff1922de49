import {
  boughtOf,
  FUEL_AISLE_LABEL,
  FUEL_AISLES,
  type FuelAisle,
  type GroceryItem,
  leftOf,
  mealAmountLabel,
  mealWholeUnit,
  pantryAmount,
  purchaseOf,
  type ShopLine,
  shareInCart,
  sumOf,
} from '@brovik/shared';

import { SOME_G } from './stock';

/** So small a part of a pack is as good as nothing. */
const REST = 0.05;

interface Aisle<Item> {
  aisle: FuelAisle;
  items: Item[];
}

/** The items by aisle, in the order of the shop. */
export const byAisles = <Item extends Pick<GroceryItem, 'aisle'>>(items: readonly Item[]): Aisle<Item>[] =>
  FUEL_AISLES.map((aisle) => ({ aisle, items: items.filter((item) => item.aisle === aisle) })).filter(
    (group) => group.items.length > 0,
  );

/** What is not in the cart yet, as a message. */
export function listToShare<Item extends Pick<GroceryItem, 'key' | 'name' | 'aisle'>>(
  items: readonly Item[],
  checked: readonly string[],
  amountOf: (item: Item) => string,
): string {
  const blocks = byAisles(items.filter(({ key }) => !checked.includes(key))).map((group) =>
    [FUEL_AISLE_LABEL[group.aisle], ...group.items.map((item) => `- ${item.name} · ${amountOf(item)}`)].join(
      '\n',
    ),
  );
  return blocks.join('\n\n') || "Everything's in the cart.";
}

/** What to take off the shelf: "2 × 1 lb bag", else the amount that the week needs. */
export function packText({ pack, packs = 1, label }: Pick<ShopLine, 'pack' | 'packs' | 'label'>): string {
  if (!pack) return label;
  return packs > 1 ? `${packs} × ${pack.label}` : pack.label;
}

/** An amount to buy, and how much of it is in the cart already: "3 cans, 1 can in the cart". */
export const withCart = (text: string, inCart: number, unit?: string): string =>
  inCart > 0 ? `${text}, ${mealAmountLabel(inCart, unit)} in the cart` : text;

/** The grams that were bought: more than the week needs now where a dish has gone since. */
function boughtG(line: ShopLine, checked: readonly string[]): number {
  const purchase = purchaseOf(line);
  return boughtOf(checked, [purchase]).get(purchase.food) ?? 0;
}

export function toBuyText(line: ShopLine, checked: readonly string[]): string {
  const { key, buyG, packs, amount, unit } = line;
  const share = buyG ? boughtG(line, checked) / buyG : 0;
  const isAsListed = checked.includes(key) && share < 1 + REST;
  return withCart(packText(line), isAsListed ? 0 : share * (packs ?? amount), packs ? '' : unit);
}

/** The price of what isn't in the cart yet. */
export const usdLeft = (lines: readonly ShopLine[], checked: readonly string[]): number =>
  sumOf(
    lines.filter(({ key }) => !checked.includes(key)),
    (line) => line.buyUsd * (1 - shareInCart(purchaseOf(line), checked)),
  );

/** The grams that the week leaves. */
function leftG(line: ShopLine, checked: readonly string[]): number {
  const bought = boughtG(line, checked);
  return bought > (line.buyG ?? 0) ? leftOf((line.haveG ?? 0) + bought, line) : (line.leftG ?? 0);
}

/** Said of a rest that the pantry still shows. */
const nearly = (grams: number) => (grams > SOME_G ? 'nearly ' : '');

const gramsText = ({ unit, gPerUnit = 1 }: ShopLine, grams: number) => pantryAmount(grams, unit, gPerUnit);

/** Why this much of it is on the list. */
export function lineToBuy(line: ShopLine, checked: readonly string[]): string {
  const { pantry, pack, packs = 1, haveG = 0, label, meals, amount, unit } = line;
  if (!pantry || !pack) return meals.join(', ');
  if (haveG > SOME_G) {
    const have = gramsText(line, haveG);
    return `You have ${have === label ? 'nearly ' : ''}${have} · this week uses ${label}`;
  }
  const left = leftG(line, checked);
  if (left > REST * pack.grams) return `Uses ${label} · ${gramsText(line, left)} left for later`;
  // The rest of an opened can doesn't keep.
  if (mealWholeUnit(unit) && packs > amount + REST) return `Uses ${label}`;
  return `Uses ${nearly(left)}all ${packs > 1 ? packs : 'of it'}`;
}

/** What the week leaves of a food that the pantry covers. */
export function lineAtHome(line: ShopLine, checked: readonly string[]): string {
  const { pack, needG = 1, haveG = 0, gPerUnit = 1, label, unit } = line;
  const left = leftG(line, checked);
  if (left > REST * (pack?.grams ?? needG)) return `Uses ${label} · ${gramsText(line, left)} left after`;
  if (mealWholeUnit(unit) && haveG - needG > REST * gPerUnit) return `Uses ${label}`;
  return `Uses ${label} · ${nearly(left)}the last of it`;
}

import { type FuelAisle, PANTRY_AISLES, type PantryItem } from '@brovik/shared';

/** Less than that is nothing. */
export const SOME_G = 0.5;

type Stock = Readonly<Record<string, PantryItem>>;

const inStock = (items: Stock) => Object.entries(items).filter(([, { grams }]) => grams > SOME_G);

export const hasStock = (items: Stock | undefined): boolean => inStock(items ?? {}).length > 0;

/** What is at home, with its pantry keys, by aisle and name; nothing when there is nothing. */
export function stockByAisle(
  items: Stock,
): { aisle: FuelAisle; items: [key: string, item: PantryItem][] }[] | undefined {
  const stock = inStock(items).sort(([, a], [, b]) => a.name.localeCompare(b.name));
  if (stock.length === 0) return undefined;
  return PANTRY_AISLES.map((aisle) => ({
    aisle,
    items: stock.filter(([, item]) => item.aisle === aisle),
  })).filter((group) => group.items.length > 0);
}

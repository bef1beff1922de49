import {
  ENOUGH,
  MAX_UNIT_G,
  type MealPantryWeek,
  type MealPlan,
  mealShopList,
  PANTRY_AISLES,
  PANTRY_LEVELS,
  type PantryItem,
  type PantryLevel,
  type PantrySet,
  pantryAmount,
  pantryLevel,
  roundTo,
  type ShopList,
} from '@brovik/shared';

import { SOME_G } from './stock';

/** A food of which the user says how much is at home. */
export interface HomeFood extends Pick<PantryItem, 'name' | 'aisle' | 'unit' | 'gPerUnit'> {
  /** Its pantry key. */
  key: string;
  /** A full pack. */
  packG: number;
  haveG: number;
  /** What the week needs of it. */
  needG?: number;
}

export type Levels = Readonly<Record<string, PantryLevel | undefined>>;

/** The foods of a week's list that keep from week to week. */
export function weekFoods({ items, covered }: ShopList, { stock }: MealPantryWeek): HomeFood[] {
  const shelf = (food: HomeFood) => PANTRY_AISLES.indexOf(food.aisle);
  return [...items, ...covered]
    .flatMap(({ pantry: key, pack, name, aisle, unit, gPerUnit = 1, needG }) =>
      key && pack
        ? [
            {
              key,
              name,
              aisle,
              unit,
              gPerUnit: Math.min(gPerUnit, MAX_UNIT_G),
              needG,
              packG: pack.grams,
              haveG: stock[key] ?? 0,
            },
          ]
        : [],
    )
    .sort((a, b) => shelf(a) - shelf(b) || a.name.localeCompare(b.name));
}

/** One food of the pantry; none when it isn't in there. */
export function pantryFood(items: Readonly<Record<string, PantryItem>>, key: string): HomeFood[] {
  // The key may come from any link.
  const item = Object.hasOwn(items, key) && items[key];
  if (!item) return [];
  const { name, aisle, unit, gPerUnit, grams, packGrams } = item;
  return [{ key, name, aisle, unit, gPerUnit, haveG: grams, packG: packGrams ?? Math.max(1, grams) }];
}

/** How full each is. What is there isn't out, however little it is: so that it can be said once it is. */
export const levelsOf = (foods: readonly HomeFood[]): Levels =>
  Object.fromEntries(
    foods.map(({ key, haveG, packG }) => {
      const level = pantryLevel(haveG, packG);
      return [key, level === 'none' && haveG > SOME_G ? 'little' : level];
    }),
  );

export const gramsAt = ({ packG }: HomeFood, level: PantryLevel = 'none'): number =>
  packG * (PANTRY_LEVELS.find(({ value }) => value === level)?.share ?? 0);

export const movedFoods = (foods: readonly HomeFood[], before: Levels, now: Levels): HomeFood[] =>
  foods.filter(({ key }) => (now[key] ?? 'none') !== (before[key] ?? 'none'));

/** What the pantry is to take over. */
export const toPantry = (moved: readonly HomeFood[], now: Levels): PantrySet['items'] =>
  Object.fromEntries(
    moved.map((food) => {
      const { key, name, aisle, packG, unit, gPerUnit } = food;
      const grams = roundTo(gramsAt(food, now[key]), 1);
      return [key, grams > 0 ? { name, aisle, grams, packGrams: packG, unit, gPerUnit } : null];
    }),
  );

/** What these levels take off the price of the week's list. */
export function savedUsd(
  plan: MealPlan,
  shop: ShopList,
  { stock, packs }: MealPantryWeek,
  moved: readonly HomeFood[],
  now: Levels,
): number {
  if (moved.length === 0) return 0;
  const said = Object.fromEntries(moved.map((food) => [food.key, gramsAt(food, now[food.key])]));
  return Math.max(0, shop.storeUsd - mealShopList(plan, { ...stock, ...said }, packs).storeUsd);
}

/** What so much of it at home means for the week. */
export function weekText({ needG = 0, unit, gPerUnit }: HomeFood, grams: number) {
  if (grams >= ENOUGH * needG) return { text: 'Covers the week · off the list', isShort: false };
  const needed = pantryAmount(needG, unit, gPerUnit);
  return grams > 0
    ? { text: `Not enough for ${needed} · stays on the list`, isShort: true }
    : { text: `This week uses ${needed}`, isShort: false };
}

export const pantryText = ({ unit, gPerUnit }: HomeFood, grams: number) => ({
  text:
    grams > 0
      ? `About ${pantryAmount(grams, unit, gPerUnit)}`
      : 'Out: it goes back on the list when a week needs it',
  isShort: false,
});

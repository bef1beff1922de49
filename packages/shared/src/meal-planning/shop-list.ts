import { roundTo, sumOf, toCents } from '../numbers';
import { mealAmountLabel, mealWholeUnit } from './amount-labels';
import { addDish, type GroceryItem, groceryKey, mealGroceryList } from './grocery-list';
import { pantryKey } from './pantry';
import { MAX_STOCK_G, MAX_UNIT_G, type MealPack, PANTRY_AISLES, type PantryItem } from './pantry-records';
import type { MealPlan } from './plan-records';

/** So little may be missing from what a plan needs without buying more. */
const ENOUGH = 0.97;

/** A line to buy, or one that the pantry covers. The fields after `covered` are those of stocked foods. */
export interface ShopLine extends GroceryItem {
  /** What it costs to buy. */
  buyUsd: number;
  covered: boolean;
  /** The food's pantry key. */
  pantry?: string;
  /** What the plan needs, what is at hand, and what the week leaves. */
  needG?: number;
  haveG?: number;
  leftG?: number;
  gPerUnit?: number;
  /** The pack to buy, and how many of it. */
  pack?: MealPack;
  packs?: number;
}

interface StockedLine extends ShopLine {
  pantry: string;
  needG: number;
  gPerUnit: number;
}

const isStocked = (line: ShopLine): line is StockedLine => line.pantry !== undefined;

export interface ShopList {
  items: ShopLine[];
  covered: ShopLine[];
  storeUsd: number;
  /** The value of what the bought packs leave for later weeks. */
  carryUsd: number;
}

/** What is left of a food that is used in whole cans or pieces is whole too. */
function inWholeUnits(grams: number, { unit, gPerUnit }: Pick<ShopLine, 'unit' | 'gPerUnit'>): number {
  return gPerUnit && mealWholeUnit(unit) ? Math.floor(grams / gPerUnit + 0.05) * gPerUnit : grams;
}

/** Grams needed of each grocery line; NaN where an ingredient's weight is not known. */
function gramsNeeded(plan: Pick<MealPlan, 'meals'>): Map<string, number> {
  const needs = new Map<string, number>();
  for (const food of plan.meals.flatMap((meal) => meal.ingredients)) {
    const key = groceryKey(food);
    needs.set(key, (needs.get(key) ?? 0) + (food.grams ?? Number.NaN));
  }
  return needs;
}

/** The plan's grocery lines, those of one stocked food joined into one. */
function shopLines(plan: Pick<MealPlan, 'meals'>): ShopLine[] {
  const needs = gramsNeeded(plan);
  const stocked = new Map<string, StockedLine>();
  const lines: ShopLine[] = [];
  for (const item of mealGroceryList(plan)) {
    const needG = needs.get(item.key) ?? 0;
    const pantry = pantryKey(item.name);
    const plain: ShopLine = { ...item, buyUsd: item.costUsd, covered: false };
    if (!PANTRY_AISLES.includes(item.aisle) || !(needG > 0) || !pantry || pantry === 'water') {
      lines.push(plain);
      continue;
    }
    const line = stocked.get(pantry);
    if (!line) {
      const first = { ...plain, pantry, needG, gPerUnit: needG / Math.max(item.amount, 1e-9) };
      stocked.set(pantry, first);
      lines.push(first);
      continue;
    }
    line.needG += needG;
    line.costUsd = toCents(line.costUsd + item.costUsd);
    line.buyUsd = line.costUsd;
    if (item.name.length < line.name.length) line.name = item.name;
    line.amount = line.needG / line.gPerUnit;
    line.label = mealAmountLabel(line.amount, line.unit);
    for (const dish of item.meals) addDish(line, dish);
  }
  return lines;
}

function againstStock(line: StockedLine, stock: number | undefined, pack: MealPack | undefined): ShopLine {
  const haveG = Math.max(0, stock ?? 0);
  const left = (grams: number) => inWholeUnits(Math.max(0, grams - line.needG), line);
  if (haveG >= line.needG * ENOUGH - 1e-9) {
    return { ...line, haveG, covered: true, buyUsd: 0, leftG: left(haveG), ...(pack && { pack }) };
  }
  if (!pack) return { ...line, haveG };
  const packs = Math.max(1, Math.ceil((line.needG - haveG) / pack.grams - 1e-6));
  return {
    ...line,
    haveG,
    pack,
    packs,
    buyUsd: toCents(packs * pack.priceUsd),
    leftG: left(haveG + packs * pack.grams),
  };
}

/** What to buy for a plan, in whole packs, given what is in stock (both by pantry key). */
export function mealShopList(
  plan: Pick<MealPlan, 'meals'>,
  stock: Readonly<Record<string, number | undefined>>,
  packs: Readonly<Record<string, MealPack | undefined>>,
): ShopList {
  const lines = shopLines(plan).map((line) =>
    isStocked(line) ? againstStock(line, stock[line.pantry], packs[line.pantry]) : line,
  );
  const items = lines.filter((line) => !line.covered);
  const carried = ({ pack, leftG }: ShopLine) =>
    pack && leftG !== undefined ? (leftG * pack.priceUsd) / pack.grams : 0;
  return {
    items,
    covered: lines.filter((line) => line.covered),
    storeUsd: toCents(sumOf(items, (line) => line.buyUsd)),
    carryUsd: toCents(sumOf(items, carried)),
  };
}

/** The pantry once the week's purchases are made and its meals cooked. */
export function mealPantryAfter(
  items: Readonly<Record<string, PantryItem>>,
  shop: Pick<ShopList, 'items' | 'covered'>,
  time: string,
): Record<string, PantryItem> {
  const after = { ...items };
  for (const line of [...shop.items, ...shop.covered]) {
    if (!isStocked(line)) continue;
    const before = items[line.pantry];
    const packGrams = line.pack?.grams ?? before?.packGrams;
    after[line.pantry] = {
      name: before?.name ?? line.name,
      aisle: line.aisle,
      grams: Math.min(roundTo(line.leftG ?? 0, 1), MAX_STOCK_G),
      ...(packGrams && { packGrams }),
      unit: line.unit,
      // A recipe may name grams without an amount ("salt"): keep the item within its record's bounds.
      gPerUnit: Math.min(line.gPerUnit, MAX_UNIT_G),
      weekGrams: Math.min(roundTo(line.needG, 1), MAX_STOCK_G),
      updatedAt: time,
    };
  }
  return after;
}

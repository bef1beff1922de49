import { roundTo, sumOf, toCents } from '../numbers';
import { mealAmountLabel, mealWholeUnit } from './amount-labels';
import { addDish, type GroceryItem, groceryKey, mealGroceryList } from './grocery-list';
import { pantryKey } from './pantry';
import { MAX_STOCK_G, MAX_UNIT_G, type MealPack, PANTRY_AISLES, type PantryItem } from './pantry-records';
import type { MealPlan } from './plan-records';

/** So little may be missing from what a plan needs without buying more. */
export const ENOUGH = 0.97;

/** Foods and packs are weighed in whole grams: 20 oz are 567 g, an 8 oz rest and a 12 oz bag 566 g. */
const ROUNDING_G = 1;
/** The share that whole grams add to a food: two 16 oz boxes weigh 908 g, and 32 oz 907. */
const ROUNDING = 0.002;

/** A line to buy, or one that the pantry covers. The fields after `covered` are those of stocked foods; fresh ones may have a pack too. */
export interface ShopLine extends GroceryItem {
  /** What it costs to buy. */
  buyUsd: number;
  /** The grams to buy, where its weight is known. */
  buyG?: number;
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

/** A line whose weight is known. */
interface WeighedLine extends ShopLine {
  needG: number;
  gPerUnit: number;
}

interface StockedLine extends WeighedLine {
  pantry: string;
}

const isWeighed = (line: ShopLine): line is WeighedLine => line.needG !== undefined;
const isStocked = (line: ShopLine): line is StockedLine => line.pantry !== undefined;

const isKept = ({ aisle }: Pick<GroceryItem, 'aisle'>) => PANTRY_AISLES.includes(aisle);

/** What a store's pack of a food is found by: fresh spinach comes in another than frozen. */
export const mealPackKey = (food: Pick<GroceryItem, 'name' | 'aisle'>): string =>
  isKept(food) ? pantryKey(food.name) : `fresh ${pantryKey(food.name)}`;

/** What its tick stands for. */
export const purchaseOf = (line: ShopLine) => ({
  key: line.key,
  food: mealPackKey(line),
  amount: line.buyG,
});

export interface ShopList {
  items: ShopLine[];
  covered: ShopLine[];
  storeUsd: number;
  /** The value of what the bought packs leave for later weeks. */
  carryUsd: number;
}

/** What the week leaves of so much of a food. Where it is used in whole cans or pieces, the rest is whole too. */
export function leftOf(grams: number, { unit, gPerUnit, needG = 0 }: ShopLine): number {
  const left = grams - needG > grams * ROUNDING ? grams - needG : 0;
  return gPerUnit && mealWholeUnit(unit) ? Math.floor(left / gPerUnit + 0.05) * gPerUnit : left;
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

/** The plan's grocery lines, those of one food joined into one. */
function shopLines(plan: Pick<MealPlan, 'meals'>): ShopLine[] {
  const needs = gramsNeeded(plan);
  const joined = new Map<string, WeighedLine>();
  const lines: ShopLine[] = [];
  for (const item of mealGroceryList(plan)) {
    const needG = needs.get(item.key) ?? 0;
    const pantry = pantryKey(item.name);
    const plain: ShopLine = { ...item, buyUsd: item.costUsd, covered: false };
    if (!(needG > 0) || !pantry || pantry === 'water') {
      lines.push(plain);
      continue;
    }
    const line = joined.get(mealPackKey(item));
    if (!line) {
      const gPerUnit = needG / Math.max(item.amount, 1e-9);
      const first = { ...plain, ...(isKept(item) && { pantry }), needG, gPerUnit };
      joined.set(mealPackKey(item), first);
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

/** The unit that a store sells loose food by: its pack is called so. */
function looseUnit({ label }: MealPack): string | undefined {
  if (label === 'each') return '';
  return label === 'lb' || mealWholeUnit(label) ? label : undefined;
}

/** So much is picked by the piece: two carrots, but three pounds of potatoes. */
const HANDFUL_G = 1000;

/** Fresh food keeps for this week only: it is bought as the store sells it, whatever is left over. */
function boughtFresh({ needG, gPerUnit, ...line }: WeighedLine, pack: MealPack | undefined): ShopLine {
  if (!pack) return { ...line, buyG: needG };
  const unit = looseUnit(pack);
  if (unit === 'lb' && line.unit === '' && needG <= HANDFUL_G) {
    const amount = Math.ceil((needG * ENOUGH) / gPerUnit - 1e-6);
    const buyUsd = toCents((amount * gPerUnit * pack.priceUsd) / pack.grams);
    return { ...line, buyUsd, buyG: amount * gPerUnit, amount, label: mealAmountLabel(amount) };
  }
  // What is weighed can be had in full: of 8¾ lb, those 3 % are a quarter of a pound.
  const needed = (needG * (unit === 'lb' ? 1 - ROUNDING : ENOUGH)) / pack.grams;
  const least = unit !== 'lb' ? 1 : needed < 1 ? 0.25 : 0.5;
  const packs = Math.max(1, Math.ceil(needed / least - 1e-6)) * least;
  const bought = { ...line, buyUsd: toCents(packs * pack.priceUsd), buyG: packs * pack.grams };
  return unit === undefined
    ? { ...bought, pack, packs }
    : { ...bought, amount: packs, unit, label: mealAmountLabel(packs, unit) };
}

function againstStock(line: StockedLine, stock: number | undefined, pack: MealPack | undefined): ShopLine {
  const haveG = Math.max(0, stock ?? 0);
  if (haveG >= line.needG * ENOUGH - 1e-9) {
    return { ...line, haveG, covered: true, buyUsd: 0, leftG: leftOf(haveG, line), ...(pack && { pack }) };
  }
  if (!pack) return { ...line, haveG, buyG: line.needG };
  const packs = Math.max(1, Math.ceil((line.needG - haveG - ROUNDING_G) / pack.grams));
  return {
    ...line,
    haveG,
    pack,
    packs,
    buyUsd: toCents(packs * pack.priceUsd),
    buyG: packs * pack.grams,
    leftG: leftOf(haveG + packs * pack.grams, line),
  };
}

/** What to buy for a plan, given what is in stock (by pantry key) and the store's packs (by `mealPackKey`). */
export function mealShopList(
  plan: Pick<MealPlan, 'meals'>,
  stock: Readonly<Record<string, number | undefined>>,
  packs: Readonly<Record<string, MealPack | undefined>>,
): ShopList {
  const lines = shopLines(plan).map((line) => {
    if (isStocked(line)) return againstStock(line, stock[line.pantry], packs[line.pantry]);
    return isWeighed(line) ? boughtFresh(line, packs[mealPackKey(line)]) : line;
  });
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

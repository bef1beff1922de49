import {
  cookUnit,
  type FuelAisle,
  FuelAisleSchema,
  type FuelMicros,
  type MealMacros,
  type MealPack,
  type MealStoreId,
  MICRO_KEYS,
  plainText,
  toCents,
} from '@brovik/shared';
import { foodNamed } from '../../foods/foods';
import { FROZEN_FORMS, GROCERY_TABLE, STAND_INS } from './grocery-table';

/** A food as the shop sells it and a dish uses it. */
export interface Grocery {
  name: string;
  aisle: FuelAisle;
  /** Of 100 g. */
  holds: MealMacros & FuelMicros;
  pack: MealPack;
  /** Grams by unit; the empty one is a piece. */
  measures: ReadonlyMap<string, number>;
  /** What is in it. */
  words: readonly string[];
  /** In the order in which they are tried; without a food it is left out. */
  standIns: readonly { grocery?: Grocery; ratio: number }[];
  frozen?: Grocery;
}

const OUNCE = 28.35;
const MASSES: readonly [string, number][] = [
  ['g', 1],
  ['oz', OUNCE],
  ['lb', 16 * OUNCE],
];

/** Of one cup. */
const SPOONS = { cup: 1, tbsp: 16, tsp: 48 };

/** One measure by volume tells the others. */
function withSpoons(measures: ReadonlyMap<string, number>): Map<string, number> {
  // The order of SPOONS decides which measure counts when a food has several: cup, then
  // tablespoon, then teaspoon.
  const known = Object.entries(SPOONS).find(([unit]) => measures.has(unit));
  if (!known) return new Map(measures);
  // Butter has 14 g a tablespoon, so a cup is 14 × 16 = 224 g. The row's own measures are spread
  // last and win: its teaspoon stays 4.7, not 224 / 48.
  const cup = (measures.get(known[0]) ?? 0) * known[1];
  return new Map([
    ...Object.entries(SPOONS).map(([unit, count]) => [unit, cup / count] as const),
    ...measures,
  ]);
}

const lines = (table: string) =>
  table
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);

function scaled(food: MealMacros & FuelMicros, factor: number): MealMacros & FuelMicros {
  const { kcal, proteinG, carbsG, fatG } = food;
  // Micronutrients the food lacks are left out, since multiplying undefined would give NaN.
  const known = MICRO_KEYS.flatMap((key) => {
    const value = food[key];
    return value === undefined ? [] : [[key, value * factor]];
  });
  return {
    kcal: kcal * factor,
    proteinG: proteinG * factor,
    carbsG: carbsG * factor,
    fatG: fatG * factor,
    ...Object.fromEntries(known),
  };
}

/** "Ground turkey, cooked x0.75", or the figures themselves. */
function readHolds(text: string): MealMacros & FuelMicros {
  // Only inline figures contain a spaced slash; without one the text is a food's name.
  const [macros = '', micros] = text.split(' / ');
  if (micros) {
    const [kcal = 0, proteinG = 0, carbsG = 0, fatG = 0] = macros.split(' ').map(Number);
    const amounts = micros.split(' ').map(Number);
    return {
      kcal,
      proteinG,
      carbsG,
      fatG,
      ...Object.fromEntries(MICRO_KEYS.map((key, at) => [key, amounts[at]])),
    };
  }
  // The lazy name leaves a trailing factor to the second group: "Quinoa, cooked x3.07" gives
  // "Quinoa, cooked" and 3.07. Without a factor it is 1.
  const [, name = text, factor = '1'] = /^(.*?)(?: x([\d.]+))?$/.exec(text) ?? [];
  const food = foodNamed(name);
  if (!food) throw new Error(`The food table has no "${name}".`);
  return scaled(food.per100g, Number(factor));
}

function readGrocery(line: string): Grocery {
  const [name = '', aisle, holds = '', pack = '', price, measures = '', words = ''] = line
    .split('|')
    .map((field) => field.trim());
  // Labels contain spaces themselves, so the last one marks the grams: "2 lb bag 907" is "2 lb
  // bag" and 907.
  const at = pack.lastIndexOf(' ');
  return {
    name,
    aisle: FuelAisleSchema.parse(aisle),
    holds: readHolds(holds),
    pack: { label: pack.slice(0, at), grams: Number(pack.slice(at)), priceUsd: Number(price) },
    measures: withSpoons(
      new Map([
        ...measures
          .split(', ')
          .filter(Boolean)
          .map((measure): [string, number] => {
            // "each 50" is stored under the empty unit, as 50 g a piece.
            const [unit = '', grams] = measure.split(' ');
            return [unit === 'each' ? '' : unit, Number(grams)];
          }),
        ...MASSES,
      ]),
    ),
    words: words.split(' ').filter(Boolean),
    standIns: [],
  };
}

const GROCERIES: readonly Grocery[] = lines(GROCERY_TABLE).map(readGrocery);

const byName = new Map(GROCERIES.map((grocery) => [plainText(grocery.name), grocery]));

/** In the singular or the plural. */
export function groceryNamed(name: string): Grocery | undefined {
  const plain = plainText(name);
  // The exact name is tried first, so the guessed endings matter only when it misses. "Potatoes"
  // is found by the last form, which drops "es".
  const forms = [plain, `${plain}s`, `${plain}es`, plain.replace(/s$/, ''), plain.replace(/es$/, '')];
  return forms.map((form) => byName.get(form)).find(Boolean);
}

function known(name: string): Grocery {
  const grocery = groceryNamed(name);
  if (!grocery) throw new Error(`No grocery is called "${name}".`);
  return grocery;
}

for (const line of lines(STAND_INS)) {
  const [name = '', ...others] = line.split(' > ');
  known(name).standIns = others.map((other) => {
    if (other === '-') return { ratio: 0 };
    // The leading number is optional: "0.3 Green onions" gives a ratio of 0.3, "Tamari" one of 1.
    const [, ratio = '1', standIn = ''] = /^(?:([\d.]+) )?(.*)$/.exec(other) ?? [];
    return { grocery: known(standIn), ratio: Number(ratio) };
  });
}
for (const line of lines(FROZEN_FORMS)) {
  const [fresh = '', frozen = ''] = line.split(' > ');
  known(fresh).frozen = known(frozen);
}

/** What the chains charge for the same basket. */
const PRICE_LEVEL: Record<MealStoreId, number> = {
  aldi: 0.94,
  lidl: 0.95,
  winco: 0.95,
  walmart: 1,
  costco: 0.98,
  bjs: 1,
  heb: 1.02,
  food_lion: 1.06,
  stater_bros: 1.08,
  kroger: 1.1,
  meijer: 1.1,
  trader_joes: 1.1,
  shoprite: 1.12,
  target: 1.13,
  hy_vee: 1.15,
  wegmans: 1.15,
  giant: 1.17,
  stop_and_shop: 1.2,
  publix: 1.24,
  sprouts: 1.25,
  harris_teeter: 1.25,
  albertsons: 1.26,
  safeway: 1.28,
  whole_foods: 1.38,
};

/**
 * The store's level is applied to the whole pack before toCents, and both functions below build on
 * that result.
 */
const packPrice = ({ pack }: Grocery, store: MealStoreId) => toCents(pack.priceUsd * PRICE_LEVEL[store]);

/**
 * Copies the pack, so the shared grocery keeps its base price for other stores.
 */
export const packAt = (grocery: Grocery, store: MealStoreId): MealPack => ({
  ...grocery.pack,
  priceUsd: packPrice(grocery, store),
});

/**
 * Separates a 300 g cucumber, which is loose, from a 900 g pineapple, which is not.
 */
const LARGE_G = 400;
/** Sold by the pound or by the piece: nothing of it is left over, but of a whole pineapple. */
export const isLoose = ({ pack }: Grocery): boolean =>
  pack.label === 'lb' || (pack.label === 'each' && pack.grams < LARGE_G);

/**
 * A share of the pack price by weight, not rounded again: 227 g from a 454 g pack costs half of
 * it.
 */
export const priceOf = (grocery: Grocery, grams: number, store: MealStoreId): number =>
  (packPrice(grocery, store) * grams) / grocery.pack.grams;

/** The grams of one; nothing when the food isn't measured so. */
export const gramsPer = ({ measures }: Grocery, unit: string): number | undefined =>
  measures.get(cookUnit(unit));

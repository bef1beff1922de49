import { type FuelFood, type FuelPhotoItem, macrosFor, roundTo } from '@brovik/shared';
import { foodWithKey } from '../foods/foods';
import { photoItem } from './prepared';

const NUMBERS = ['no', 'one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine', 'ten'];
const UNITS: Record<string, number> = { g: 1, gram: 1, grams: 1, oz: 28.3495, ounces: 28.3495, lb: 453.592 };
export const TIMES: Record<string, number> = {
  quarter: 0.25,
  half: 0.5,
  most: 0.75,
  less: 0.5,
  fewer: 0.5,
  more: 1.5,
  extra: 1.5,
  double: 2,
  twice: 2,
};

/** What says how much there is of anything, in milliliters. */
const SPOONS: Record<string, number> = {
  cup: 237,
  tablespoon: 14.8,
  tbsp: 14.8,
  teaspoon: 4.9,
  tsp: 4.9,
  ml: 1,
};
const SPOONFULS =
  /^(?:(\S+?) ?)??(and a half )?(?:a )?(cup|tablespoon|tbsp|teaspoon|tsp|ml|serving|portion)s?\b ?(.*)$/;

/** "rice 150 g", "rice half a cup" */
const AMOUNT_LAST =
  /^(.+) (\d+(?:\.\d+)? ?(?:g|grams?|oz|ounces|lb|ml)|(?:half|quarter|one|two|an?|\d) (?:a )?(?:cup|tablespoon|tbsp|teaspoon|tsp)s?)$/;

/** "Slice of" says how much is one. */
const MEASURE = /^(?:glass|slice|piece)s? /;

/** Words that say nothing about the food after them. */
const FILLERS =
  /^(?:more like|closer to|about|around|roughly|maybe|probably|there (?:is|was|are|were)|theres|it is|it was|its|thats|that (?:is|was)|they(?:re| are| were)|(?:i )?(?:only |also |just )?(?:had|ate)|it had|with|add(?:ed)?|only|just|actually|also|plus|and|a bit|a little|the|of|some|a|an) /;

export const withoutFillers = (text: string): string => {
  const rest = text.replace(FILLERS, '');
  return rest === text ? text : withoutFillers(rest);
};

export interface Amount {
  times?: number;
  grams?: number;
  ml?: number;
  count?: number;
  /** What there is so much of; empty for the whole meal. */
  food: string;
}

/** "two eggs", "200 g of rice", "half the chicken" */
export function amountIn(text: string): Amount {
  const weighed = /^(\d+(?:\.\d+)?) ?(g|grams?|oz|ounces|lb)\b ?(.*)$/.exec(text);
  if (weighed) {
    const [, value, unit = 'g', food = ''] = weighed;
    return { grams: Number(value) * (UNITS[unit] ?? 1), food: withoutFillers(food) };
  }
  const [, what = '', much = ''] = AMOUNT_LAST.exec(text) ?? [];
  if (much) return amountIn(`${much} ${what}`);
  const [, many = 'one', half, spoon = '', spooned = ''] = SPOONFULS.exec(text) ?? [];
  const spoons = TIMES[many] ?? (Number(many) || NUMBERS.indexOf(many)) + (half ? 0.5 : 0);
  const ml = SPOONS[spoon];
  if (spoon && spoons > 0)
    return { ...(ml ? { ml: spoons * ml } : { times: spoons }), food: withoutFillers(spooned) };
  const [first = '', ...rest] = text.split(' ');
  const food = withoutFillers(rest.join(' '));
  const times = TIMES[first];
  if (MEASURE.test(text)) return { count: 1, food };
  if (times && MEASURE.test(food)) return { count: times, food: food.replace(MEASURE, '') };
  if (times) return { times, food: /^(?:it|that|this|everything|meal)?$/.test(food) ? '' : food };
  const count = /^\d{1,2}(?:\.\d+)?$/.test(first) ? Number(first) : NUMBERS.indexOf(first);
  if (count <= 0) return { food: text };
  if (!/^\S+ and a half /.test(text)) return { count, food };
  return { count: count + 0.5, food: food.replace('half ', '').replace(MEASURE, '') };
}

/** The item with another weight. What it holds follows from what 100 g of it hold. */
function weighing(
  item: FuelPhotoItem,
  grams: number,
  pieces: Pick<FuelPhotoItem, 'count' | 'each'> = {},
): FuelPhotoItem {
  const { count, each, per100g, ...rest } = item;
  return { ...rest, grams, ...(per100g && { per100g, ...macrosFor({ per100g }, grams) }), ...pieces };
}

/** What so many milliliters weigh, by a serving that says it; else as much as water. */
function gramsIn(ml: number, food: FuelFood | undefined): number {
  for (const { label, grams } of food?.servings ?? []) {
    const [, many, parts = '1', spoon = ''] = /^(\d+)(?:\/(\d+))? (cup|tbsp|tsp)/.exec(label) ?? [];
    const each = SPOONS[spoon];
    if (each) return roundTo((ml * grams * Number(parts)) / (Number(many) * each), 0);
  }
  return roundTo(ml, 0);
}

const PIECES = /(?:^|\()(\d+) (?!oz|g\b|fl|ml|tbsp|tsp|cup|large bag)/;
/** What holds many that nobody counts. */
const HANDFUL = /^1 (?:oz|.*serving)/;

/** What one of it weighs, of nuggets that come in sixes or almonds in tens; nothing where only a serving is known. */
function pieceOf({ servings }: FuelFood): number | undefined {
  for (const { label, grams } of servings) {
    const [, pieces] = HANDFUL.test(label) && !label.includes('(') ? [] : (PIECES.exec(label) ?? []);
    if (pieces) return roundTo(grams / Number(pieces), 1);
  }
  const [serving] = servings;
  return serving && !HANDFUL.test(serving.label) ? serving.grams : undefined;
}

export function eachOf(item: FuelPhotoItem): number {
  const food = foodWithKey(item.foodKey);
  return item.each ?? (food && (pieceOf(food) ?? food.servings[0]?.grams)) ?? item.grams ?? 100;
}

const counted = (count: number, each: number) => (Number.isInteger(count) ? { count, each } : {});

export function changed(item: FuelPhotoItem, { times, grams, ml, count }: Amount): FuelPhotoItem {
  const now = item.grams ?? 100;
  if (ml) return weighing(item, gramsIn(ml, foodWithKey(item.foodKey)));
  if (grams) return weighing(item, grams);
  if (count) return weighing(item, count * eachOf(item), counted(count, eachOf(item)));
  return times ? weighing(item, roundTo(now * times, 0)) : item;
}

export function served(food: FuelFood, { times = 1, grams, ml, count }: Omit<Amount, 'food'>): FuelPhotoItem {
  const piece = pieceOf(food);
  if (ml) return photoItem(food, { grams: gramsIn(ml, food) });
  if (count && piece) return photoItem(food, { grams: roundTo(count * piece, 1), ...counted(count, piece) });
  return photoItem(food, { grams: grams ?? roundTo((food.servings[0]?.grams ?? 100) * times, 0) });
}

import { plainWords } from '../words';
import {
  type CookWeight,
  choiceUnit,
  cookConvert,
  cookLabel,
  cookNumber,
  cookUnit,
  cookUnits,
  cookWeight,
  isMeasured,
  UNIT_WORDS,
} from './cook-units';
import { FRACTIONS } from './fractions';
import { foodPhotoQuery } from './photo-queries';
import type { Meal, MealIngredient } from './plan-records';

/** An ingredient of a planned meal, to be found in step texts. */
export interface CookFood {
  mealId: string;
  /** The meal's name. */
  dish: string;
  ingredient: MealIngredient;
  key: string;
}

/** An amount found in a step text. */
export interface StepAmount {
  /** Where it stands, the end exclusive: the number and its unit. */
  start: number;
  end: number;
  text: string;
  amount: number;
  /** Empty when none is written. */
  unit: string;
  food?: CookFood;
  /** The food's key, else the words that follow the amount. */
  key: string;
  weight: CookWeight;
}

/** A part of a step text; those that are an amount carry it. */
export interface StepPiece {
  text: string;
  amount?: StepAmount;
}

/** Under which the preferred unit of a food is kept, for every meal and week. */
export const cookFoodKey = (food: Pick<MealIngredient, 'name' | 'photoQuery'>): string =>
  foodPhotoQuery(food) || food.name.trim().toLowerCase();

export const cookFoods = (meals: readonly Pick<Meal, 'id' | 'name' | 'ingredients'>[]): CookFood[] =>
  meals.flatMap(({ id, name, ingredients }) =>
    ingredients.map((ingredient) => ({
      mealId: id,
      dish: name,
      ingredient,
      key: cookFoodKey(ingredient),
    })),
  );

const GLYPHS = `[${[...FRACTIONS.keys()].join('')}]`;
const NUMBER = String.raw`\d+\s+\d+/\d+|\d+/\d+|\d+(?:\.\d+)?(?:\s?${GLYPHS})?|${GLYPHS}`;
/** A lone "l" is more often a misprint than a litre. */
const UNIT = [...UNIT_WORDS.keys()].filter((word) => word !== 'l').join('|');
/** Not the rest of a word, a date or a number: "B12", "1,500". */
const START = String.raw`(?<![\w./°]|\d,)`;
const AMOUNT = new RegExp(
  String.raw`${START}(?<span>(?<number>${NUMBER})(?:\s?(?<unit>${UNIT})(?![a-z]))?)(?:\s+of\b)?`,
  'gi',
);

const NAME_REACH = 80;
const BACK_REACH = 60;

/** "Stir in half the rice (1 cup)" */
const SHARES: readonly [pattern: RegExp, divisor: number][] = [
  [/\bhalf\b[^.(]*\($/i, 2],
  [/\ba third\b[^.(]*\($/i, 3],
  [/\ba quarter\b[^.(]*\($/i, 4],
];

/** A name as steps may write it, in the singular or the plural. */
function nameForms(name: string): string[] {
  const plain = plainWords(name);
  if (!plain) return [];
  return [
    plain,
    `${plain}s`,
    `${plain}es`,
    ...(/[^aeiou\s\d]y$/.test(plain) ? [`${plain.slice(0, -1)}ies`] : []),
    ...(plain.length > 1 && plain.endsWith('s') ? [plain.slice(0, -1)] : []),
  ];
}

/** For each list of foods, the positions of the foods of each name form: every step of a plan asks for them. */
const indexes = new WeakMap<readonly CookFood[], ReadonlyMap<string, readonly number[]>>();

function nameIndex(foods: readonly CookFood[]): ReadonlyMap<string, readonly number[]> {
  const known = indexes.get(foods);
  if (known) return known;
  const index = new Map<string, number[]>();
  foods.forEach(({ ingredient }, position) => {
    for (const form of nameForms(ingredient.name)) {
      const positions = index.get(form);
      if (positions) positions.push(position);
      else index.set(form, [position]);
    }
  });
  indexes.set(foods, index);
  return index;
}

/** The foods with the longest name that the following words begin with or the preceding ones end with. */
function foodsNamed(foods: readonly CookFood[], following: string, preceding: string): CookFood[] {
  const index = nameIndex(foods);
  const after = plainWords(following).split(' ');
  const before = plainWords(preceding).split(' ');
  const forms = [
    ...after.map((_, last) => after.slice(0, last + 1).join(' ')),
    ...before.map((_, first) => before.slice(first).join(' ')),
  ].filter((form) => index.has(form));
  const longest = Math.max(...forms.map((form) => form.length));
  const named = new Set(
    forms.filter((form) => form.length === longest).flatMap((form) => index.get(form) ?? []),
  );
  return foods.filter((_, position) => named.has(position));
}

/**
 * Of several foods of that name the one of the dish that heads the step, as on a prep day ("Chili: Brown 1 lb …"), and
 * the one whose planned amount is nearest.
 */
function foodMeant(named: readonly CookFood[], step: string, amount: number, unit: string) {
  if (named.length < 2) return named[0];
  const ofDish = named.filter(({ dish }) => step.startsWith(`${dish}:`));
  const candidates = ofDish.length > 0 ? ofDish : named;
  const distance = ({ ingredient }: CookFood) => {
    const converted = cookConvert(amount, unit, ingredient.unit, cookWeight(ingredient));
    return converted ? Math.abs(Math.log(converted / Math.max(ingredient.amount, 1e-9))) : Infinity;
  };
  return candidates
    .map((food) => ({ food, distance: distance(food) }))
    .reduce((best, next) => (next.distance < best.distance ? next : best)).food;
}

/** The amounts in a step text, each with the food that it is of. */
export function stepAmounts(text: string, foods: readonly CookFood[]): StepAmount[] {
  return [...text.matchAll(AMOUNT)].flatMap((match) => {
    const { span = '', number = '', unit: word = '' } = match.groups ?? {};
    const amount = cookNumber(number);
    if (!(amount > 0 && Number.isFinite(amount))) return [];

    const unit = cookUnit(word);
    const start = match.index;
    const end = start + match[0].length;
    const following = text.slice(end, end + NAME_REACH).replace(/[,.;:()].*$/s, '');
    const before = text.slice(Math.max(0, start - BACK_REACH), start);
    const preceding = /\(\s?$/.test(before) ? before : '';

    let candidates = foodsNamed(foods, following, preceding);
    if (!unit) {
      // A number alone is an amount only of what is counted: "2 eggs", but not "20 minutes".
      candidates = candidates.filter(({ ingredient }) => !isMeasured(ingredient.unit));
      if (candidates.length === 0) return [];
    }
    const share = SHARES.find(([pattern]) => pattern.test(before))?.[1] ?? 1;
    const food = foodMeant(candidates, text, amount * share, unit);
    const planned = food?.ingredient;
    // "9½ lb" may stand for 9.44 lb, which are 151 oz.
    const isAll = planned && cookLabel(planned.amount, planned.unit) === span;
    return {
      start,
      end: start + span.length,
      text: span,
      amount: isAll ? planned.amount : amount,
      unit,
      ...(food && { food }),
      key: food?.key ?? plainWords(following).split(' ').slice(0, 3).join(' '),
      weight: cookWeight(planned),
    };
  });
}

export function stepPieces(text: string, foods: readonly CookFood[]): StepPiece[] {
  const pieces: StepPiece[] = [];
  let position = 0;
  for (const amount of stepAmounts(text, foods)) {
    pieces.push({ text: text.slice(position, amount.start) }, { text: amount.text, amount });
    position = amount.end;
  }
  return [...pieces, { text: text.slice(position) }].filter((piece) => piece.text);
}

type Shown = Pick<StepAmount, 'amount' | 'unit' | 'weight'>;

/** The amount in the preferred unit where that is handy, else as it was written. */
export function amountShown(step: Shown & Pick<StepAmount, 'text'>, preferredUnit = ''): string {
  const { amount, unit, weight } = step;
  const preferred = cookUnit(preferredUnit);
  if (!preferred || preferred === unit || !cookUnits(amount, unit, weight).includes(preferred))
    return step.text;
  const converted = cookConvert(amount, unit, preferred, weight);
  return converted === undefined ? step.text : cookLabel(converted, preferred);
}

/** The unit that a tap on the amount brings next. */
export function nextUnit({ amount, unit, weight }: Shown, currentUnit = ''): string {
  const units = cookUnits(amount, unit, weight);
  const place = Math.max(0, units.indexOf(choiceUnit(currentUnit)));
  return units[(place + 1) % units.length] ?? unit;
}

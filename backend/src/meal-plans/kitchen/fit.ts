import {
  cookLabel,
  cookNumber,
  cookUnit,
  type FuelMicros,
  foodNoun,
  type Meal,
  type MealApplianceId,
  type MealCook,
  type MealIngredient,
  type MealMacros,
  type MealPrefs,
  type MealStep,
  type MealStoreId,
  mealsWithCook,
  mealWholeUnit,
  portionAmount,
  roundTo,
  roundToMultiple,
  scaleMicros,
  sumMicros,
  sumOf,
  toCents,
} from '@brovik/shared';
import { forbiddenFoods, isDishCalled, mentions, type Taste } from './diets';
import { type Dish, type DishFood, type DishStep, SERVINGS } from './dishes';
import { type Grocery, gramsPer, groceryNamed, priceOf } from './groceries';
import { amountOf, stepWork } from './work';

export interface FittedStep extends DishStep {
  appliance?: MealApplianceId;
}

/** A dish as this household can cook and eat it. */
export interface FittedDish {
  dish: Dish;
  /** In the dish's order; null for what is left out. */
  foods: readonly (DishFood | null)[];
  steps: readonly FittedStep[];
  /** How this kitchen warms up what was cooked ahead; nothing for what is eaten cold. */
  reheated?: string;
}

const REHEATED: readonly [MealApplianceId, how: string][] = [
  ['microwave', 'in the microwave'],
  ['stove', 'in a pan with a splash of water'],
  ['oven', 'at 350°F, covered,'],
  ['air_fryer', 'at 350°F'],
];

function reheatedIn(appliances: readonly MealApplianceId[]): string {
  const how = REHEATED.find(([appliance]) => appliances.includes(appliance))?.[1];
  return `heat what you need${how ? ` ${how}` : ''} until it steams`;
}

function cheaperForm(grocery: Grocery, choice: 'cheaper' | 'frozen' | 'fresh' = 'cheaper'): Grocery {
  const { frozen } = grocery;
  if (!frozen || choice === 'fresh') return grocery;
  const isCheaper = priceOf(frozen, 1, 'walmart') < priceOf(grocery, 1, 'walmart');
  return choice === 'frozen' || isCheaper ? frozen : grocery;
}

const isPiece = (unit: string) => unit === '' || unit === 'slice';
/** Whether everybody gets as many whole ones. */
const isServedWhole = ({ amount, unit }: DishFood) => isPiece(unit) && Number.isInteger(amount / SERVINGS);

/** So much of another food. */
function inPlace(food: DishFood, grocery: Grocery, ratio = 1): DishFood {
  const unit = gramsPer(grocery, food.unit) ? food.unit : ([...grocery.measures.keys()][0] ?? 'g');
  const grams = gramsPer(grocery, unit) ?? 1;
  const exact = (food.grams * ratio) / grams;
  const isWhole = isServedWhole(food) && isPiece(unit);
  const amount = isWhole ? SERVINGS * Math.max(1, Math.round(exact / SERVINGS)) : exact;
  return { ...food, grocery, unit, amount, grams: amount * grams };
}

/**
 * The food itself or what takes its place, sooner something that the dish doesn't have yet; null when the dish can do
 * without, nothing when it can't.
 */
function allowedFood(food: DishFood, { foods }: Dish, isForbidden: Taste, frozen: MealPrefs['frozen']) {
  const { grocery, isOptional, mayBeFrozen } = food;
  const wished = frozen?.[grocery.words.includes('fruit') ? 'fruit' : 'vegetables'];
  const form = mayBeFrozen ? cheaperForm(grocery, wished) : grocery;
  if (!isForbidden(form)) return form === grocery ? food : inPlace(food, form);
  const standIns = grocery.standIns.filter((one) => !one.grocery || !isForbidden(one.grocery));
  const isNew = (one?: Grocery) => !foods.some((other) => other.grocery === one);
  const standIn = standIns.find((one) => isNew(one.grocery)) ?? standIns[0];
  if (standIn?.grocery) return inPlace(food, standIn.grocery, standIn.ratio);
  return standIn || isOptional ? null : undefined;
}

const namesOf = ({ name, words }: Grocery) => [name, ...words];

/** Whether the dish is called by a food that it lacks here: "Peanut butter toast" scares who may not eat peanuts. */
function isMisnamed(
  { name, blurb, foods }: Dish,
  allowed: readonly (DishFood | null)[],
  isForbidden: Taste,
): boolean {
  const has = allowed.flatMap((food) => (food ? namesOf(food.grocery) : []));
  const lacks = foods
    .flatMap(({ grocery }) => (isForbidden(grocery) ? namesOf(grocery) : []))
    .filter((word) => !has.some((other) => mentions(other, [word])));
  return mentions(`${name} ${blurb}`.replace(/[,.:;]/g, ''), lacks);
}

/** The dish for this household; nothing when it breaks one of its rules. */
export function fitDish(
  dish: Dish,
  prefs: MealPrefs,
  isForbidden = forbiddenFoods(prefs),
): FittedDish | undefined {
  if (prefs.kidFriendly && !dish.kids) return undefined;
  if (isDishCalled(dish.name, prefs.dislikes)) return undefined;
  const foods = dish.foods.map((food) => allowedFood(food, dish, isForbidden, prefs.frozen));
  if (foods.includes(undefined)) return undefined;
  const allowed = foods.filter((food) => food !== undefined);
  if (isMisnamed(dish, allowed, isForbidden)) return undefined;

  const steps = dish.steps.map((step) => ({
    ...step,
    appliance: step.appliances.find((id) => prefs.appliances.includes(id)),
  }));
  if (steps.some(({ appliance, appliances }) => appliances.length > 0 && !appliance)) return undefined;
  return { dish, foods: allowed, steps, ...(!dish.isCold && { reheated: reheatedIn(prefs.appliances) }) };
}

const SPOONS_IN_CUP = 16;

/** An amount as a kitchen measures it. What is at home already can be shared more finely than what is bought. */
function kitchenAmount(
  grocery: Grocery,
  exact: number,
  exactUnit: string,
  isShare = false,
): { amount: number; unit: string } {
  let { amount, unit } = portionAmount(exact, exactUnit);
  if (unit === 'tsp' && amount >= 2.75) [amount, unit] = [amount / 3, 'tbsp'];
  // Nobody measures spinach by the spoon.
  const isByCup = exactUnit === 'cup' && (grocery.aisle === 'produce' || grocery.aisle === 'frozen');
  if (unit === 'tbsp' && amount >= SPOONS_IN_CUP / (isByCup ? 8 : 2))
    [amount, unit] = [amount / SPOONS_IN_CUP, 'cup'];
  else if (unit === 'tbsp' && amount < 0.85) [amount, unit] = [amount * 3, 'tsp'];
  const isWhole = (unit === '' && grocery.words.includes('whole')) || unit === 'clove' || unit === 'slice';
  const coarse = isShare ? 0 : leastBought(grocery, unit);
  const step = isWhole || amount >= 10 ? 1 : Math.max(coarse, roughness(amount, unit));
  const least = unit === 'tsp' ? 1 / 8 : step;
  return { amount: Math.max(least, roundToMultiple(amount, step)), unit };
}

const HALVED_G = 140;

/** Nobody keeps a quarter of a banana or of a can; half an avocado or half a lemon, yes. */
function leastBought({ words, measures }: Grocery, unit: string): number {
  if (unit !== '') return mealWholeUnit(unit) ? 1 / 2 : 0;
  return words.includes('citrus') || (measures.get('') ?? 0) > HALVED_G ? 1 / 2 : 1;
}

/** Nobody measures a quarter of the sixth pepper. */
function roughness(amount: number, unit: string): number {
  if (amount < 1 || unit === 'cup' || unit === 'lb') return 1 / 4;
  return amount < 3 || unit === 'tbsp' ? 1 / 2 : 1;
}

/** What is served by the piece comes in as many for each: a wrap isn't cut into quarters, and toast comes in pairs. */
function servedPieces(food: DishFood, portion: number): number | undefined {
  if (!isServedWhole(food)) return undefined;
  const each = food.amount / SERVINGS;
  const pair = each === 2 && food.grocery.words.includes('bread') ? 2 : 1;
  // Half a sandwich more is none.
  return pair * Math.max(1, Math.round((each * portion) / pair - 0.01));
}

function ingredient(food: DishFood, serves: number, portion: number, store: MealStoreId): MealIngredient {
  const { grocery } = food;
  const pieces = servedPieces(food, portion);
  const { amount, unit } = pieces
    ? { amount: pieces * serves, unit: food.unit }
    : kitchenAmount(grocery, (food.amount * serves * portion) / SERVINGS, food.unit);
  const grams = amount * (gramsPer(grocery, unit) ?? 1);
  return {
    name: grocery.name,
    amount,
    unit,
    aisle: grocery.aisle,
    costUsd: Math.max(0.01, toCents(priceOf(grocery, grams, store))),
    grams: Math.max(0.01, roundTo(grams, 2)),
  };
}

/** Amounts and cost of so many servings, each `portion` times the dish's own. */
export interface Batch {
  ingredients: (MealIngredient | null)[];
  costUsd: number;
  perServing: MealMacros;
  fiberG: number;
  /** How many times the dish is cooked. */
  amount: number;
  /** Of one serving; worked out only for meals that are planned. */
  micros: () => FuelMicros;
}

/** The amounts as the cook changed them the last time. */
function asRemembered(planned: Batch['ingredients'], dish: string, cook?: MealCook): Batch['ingredients'] {
  if (!cook?.amounts.length) return planned;
  const foods = planned.filter((food) => food !== null);
  const [meal] = mealsWithCook([{ name: dish, ingredients: foods } as Meal], cook);
  return planned.map((food) => food && (meal?.ingredients[foods.indexOf(food)] ?? food));
}

export function makeBatch(
  { dish, foods }: FittedDish,
  serves: number,
  portion: number,
  store: MealStoreId,
  cook?: MealCook,
): Batch {
  const planned = foods.map((food) => food && ingredient(food, serves, portion, store));
  const ingredients = asRemembered(planned, dish.name, cook);

  const sum = { costUsd: 0, kcal: 0, proteinG: 0, carbsG: 0, fatG: 0, fiberG: 0 };
  /** So many hundred grams of a food are in one serving. */
  const shareOf = (food: MealIngredient) => (food.grams ?? 0) / 100 / serves;
  ingredients.forEach((food, at) => {
    const holds = foods[at]?.grocery.holds;
    if (!food || !holds) return;
    const share = shareOf(food);
    sum.costUsd += food.costUsd;
    sum.kcal += holds.kcal * share;
    sum.proteinG += holds.proteinG * share;
    sum.carbsG += holds.carbsG * share;
    sum.fatG += holds.fatG * share;
    sum.fiberG += (holds.fiberG ?? 0) * share;
  });
  return {
    ingredients,
    costUsd: toCents(sum.costUsd),
    perServing: {
      kcal: Math.round(sum.kcal),
      proteinG: roundTo(sum.proteinG, 1),
      carbsG: roundTo(sum.carbsG, 1),
      fatG: roundTo(sum.fatG, 1),
    },
    fiberG: sum.fiberG,
    amount: amountOf(dish, ingredients, serves),
    micros: () =>
      sumMicros(
        ingredients.map((food, at) =>
          food ? scaleMicros(foods[at]?.grocery.holds ?? {}, shareOf(food)) : {},
        ),
      ),
  };
}

/** An amount of a food, and how a fresh one is cut. */
const PLACE = /\{(½ )?([^}|]+)(?:\|([^}]*))?\}/g;

/** Which food of the dish a place in its steps means; the end of its name will do. */
export function foodAt({ foods }: Dish, name: string): number {
  const named = foods.findIndex(({ grocery }) => grocery === groceryNamed(name));
  const isPart = ({ grocery }: DishFood) => ` ${grocery.name.toLowerCase()}`.includes(` ${name}`);
  return named >= 0 ? named : foods.findIndex(isPart);
}

/** "{3 cups water}", "{16 meatballs}" */
function scaledWords(text: string, serves: number, portion: number): string {
  const [, number = '', rest = ''] = /^([\d½]+) (.+)$/.exec(text) ?? [];
  const [word = '', ...others] = rest.split(' ');
  const each = (cookNumber(number) * portion) / SERVINGS;
  if (cookUnit(word) !== 'cup') {
    const pieces = serves * Math.max(1, Math.round(each));
    return `${pieces} ${pieces > 1 ? rest : rest.replace(/ies$/, 'y').replace(/s$/, '')}`;
  }
  const measured = portionAmount(each * serves, 'cup');
  return `${cookLabel(measured.amount, measured.unit)} ${others.join(' ')}`;
}

/** How many times the dish as it is written fits into what it is cooked in. */
const VESSELS = { pot: 3, pan: 1.5, dish: 1.5, tin: 1 };
const VESSEL = new RegExp(
  `\\ba ((?:(?:large|wide|heavy|covered|greased|baking|muffin) )*)(${Object.keys(VESSELS).join('|')})\\b`,
  'g',
);
/** Nobody has more that are large. */
const MOST_PANS = 2;
const HOW_MANY = ['a', 'two', 'three', 'four', 'five', 'six'];

/** What fits into any pan. */
const SMALL = 0.5;

/** Twelve pounds of chicken go into more than one pot, and one egg into a small one. */
const withVessels = (text: string, amount: number): string =>
  text.replace(VESSEL, (one: string, kind: string, vessel: keyof typeof VESSELS) => {
    const count = Math.ceil(amount / VESSELS[vessel] - 0.2);
    if (count <= 1) return amount > SMALL ? one : `a ${kind.replace(/^(?:large|wide) /, '')}${vessel}`;
    if (vessel === 'pan' && count > MOST_PANS) return `${one} (in batches)`;
    return `${HOW_MANY[count - 1] ?? 'several'} ${kind}${vessel}${vessel === 'dish' ? 'es' : 's'}`;
  });

/** A step's text with its amounts; what it says of foods that are left out is left out too. */
function stepText(
  dish: Dish,
  text: string,
  foods: Batch['ingredients'],
  serves: number,
  portion: number,
): string {
  const isThere = (part: string) =>
    [...part.matchAll(PLACE)].every(([, , name = '']) => /^\d/.test(name) || foods[foodAt(dish, name)]);
  return text
    .replace(/\[([^\]]*)\]/g, (_, part: string) => (isThere(part) ? part : ''))
    .replace(PLACE, (_, half: string | undefined, name: string, cut = '') => {
      if (/^\d/.test(name)) return scaledWords(name, serves, portion);
      const food = foods[foodAt(dish, name)];
      if (!food) return name;
      const { amount, unit } = half ? portionAmount(food.amount / 2, food.unit) : food;
      const howCut = food.aisle === 'frozen' ? '' : cut;
      return `${cookLabel(amount, unit)} ${foodNoun(food.name, amount, unit)}${howCut}`;
    });
}

const AT_THE_TABLE = 'When you eat';

/** What a step has to do on the prep day; nothing when all of it waits for the table. */
export const aheadOf = (step: string): string => step.split(AT_THE_TABLE)[0]?.trim() ?? '';

/** What each of so many days takes of the foods. */
const eachDay = ({ foods }: FittedDish, ingredients: Batch['ingredients'], days: number) =>
  ingredients.map((food, at) => {
    const grocery = foods[at]?.grocery;
    return food && grocery
      ? { ...food, ...kitchenAmount(grocery, food.amount / days, food.unit, true) }
      : food;
  });

const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** The steps of a dish; of one that is cooked ahead for some days, what is done at the table is for one of them. */
export function stepsOf(
  fitted: FittedDish,
  { ingredients, amount }: Batch,
  serves: number,
  portion: number,
  daysAhead?: number,
): MealStep[] {
  const { dish, steps, reheated } = fitted;
  const days = daysAhead ?? 1;
  const ofADay = days > 1 ? eachDay(fitted, ingredients, days) : ingredients;
  const grams = sumOf(ingredients, (food) => food?.grams ?? 0);
  /** What is eaten at once neither waits nor is warmed up. */
  const atTheTable = (text?: string) =>
    daysAhead
      ? `${AT_THE_TABLE}, ${[reheated, text].filter(Boolean).join(', then ')}`
      : capitalized(text ?? '');
  const made = steps.map((step): MealStep => {
    const { activeMin, passiveMin } = stepWork(step, amount);
    const [ahead = '', atTable] = step.text.split(`${AT_THE_TABLE}, `);
    const cooked = withVessels(stepText(dish, ahead, ingredients, serves, portion), grams / dish.grams);
    const eaten = atTable && atTheTable(stepText(dish, atTable, ofADay, serves / days, portion));
    return { text: cooked + (eaten ?? ''), minutes: activeMin + passiveMin };
  });
  const isReheated = made.some(({ text }) => text.includes(AT_THE_TABLE));
  return daysAhead && reheated && !isReheated ? [...made, { text: `${atTheTable()}.` }] : made;
}

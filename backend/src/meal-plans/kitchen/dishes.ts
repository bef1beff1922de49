import {
  cookNumber,
  cookUnit,
  MEAL_APPLIANCE_IDS,
  MEAL_SLOT_IDS,
  type MealApplianceId,
  type MealSlot,
  sumOf,
} from '@brovik/shared';
import { BREAKFASTS } from './dishes/breakfasts';
import { FISH } from './dishes/fish';
import { MEAT } from './dishes/meat';
import { MEATLESS } from './dishes/meatless';
import { PLANT_PROTEINS } from './dishes/plant-proteins';
import { POULTRY } from './dishes/poultry';
import { SNACKS } from './dishes/snacks';
import { type Grocery, gramsPer, groceryNamed } from './groceries';

/*
 * A dish as it is written in `dishes/`, for four:
 *
 *   Name | emoji | slots | how long it keeps, and what it is
 *   A line that makes one want it.
 *   1 lb ground turkey, 1 onion, 2 tbsp cilantro?
 *   - stove 5+20 | Brown {ground turkey} for 5 minutes, then simmer for 20.[ Add {onion}, chopped.]
 *   & stove/rice_cooker 2+18 | Cook the rice.
 *
 * - `keeps 4`: days in the fridge, for dishes to cook ahead; `cold`: eaten so from there; `freezes`; `kids` like it;
 *   `comfort` food.
 * - A step says what it needs (one of several appliances, the first best, or none), the minutes at work and those without the cook.
 *   After `-` it waits for the steps before it. After `&` it runs beside the others: only the last step waits for it.
 * - {…} becomes the amount and the food; {½ …} half of it. A dish can do without what has a `?`, or may be left out
 *   (`STAND_INS`): what the text says of it stands in [ ].
 * - From "When you eat" on a step is left for the table: on the prep day nobody does it.
 * - What has a `~` may come frozen here. Then it is cut already: what follows `|`, as in {broccoli|, in florets}, is left out.
 */

export const SERVINGS = 4;

export interface DishFood {
  grocery: Grocery;
  amount: number;
  /** Empty for pieces. */
  unit: string;
  grams: number;
  isOptional: boolean;
  mayBeFrozen: boolean;
}

export interface DishStep {
  text: string;
  /** Any of them will do, the first best; none for work on the counter. */
  appliances: readonly MealApplianceId[];
  activeMin: number;
  passiveMin: number;
  /** Needs none of the steps before it, and only the last one needs it. */
  isBeside: boolean;
  isFried: boolean;
}

export interface Dish {
  name: string;
  emoji: string;
  blurb: string;
  slots: readonly MealSlot[];
  /** Days in the fridge; nothing when it is only good fresh. */
  keeps?: number;
  freezes: boolean;
  /** Eaten as it comes out of the fridge. */
  isCold: boolean;
  kids: boolean;
  comfort: boolean;
  /** Made the day before. */
  isForTomorrow: boolean;
  foods: readonly DishFood[];
  /** What they weigh together. */
  grams: number;
  steps: readonly DishStep[];
}

const FOOD = /^([\d½¼¾⅓⅔⅛]+(?:\.\d+)?) (.+?)([?~])?$/;
const STEP = /^([-&]) ([a-z_/]+) (\d+)(?:\+(\d+))? \| (.+)$/;

function readFood(text: string): DishFood {
  const [, number = '', rest = '', mark] = FOOD.exec(text) ?? [];
  const amount = cookNumber(number);
  const [word = '', ...others] = rest.split(' ');
  const piece = groceryNamed(rest);
  const unit = piece ? '' : cookUnit(word);
  const grocery = piece ?? groceryNamed(others.join(' '));
  const grams = grocery && gramsPer(grocery, unit);
  if (!grocery || !grams || !(amount > 0)) throw new Error(`No grocery is measured as "${text}".`);
  return {
    grocery,
    amount,
    unit,
    grams: amount * grams,
    isOptional: mark === '?',
    mayBeFrozen: mark === '~',
  };
}

function readStep(line: string): DishStep {
  const [, mark, places = '', active, passive = '0', text = ''] = STEP.exec(line) ?? [];
  const appliances = places
    .split('/')
    .flatMap((place) => MEAL_APPLIANCE_IDS.find((id) => id === place) ?? []);
  if (!text || (appliances.length === 0 && places !== 'none')) throw new Error(`No step: "${line}"`);
  return {
    text,
    appliances,
    activeMin: Number(active),
    passiveMin: Number(passive),
    isBeside: mark === '&',
    isFried: /\b(?:fry|sear)\b/i.test(text),
  };
}

function readDish(entry: string): Dish {
  const [head = '', blurb = '', list = '', ...steps] = entry.trim().split('\n');
  const [name = '', emoji = '', slots = '', marks = ''] = head.split('|').map((field) => field.trim());
  const keeps = /keeps (\d)/.exec(marks)?.[1];
  const foods = list.split(', ').map(readFood);
  return {
    name,
    emoji,
    blurb,
    slots: MEAL_SLOT_IDS.filter((slot) => slots.split(' ').includes(slot)),
    ...(keeps && { keeps: Number(keeps) }),
    freezes: marks.includes('freezes'),
    isCold: marks.includes('cold') || slots === 'snack',
    kids: marks.includes('kids'),
    comfort: marks.includes('comfort'),
    isForTomorrow: /\bovernight\b/.test(steps.join()),
    foods,
    grams: sumOf(foods, ({ grams }) => grams),
    steps: steps.map(readStep),
  };
}

export const DISHES: readonly Dish[] = [
  BREAKFASTS,
  POULTRY,
  MEAT,
  FISH,
  MEATLESS,
  PLANT_PROTEINS,
  SNACKS,
].flatMap((text) => text.trim().split('\n\n').map(readDish));

const byName = new Map(DISHES.map((dish) => [dish.name, dish]));
export const dishNamed = (name: string): Dish | undefined => byName.get(name);

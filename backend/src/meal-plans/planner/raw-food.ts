import {
  type DayDate,
  daysBetween,
  MEAL_DAY_LABEL,
  type MealIngredient,
  type MealPlan,
  mealDayDate,
  mealDayOffset,
  mealPackKey,
  mealWeekday,
} from '@brovik/shared';
import { type Grocery, groceryNamed, isLoose } from '../kitchen/groceries';
import type { Household } from './candidates';

/** Keeps as long as leftovers do. */
const BOUGHT_COOKED = 'Rotisserie chicken';
/** What is sold by the pound or piece is raw; ham, bacon and sausages come in packs that keep. */
const spoils = (grocery: Grocery) =>
  grocery.aisle === 'meat' && (isLoose(grocery) || grocery.name === BOUGHT_COOKED);
const SPOILS_SOON = /\b(?:fish|shellfish|poultry)\b/;

/** The days in the fridge after shopping. */
function keepsFor({ name, words }: Grocery): number {
  if (name === BOUGHT_COOKED) return 4;
  return SPOILS_SOON.test(words.join(' ')) || /ground/i.test(name) ? 2 : 4;
}

/** Whether any of it has to wait in the freezer until it is cooked so many days after shopping. */
export const isFrozenUntil = (days: number, foods: readonly string[]): boolean =>
  foods.some((name) => {
    const grocery = groceryNamed(name);
    return grocery !== undefined && spoils(grocery) && keepsFor(grocery) < days;
  });

/** Who shops once for a week of fresh meals must know what doesn't keep until its day. */
export function freezingNote(
  { weekStart, meals, prep }: Pick<MealPlan, 'weekStart' | 'meals' | 'prep'>,
  { today = weekStart, bought }: Pick<Household, 'today' | 'bought'>,
): string | false {
  const opens = mealWeekday(weekStart);
  const fresh = meals
    .filter(({ days }) => !days?.length)
    .map(({ day, ingredients }) => ({ day, offset: mealDayOffset(day, opens), ingredients }))
    .sort((a, b) => a.offset - b.offset);
  // Who preps has shopped by then, however late the first fresh meal is.
  const prepped = prep ? mealDayOffset(prep.day, opens) : Infinity;
  const shopped = Math.min(prepped, fresh[0]?.offset ?? 0);
  const boughtOn = (food: MealIngredient) =>
    !bought || bought.has(mealPackKey(food)) ? shopped : Math.max(shopped, daysBetween(weekStart, today));
  const frozen = fresh.flatMap(({ day, offset, ingredients }) =>
    ingredients
      .filter((food) => isFrozenUntil(offset - boughtOn(food), [food.name]))
      .map(({ name }) => ({ day, name })),
  );
  const [first] = frozen;
  if (!first) return false;
  const isCookedToo = frozen.some(({ name }) => name === BOUGHT_COOKED);
  const foods = isCookedToo ? 'raw meat, fish and rotisserie chicken' : 'raw meat and fish';
  return `Freeze ${foods} for ${MEAL_DAY_LABEL[first.day]} and later; thaw it in the fridge overnight.`;
}

const FREEZING = / ?Freeze raw meat.*?overnight\./;

/** A week's note tells of freezing until the last of that is eaten. */
export function withNoteOn(plan: MealPlan, today: DayDate): MealPlan {
  const isFrozenStill = plan.meals.some(
    ({ day, days, ingredients }) =>
      !days?.length &&
      mealDayDate(plan.weekStart, day) >= today &&
      ingredients.some(({ name }) => isFrozenUntil(Infinity, [name])),
  );
  const { note, ...others } = plan;
  const left = isFrozenStill ? note : note?.replace(FREEZING, '');
  return left ? { ...others, note: left } : others;
}

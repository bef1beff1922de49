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

/** What is sold by the pound or piece is raw; ham, bacon and sausages come in packs that keep. */
const isRaw = (grocery: Grocery) => grocery.aisle === 'meat' && isLoose(grocery);
const SPOILS_SOON = /\b(?:fish|shellfish|poultry)\b/;

/** The days in the fridge after shopping. */
const keepsFor = (grocery: Grocery): number =>
  SPOILS_SOON.test(grocery.words.join(' ')) || /ground/i.test(grocery.name) ? 2 : 4;

/** Whether something raw has to wait in the freezer until it is cooked so many days after shopping. */
export const isFrozenUntil = (days: number, foods: readonly string[]): boolean =>
  foods.some((name) => {
    const grocery = groceryNamed(name);
    return grocery !== undefined && isRaw(grocery) && keepsFor(grocery) < days;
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
  const first = fresh.find(({ offset, ingredients }) =>
    ingredients.some((food) => isFrozenUntil(offset - boughtOn(food), [food.name])),
  );
  const day = first && MEAL_DAY_LABEL[first.day];
  return (
    day !== undefined && `Freeze raw meat and fish for ${day} and later; thaw it in the fridge overnight.`
  );
}

const FREEZING = / ?Freeze raw meat and fish for .*?overnight\./;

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

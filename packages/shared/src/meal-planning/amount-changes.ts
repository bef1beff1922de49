import * as z from 'zod';
import { clamp, roundTo, toCents } from '../numbers';
import { firstCharacters, textUpTo } from '../schemas';
import { plainWords } from '../words';
import { mealCost, planTotal } from './budget';
import { MAX_AMOUNT_RATIO, MAX_COOK_AMOUNTS, type MealCook } from './cook-records';
import { cookLabel, cookNumber } from './cook-units';
import { foodNoun } from './food-noun';
import {
  MAX_MEAL_STEPS,
  MAX_PREP_STEPS,
  MAX_STEP_CHARS,
  type Meal,
  type MealIngredient,
  type MealPlan,
  type MealStep,
  MealStepSchema,
} from './plan-records';
import { type CookFood, cookFoods, stepAmounts } from './step-amounts';

const stepAmount = z.number().positive().max(100_000);

/** The user's own amount of one food, as one step of its meal writes it. */
export const MealAmountChangeSchema = z.object({
  mealId: textUpTo(80).min(1),
  food: textUpTo(80).min(1),
  from: stepAmount,
  to: stepAmount,
  /** The step's, else the ingredient's. */
  unit: textUpTo(20),
});
export type MealAmountChange = z.infer<typeof MealAmountChangeSchema>;

export const MealStepsEditSchema = z
  .object({
    /** Without a meal the steps are those of the prep day. */
    mealId: textUpTo(80).min(1).optional(),
    steps: z
      .array(MealStepSchema.extend({ text: textUpTo(MAX_STEP_CHARS, z.string().trim().min(1)) }))
      .max(MAX_PREP_STEPS),
  })
  .refine(({ mealId, steps }) => mealId === undefined || steps.length <= MAX_MEAL_STEPS, {
    error: `At most ${MAX_MEAL_STEPS} steps`,
    path: ['steps'],
  });
export type MealStepsEdit = z.infer<typeof MealStepsEditSchema>;

const isSame = (one: string, other: string) => plainWords(one) === plainWords(other);

/** An amount that was there stays above 0, or no later change could bring it back. */
const scaledFood = (food: MealIngredient, ratio: number): MealIngredient => ({
  ...food,
  amount: food.amount && Math.max(0.01, roundTo(food.amount * ratio, 4)),
  costUsd: toCents(food.costUsd * ratio),
  ...(food.grams && { grams: Math.max(0.01, roundTo(food.grams * ratio, 2)) }),
});

const isAdjusted = (ratio: number) => Math.abs(ratio - 1) > 0.01;

function adjustedFood(food: MealIngredient, ratio: number): MealIngredient {
  const { adjusted = 1, ...scaled } = scaledFood(food, ratio);
  const total = adjusted * ratio;
  if (!isAdjusted(total)) return scaled;
  return { ...scaled, adjusted: clamp(roundTo(total, 5), 0.001, MAX_AMOUNT_RATIO) };
}

/** The step with its amounts of the food scaled. */
function adjustedStep(
  step: MealStep,
  foods: readonly CookFood[],
  isChanged: (food: CookFood) => boolean,
  ratio: number,
): MealStep {
  let text = '';
  let position = 0;
  for (const { food, start, end, amount, unit } of stepAmounts(step.text, foods)) {
    if (!food || !isChanged(food)) continue;
    const label = cookLabel(amount * ratio, unit || food.ingredient.unit);
    text += step.text.slice(position, start) + label;
    position = end;
    // Half of "2 eggs" is "1 egg".
    const nounFor = (count: number) => ` ${foodNoun(food.ingredient.name, count, unit)}`;
    if (!step.text.startsWith(nounFor(amount), end)) continue;
    text += nounFor(cookNumber(label));
    position += nounFor(amount).length;
  }
  return { ...step, text: firstCharacters(text + step.text.slice(position), MAX_STEP_CHARS) };
}

/** The plan with one food of one meal scaled, in its list and in every step that names the amount. */
export function planWithAmount(plan: MealPlan, mealId: string, food: string, ratio: number): MealPlan {
  const meal = plan.meals.find(({ id }) => id === mealId);
  if (!meal || !(ratio > 0)) return plan;

  const isChanged = (other: CookFood) => other.mealId === mealId && isSame(other.ingredient.name, food);
  const adjustSteps = (steps: readonly MealStep[], foods: readonly CookFood[]) =>
    steps.map((step) => adjustedStep(step, foods, isChanged, ratio));

  const ingredients = meal.ingredients.map((ingredient) =>
    isSame(ingredient.name, food) ? adjustedFood(ingredient, ratio) : ingredient,
  );
  const changed: Meal = {
    ...meal,
    ingredients,
    costUsd: mealCost({ ingredients }),
    steps: adjustSteps(meal.steps, cookFoods([meal])),
  };
  const meals = plan.meals.map((other) => (other === meal ? changed : other));
  const { prep } = plan;
  return {
    ...plan,
    meals,
    totalUsd: planTotal(meals),
    ...(prep && meal.days && { prep: { ...prep, steps: adjustSteps(prep.steps, cookFoods(plan.meals)) } }),
  };
}

/** Remembers the food's new amount for the next time that the dish is planned, or forgets it. */
export function cookWithAmount(
  cook: MealCook,
  dish: string,
  ingredient: MealIngredient | undefined,
  said: string,
  at = new Date().toISOString(),
): MealCook {
  if (!ingredient) return cook;
  const { name, adjusted = 1 } = ingredient;
  const others = cook.amounts.filter((entry) => !(isSame(entry.dish, dish) && isSame(entry.food, name)));
  const entry = {
    dish: firstCharacters(dish, 100),
    food: firstCharacters(name, 80),
    ratio: adjusted,
    said: firstCharacters(said, 120),
    at,
  };
  const amounts = isAdjusted(adjusted) ? [...others, entry] : others;
  return { ...cook, amounts: amounts.slice(-MAX_COOK_AMOUNTS) };
}

/** The meals as the user cooks them. */
export function mealsWithCook(meals: readonly Meal[], cook?: Pick<MealCook, 'amounts'>): Meal[] {
  return meals.map((meal) => {
    const changes = (cook?.amounts ?? []).filter(({ dish }) => isSame(dish, meal.name));
    if (changes.length === 0) return meal;
    return {
      ...meal,
      ingredients: meal.ingredients.map((food) => {
        const change = changes.find((entry) => isSame(entry.food, food.name));
        return change ? { ...scaledFood(food, change.ratio), adjusted: change.ratio } : food;
      }),
    };
  });
}

/** The latest changes in words, the newest first. */
export const cookNotes = (cook?: Pick<MealCook, 'amounts'>, count = 10): string[] =>
  [...(cook?.amounts ?? [])]
    .reverse()
    .slice(0, count)
    .map(({ dish, said }) => `${dish}: ${said}`);

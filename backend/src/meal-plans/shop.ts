import {
  type Meal,
  type MealPantryWeek,
  type MealPlan,
  mealPackKey,
  mealShopList,
  PANTRY_AISLES,
  type ShopList,
} from '@brovik/shared';
import { groceryNamed, packAt } from './kitchen/groceries';

/** How the plan's store sells what it needs. */
export const packsOf = ({ meals, store }: Pick<MealPlan, 'meals' | 'store'>): MealPantryWeek['packs'] =>
  Object.fromEntries(
    meals
      .flatMap(({ ingredients }) => ingredients)
      .flatMap((food) => {
        const grocery = groceryNamed(food.name);
        return grocery ? [[mealPackKey(food), packAt(grocery, store)]] : [];
      }),
  );

/** What the plan's list is for a kitchen that has so much at home. */
export const shopFor = (plan: MealPlan, stock: MealPantryWeek['stock'] = {}): ShopList =>
  mealShopList(plan, stock, packsOf(plan));

/** So much of a food beyond full packs is no reason to buy another: the cups are filled less high. */
const LEVEL = 0.04;

/** The meals with weights that full packs are enough for. */
export function fittedToPacks(plan: Pick<MealPlan, 'meals' | 'store'>): Meal[] {
  const needs = new Map<string, number>();
  for (const food of plan.meals.flatMap(({ ingredients }) => ingredients)) {
    const key = mealPackKey(food);
    needs.set(key, (needs.get(key) ?? 0) + (food.grams ?? 0));
  }
  const packs = packsOf(plan);
  const levelOf = (key: string) => {
    const needG = needs.get(key) ?? 0;
    const packG = packs[key]?.grams ?? Number.POSITIVE_INFINITY;
    const fullG = Math.floor(needG / packG) * packG;
    return fullG > 0 && fullG < needG && fullG >= needG * (1 - LEVEL) ? fullG / needG : 1;
  };
  return plan.meals.map((meal) => {
    const ingredients = meal.ingredients.map((food) => {
      const level = PANTRY_AISLES.includes(food.aisle) && food.grams ? levelOf(mealPackKey(food)) : 1;
      return level < 1 ? { ...food, grams: Math.floor((food.grams ?? 0) * level * 10) / 10 } : food;
    });
    return ingredients.every((food, at) => food === meal.ingredients[at]) ? meal : { ...meal, ingredients };
  });
}

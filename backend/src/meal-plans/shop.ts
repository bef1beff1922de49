import { type MealPantryWeek, type MealPlan, mealPackKey, mealShopList, type ShopList } from '@brovik/shared';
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

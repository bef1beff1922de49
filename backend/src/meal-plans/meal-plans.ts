import { addDaysIso, type DayDate, type MealPlan, MealPlanSchema, mealShopList } from '@brovik/shared';
import { kind, type Records } from '../store/records';

/** The plans of the weeks, by their first day. */
const PLAN = kind('meal-plan', MealPlanSchema);

export function createMealPlans(records: Records) {
  return {
    save: (userId: string, plan: MealPlan) => records.of(userId).put(PLAN, plan, plan.weekStart),
    get: (userId: string, weekStart: DayDate) => records.of(userId).get(PLAN, weekStart),

    /** The plan whose week holds the day; of two, the one that was built last. */
    covering: (userId: string, day: DayDate): MealPlan | undefined =>
      records
        .of(userId)
        .list(PLAN, { from: addDaysIso(day, -6), to: day })
        .sort((a, b) => a.createdAt.localeCompare(b.createdAt))
        .at(-1),

    /** Newest week first. */
    list: (userId: string) => records.of(userId).list(PLAN).reverse(),
  };
}

/** A saved week at a glance: its dishes, and what is left to buy for them. */
export function weekBrief(plan: MealPlan) {
  const { items, storeUsd } = mealShopList(plan, {}, {});
  return {
    weekStart: plan.weekStart,
    createdAt: plan.createdAt,
    store: plan.store,
    totalUsd: storeUsd,
    meals: plan.meals.map(({ name }) => name),
    items: items.length,
    left: items.filter(({ key }) => !plan.checked.includes(key)).length,
  };
}

import {
  addDaysIso,
  groceryKey,
  localDay,
  type MealIngredient,
  type MealPlan,
  type MealWeekBrief,
  type MealWeeksResponse,
  weekStart as mondayOf,
  type SavedMealPlanResponse,
  savedWeekLabel,
  weekHolds,
} from '@brovik/shared';
import type { Failure, GroceryWeeks, WeekChoice } from '../pages/tarnwick';
import type { Answer } from '../requests';

/** The fields of a saved plan that its grocery summary needs. */
export interface WeekPlan
  extends Pick<MealPlan, 'weekStart' | 'checked'>,
    Partial<Pick<MealPlan, 'totalUsd'>> {
  meals: { ingredients: Partial<Pick<MealIngredient, 'name' | 'unit'>>[] }[];
  store: string;
}

/** The authorised GET of a backend path. */
export type Get = <T extends object>(path: string) => Promise<Answer<T>>;

/** The Monday of a date's week and the Monday after. */
export function mealWeeks(date = new Date()): [string, string] {
  const monday = mondayOf(localDay(date));
  return [monday, addDaysIso(monday, 7)];
}

function dishesText(meals: string[]) {
  const dishes = [...new Set(meals)];
  const more = dishes.length > 2 ? ` + ${dishes.length - 2} more` : '';
  return dishes.slice(0, 2).join(', ') + more;
}

/** Labels the saved weeks and picks the one that opens by default. */
export function weekChoices(briefs: MealWeekBrief[], today = localDay()): GroceryWeeks {
  const weeks = briefs.map((brief): WeekChoice => {
    const { weekStart, createdAt, meals, items, left, totalUsd, store } = brief;
    return {
      week: weekStart,
      label: savedWeekLabel(brief, briefs, today),
      dishes: dishesText(meals),
      items,
      left,
      totalUsd,
      store,
      createdAt,
    };
  });
  const best = (candidates: WeekChoice[], isBetter: (a: WeekChoice, b: WeekChoice) => boolean) =>
    candidates.reduce<WeekChoice | undefined>(
      (found, week) => (found && !isBetter(week, found) ? found : week),
      undefined,
    );
  const now = weeks.filter(({ week }) => weekHolds(week, today));
  const ahead = weeks.filter(({ week }) => week > today);
  const pick =
    best(now, (a, b) => a.createdAt > b.createdAt) ?? best(ahead, (a, b) => a.week < b.week) ?? weeks[0];
  return { weeks, pick: pick?.week };
}

export function grocerySummary({ weekStart, meals, checked, totalUsd = 0, store }: WeekPlan) {
  const keys = new Set(
    meals.flatMap(({ ingredients }) =>
      ingredients.map(({ name = '', unit = '' }) => groceryKey({ name, unit })),
    ),
  );
  const left = [...keys].filter((key) => !checked.includes(key)).length;
  return { week: weekStart, items: keys.size, left, totalUsd, store, meals: meals.length };
}

/** This week's plan, else next week's, from a backend that does not list the saved weeks. */
async function currentGroceryWeek(get: Get): Promise<ReturnType<typeof grocerySummary> | null | Failure> {
  for (const monday of mealWeeks()) {
    const { plan, error } = await get<SavedMealPlanResponse>(`/v2/fuel/mealplan/week/${monday}`);
    if (error) return { error };
    if (plan?.meals?.length) return grocerySummary(plan);
  }
  return null;
}

export async function groceryWeeks(get: Get): Promise<GroceryWeeks | Failure> {
  const { weeks, error } = await get<MealWeeksResponse>('/v2/fuel/mealplan/weeks');
  if (Array.isArray(weeks)) return weekChoices(weeks);
  if (error && !error.includes('404')) return { error };
  const current = await currentGroceryWeek(get);
  if (!current) return { weeks: [] };
  if ('error' in current) return current;
  const { week, ...summary } = current;
  return weekChoices([{ ...summary, weekStart: week, createdAt: '', meals: [] }]);
}

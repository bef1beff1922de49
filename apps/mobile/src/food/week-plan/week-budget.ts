import { type MealPlan, type MealPrefs, mealPlannedDays, mealWeekday } from '@brovik/shared';

import { dayList } from '../plan/meals';

/** "Sat, Sun", where the settings plan more days than the plan has: a first week may begin on its last days. */
export function onlyDays(
  { days, weekStart }: Pick<MealPlan, 'days' | 'weekStart'>,
  prefs: Pick<MealPrefs, 'meals' | 'days'>,
): string | undefined {
  const isPart = days && mealPlannedDays(prefs).some((day) => !days.includes(day));
  return isPart ? dayList(days, false, mealWeekday(weekStart)) : undefined;
}

/** What the store asks beyond the whole week's budget: some days have only a share of it, but packs are bought whole. */
export function overBudget(
  storeUsd: number,
  { budgetUsd, weekBudgetUsd = 0 }: Pick<MealPlan, 'budgetUsd' | 'weekBudgetUsd'>,
): string | undefined {
  const weekUsd = Math.max(budgetUsd, weekBudgetUsd);
  const overUsd = Math.round(storeUsd - weekUsd);
  return overUsd > 0 ? `$${overUsd} over the week's $${weekUsd} at the store` : undefined;
}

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
  plan: Pick<MealPlan, 'days' | 'weekStart' | 'budgetUsd'>,
  prefs: Pick<MealPrefs, 'meals' | 'days' | 'budgetUsd'>,
): string | undefined {
  // A whole week has its own, whatever is set for later ones.
  const weekUsd = onlyDays(plan, prefs) ? Math.max(plan.budgetUsd, prefs.budgetUsd) : plan.budgetUsd;
  const overUsd = Math.round(storeUsd - weekUsd);
  return overUsd > 0 ? `$${overUsd} over the week's $${weekUsd} at the store` : undefined;
}

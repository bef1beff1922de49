import type { DayDate, MealPantryWeek, MealPlan, MealPrefs } from '@brovik/shared';

import { haptic, showConfirm } from '@/ui';

import { usePantry } from '../plan/pantry-store';
import { useMealPlan } from '../plan/plan-store';
import { weekAgain, weekRange } from '../plan/weeks';

/** Builds, and lets the hand feel how it ended. */
export async function buildWeek(week: DayDate, ...scope: [days?: number[], meals?: MealPlan['slots']]) {
  const plan = await useMealPlan.getState().build(week, ...scope);
  if (plan) haptic.success();
  // A build that was stopped has no error.
  else if (useMealPlan.getState().buildError) haptic.warning();
}

type Answers = 'your answers' | 'these answers';

/**
 * What becomes of the old week. Once it is under way a new list knows only what keeps of its groceries, and nothing of them
 * where no tick was set.
 */
export function newWeekText(
  week: DayDate,
  answers: Answers,
  plan?: Pick<MealPlan, 'checked'> | null,
  pantry?: Partial<MealPantryWeek>,
): string {
  const text = `Brovik swaps out ${weekRange(week)}'s meals and grocery list, using ${answers}.`;
  if (!(pantry?.begun ?? pantry?.undoable)) return text;
  return plan?.checked.length === 0
    ? `${text} Nothing on that list is ticked, so none of it will count as bought.`
    : `${text} Fresh food that you have from it won't count as bought.`;
}

/** Asks before a week is swapped for a new one. */
function confirmNewWeek(week: DayDate, answers: Answers, onBuild: () => void) {
  const plan = useMealPlan.getState().plans[week];
  const pantry = usePantry.getState().weeks[week];
  showConfirm('Build a new week?', newWeekText(week, answers, plan, pantry), {
    text: 'Build',
    onPress: () => {
      haptic.medium();
      onBuild();
    },
  });
}

/** Asks, then builds the week on show again, from the day on which the settings begin it. */
export function redoWeek(shown: DayDate, prefs: MealPrefs, answers: Answers, onBegin?: () => void) {
  const { week, days, slots } = weekAgain(prefs, shown, useMealPlan.getState().plans[shown]);
  confirmNewWeek(shown, answers, () => {
    void buildWeek(week, days, slots);
    onBegin?.();
  });
}

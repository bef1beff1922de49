import { type DayDate, type MealPlan, within } from '@brovik/shared';

import { ApiError } from '@/api/req';

import { mealApi } from './plan-api';

const LOOKS = 30;
const LOOK_MS = 3000;

/** No answer, or one that isn't the backend's own: it may still finish what it was asked for. */
const isLost = (error: unknown) =>
  error instanceof ApiError && (error.status === 0 || (error.status >= 500 && !error.sentence));

/**
 * Watches the week after a lost answer until its plan is the expected one; any other failure is passed on, and so is
 * this one where there is no connection.
 */
export async function planDespite(
  error: unknown,
  week: DayDate,
  isExpected: (plan: MealPlan) => boolean,
  isWanted: () => boolean,
): Promise<MealPlan> {
  for (let look = 0; isLost(error) && look < LOOKS && isWanted(); look++) {
    const answer = await within(
      LOOK_MS,
      mealApi.week(week).catch(() => undefined),
    );
    if (!answer) break;
    if (answer.plan && isExpected(answer.plan)) return answer.plan;
    await new Promise((go) => setTimeout(go, LOOK_MS));
  }
  throw error;
}

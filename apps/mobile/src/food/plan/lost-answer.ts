import { type DayDate, type MealPlan, within } from '@brovik/shared';

import { ApiError } from '@/api/req';

import { mealApi } from './plan-api';

const POLLS = 30;
const POLL_MS = 3000;
/** So often in a row the backend may leave the question open: then there is no connection, and nobody can tell. */
const POLLS_IN_VAIN = 2;
const PATIENCE_MS = 2 * POLL_MS;

/** No answer, or one that isn't the backend's own: it may still finish what it was asked for. */
const isLost = (error: unknown) =>
  error instanceof ApiError && (error.status === 0 || (error.status >= 500 && !error.sentence));

/** Watches the week after a lost answer until its plan is the expected one; any other failure is passed on. */
export async function planDespite(
  error: unknown,
  week: DayDate,
  isExpected: (plan: MealPlan) => boolean,
  isWanted: () => boolean,
  polls = POLLS,
): Promise<MealPlan> {
  let inVain = 0;
  for (let poll = 0; isLost(error) && poll < polls && inVain < POLLS_IN_VAIN; poll++) {
    await new Promise((go) => setTimeout(go, POLL_MS));
    if (!isWanted()) break;
    const answer = await within(
      PATIENCE_MS,
      mealApi.week(week).catch(() => undefined),
    );
    if (answer?.plan && isExpected(answer.plan)) return answer.plan;
    inVain = answer ? 0 : inVain + 1;
  }
  throw error;
}

import type { DayDate, MealPlan } from '@brovik/shared';

import { ApiError } from '@/api/req';

import { mealApi } from './plan-api';

const POLLS = 30;
const POLL_MS = 3000;

/** No answer, or one that isn't the backend's own: it may still finish what it was asked for. */
const isLost = (error: unknown) =>
  error instanceof ApiError && (error.status === 0 || (error.status >= 500 && !error.sentence));

/** Watches the week after a lost answer until its plan is the expected one; any other failure is passed on. */
export async function planDespite(
  error: unknown,
  week: DayDate,
  isExpected: (plan: MealPlan) => boolean,
  isWanted: () => boolean,
): Promise<MealPlan> {
  for (let poll = 0; isLost(error) && poll < POLLS; poll++) {
    await new Promise((go) => setTimeout(go, POLL_MS));
    if (!isWanted()) break;
    const { plan } = await mealApi.week(week).catch(() => ({ plan: null }));
    if (plan && isExpected(plan)) return plan;
  }
  throw error;
}

/*
 * Saves the planner's settings, has the backend generate this week's plan, and picks meals from it
 * for the addresses. The settings go first, then the plan is made, and its answer supplies the ids
 * and the ingredient. The same `week` goes into the request and the addresses, so the screens open
 * the plan that was just made.
 */
import {
  addDaysIso,
  localDay,
  type MealPlanResponse,
  mealDayOffset,
  mealWeekday,
  SUNDAY,
} from '@brovik/shared';
import { SETUP_STEPS } from '../../apps/mobile/src/food/plan/setup-steps';
import type { Fill } from './person';

const WORKDAYS = [0, 1, 2, 3, 4];
const DAYS = [...WORKDAYS, SUNDAY];

/** The settings of the planner, and this week cooked ahead but for its dinners. */
export const fillMealPlan: Fill = async ({ me }) => {
  const today = localDay();
  const week = addDaysIso(today, -mealDayOffset(mealWeekday(today), SUNDAY));
  await me.call('PUT /v2/fuel/mealplan/prefs', {
    zip: '94110',
    city: 'San Francisco',
    state: 'CA',
    store: 'trader_joes',
    budgetUsd: 180,
    style: 'prep',
    meals: { breakfast: WORKDAYS, lunch: WORKDAYS, dinner: [0, 2, 4, 6] },
    cookFresh: ['dinner'],
    people: 2,
    days: DAYS,
    goals: ['high_protein', 'quick_prep'],
    appliances: ['stove', 'oven', 'microwave'],
    maxMinutes: 45,
    diets: ['no_pork', 'nut_allergy'],
    dislikes: ['Tofu', 'Okra'],
  });
  // Also the days that have passed.
  const { plan } = await me.call<MealPlanResponse>(`POST /v2/fuel/mealplan/week/${week}/generate`, {
    days: DAYS,
  });
  // Finds the first meal with a non-empty `days` and the first without one. A missing list and an
  // empty list both count as cooked fresh.
  const [batch, fresh] = [true, false].map(
    (isBatch) => plan.meals.find(({ days }) => Boolean(days?.length) === isBatch)?.id,
  );
  // The amount screen opens on the first ingredient of the batch meal. The fallback keeps the
  // destructuring from throwing when there is none.
  const { name = '', amount, unit } = plan.meals.find(({ id }) => id === batch)?.ingredients[0] ?? {};
  const food = encodeURIComponent(name);
  // The setup steps are numbered from 1 in `n`, though `at` starts at 0.
  return {
    '/meal-setup/[step]': SETUP_STEPS.map((step, at) => `/meal-setup/${step}?n=${at + 1}`),
    '/fuel/plan-meal': [batch, fresh].map((id) => `/fuel/plan-meal?week=${week}&id=${id}`),
    '/fuel/plan-swap': `/fuel/plan-swap?week=${week}&id=${batch}`,
    '/fuel/plan-change': `/fuel/plan-change?week=${week}`,
    '/fuel/plan-prep': `/fuel/plan-prep?week=${week}`,
    '/fuel/plan-grocery': `/fuel/plan-grocery?week=${week}`,
    '/fuel/plan-have': `/fuel/plan-have?week=${week}`,
    '/fuel/plan-amount': `/fuel/plan-amount?week=${week}&meal=${batch}&food=${food}&amount=${amount}&unit=${unit}`,
  };
};

import type { DayDate } from '@brovik/shared';
import type { Href } from 'expo-router';

import { query } from '@/api/calls';

import type { SetupStep } from './setup-steps';

/** The addresses of the week's screens. The planner's weeks and ids can stand in an address as they are. */
export const mealHref = (week: DayDate, mealId: string): Href => `/fuel/plan-meal?week=${week}&id=${mealId}`;
export const prepStepsHref = (week: DayDate): Href => `/fuel/plan-prep?week=${week}`;
export const changeHref = (week: DayDate): Href => `/fuel/plan-change?week=${week}`;
export const swapHref = (week: DayDate, mealId: string): Href => `/fuel/plan-swap?week=${week}&id=${mealId}`;

/** An amount as a step says it, to be changed. */
interface SaidAmount {
  week: DayDate;
  meal: string;
  food: string;
  amount: number;
  unit: string;
  where?: string;
}
export const amountHref = ({ week, meal, food, amount, unit, where }: SaidAmount): Href =>
  `/fuel/plan-amount${query({ week, meal, food, amount, unit, where })}`;

export const groceryHref = (week: DayDate): Href => `/fuel/plan-grocery?week=${week}`;
/** What is at home of a week's groceries, or of one food in the pantry. */
export const haveHref = (week: DayDate): Href => `/fuel/plan-have?week=${week}`;
export const haveItemHref = (pantryKey: string): Href =>
  `/fuel/plan-have?key=${encodeURIComponent(pantryKey)}`;
export const pantryHref: Href = '/fuel/plan-pantry';
export const planSettingsHref: Href = '/fuel/plan-settings';

/** `n` counts the setup's screens that are open then; `edit` changes one answer alone. */
export const setupHref = (step: SetupStep, n = 1, edit = false): Href =>
  `/meal-setup/${step}?n=${n}${edit ? '&edit=1' : ''}`;

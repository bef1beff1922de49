import { counted, joinAnd, type MealPlan } from '@brovik/shared';
import type { Wishes } from './wishes';

const SIZES = /^(?:portions?|servings?|calories|kcal|bigger|larger|smaller)$/;
const SALT = /^(?:salt|salty|sodium)$/;
const EATERS = /^(?:people|persons?|guests?|visitors?)$/;

/** Why a sentence changes nothing; it costs none of the week's changes. */
export function refusalOf({ unknown, away }: Wishes): string {
  if (away) return 'To leave out a meal, tap it in the days below. That uses none of your changes.';
  if (unknown.some((word) => SIZES.test(word)))
    return 'Portions follow your calorie target. Change it on Today, then build the week anew.';
  if (unknown.some((word) => SALT.test(word)))
    return "Brovik doesn't plan by salt. Name a food to leave out, like soy sauce.";
  if (unknown.some((word) => EATERS.test(word)))
    return 'How many you cook for is set in Meal prep settings. Change it there, then build the week anew.';
  return unknown.length > 0
    ? `Brovik found no dish for ${joinAnd(unknown.map((word) => `“${word}”`))}. Name another food, or ask for cheaper or quicker.`
    : "Brovik didn't get that. Name a food, a meal or a day, or ask for cheaper or quicker.";
}

const changedIn = (before: MealPlan, after: MealPlan) =>
  after.meals.filter((meal, at) => meal.name !== before.meals[at]?.name);

/** Nothing when all meals stayed. */
export function summaryOf(before: MealPlan, after: MealPlan): string | undefined {
  const changed = changedIn(before, after);
  const saved = before.totalUsd - after.totalUsd;
  const [only] = changed;
  if (!only) return undefined;
  const what = changed.length === 1 ? `New: ${only.name}` : `${counted(changed.length, 'meal')} changed`;
  return `${what}${saved >= 1 ? `, $${Math.round(saved)} less` : ''}.`;
}

/** A wish that wasn't met, as it was said. */
export interface Refused {
  wish: string;
  why: string;
}

/** The app says this much of a changed week, and only how many meals changed when there is more. */
const MOST_SAID = 75;
const MOST_QUOTED = 40;

/** What became of several wishes. Those that were refused are named, however little room there is. */
export function summaryOfAll(
  plan: MealPlan,
  revised: MealPlan,
  done: readonly string[],
  refused: readonly Refused[],
) {
  const whole = [...new Set([...done, ...refused.map(({ why }) => why)])].join(' ');
  if (refused.length === 0 || whole.length <= MOST_SAID) return whole;
  const changed = counted(changedIn(plan, revised).length, 'meal');
  const quoted = refused.map(({ wish }) => wish).join(', ');
  const short = quoted.length > MOST_QUOTED ? `${quoted.slice(0, MOST_QUOTED - 1).trim()}…` : quoted;
  return `${changed} changed, but not for “${short}”.`;
}

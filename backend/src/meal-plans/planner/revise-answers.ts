import { counted, joinAnd, MEAL_DAY_LABEL, type MealPlan } from '@brovik/shared';
import { isFoodName } from '../kitchen/vocabulary';
import { isPartly } from './cook-apart';
import { type Place, singlePlace } from './places';
import type { WishedWeek } from './wished-week';
import { type Wishes, wants } from './wishes';

const SIZES = /^(?:portions?|servings?|calories|kcal|bigger|larger|smaller)$/;
const SALT = /^(?:salt|salty|sodium)$/;
const EATERS = /^(?:people|persons?|guests?|visitors?)$/;

/** How to have a meal more or less. Picking other days plans other dishes: not for who has bought or cooked these. */
export function daysAdvice(toChange: 'add' | 'leave out', isBegun: boolean): string {
  if (!isBegun) return `To ${toChange} a meal, tap it in the days below. That uses none of your changes.`;
  const instead = toChange === 'add' ? 'Log what you eat there' : 'Skip that meal and log what you eat';
  return `${instead}. Picking other days below would plan the whole week again, with other dishes.`;
}

/** Why a sentence changes nothing; it costs none of the week's changes. */
export function refusalOf({ unknown, away }: Wishes, isBegun: boolean): string {
  if (away) return daysAdvice('leave out', isBegun);
  if (unknown.some((word) => SIZES.test(word)))
    return 'Portions follow your calorie target. Change it on Today, then build the week anew.';
  if (unknown.some((word) => SALT.test(word)))
    return "Brovik doesn't plan by salt. Name a food to leave out, like soy sauce.";
  if (unknown.some((word) => EATERS.test(word)))
    return 'How many you cook for is set in Meal prep settings. Change it there, then build the week anew.';
  const quoted = joinAnd(unknown.map((word) => `“${word}”`));
  return unknown.length > 0 && unknown.every((word) => word.split(' ').some(isFoodName))
    ? `Brovik found no dish for ${quoted}. Name another food, or ask for cheaper or quicker.`
    : `Brovik didn't get ${quoted || 'that'}. Name a food, a meal or a day, or ask for cheaper or quicker.`;
}

const changedIn = (before: MealPlan, after: MealPlan) =>
  after.meals.filter((meal, at) => meal.name !== before.meals[at]?.name);

/** Nothing when all meals stayed. */
export function summaryOf(before: MealPlan, after: MealPlan, savedUsd: number): string | undefined {
  const changed = changedIn(before, after);
  const [only] = changed;
  if (!only) return undefined;
  const what = changed.length === 1 ? `New: ${only.name}` : `${counted(changed.length, 'meal')} changed`;
  return `${what}${savedUsd >= 1 ? `, $${Math.round(savedUsd)} less` : ''}.`;
}

/** No meal has what is to be left out: the wish is for those that are swapped in later. */
export const isForLater = ({ wishes, ruledOut }: WishedWeek): boolean =>
  ruledOut.length === 0 && wishes.without.length + wishes.diets.length > 0;

/** Why all meals stay. */
export function whyUnchanged(week: WishedWeek): string {
  const { plan, wishes, places, scope, having, knownAt, othersAt, candidatesFor } = week;
  const food = joinAnd(wishes.more);
  if (!food)
    return isForLater(week)
      ? 'Nothing still to be cooked had to change for that. What you swap in follows it too.'
      : "That wouldn't change any of your meals.";
  const had = wishes.more.filter((one) => {
    const hasFood = wants({ more: [one], goals: [] });
    return having.some((place) => hasFood(knownAt(place) ?? { name: '', goals: [] }));
  });
  if (had.length > 0) return `Your week has ${joinAnd(had)} already.`;
  const dish = food === 'spicy' ? 'spicy dish' : `dish with ${food}`;
  const isWanted = wants(wishes);
  const alone = ({ slot }: Place) => singlePlace(plan.weekStart, slot, wishes.days[0] ?? 0, plan.people);
  if (scope.some((place) => place.isBatch && candidatesFor(alone(place)).some(isWanted)))
    return `No ${dish} keeps for several days. Ask for one day, like “${food} on Friday”.`;
  return places.some((place) => isPartly(wishes, place) && othersAt(place).some(isWanted))
    ? `No ${dish} is quick enough for one day. Ask without a day, and it's cooked on the prep day.`
    : `No ${dish} fits there and all your answers.`;
}

/** Why no meal becomes cheaper. */
export function whyNotCheaper(week: WishedWeek): string {
  const { wishes, scope, toCook } = week;
  if (toCook.length === 0 || toCook.length < scope.length) return whyUnchanged(week);
  return wishes.slots.length + wishes.days.length > 0
    ? 'Nothing cheaper fits there and all your answers.'
    : 'Brovik found no cheaper week that fits your answers.';
}

/** A wish that wasn't met, as it was said. */
export interface Refused {
  wish: string;
  why: string;
}

/** What of a wish the changed week leaves without: some of its foods, or some of the days for one. */
export function missingIn(
  { meals }: MealPlan,
  { more, unknown, days, eachDay }: Wishes,
  said: string,
): Refused[] {
  const isMet = (food: string, day?: number) => {
    const hasFood = wants({ more: [food], goals: [] });
    const eaten = meals.filter((meal) => day === undefined || (meal.days ?? [meal.day]).includes(day));
    return eaten.some(({ name }) => hasFood({ name, goals: [] }));
  };
  const [day, ...others] = days;
  const foods = /\bor\b/i.test(said)
    ? []
    : more.filter((food) => !isMet(food, others.length === 0 ? day : undefined));
  const without = days.filter((day) => eachDay && more.length > 0 && !more.some((food) => isMet(food, day)));
  const refusal = (missing: readonly string[], why: (all: string) => string): Refused[] =>
    missing.length > 0 ? [{ wish: missing.join(', '), why: why(joinAnd(missing)) }] : [];
  return [
    ...refusal([...unknown, ...foods], (all) => `No dish found with ${all}, too.`),
    ...refusal(
      without.map((day) => MEAL_DAY_LABEL[day] ?? ''),
      (all) => `No dish found for ${all}.`,
    ),
  ];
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
  const changed = changedIn(plan, revised).length;
  // Nobody adds up "4 meals changed. 3 meals changed."
  const counts = done.filter((text) => /^\d/.test(text));
  const said = counts.length > 1 ? [`${counted(changed, 'meal')} changed.`] : done;
  const whole = [...new Set([...said, ...refused.map(({ why }) => why)])].join(' ');
  if (refused.length === 0 || whole.length <= MOST_SAID) return whole;
  const quoted = refused.map(({ wish }) => wish).join(', ');
  const short = quoted.length > MOST_QUOTED ? `${quoted.slice(0, MOST_QUOTED - 1).trim()}…` : quoted;
  return changed > 0
    ? `${counted(changed, 'meal')} changed, but not for “${short}”.`
    : `No meal changed, also not for “${short}”.`;
}

import { type MealPlan, sumOf } from '@brovik/shared';
import { Refusal } from '../../http/refusal';
import { shopFor } from '../shop';
import type { Household } from './candidates';
import { aimsOf, inTime, withMeals } from './changed-plan';
import { chooseMeals } from './choose-meals';
import { isPartly } from './cook-apart';
import { LATELY } from './make-week';
import { placesOf } from './places';
import { readWish, wishesApart, withDays } from './read-wishes';
import {
  daysAdvice,
  isForLater,
  missingIn,
  type Refused,
  refusalOf,
  summaryOf,
  summaryOfAll,
  whyNotCheaper,
  whyUnchanged,
} from './revise-answers';
import type { Aims } from './week-points';
import { dishesFor, LESS } from './wished-dishes';
import { overIn, type WishedWeek, wishedWeek } from './wished-week';
import { hasWants, isMeant, isUnderstood, type Wishes } from './wishes';

/** What staying is worth where the whole week is to become cheaper or quicker, and a minute less. */
const STAYING = 6;
const PER_MINUTE = -1;
/** What a dollar weighs that is left in a pack bought for one dish: what is cheap to eat may be dear to buy. */
const PER_LEFT_USD = -10;

/** The week as a sentence asks for it; meals that it doesn't mean stay. Of several wishes some may be refused. */
export function reviseWeek(
  plan: MealPlan,
  said: string,
  household: Household,
  random: () => number,
): { plan: MealPlan; summary: string } {
  const feedback = withDays(said, household.weekStart, household.today);
  let revised: MealPlan = { ...plan, asks: [...(plan.asks ?? []), feedback] };
  const done: string[] = [];
  const refused: Refused[] = [];
  // What is wished for comes last, so that no other wish takes it away again.
  const isLast = (text: string) => Number(hasWants(readWish(text)));
  for (const text of wishesApart(feedback).sort((a, b) => isLast(a) - isLast(b))) {
    try {
      const { plan: next, summary, missing } = withWish(revised, text, household, random);
      revised = next;
      done.push(summary);
      refused.push(...missing);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      refused.push({ wish: text.replace(/[\s.,;!?]+(?:(?:and|but)\s+)?$/i, ''), why: error.message });
    }
  }
  if (done.length === 0) throw new Refusal(400, [...new Set(refused.map(({ why }) => why))].join(' '));
  return { plan: revised, summary: summaryOfAll(plan, revised, done, refused) };
}

/** What a wish asks of the days that are left. It is refused where it can't change any meal. */
function wishesFor(plan: MealPlan, feedback: string, household: Household): Wishes {
  const said = readWish(feedback);
  const meantBy = (wishes: Wishes) => placesOf(plan).filter((place) => isMeant(wishes, place));
  const isBegun = household.isPrepped || plan.checked.length > 0;
  // "Add a snack" is answered below, where none is planned.
  if (said.away || (meantBy(said).length > 0 && !isUnderstood(said)))
    throw new Refusal(400, refusalOf(said, isBegun));
  const isOver = overIn(plan, household);
  const wishes = { ...said, days: said.days.filter((day) => !isOver(day)) };
  if (said.days.length > 0 && wishes.days.length === 0)
    throw new Refusal(400, 'That day is over. Name one that is still to come.');
  const meant = meantBy(wishes);
  if (meant.length === 0) throw new Refusal(400, `Nothing is planned there. ${daysAdvice('add', isBegun)}`);
  if (wishes.quicker && wishes.days.length > 0 && meant.every(({ isBatch }) => isBatch))
    throw new Refusal(400, 'What you eat then comes from the prep day. It only has to be warmed up.');
  if (wishes.cheaper && !household.isPrepped && meant.every((place) => isPartly(wishes, place)))
    throw new Refusal(
      400,
      'That is cooked together with other days. Ask without a day, like “cheaper dinners”.',
    );
  return wishes;
}

/** What the changed list costs less: other dishes may be cheap to eat and dear to buy. Nothing once any of it is bought. */
const savedAtStore = (before: MealPlan, after: MealPlan, { stock, isPrepped }: Household): number =>
  isPrepped || before.checked.length > 0
    ? 0
    : shopFor(before, stock).storeUsd - shopFor(after, stock).storeUsd;

/** The minutes in the kitchen: of the prep day, and of what is cooked on its own. */
const minutesOf = ({ meals, prep }: MealPlan) =>
  (prep?.minutes ?? 0) + sumOf(meals, ({ days, minutes }) => (days?.length ? 0 : minutes));

/** What the dishes of the changed week are chosen by. */
function aimsFor(
  { plan, wishes, own, taste, mealAt, toCook, isRested }: WishedWeek,
  random: () => number,
): Aims {
  const aims = aimsOf(plan, own);
  // One dinner can't save for the whole week: it would be the cheapest there is, in its smallest portion.
  const openUsd = sumOf(toCook, (place) => mealAt(place)?.costUsd ?? 0);
  const bought = new Set(plan.meals.flatMap(({ ingredients }) => ingredients.map(({ name }) => name)));
  return {
    ...aims,
    budgetUsd: wishes.cheaper ? plan.totalUsd - openUsd * (1 - LESS) : aims.budgetUsd,
    prepMinutes: wishes.quicker && plan.prep ? plan.prep.minutes * LESS : aims.prepMinutes,
    liking: (candidate, place) =>
      (candidate.name === mealAt(place)?.name ? STAYING : random() + taste(candidate, place)) +
      (isRested(candidate) ? 0 : LATELY) +
      (wishes.quicker ? PER_MINUTE * candidate.minutes : 0) +
      (wishes.cheaper
        ? PER_LEFT_USD * sumOf(candidate.packs.map(([food, usd]) => (bought.has(food) ? 0 : usd)))
        : 0),
  };
}

/** The week after one wish, and what of it no meal could meet. */
function withWish(
  plan: MealPlan,
  feedback: string,
  household: Household,
  random: () => number,
): { plan: MealPlan; summary: string; missing: Refused[] } {
  const wishes = wishesFor(plan, feedback, household);
  const week = wishedWeek(plan, wishes, household);
  const { places, own } = week;
  const { picks, costUsd } = chooseMeals(places, dishesFor(week, random), aimsFor(week, random));
  const meals = places.flatMap((place, at) => picks[at]?.toMeal(place) ?? []);
  const revised = withMeals(plan, meals, own);
  const savedUsd = wishes.cheaper ? savedAtStore(plan, revised, household) : 0;
  if (wishes.cheaper && (costUsd >= plan.totalUsd || savedUsd < 0))
    throw new Refusal(400, whyNotCheaper(week));
  const summary = summaryOf(plan, revised, savedUsd);
  const isForTime = wishes.quicker && !hasWants(wishes) && week.ruledOut.length === 0;
  const isNoQuicker = isForTime && minutesOf(revised) >= minutesOf(plan);
  if (isNoQuicker || (!summary && !isForLater(week))) throw new Refusal(400, whyUnchanged(week));
  return {
    plan: inTime(plan, revised, household),
    summary: summary ?? whyUnchanged(week),
    missing: missingIn(revised, wishes, feedback),
  };
}

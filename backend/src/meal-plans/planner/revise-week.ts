import { counted, joinAnd, type MealPlan, type MealSlot, mealDayDate } from '@brovik/shared';
import { Refusal } from '../../http/refusal';
import type { Candidate, Household } from './candidates';
import { aimsOf, asksOf, candidatesOf, householdOf, inTime, staying, withMeals } from './changed-plan';
import { chooseMeals } from './choose-meals';
import { cookedApart } from './cook-apart';
import { IN_PLACE_OF_MEAT, tasteOf } from './make-week';
import { BY_CHOICE, type Place, placesOf, singlePlace } from './places';
import {
  hasWants,
  isCalledSo,
  isMeant,
  isOnlyPlace,
  isUnderstood,
  readWishes,
  rulesOut,
  type Wishes,
  wants,
  wishesApart,
  withDays,
} from './wishes';

/** What staying is worth where the whole week is to become cheaper or quicker, and a minute less. */
const STAYING = 6;
const PER_MINUTE = -1;
/** How much cheaper or shorter it becomes. */
const LESS = 0.85;

/** A quarter of the places, and at least one: dinners sooner than others. */
const someOf = (places: readonly Place[], random: () => number): Place[] =>
  places
    .map((place) => ({ place, order: random() - (place.slot === 'dinner' ? 0.5 : 0) }))
    .sort((a, b) => a.order - b.order)
    .slice(0, Math.max(1, Math.round(places.length / 4)))
    .map(({ place }) => place);

const SIZES = /^(?:portions?|servings?|calories|kcal|bigger|larger|smaller)$/;
const SALT = /^(?:salt|salty|sodium)$/;
const EATERS = /^(?:people|persons?|guests?|visitors?)$/;

/** Why a sentence changes nothing; it costs none of the week's changes. */
function refusalOf({ unknown, away }: Wishes): string {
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

/** Gives each of the places dishes of its own, so that steak doesn't come as the same salad every evening. */
function sharedOut(
  places: readonly Place[],
  choicesAt: (place: Place) => readonly Candidate[],
  isBest: (choice: Candidate) => boolean,
  random: () => number,
): Map<Place, Candidate[]> {
  const shares = new Map<Place, Candidate[]>();
  const taken = new Set<string>();
  for (const [index, place] of places.entries()) {
    const left = choicesAt(place).filter(({ name }) => !taken.has(name));
    const choices = left.some(isBest) ? left.filter(isBest) : left;
    const names = [...new Set(choices.map(({ name }) => name))].sort(() => random() - 0.5);
    const own = new Set(names.slice(0, Math.ceil(names.length / (places.length - index))));
    for (const name of own) taken.add(name);
    if (own.size > 0)
      shares.set(
        place,
        choices.filter(({ name }) => own.has(name)),
      );
  }
  return shares;
}

/** Nothing when all meals stayed. */
function summaryOf(before: MealPlan, after: MealPlan): string | undefined {
  const changed = after.meals.filter((meal, at) => meal.name !== before.meals[at]?.name);
  const saved = before.totalUsd - after.totalUsd;
  const [only] = changed;
  if (!only) return undefined;
  const what = changed.length === 1 ? `New: ${only.name}` : `${counted(changed.length, 'meal')} changed`;
  return `${what}${saved >= 1 ? `, $${Math.round(saved)} less` : ''}.`;
}

/** The batches of which the wishes mean some days only, and that can't or needn't change as a whole. */
function batchesToSplit(
  plan: MealPlan,
  wishes: Wishes,
  hasWanted: (place: Place) => boolean,
): readonly Place[] {
  if (wishes.days.length === 0) return [];
  const meant = placesOf(plan).filter((place) => isMeant(wishes, place));
  const isPartly = ({ isBatch, days }: Place) => isBatch && days.some((day) => !wishes.days.includes(day));
  const partly = meant.filter(isPartly);
  if (!hasWants(wishes))
    return partly.filter((place) => isOnlyPlace(wishes) || isAgainst(plan, wishes, place));
  // One meal is enough for what is wished for: a dinner rather than a breakfast.
  if (meant.some((place) => !isPartly(place) && hasWanted(place))) return [];
  const single = ({ slot }: Place) => singlePlace(plan.weekStart, slot, wishes.days[0] ?? 0, plan.people);
  return partly
    .filter((place) => hasWanted(single(place)))
    .sort((a, b) => BY_CHOICE.indexOf(a.slot) - BY_CHOICE.indexOf(b.slot))
    .slice(0, 1);
}

const isAgainst = (plan: MealPlan, wishes: Wishes, { id }: Place): boolean => {
  const meal = plan.meals.find((one) => one.id === id);
  return meal !== undefined && rulesOut(wishes)(meal);
};

/** The week as a sentence asks for it; meals that it doesn't mean stay. Of several wishes some may be refused. */
export function reviseWeek(
  plan: MealPlan,
  said: string,
  household: Household,
  random: () => number,
): { plan: MealPlan; summary: string } {
  const feedback = withDays(said, household.weekStart, household.today);
  let revised: MealPlan = { ...plan, asks: [...(plan.asks ?? []), feedback] };
  const refusals: Refusal[] = [];
  const summaries = wishesApart(feedback).map((wish) => {
    try {
      const changed = withWish(revised, wish, household, random);
      revised = changed.plan;
      return changed.summary;
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      refusals.push(error);
      return error.message;
    }
  });
  if (refusals[0] && refusals.length === summaries.length) throw refusals[0];
  return { plan: revised, summary: [...new Set(summaries)].join(' ') };
}

function withWish(
  plan: MealPlan,
  feedback: string,
  household: Household,
  random: () => number,
): { plan: MealPlan; summary: string } {
  const said = readWishes(feedback);
  if (said.away || !isUnderstood(said)) throw new Refusal(400, refusalOf(said));
  const { today = plan.weekStart, logged = [], isPrepped } = household;
  const isOver = (day: number, slot?: MealSlot) => {
    const date = mealDayDate(plan.weekStart, day);
    return date < today || (date === today && slot !== undefined && logged.includes(slot));
  };
  const wishes = { ...said, days: said.days.filter((day) => !isOver(day)) };
  if (said.days.length > wishes.days.length && wishes.days.length === 0)
    throw new Refusal(400, 'That day is over. Name one that is still to come.');
  const meant = placesOf(plan).filter((place) => isMeant(wishes, place));
  if (meant.length === 0)
    throw new Refusal(
      400,
      'Nothing is planned there. To add a meal, tap it in the days below. That uses none of your changes.',
    );
  const isCookedAhead = meant.every(({ isBatch }) => isBatch);
  if (wishes.quicker && wishes.days.length > 0 && isCookedAhead)
    throw new Refusal(400, 'What you eat then comes from the prep day. It only has to be warmed up.');
  const asks = asksOf(plan);
  const own = householdOf(household, plan, asks);
  const candidatesFor = candidatesOf(household, plan, asks);
  const isWanted = wants(wishes);
  const apart = cookedApart(
    plan,
    batchesToSplit(plan, wishes, (place) => candidatesFor(place).some(isWanted)),
    (day, slot) => wishes.days.includes(day) && !isOver(day, slot),
    candidatesFor,
  );
  const places = [...placesOf(apart.plan), ...apart.open];
  const mealAt = (place: Place) => apart.plan.meals.find(({ id }) => id === place.id);
  const knownAt = (place: Place) => candidatesFor(place).find(({ name }) => name === mealAt(place)?.name);
  const othersAt = (place: Place) => candidatesFor(place).filter(({ name }) => name !== mealAt(place)?.name);

  /** Dishes that change places are no change. */
  const inWeek = new Set(plan.meals.map(({ name }) => name));
  /** What is cooked for several days was cooked for the first of them. */
  const isEaten = ({ days, slot }: Place) => days.some((day) => isOver(day, slot));
  const scope = places.filter((place) => isMeant(wishes, place) && !isEaten(place));
  /** Nobody cooks twice for a week that is cheaper, quicker or more varied. */
  const toCook = scope.filter(({ isBatch }) => !(isBatch && isPrepped));
  const isRuledOut = rulesOut(wishes);
  const lacking = scope.filter(
    (place) => !isWanted(knownAt(place) ?? { name: '', goals: [] }) && othersAt(place).some(isWanted),
  );
  const ruledOut = scope.filter((place) => {
    const meal = mealAt(place);
    return meal && (isRuledOut(meal) || (wishes.diets.length > 0 && !knownAt(place)));
  });
  function placesForWish(): readonly Place[] {
    // What is cooked apart is cooked so for the wish.
    if (apart.open.length > 0) return apart.open;
    const instead = lacking.filter((place) => ruledOut.includes(place));
    if (instead.length > 0) return instead;
    return wishes.everywhere ? lacking : someOf(lacking, random);
  }
  // Who wants less meat for once is no friend of tofu yet.
  const taste = tasteOf(household);
  function wishedAt(place: Place): Candidate[] {
    const choices = othersAt(place).filter(
      (choice) => isWanted(choice) && (wishes.everywhere || !inWeek.has(choice.name)),
    );
    const liked = choices.filter((choice) => taste(choice, place) > IN_PLACE_OF_MEAT);
    return liked.length > 0 ? liked : choices;
  }
  const wishedFor = hasWants(wishes) ? placesForWish() : [];
  const wished = sharedOut(wishedFor, wishedAt, isCalledSo(wishes), random);
  // Every day is more than there are dishes: some come again.
  for (const place of wishes.everywhere ? wishedFor : [])
    if (!wished.has(place)) wished.set(place, wishedAt(place));
  const others = new Set([...ruledOut, ...(isOnlyPlace(wishes) ? scope : [])]);
  const preferNew = (choices: Candidate[]) => {
    const news = choices.filter(({ name }) => !inWeek.has(name));
    return news.length > 0 ? news : choices;
  };
  const names = toCook.map((place) => mealAt(place)?.name);
  const repeated = toCook.filter((_, at) => names.indexOf(names[at]) < at);
  const varied = sharedOut(
    wishes.varied ? (repeated.length > 0 ? repeated : someOf(toCook, random)) : [],
    (place) => preferNew(othersAt(place)),
    () => false,
    random,
  );
  const isOpen = wishes.cheaper || wishes.quicker;

  const aims = aimsOf(plan, own);
  const { picks, costUsd } = chooseMeals(
    places,
    (place) => {
      const meal = mealAt(place);
      const choices = othersAt(place);
      const share = wished.get(place) ?? varied.get(place);
      if (share) return share;
      if (!meal || (others.has(place) && choices.length > 0)) return preferNew(choices);
      const same = staying(meal, own, knownAt(place));
      return isOpen && toCook.includes(place) ? [same, ...choices] : [same];
    },
    {
      ...aims,
      budgetUsd: wishes.cheaper ? plan.totalUsd * LESS : aims.budgetUsd,
      prepMinutes: wishes.quicker && plan.prep ? plan.prep.minutes * LESS : aims.prepMinutes,
      liking: (candidate, place) =>
        (candidate.name === mealAt(place)?.name ? STAYING : random() + taste(candidate, place)) +
        (wishes.quicker ? PER_MINUTE * candidate.minutes : 0),
    },
  );
  /** No meal has what is to be left out: the wish is for those that are swapped in later. */
  const staysOut = ruledOut.length === 0 && wishes.without.length + wishes.diets.length > 0;
  /** Why all meals stay. */
  function unchanged(): string {
    const food = joinAnd(wishes.more);
    if (!food)
      return staysOut
        ? 'Nothing still to be cooked had to change for that. What you swap in follows it too.'
        : "That wouldn't change any of this week's meals.";
    if (scope.some((place) => isWanted(knownAt(place) ?? { name: '', goals: [] })))
      return `Your week has ${food} already.`;
    const alone = ({ slot }: Place) => singlePlace(plan.weekStart, slot, wishes.days[0] ?? 0, plan.people);
    return scope.some((place) => place.isBatch && candidatesFor(alone(place)).some(isWanted))
      ? `No dish with ${food} keeps for several days. Ask for one day, like “${food} on Friday”.`
      : `No dish with ${food} fits there and all your answers.`;
  }

  if (wishes.cheaper && costUsd >= plan.totalUsd) {
    const isCheapest = toCook.length === scope.length;
    throw new Refusal(
      400,
      isCheapest ? 'This is already the cheapest week that fits your answers.' : unchanged(),
    );
  }
  const meals = places.flatMap((place, at) => picks[at]?.toMeal(place) ?? []);
  const revised = withMeals(plan, meals, own);
  const summary = summaryOf(plan, revised);
  if (!summary && !staysOut) throw new Refusal(400, unchanged());
  const missing = wishes.unknown.length > 0 ? ` No dish found for ${joinAnd(wishes.unknown)}.` : '';
  return { plan: inTime(plan, revised, household), summary: (summary ?? unchanged()) + missing };
}

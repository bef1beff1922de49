import { joinAnd, MEAL_DAY_LABEL, type MealPlan, type MealSlot, mealDayDate } from '@brovik/shared';
import { Refusal } from '../../http/refusal';
import type { Candidate, Household } from './candidates';
import { aimsOf, asksOf, candidatesOf, householdOf, inTime, staying, withMeals } from './changed-plan';
import { chooseMeals } from './choose-meals';
import { cookedApart } from './cook-apart';
import { IN_PLACE_OF_MEAT, tasteOf } from './make-week';
import { BY_CHOICE, type Place, placesOf, singlePlace } from './places';
import { readWish, wishesApart, withDays } from './read-wishes';
import { type Refused, refusalOf, summaryOf, summaryOfAll } from './revise-answers';
import {
  hasWants,
  isCalledSo,
  isMeant,
  isOnlyPlace,
  isUnderstood,
  rulesOut,
  type Wishes,
  wants,
} from './wishes';

/** What staying is worth where the whole week is to become cheaper or quicker, and a minute less. */
const STAYING = 6;
const PER_MINUTE = -1;
/** How much cheaper or shorter it becomes. */
const LESS = 0.85;

/** So many of the places, dinners first; else a quarter and at least one, dinners sooner than others. */
const someOf = (places: readonly Place[], random: () => number, count?: number): Place[] =>
  places
    .map((place) => ({
      place,
      order: random() + BY_CHOICE.indexOf(place.slot) * (count === undefined ? 0.25 : 1),
    }))
    .sort((a, b) => a.order - b.order)
    .slice(0, count ?? Math.max(1, Math.round(places.length / 4)))
    .map(({ place }) => place);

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

/** The batches of which the wishes mean some days only, and that can't or needn't change as a whole. */
function batchesToSplit(
  plan: MealPlan,
  wishes: Wishes,
  hasWanted: (place: Place) => boolean,
): readonly Place[] {
  if (wishes.days.length === 0) return [];
  const meant = placesOf(plan).filter((place) => isMeant(wishes, place));
  const partly = meant.filter((place) => isPartly(wishes, place));
  const against = partly.filter((place) => isOnlyPlace(wishes) || isAgainst(plan, wishes, place));
  if (against.length > 0 || !(hasWants(wishes) || wishes.varied)) return against;
  const single = ({ slot }: Place) => singlePlace(plan.weekStart, slot, wishes.days[0] ?? 0, plan.people);
  const open = partly
    .filter((place) => hasWanted(single(place)))
    .sort((a, b) => BY_CHOICE.indexOf(a.slot) - BY_CHOICE.indexOf(b.slot));
  if (wishes.eachDay)
    return open.filter((place) =>
      place.days.some(
        (day) => wishes.days.includes(day) && open.find(({ days }) => days.includes(day)) === place,
      ),
    );
  const isThere = ({ id }: Place) =>
    plan.meals.some((meal) => meal.id === id && wants(wishes)({ ...meal, goals: [] }));
  if (!wishes.often && meant.some(isThere)) return [];
  // One meal is enough for what is wished for: a dinner rather than a breakfast.
  return meant.some((place) => !partly.includes(place) && hasWanted(place)) ? [] : open.slice(0, 1);
}

/** Whether a batch is also eaten on days that the wishes don't mean. */
const isPartly = (wishes: Wishes, { isBatch, days }: Place) =>
  isBatch && wishes.days.length > 0 && days.some((day) => !wishes.days.includes(day));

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
  const done: string[] = [];
  const refused: Refused[] = [];
  // What is wished for comes last, so that no other wish takes it away again.
  const isLast = (text: string) => Number(hasWants(readWish(text)));
  for (const text of wishesApart(feedback).sort((a, b) => isLast(a) - isLast(b))) {
    try {
      const { plan: next, summary, missing } = withWish(revised, text, household, random);
      revised = next;
      done.push(summary);
      if (missing.length > 0)
        refused.push({ wish: missing.join(', '), why: `No dish found for ${joinAnd(missing)}.` });
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      refused.push({ wish: text.replace(/[\s.,;!?]+(?:(?:and|but)\s+)?$/i, ''), why: error.message });
    }
  }
  if (done.length === 0) throw new Refusal(400, [...new Set(refused.map(({ why }) => why))].join(' '));
  return { plan: revised, summary: summaryOfAll(plan, revised, done, refused) };
}

function withWish(
  plan: MealPlan,
  feedback: string,
  household: Household,
  random: () => number,
): { plan: MealPlan; summary: string; missing: string[] } {
  const said = readWish(feedback);
  // "Add a snack" is answered below, where none is planned.
  const isPlanned = placesOf(plan).some((place) => isMeant(said, place));
  if (said.away || (isPlanned && !isUnderstood(said))) throw new Refusal(400, refusalOf(said));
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
  const hasLess = wants({ more: wishes.less, goals: [] });
  const isTooMuch = (dish: Parameters<typeof hasLess>[0]) => wishes.less.length > 0 && hasLess(dish);
  const othersAt = (place: Place) =>
    candidatesFor(place).filter((choice) => choice.name !== mealAt(place)?.name && !isTooMuch(choice));

  /** Dishes that change places are no change. */
  const inWeek = new Set(plan.meals.map(({ name }) => name));
  /** What is cooked for several days was cooked for the first of them. */
  const isEaten = ({ days, slot }: Place) => days.some((day) => isOver(day, slot));
  const spoken = places.filter((place) => isMeant(wishes, place) && !isEaten(place));
  const scope = spoken.filter((place) => !isPartly(wishes, place));
  /** Nobody cooks twice for a week that is cheaper, quicker or more varied. */
  const toCook = scope.filter(({ isBatch }) => !(isBatch && isPrepped));
  const isRuledOut = rulesOut(wishes);
  const having = spoken.filter((place) => isWanted(knownAt(place) ?? { name: '', goals: [] }));
  const tooMuch = scope.filter((place) => isTooMuch({ name: mealAt(place)?.name ?? '', goals: [] }));
  const ruledOut = scope.filter((place) => {
    const meal = mealAt(place);
    // Less is not none: every other one goes.
    if (tooMuch.indexOf(place) % 2 === 0) return true;
    return meal && (isRuledOut(meal) || (wishes.diets.length > 0 && !knownAt(place)));
  });
  const isNew = ({ name }: Candidate) => !inWeek.has(name);
  const preferred = (choices: Candidate[], isBetter: (choice: Candidate) => boolean) =>
    choices.some(isBetter) ? choices.filter(isBetter) : choices;
  // Who wants less meat for once is no friend of tofu yet.
  const taste = tasteOf(household);
  const wantsEach = wishes.more.map((food) => wants({ more: [food], goals: [] }));
  function wishedAt(place: Place): Candidate[] {
    const choices = preferred(othersAt(place).filter(isWanted), (choice) =>
      wantsEach.every((has) => has(choice)),
    );
    const liked = preferred(choices, (choice) => taste(choice, place) > IN_PLACE_OF_MEAT);
    return wishes.everywhere ? liked : preferred(liked, isNew);
  }
  const lacking = scope.filter((place) => !having.includes(place) && wishedAt(place).length > 0);
  function placesForWish(): readonly Place[] {
    // What is cooked apart is cooked so for the wish.
    if (apart.open.length > 0) return apart.open;
    const instead = lacking.filter((place) => ruledOut.includes(place));
    if (instead.length > 0) return instead;
    if (wishes.everywhere) return lacking;
    if (wishes.eachDay) {
      const isOn = (day: number) => (place: Place) => place.days.includes(day);
      const open = wishes.days.filter((day) => !having.some(isOn(day)));
      return [...new Set(open.flatMap((day) => someOf(lacking.filter(isOn(day)), random, 1)))];
    }
    const open = lacking.filter((place) => wishedAt(place).some(isNew));
    const choice = open.length > 0 ? open : lacking;
    if (!wishes.count && (wishes.often || wishes.days.length === 0))
      return someOf(choice, random, wishes.often ? undefined : 1);
    return someOf(choice, random, Math.max(0, (wishes.count ?? 1) - having.length));
  }
  const wishedFor = hasWants(wishes) ? placesForWish() : [];
  const wished = sharedOut(wishedFor, wishedAt, isCalledSo(wishes), random);
  // Every day is more than there are dishes: some come again.
  for (const place of wishes.everywhere ? wishedFor : [])
    if (!wished.has(place)) wished.set(place, wishedAt(place));
  const others = new Set([
    ...ruledOut,
    ...(isOnlyPlace(wishes) ? someOf(scope, random, wishes.count ?? scope.length) : []),
  ]);
  const preferNew = (choices: Candidate[]) => preferred(choices, isNew);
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
    if (having.length > 0) return `Your week has ${food} already.`;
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
  const isMet = (food: string, day?: number) =>
    revised.meals.some(
      (meal) =>
        wants({ more: [food], goals: [] })({ ...meal, goals: [] }) &&
        (day === undefined || (meal.days ?? [meal.day]).includes(day)),
    );
  const unmet = /\bor\b/i.test(feedback) ? [] : wishes.more.filter((food) => !isMet(food));
  const unmetDays = wishes.days.filter(
    (day) => wishes.eachDay && wishes.more.length > 0 && !wishes.more.some((food) => isMet(food, day)),
  );
  return {
    plan: inTime(plan, revised, household),
    summary: summary ?? unchanged(),
    missing: [...wishes.unknown, ...unmet, ...unmetDays.map((day) => MEAL_DAY_LABEL[day] ?? '')],
  };
}

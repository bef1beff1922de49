import { type Candidate, preferred, suitingOf } from './candidates';
import { staying } from './changed-plan';
import { IN_PLACE_OF_MEAT } from './make-week';
import { BY_CHOICE, type Place } from './places';
import type { WishedWeek } from './wished-week';
import { hasWants, isCalledSo, isNamed, isOnlyPlace, wants, wantsEach } from './wishes';

/** How much cheaper or shorter it becomes. */
export const LESS = 0.85;

type DishesAt = (place: Place) => readonly Candidate[];

/** Dishes that the week doesn't have yet, nor the one before had, where there are any. */
const newOf = (choices: readonly Candidate[], { isNew, isRested }: WishedWeek) =>
  preferred(preferred(suitingOf(choices), isNew), isRested);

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
  choicesAt: DishesAt,
  isBest: (choice: Candidate) => boolean,
  random: () => number,
): Map<Place, readonly Candidate[]> {
  const shares = new Map<Place, readonly Candidate[]>();
  const taken = new Set<string>();
  for (const [index, place] of places.entries()) {
    const choices = preferred(
      choicesAt(place).filter(({ name }) => !taken.has(name)),
      isBest,
    );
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

/** The other dishes for a place that have what is wished for. */
function meeting(week: WishedWeek): DishesAt {
  const { wishes, othersAt, mealAt, taste } = week;
  const isWanted = wants(wishes);
  const hasEach = wantsEach(wishes);
  return (place) => {
    const having = othersAt(place).filter(isWanted);
    const named = having.filter(isNamed(wishes));
    if (named.length > 0) return named;
    const choices = preferred(having, hasEach);
    const tasty = preferred(choices, (choice) => taste(choice, place) > IN_PLACE_OF_MEAT);
    // A small dish may be high in protein and still have less of it.
    const leastG = wishes.goals.includes('high_protein') ? (mealAt(place)?.perServing.proteinG ?? 0) : 0;
    const liked = preferred(tasty, ({ perServing }) => perServing.proteinG > leastG);
    return wishes.everywhere ? liked : newOf(liked, week);
  };
}

/** Where the wish is to be met, as often as it was said. */
function placesForWish(
  { wishes, apart, scope, having, ruledOut, isNew }: WishedWeek,
  wishedAt: DishesAt,
  random: () => number,
): readonly Place[] {
  // What is cooked apart is cooked so for the wish.
  if (apart.length > 0) return apart;
  const lacking = scope.filter((place) => !having.includes(place) && wishedAt(place).length > 0);
  const instead = lacking.filter((place) => ruledOut.includes(place));
  if (instead.length > 0) return instead;
  if (wishes.everywhere) return lacking;
  if (wishes.eachDay) {
    const isOn = (day: number) => (place: Place) => place.days.includes(day);
    const open = wishes.days.filter((day) => !having.some(isOn(day)));
    return [...new Set(open.flatMap((day) => someOf(lacking.filter(isOn(day)), random, 1)))];
  }
  // "Something spicy with beef" is no spicy breakfast where a dinner could have both.
  const whole = preferred(lacking, (place) => wishedAt(place).some(wantsEach(wishes)));
  const choice = preferred(whole, (place) => wishedAt(place).some(isNew));
  if (!wishes.count && (wishes.often || wishes.days.length === 0))
    return someOf(choice, random, wishes.often ? undefined : 1);
  return someOf(choice, random, Math.max(0, (wishes.count ?? 1) - having.length));
}

/** The dishes with what is wished for, by the places that they are to come into. */
function wishedDishes(week: WishedWeek, random: () => number): ReadonlyMap<Place, readonly Candidate[]> {
  const { wishes } = week;
  if (!hasWants(wishes)) return new Map();
  const wishedAt = meeting(week);
  const places = placesForWish(week, wishedAt, random);
  const dishes = sharedOut(places, wishedAt, isCalledSo(wishes), random);
  // Every day is more than there are dishes: some come again.
  for (const place of wishes.everywhere ? places : [])
    if (!dishes.has(place)) dishes.set(place, wishedAt(place));
  return dishes;
}

/** Other dishes where one comes again, and else where the same meat does, for who wishes for variety. */
function variedDishes(week: WishedWeek, random: () => number): ReadonlyMap<Place, readonly Candidate[]> {
  const { wishes, apart, toCook, taste, mealAt, knownAt, othersAt } = week;
  if (!wishes.varied) return new Map();
  const names = toCook.map((place) => mealAt(place)?.name);
  const repeated = toCook.filter((place, at) => apart.includes(place) || names.indexOf(names[at]) < at);
  const mains = toCook.map((place) => knownAt(place)?.mains[0]);
  const alike = toCook.filter((_, at) => mains.indexOf(mains[at]) < at);
  const dishesAt = (place: Place) => {
    const others = mains.filter((_, at) => toCook[at] !== place);
    const tasty = preferred(othersAt(place), (choice) => taste(choice, place) > IN_PLACE_OF_MEAT);
    return preferred(newOf(tasty, week), ({ mains: [main] }) => !others.includes(main));
  };
  return sharedOut(
    repeated.length > 0 ? repeated : someOf(alike.length > 0 ? alike : toCook, random),
    dishesAt,
    () => false,
    random,
  );
}

/** The dishes from which each place of the week gets its own: most often the one that is there. */
export function dishesFor(week: WishedWeek, random: () => number): DishesAt {
  const { wishes, own, scope, toCook, ruledOut, mealAt, knownAt, othersAt } = week;
  const wished = wishedDishes(week, random);
  const changing = isOnlyPlace(wishes) ? someOf(scope, random, wishes.count ?? scope.length) : [];
  const varied = variedDishes(week, random);
  const minutesAt = (place: Place) => mealAt(place)?.minutes ?? 0;
  const quickerAt = (place: Place) =>
    suitingOf(othersAt(place).filter(({ minutes }) => minutes <= minutesAt(place) * LESS));
  const slowest = Math.max(
    ...toCook
      .filter((place) => wishes.quicker && !place.isBatch && quickerAt(place).length > 0)
      .map(minutesAt),
  );
  return (place) => {
    const found = wished.get(place) ?? varied.get(place);
    if (found) return found;
    const meal = mealAt(place);
    const others = othersAt(place);
    const goes = ruledOut.includes(place) || changing.includes(place);
    if (!meal || (goes && others.length > 0)) return newOf(others, week);
    const same = staying(meal, own, knownAt(place));
    if (!(wishes.cheaper || wishes.quicker) || !toCook.includes(place)) return [same];
    if (!wishes.quicker || place.isBatch) return [same, ...suitingOf(others)];
    const quicker = quickerAt(place);
    // What takes longest goes, so that something is quicker wherever that can be.
    return quicker.length > 0 && meal.minutes === slowest ? quicker : [same, ...quicker];
  };
}

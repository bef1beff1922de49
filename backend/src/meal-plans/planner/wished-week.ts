import { type MealPlan, type MealSlot, mealDayDate } from '@brovik/shared';
import { stillInTime } from './after-prep';
import type { Candidate, Household } from './candidates';
import { asksOf, candidatesOf, householdOf } from './changed-plan';
import { batchesToSplit, cookedApart, halved, isPartly } from './cook-apart';
import { tasteOf } from './make-week';
import { type Place, placesOf, prepLimit } from './places';
import { hasLess, isMeant, isNamed, rulesOut, type Wishes, wants, wantsEach } from './wishes';

/** Tells which days of the week are over, and which of today's meals are eaten. */
export function overIn({ weekStart }: MealPlan, { today = weekStart, logged = [] }: Household) {
  return (day: number, slot?: MealSlot): boolean => {
    const date = mealDayDate(weekStart, day);
    return date < today || (date === today && slot !== undefined && logged.includes(slot));
  };
}

/** The week with the places that a wish is for, and what else could stand in them. */
function openedFor(plan: MealPlan, wishes: Wishes, household: Household) {
  const asks = asksOf(plan);
  const candidatesFor = candidatesOf(household, plan, asks);
  const isOver = overIn(plan, household);
  const isWanted = wants(wishes);
  const isMoreCooked = wishes.varied && wishes.days.length === 0 && !household.isPrepped;
  const { plan: rest, open: apart } =
    plan.prep && isMoreCooked
      ? halved(plan, wishes, prepLimit(household.prefs) - plan.prep.minutes, candidatesFor)
      : cookedApart(
          plan,
          batchesToSplit(plan, wishes, (place) => candidatesFor(place).some(isWanted)),
          (day, slot) => wishes.days.includes(day) && !isOver(day, slot),
          candidatesFor,
        );
  const mealAt = (place: Place) => rest.meals.find(({ id }) => id === place.id);
  const isTooMuch = hasLess(wishes);
  const inWeek = new Set(plan.meals.map(({ name }) => name));
  return {
    plan,
    wishes,
    /** With all that the week's wishes rule out. */
    own: householdOf(household, plan, asks),
    // Who wants plant-based food for once is no friend of tofu yet.
    taste: tasteOf(household),
    places: [...placesOf(rest), ...apart],
    /** What is cooked by itself now, and has no meal yet. */
    apart,
    candidatesFor,
    mealAt,
    /** The planned dish, as it would be cooked anew. */
    knownAt: (place: Place) => candidatesFor(place).find(({ name }) => name === mealAt(place)?.name),
    othersAt: (place: Place) =>
      stillInTime(plan, place, household, candidatesFor).filter(
        (choice) => choice.name !== mealAt(place)?.name && !isTooMuch(choice),
      ),
    /** Dishes that change places are no change. */
    isNew: ({ name }: Candidate) => !inWeek.has(name),
    isRested: ({ name }: Candidate) => !household.justHad?.has(name) && !household.gone?.includes(name),
  };
}

/** Which meals a wish may change, and which of them meet it or go against it. */
function meantIn(
  { plan, wishes, places, mealAt, knownAt, othersAt }: ReturnType<typeof openedFor>,
  household: Household,
) {
  const isOver = overIn(plan, household);
  /** What is cooked for several days was cooked for the first of them. */
  const isEaten = ({ days, slot }: Place) => days.some((day) => isOver(day, slot));
  const spoken = places.filter((place) => isMeant(wishes, place) && !isEaten(place));
  const scope = spoken.filter((place) => !isPartly(wishes, place));

  const isWanted = wants(wishes);
  const isNamedSo = isNamed(wishes);
  const hasEach = wantsEach(wishes);
  /** Bolognese is "pasta and broccoli on Friday" only where no dish with both could come. */
  function isMet(place: Place): boolean {
    const known = knownAt(place) ?? { name: '', goals: [] };
    const isBetter = (choice: Candidate) =>
      isNamedSo(choice) || (!hasEach(known) && isWanted(choice) && hasEach(choice));
    return isWanted(known) && !(wishes.days.length > 0 && othersAt(place).some(isBetter));
  }
  const isTooMuch = hasLess(wishes);
  const isRuledOut = rulesOut(wishes);
  // Less is not none: every other one goes.
  const surplus = scope
    .filter((place) => isTooMuch({ name: mealAt(place)?.name ?? '', goals: [] }))
    .filter((_, at) => at % 2 === 0);
  return {
    scope,
    /** Nobody cooks twice for a week that is cheaper, quicker or more varied. */
    toCook: scope.filter(({ isBatch }) => !(isBatch && household.isPrepped)),
    having: spoken.filter(isMet),
    ruledOut: scope.filter((place) => {
      const meal = mealAt(place);
      const isOffDiet = wishes.diets.length > 0 && !knownAt(place);
      return meal && (surplus.includes(place) || isRuledOut(meal) || isOffDiet);
    }),
  };
}

/** A week as a wish finds it. */
export function wishedWeek(plan: MealPlan, wishes: Wishes, household: Household) {
  const week = openedFor(plan, wishes, household);
  return { ...week, ...meantIn(week, household) };
}

export type WishedWeek = ReturnType<typeof wishedWeek>;

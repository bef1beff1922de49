import type { Meal, MealPlan, MealSlot } from '@brovik/shared';
import type { Candidate } from './candidates';
import { BY_CHOICE, batchPlace, type Place, placesOf, singlePlace } from './places';
import { hasWants, isMeant, isOnlyPlace, rulesOut, type Wishes, wants } from './wishes';

type CandidatesFor = (place: Place) => readonly Candidate[];

/** Whether a batch is also eaten on days that the wishes don't mean. */
export const isPartly = (wishes: Wishes, { isBatch, days }: Place) =>
  isBatch && wishes.days.length > 0 && days.some((day) => !wishes.days.includes(day));

const isAgainst = (plan: MealPlan, wishes: Wishes, { id }: Place): boolean => {
  const meal = plan.meals.find((one) => one.id === id);
  return meal !== undefined && rulesOut(wishes)(meal);
};

/** The batches of which the wishes mean some days only, and that can't or needn't change as a whole. */
export function batchesToSplit(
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

/** The batch for fewer days; nothing when its dish can't be cooked again as it is. */
function smaller(
  plan: MealPlan,
  { id, name, slot, perServing }: Meal,
  days: readonly number[],
  candidatesFor: CandidatesFor,
) {
  const place = { ...batchPlace(plan.weekStart, slot, days, plan.people), id };
  const sizes = candidatesFor(place).filter((candidate) => candidate.name === name);
  const off = (size: Candidate) => Math.abs(size.perServing.kcal - perServing.kcal);
  const [same] = sizes.sort((a, b) => off(a) - off(b));
  return same?.toMeal(place);
}

/**
 * Takes single days out of the batches that are cooked ahead for them, to be cooked apart: pizza on Friday changes
 * Friday alone. Answers the plan with the smaller batches, and the places that are open now.
 */
export function cookedApart(
  plan: MealPlan,
  batches: readonly Place[],
  isApart: (day: number, slot: MealSlot) => boolean,
  candidatesFor: CandidatesFor,
): { plan: MealPlan; open: Place[] } {
  const open: Place[] = [];
  const meals = plan.meals.map((meal) => {
    const batch = batches.find(({ id }) => id === meal.id);
    const single = batch?.days.filter((day) => isApart(day, batch.slot)) ?? [];
    const rest = batch?.days.filter((day) => !single.includes(day)) ?? [];
    const left = single.length > 0 && rest.length > 0 && smaller(plan, meal, rest, candidatesFor);
    if (!left) return meal;
    const taken = new Set(placesOf(plan).map(({ id }) => id));
    for (const day of single) {
      const place = singlePlace(plan.weekStart, meal.slot, day, plan.people);
      open.push(taken.has(place.id) ? { ...place, id: `${place.id}-apart` } : place);
    }
    return left;
  });
  return { plan: { ...plan, meals }, open };
}

/**
 * Takes the later days of the longest batch out of it for another dish, where the prep day has time for one more: a
 * dinner that is cooked for four days is the same on all of them.
 */
export function halved(
  plan: MealPlan,
  wishes: Wishes,
  roomMin: number,
  candidatesFor: CandidatesFor,
): { plan: MealPlan; open: Place[] } {
  // Nobody cooks ahead for a single meal.
  const long = placesOf(plan)
    .filter((place) => place.days.length >= 4 && isMeant(wishes, place))
    .sort((a, b) => b.days.length - a.days.length || BY_CHOICE.indexOf(a.slot) - BY_CHOICE.indexOf(b.slot));
  for (const { id, slot, days } of long) {
    const half = Math.ceil(days.length / 2);
    const later = batchPlace(plan.weekStart, slot, days.slice(half), plan.people);
    const meal = plan.meals.find((one) => one.id === id);
    const left = meal && smaller(plan, meal, days.slice(0, half), candidatesFor);
    const isOther = ({ name, minutes }: Candidate) => name !== meal?.name && minutes <= roomMin;
    if (left && candidatesFor(later).some(isOther))
      return {
        plan: { ...plan, meals: plan.meals.map((one) => (one === meal ? left : one)) },
        open: [later],
      };
  }
  return { plan, open: [] };
}

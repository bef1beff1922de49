import type { Meal, MealPlan, MealSlot } from '@brovik/shared';
import type { Candidate } from './candidates';
import { batchPlace, type Place, placesOf, singlePlace } from './places';

type CandidatesFor = (place: Place) => readonly Candidate[];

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

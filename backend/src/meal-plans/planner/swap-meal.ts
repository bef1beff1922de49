import type { Meal, MealPlan } from '@brovik/shared';
import { cookedAfterPrep, stillInTime } from './after-prep';
import { type Candidate, type Household, suitingOf } from './candidates';
import { aimsOf, asksOf, candidatesOf, householdOf, inTime, staying, withMeals } from './changed-plan';
import { chooseMeals } from './choose-meals';
import { moodFor } from './make-week';
import { type Place, placesOf } from './places';

/**
 * Three other dishes for the place of a meal: new ones as long as there are any, then those of the week before, those
 * that were offered before, and in the end what the week has on another day.
 */
export function otherMeals(
  plan: MealPlan,
  meal: Meal,
  household: Household,
  offered: ReadonlySet<string>,
  random: () => number,
): Meal[] {
  const own = householdOf(household, plan, asksOf(plan));
  const candidatesFor = candidatesOf(household, plan, asksOf(plan));
  const places = placesOf(plan);
  const planned = new Set(plan.meals.map(({ name }) => name));
  const mood = moodFor({ ...own, lately: new Map(), random });
  const found: Meal[] = [];
  function choicesFor(place: Place): readonly Candidate[] {
    const others = stillInTime(plan, place, household, candidatesFor).filter(
      ({ name }) => name !== meal.name && !found.some((one) => one.name === name),
    );
    const notPlanned = others.filter(({ name }) => !planned.has(name));
    const news = notPlanned.filter(({ name }) => !offered.has(name));
    const rested = news.filter(({ name }) => !household.justHad?.has(name));
    return suitingOf([rested, news, notPlanned, others].find(({ length }) => length > 0) ?? []);
  }
  while (found.length < 3) {
    const { picks } = chooseMeals(
      places,
      (place) => {
        const there = plan.meals.find(({ id }) => id === place.id);
        return there && there !== meal ? [staying(there, own)] : choicesFor(place);
      },
      { ...aimsOf(plan, own), liking: mood },
    );
    const at = places.findIndex(({ id }) => id === meal.id);
    const [place, pick] = [places[at], picks[at]];
    if (!place || !pick || picks.length < places.length) break;
    found.push({ ...pick.toMeal(place), id: `${meal.id}-${found.length + 1}` });
  }
  if (!household.isPrepped) return found;
  // It is cooked day by day by now, in another size than a batch.
  return found.flatMap((dish) => cookedAfterPrep(plan, [dish], household, candidatesFor).slice(0, 1));
}

/** The plan with another dish in a meal's place. */
export function withDish(plan: MealPlan, dish: Meal, household: Household): MealPlan {
  const meals = plan.meals.map((meal) => (meal.id === dish.id ? dish : meal));
  return inTime(plan, withMeals(plan, meals, household), household);
}

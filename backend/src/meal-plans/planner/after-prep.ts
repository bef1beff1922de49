import { type Meal, type MealPlan, mealDayDate } from '@brovik/shared';
import type { Candidate, Household } from './candidates';
import { type Place, singlePlace } from './places';

/** The dishes that can still come into a place: once the prep day is over, only what can be cooked on each of its days. */
export function stillInTime(
  { weekStart, people }: Pick<MealPlan, 'weekStart' | 'people'>,
  place: Place,
  { isPrepped }: Household,
  candidatesFor: (place: Place) => readonly Candidate[],
): readonly Candidate[] {
  const dishes = candidatesFor(place);
  if (!isPrepped || !place.isBatch) return dishes;
  const byDay = place.days.map(
    (day) => new Set(candidatesFor(singlePlace(weekStart, place.slot, day, people)).map(({ name }) => name)),
  );
  return dishes.filter(({ name }) => byDay.every((names) => names.has(name)));
}

/**
 * The meals of a week whose prep day is over: a dish that came into it since is cooked on each day that is left. On the
 * days before, it is what was prepped. Where a dish takes too long for that, it stays as it is.
 */
export function cookedAfterPrep(
  { weekStart, people, meals: before }: MealPlan,
  meals: readonly Meal[],
  { today = weekStart }: Household,
  candidatesFor: (place: Place) => readonly Candidate[],
): Meal[] {
  return meals.flatMap((meal) => {
    const { id, slot, name, days = [], perServing } = meal;
    const prepped = before.find((one) => one.id === id);
    if (days.length === 0 || prepped?.name === name) return meal;
    const isOver = (day: number) => mealDayDate(weekStart, day) < today;
    const left = days.filter((day) => !isOver(day));
    const apart = left.flatMap((day, at) => {
      const place = singlePlace(weekStart, slot, day, people);
      const off = (size: Candidate) => Math.abs(size.perServing.kcal - perServing.kcal);
      const [size] = candidatesFor(place)
        .filter((size) => size.name === name)
        .sort((a, b) => off(a) - off(b));
      return size ? [{ ...size.toMeal(place), id: at === 0 ? id : `${id}-${day}` }] : [];
    });
    if (apart.length === 0 || apart.length < left.length) return meal;
    const eaten = days.filter(isOver);
    return prepped && eaten[0] !== undefined
      ? [{ ...prepped, id: `${id}-prepped`, day: eaten[0], days: eaten }, ...apart]
      : apart;
  });
}

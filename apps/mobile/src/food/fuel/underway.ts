import { type FuelMealLog, type NutritionDay, withMeals } from '@brovik/shared';

import type { MealToLog } from './fuel-store';

const TO_COME = 'underway-';
let made = 0;

/** A meal as the day will show it, where what is sent says enough of it. */
export function mealToCome(meal: MealToLog & { date: string }): FuelMealLog | undefined {
  const { name, kcal, proteinG = 0, carbsG = 0, fatG = 0, date, slot, items, prepId } = meal;
  if (!name || kcal === undefined) return undefined;
  made += 1;
  const id = TO_COME + made;
  const createdAt = new Date().toISOString();
  return { id, userId: '', createdAt, date, name, kcal, proteinG, carbsG, fatG, slot, items, prepId };
}

/** Until it has an answer nothing can be done to it. */
export const isToCome = ({ id }: FuelMealLog) => id.startsWith(TO_COME);

/** The meals that a list doesn't hold yet. */
export const unlisted = (meals: readonly FuelMealLog[], listed: readonly FuelMealLog[] = []) =>
  meals.filter(({ id }) => !listed.some((meal) => meal.id === id));

/** What is still to come once the day was read again. A meal that is sent a second time may stand there before its answer comes. */
export function stillUnderway(
  underway: readonly FuelMealLog[],
  day: NutritionDay,
  before: NutritionDay | null,
) {
  const left = unlisted(underway, day.meals);
  if (day.water.date !== before?.water.date) return left;
  const news = unlisted(day.meals, [...before.meals, ...underway]);
  return left.filter((meal) => {
    const at = news.findIndex(({ name, kcal }) => name === meal.name && kcal === meal.kcal);
    if (at >= 0) news.splice(at, 1);
    return at < 0;
  });
}

/** The day with the meals that its record doesn't hold yet. */
export function withUnderway(day: NutritionDay, underway: readonly FuelMealLog[]): NutritionDay {
  const more = underway.filter(({ date }) => date === day.water.date);
  return more.length === 0 ? day : withMeals(day, [...day.meals, ...more]);
}

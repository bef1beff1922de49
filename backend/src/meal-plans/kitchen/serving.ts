import { type Meal, type MealMacros, roundTo, scaleMicros, sumMicros, sumOf } from '@brovik/shared';
import { groceryNamed } from './groceries';

/** What one serving of a meal holds by its ingredients, also where the cook changed how much of them goes in. */
export function servingOf({ ingredients, serves }: Meal): Pick<Meal, 'perServing' | 'micros'> {
  const foods = ingredients.flatMap(({ name, grams = 0 }) => {
    const holds = groceryNamed(name)?.holds;
    return holds ? [{ holds, share: grams / 100 / serves }] : [];
  });
  const sum = (key: keyof MealMacros) => sumOf(foods, ({ holds, share }) => holds[key] * share);
  return {
    perServing: {
      kcal: Math.round(sum('kcal')),
      proteinG: roundTo(sum('proteinG'), 1),
      carbsG: roundTo(sum('carbsG'), 1),
      fatG: roundTo(sum('fatG'), 1),
    },
    micros: sumMicros(foods.map(({ holds, share }) => scaleMicros(holds, share))),
  };
}

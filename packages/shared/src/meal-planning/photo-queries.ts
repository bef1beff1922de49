/*
 * Builds the words that photos are looked up by and gives the found photos to meals. Names are
 * reduced to plain words, which serve as queries and, with a kind in front, as photo keys.
 * `mealPhotoQueries` collects what to ask for; `mealDishPhotos` later finds the answers under the
 * same dish keys, so both must derive them through `dishPhotoQuery`.
 */
import { mealPhotoWords, wordRemover } from './photo-words';
import type { Meal, MealIngredient, MealPhoto, MealPhotosRequest } from './plan-records';

const MIN_LENGTH = 2;
const SKIPPED = new Set(['water', 'ice', 'ice water', 'cold water', 'warm water', 'hot water']);

const withoutDescription = wordRemover([
  'fresh',
  'frozen',
  'canned',
  'dried',
  'large',
  'small',
  'medium',
  'lean',
  'extra lean',
  'plain',
  'unsweetened',
  'shredded',
  'chopped',
  'diced',
  'minced',
  'sliced',
  'boneless',
  'skinless',
  'low sodium',
  'reduced sodium',
  'no salt added',
  'low fat',
  'reduced fat',
  'fat free',
  'nonfat',
  'extra virgin',
  'organic',
  'raw',
  'uncooked',
  'baby',
  'ripe',
]);

export const dishPhotoQuery = (meal: Pick<Meal, 'name'>): string => mealPhotoWords(meal.name);

/**
 * A given photo query is used with its descriptive words intact. The food's name, stripped of
 * them, steps in when the query is missing or has no usable characters.
 */
export const foodPhotoQuery = (food: Pick<MealIngredient, 'name' | 'photoQuery'>): string =>
  mealPhotoWords(food.photoQuery ?? '') || withoutDescription(mealPhotoWords(food.name));

export const mealPhotoKey = (kind: 'dish' | 'food', query: string): string => `${kind}:${query}`;

/** Nobody needs a picture of water. */
export const mealPhotoSkipped = (query: string): boolean => SKIPPED.has(query);

/**
 * Removes duplicates while keeping the order of first appearance.
 */
const worthLookingUp = (queries: readonly string[]) =>
  [...new Set(queries)].filter((query) => query.length >= MIN_LENGTH && !mealPhotoSkipped(query));

/** All photos that a list of meals needs. */
export function mealPhotoQueries(
  meals: readonly Pick<Meal, 'name' | 'photoQuery' | 'ingredients'>[],
): MealPhotosRequest {
  const dishes = worthLookingUp(meals.map(dishPhotoQuery));
  const search = new Map<string, string>();
  for (const meal of meals) {
    const dish = dishPhotoQuery(meal);
    const words = mealPhotoWords(meal.photoQuery ?? '');
    // Search words are kept only for a dish that is itself asked for, and only if they differ from
    // its name. The first meal with such words decides for all meals of that name.
    if (words.length >= MIN_LENGTH && words !== dish && dishes.includes(dish) && !search.has(dish)) {
      search.set(dish, words);
    }
  }
  return {
    dishes,
    foods: worthLookingUp(meals.flatMap((meal) => meal.ingredients.map(foodPhotoQuery))),
    search: Object.fromEntries(search),
  };
}

/**
 * The photo of each meal, by meal id, so that no two dishes show the same picture: a dish whose photo
 * is taken gets one of its further photos (`more`), else null. Dishes not looked up yet are left out.
 */
export function mealDishPhotos(
  meals: readonly Pick<Meal, 'id' | 'name'>[],
  photos: Readonly<Record<string, MealPhoto | null | undefined>>,
  more: Readonly<Record<string, readonly MealPhoto[] | undefined>>,
): Record<string, MealPhoto | null> {
  // Choices are kept by dish key, so a dish planned twice shows the same photo instead of finding
  // its own taken.
  const chosen = new Map<string, MealPhoto | null>();
  const taken = new Set<string>();
  const byMeal: Record<string, MealPhoto | null> = {};
  for (const meal of meals) {
    const key = mealPhotoKey('dish', dishPhotoQuery(meal));
    const photo = photos[key];
    // Undefined means not looked up yet. Null means nothing was found, and goes on because `more`
    // may still hold a photo.
    if (photo === undefined) continue;
    let choice = chosen.get(key);
    // A stored null is a settled choice, so only undefined leads to a new pick.
    if (choice === undefined) {
      // Earlier meals choose first. Photos count as the same when their `url` matches.
      choice = [photo, ...(more[key] ?? [])].find((option) => option && !taken.has(option.url)) ?? null;
      chosen.set(key, choice);
      if (choice) taken.add(choice.url);
    }
    byMeal[meal.id] = choice;
  }
  return byMeal;
}

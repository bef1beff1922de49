/*
 * Looks up photos for dishes and foods and keeps the answers in one device-wide store by photo
 * key. `useMealPhotos` drives the lookups: it asks for what the store doesn't know yet and repeats
 * while the backend is still searching. The other hooks read from that store and start no lookup
 * themselves, so some mounted component has to call `useMealPhotos` for the same meals.
 */
import {
  dishPhotoQuery,
  foodPhotoQuery,
  type Meal,
  type MealIngredient,
  type MealPhoto,
  type MealPhotosResponse,
  mealDishPhotos,
  mealPhotoKey,
  mealPhotoQueries,
} from '@brovik/shared';
import { useEffect, useMemo } from 'react';

import { createFor } from '@/store';
import { whenOutdated } from '@/store/when-outdated';

import { mealApi } from './plan-api';
import { useMealPlan } from './plan-store';

const MAX_DISHES = 40;
const MAX_FOODS = 160;
const MAX_RETRIES = 3;
const RETRY_MS = 6000;

/** By photo key; null where the backend found none. They show food and nothing of the user. */
const usePhotos = createFor<MealPhotosResponse>('device', () => ({ photos: {}, more: {} }));
/**
 * Shared by all callers, so two screens that want the same photo at once send one request for it.
 */
const inFlight = new Set<string>();

const dishKey = (query: string) => mealPhotoKey('dish', query);
const foodKey = (query: string) => mealPhotoKey('food', query);

/**
 * null is a finished answer and isn't asked for again; undefined alone counts as unknown.
 */
const unknown = (queries: readonly string[], keyOf: (query: string) => string, max: number) =>
  queries
    .filter((query) => usePhotos.getState().photos[keyOf(query)] === undefined && !inFlight.has(keyOf(query)))
    .slice(0, max);

/** Looks up what is missing; answers whether the backend is still looking for some. */
async function fetchPhotos(wanted: ReturnType<typeof mealPhotoQueries>): Promise<boolean> {
  const dishes = unknown(wanted.dishes, dishKey, MAX_DISHES);
  const foods = unknown(wanted.foods, foodKey, MAX_FOODS);
  const keys = [...dishes.map(dishKey), ...foods.map(foodKey)];
  if (keys.length === 0) return false;
  for (const key of keys) inFlight.add(key);
  try {
    const search = Object.fromEntries(
      Object.entries(wanted.search).filter(([dish]) => dishes.includes(dish)),
    );
    const answer = await mealApi.photos({ dishes, foods, search });
    usePhotos.setState(({ photos, more }) => ({
      photos: { ...photos, ...answer.photos },
      more: { ...more, ...answer.more },
    }));
    // A key left out of the answer is still being looked for, while null settles it.
    return keys.some((key) => answer.photos[key] === undefined);
  } catch {
    return false;
  } finally {
    // Also after a failure, or these keys would count as under way and not be asked for again.
    for (const key of keys) inFlight.delete(key);
  }
}

/** Fetches the photos that the meals need. */
export function useMealPhotos(meals: readonly Meal[]): void {
  // As text, equal queries from a new `meals` array don't restart the effect.
  const wanted = JSON.stringify(mealPhotoQueries(meals));
  useEffect(() => {
    let retry: ReturnType<typeof setTimeout> | undefined;
    let isShown = true;
    async function look(round: number) {
      const isLooking = await fetchPhotos(JSON.parse(wanted));
      // Rounds 0 to 3 make at most four lookups per start, each 6 seconds after the last answer.
      if (isLooking && isShown && round < MAX_RETRIES)
        retry = setTimeout(() => void look(round + 1), RETRY_MS);
    }
    const start = () => {
      clearTimeout(retry);
      void look(0);
    };
    start();
    const stop = whenOutdated(start);
    return () => {
      // An answer that comes after the cleanup must not set a new timer.
      isShown = false;
      clearTimeout(retry);
      stop();
    };
  }, [wanted]);
}

export const useAllMealPhotos = (): MealPhotosResponse['photos'] => usePhotos(({ photos }) => photos);

/** null when there is none, nothing until looked up. */
const useMealPhoto = (kind: 'dish' | 'food', query: string): MealPhoto | null | undefined =>
  usePhotos(({ photos }) => photos[mealPhotoKey(kind, query)]);

export const useFoodPhoto = (food: Pick<MealIngredient, 'name' | 'photoQuery'>) =>
  useMealPhoto('food', foodPhotoQuery(food));

/** The photo of a meal: no two dishes of a week share one. */
export function useDishPhoto(meal: Pick<Meal, 'id' | 'name'>): MealPhoto | null | undefined {
  const own = useMealPhoto('dish', dishPhotoQuery(meal));
  const plan = useMealPlan(({ plans }) =>
    Object.values(plans).find((held) => held?.meals.some(({ id }) => id === meal.id)),
  );
  const { photos, more } = usePhotos();
  const ofWeek = useMemo(() => plan && mealDishPhotos(plan.meals, photos, more), [plan, photos, more]);
  // In a held plan the week's choice counts even when it is empty, since the dish's own photo may
  // be on another meal.
  return ofWeek ? ofWeek[meal.id] : own;
}

import {
  FUEL_POST_MAX_ITEMS,
  FUEL_SHARED_SOURCES,
  foodKindByWords,
  isMacroSaid,
  type MealPostItem,
  mealSlot,
} from '@brovik/shared';
import type { Context } from '../context';
import { foodWithKey } from '../foods/foods';
import { mealPhoto, shapesOf } from '../squad/post-photos';
import { withoutGaps } from '../squad/stored-posts';
import { sharesWithFriends } from '../you/settings';
import type { StoredMeal } from './nutrition';

function summaryOf(meal: StoredMeal, photo: boolean) {
  const { id, date, name, kcal, proteinG, carbsG, items = [] } = meal;
  const foods = items.slice(0, FUEL_POST_MAX_ITEMS).map((item): MealPostItem => {
    const food = foodWithKey(item.foodKey);
    return {
      name: item.name,
      kcal: Math.round(item.kcal),
      // Never the meal's own: whoever has that address would see which friend looks, and when.
      ...(food?.imageUrl && { imageUrl: food.imageUrl }),
      kind: food?.kind ?? foodKindByWords(item.name),
    };
  });
  const said = (grams: number) => (isMacroSaid(grams, items) ? Math.round(grams) : undefined);
  return withoutGaps({
    title: name,
    date,
    slot: mealSlot(meal),
    kcal: Math.round(kcal),
    proteinG: said(proteinG),
    carbsG: said(carbsG),
    mealId: id,
    photo,
    items: foods.length > 0 ? JSON.stringify(foods) : undefined,
    moreItems: items.length - foods.length || undefined,
  });
}

/** The posts in which friends see what somebody ate. */
export function createMealPosts({ files, posts, records }: Context) {
  const mayShow = (userId: string) => sharesWithFriends(records, userId, 'meals');
  return {
    /** Posts a meal with its photo. */
    withPhoto(userId: string, meal: StoredMeal, jpeg: Uint8Array): string | undefined {
      if (!mayShow(userId)) return undefined;
      const summary = { ...summaryOf(meal, true), shapes: shapesOf(jpeg) };
      const { id } = posts.add(userId, { kind: 'meal', refId: meal.id, summary });
      files.save(userId, mealPhoto(id), jpeg);
      return id;
    },

    /** Posts a meal without a photo. One that was read from a photo is the photo's user's own business. */
    plain(userId: string, meal: StoredMeal): string | undefined {
      if (!mayShow(userId) || !FUEL_SHARED_SOURCES.includes(meal.source ?? 'custom')) return undefined;
      return posts.add(userId, { kind: 'meal', refId: meal.id, summary: summaryOf(meal, false) }).id;
    },

    /** The post says what the meal says. */
    follow(userId: string, meal: StoredMeal) {
      const post = meal.postId && posts.stored(userId, meal.postId);
      if (!post) return;
      const { photo, shapes } = post.summary;
      posts.change({ ...post, summary: { ...summaryOf(meal, photo === true), ...(shapes && { shapes }) } });
    },
  };
}

/*
 * Serves the Food tab's routes: it logs, changes and removes meals, and answers with suggestions,
 * past days and a month's diary. A request to log goes through the recipe or the list of foods
 * first, then into nutrition as a stored meal, and last into a post whose id is written back to
 * that meal. The suggestions read a window of stored meals through lately and leave the grouping
 * and ranking to the functions of meal-history. Everything is read and written under the userId of
 * the request, so an id from another account finds nothing here.
 */
import {
  addDaysIso,
  clockOf,
  DayDateSchema,
  type Done,
  FUEL_PAST_MAX,
  type FuelCheckinAnswered,
  FuelCheckinAnswerSchema,
  type FuelCheckinResponse,
  type FuelDiaryResponse,
  type FuelLogMealRequest,
  FuelLogMealRequestSchema,
  type FuelMealItem,
  type FuelMealResponse,
  type FuelPastResponse,
  type FuelRecentsResponse,
  FuelSlotSchema,
  type FuelUsualResponse,
  scaleMicros,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { foodWithKey } from '../foods/foods';
import { withPhotos } from '../http/app';
import { IdParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { takeDown } from '../squad/take-down';
import { jpegFrom } from '../store/photo';
import { createCheckins } from './check-ins';
import { diaryDays, offeredOf, recentsOf, servingAfter, usualMeals } from './meal-history';
import { createMealPosts } from './meal-posts';
import { MEAL_PREP, macrosOf, type StoredMeal } from './nutrition';

/** How far back the app's suggestions look. */
const MEMORY_DAYS = 60;

const UsualQuery = z.object({
  slot: FuelSlotSchema,
  hour: z.coerce.number().int().min(0).max(23),
  date: DayDateSchema,
});
/**
 * The days are counted up to yesterday, so 14 days with today at 2026-06-15 are June 1 to June 14.
 */
const PastQuery = z.object({
  days: z.coerce.number().int().min(1).max(MEMORY_DAYS).default(14),
  today: DayDateSchema,
});
const DiaryQuery = z.object({ month: z.string().regex(/^\d{4}-\d{2}$/), until: DayDateSchema });
const MealChangeSchema = FuelLogMealRequestSchema.pick({
  name: true,
  slot: true,
  kcal: true,
  proteinG: true,
  carbsG: true,
  fatG: true,
  items: true,
}).partial();

/** A food logged without its list of items is its own only item, with what is known of its vitamins. */
function itemsOf({ items, foodKey, grams, name, ...meal }: FuelLogMealRequest): FuelMealItem[] | undefined {
  // A list that was given is kept as it is, even an empty one. Without a name or a weight above 0
  // there is nothing to build an item from, and the meal stays without items.
  if (items || !name || !grams) return items;
  const food = foodWithKey(foodKey);
  // Vitamins are known per 100 g, so 250 g takes 2.5 times each figure. A key that finds no food
  // still gives an item, only without them.
  return [{ name, grams, foodKey, ...macrosOf(meal), ...(food && scaleMicros(food.per100g, grams / 100)) }];
}

/** What the Food tab logs, and what it offers to log again. */
export const fuel: Feature = (context) => {
  const { app, locks, now, nutrition, records } = context;
  const mealPosts = createMealPosts(context);
  const checkins = createCheckins(context);

  /** Takes a serving of an own recipe. Who has eaten more than was cooked has eaten it all the same. */
  function serving(userId: string, prepId: string) {
    const prep = records.of(userId).get(MEAL_PREP, prepId);
    if (!prep) throw new Refusal(404, 'This recipe is gone.');
    // With 2 left this writes 1; with 0 left the -1 is raised to 0, and the meal is logged all the
    // same.
    const servingsLeft = Math.max(0, prep.servingsLeft - 1);
    records.of(userId).put(MEAL_PREP, { ...prep, servingsLeft }, prepId);
    return { name: prep.name, ...macrosOf(prep), prepId, source: 'prep' as const };
  }

  // Both ends count, since nutrition.meals includes the last day. The default end is the day after
  // the user's current one: on 2026-06-01 the window runs from 2026-04-03 to 2026-06-02.
  const lately = (userId: string, to = addDaysIso(locks.dayOf(userId), 1), days = MEMORY_DAYS) =>
    nutrition.meals(userId, addDaysIso(to, -days), to);

  /** A recent meal of several foods is logged again by its totals alone: its foods come along with their vitamins. */
  function foodsOf(userId: string, meal: FuelLogMealRequest): FuelMealItem[] | undefined {
    const { items, grams, foodKey, kcal } = meal;
    // Only a key without items and without a weight needs the look into the past; all else can be
    // answered from the request itself.
    if (items || grams || !foodKey) return itemsOf(meal);
    const offered = offeredOf(lately(userId), foodKey);
    // The foods fit only the amount that was offered. If the calories differ, the items would no
    // longer add up to the meal, so it is logged without them.
    return offered?.kcal === kcal ? offered?.items : undefined;
  }

  app.post(
    '/v2/fuel/meals',
    { ...withPhotos, schema: { body: FuelLogMealRequestSchema } },
    ({ userId, body }): FuelMealResponse => {
      const { date, slot, name, source, foodKey, photo, share, prepId } = body;
      // The photo is read before anything is written, so one that fails here leaves no meal and no
      // used serving behind.
      const jpeg = photo ? jpegFrom(photo) : undefined;
      // A recipe brings its own name, so only a meal without a prepId has to be given one.
      if (!prepId && !name) throw new Refusal(400, 'Give the meal a name.');
      return records.together(() => {
        // For a recipe the name and figures come from the stored recipe, and those in the request
        // are ignored.
        const eaten = prepId
          ? serving(userId, prepId)
          : { name: name ?? '', ...macrosOf(body), source, foodKey, items: foodsOf(userId, body) };
        // The minute is that of the user's own clock at the time of logging, also when the meal is
        // logged for another date.
        const minute = clockOf(locks.read(userId).settings).minuteOfDay(now());
        const meal = nutrition.logMeal(userId, { date, slot, minute, ...eaten });
        // A photo leads to a post whether or not share is set; without one, share decides. Either
        // way the post may be declined, and then there is no id.
        const postId = jpeg
          ? mealPosts.withPhoto(userId, meal, jpeg)
          : share && mealPosts.plain(userId, meal);
        // The post refers to the meal's id and the meal to the post's, so the meal is stored first
        // and once more when the post exists.
        return { meal: postId ? nutrition.changeMeal({ ...meal, postId }) : meal };
      });
    },
  );

  function mealOf(userId: string, id: string): StoredMeal {
    const meal = nutrition.meal(userId, id);
    if (!meal) throw new Refusal(404, 'This meal was removed.');
    return meal;
  }
  const path = '/v2/fuel/meals/:id';
  app.get(
    path,
    { schema: { params: IdParams } },
    ({ userId, params }): FuelMealResponse => ({
      meal: mealOf(userId, params.id),
    }),
  );
  app.patch(
    path,
    { schema: { params: IdParams, body: MealChangeSchema } },
    ({ userId, params, body }): FuelMealResponse => {
      const before = mealOf(userId, params.id);
      // A change that leaves out the items keeps the old ones, while an empty list clears them and
      // is stored as no list.
      const { items = before.items } = body;
      const after = { ...before, ...body, items: items?.length ? items : undefined };
      // What one serving is must be worked out from the meal before and after together with the
      // request: new calories alone correct it, a single item without a weight changes only the
      // portion.
      const meal = nutrition.changeMeal({ ...after, serving: servingAfter(before, after, body) });
      mealPosts.follow(userId, meal);
      return { meal };
    },
  );
  // Undo takes a meal back this way. A serving goes back to its recipe by a call of its own.
  app.delete('/nutrition/meals/:id', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    // The post's id is read before the meal goes, as it is stored nowhere but on the meal in this
    // code path. A meal that is already gone has no post to take down.
    const postId = nutrition.meal(userId, params.id)?.postId;
    nutrition.removeMeal(userId, params.id);
    if (postId) takeDown(context, userId, postId);
    return {};
  });

  const findRecipe = (userId: string) => (id: string) => records.of(userId).get(MEAL_PREP, id);

  app.get(
    '/v2/fuel/recents',
    ({ userId }): FuelRecentsResponse => ({
      recents: recentsOf(lately(userId), findRecipe(userId)),
    }),
  );

  app.get(
    '/v2/fuel/usual',
    { schema: { querystring: UsualQuery } },
    ({ userId, query }): FuelUsualResponse => ({
      meals: usualMeals(lately(userId, query.date), {
        ...query,
        clock: clockOf(locks.read(userId).settings),
        findRecipe: findRecipe(userId),
      }),
    }),
  );

  app.get(
    '/v2/fuel/past',
    { schema: { querystring: PastQuery } },
    ({ userId, query }): FuelPastResponse => ({
      meals: lately(userId, addDaysIso(query.today, -1), query.days - 1)
        .reverse()
        .slice(0, FUEL_PAST_MAX),
    }),
  );

  app.get(
    '/v2/fuel/diary',
    { schema: { querystring: DiaryQuery } },
    ({ userId, query: { month, until } }): FuelDiaryResponse => {
      // Days are compared as text, so 31 serves every month: 2026-06-31 is no real day but sorts
      // after every day of June.
      const end = `${month}-31`;
      const [from, to] = [`${month}-01`, until < end ? until : end];
      // The weights are read from the first of the month with no end, so later ones are dropped
      // here.
      const weights = nutrition.weights(userId, from).filter(({ date }) => date <= to);
      // If until lies before the month, from is later than to and the diary is empty.
      return { month, days: from <= to ? diaryDays(nutrition.meals(userId, from, to), weights) : [] };
    },
  );

  app.get('/v2/fuel/checkin', ({ userId }): FuelCheckinResponse => checkins.current(userId));
  app.post(
    '/v2/fuel/checkin/:id',
    { schema: { params: IdParams, body: FuelCheckinAnswerSchema } },
    ({ userId, params, body }): FuelCheckinAnswered => ({
      checkin: checkins.answer(userId, params.id, body.answer),
    }),
  );
};

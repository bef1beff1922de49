/*
 * Serves the settings around the meal plans: preferences, the zip code, the cook's units and
 * pictures of foods. What is stored goes through `createMealPlans`; the routes for dislikes, zip
 * codes and photos look things up and save nothing themselves.
 */
import {
  type MealCookResponse,
  MealCookUnitSchema,
  type MealDislikesResponse,
  MealDislikesSchema,
  MealPhotosRequestSchema,
  type MealPhotosResponse,
  type MealPrefsResponse,
  MealPrefsSchema,
  type MealZipPlace,
  mealPhotoKey,
  type SavedMealPrefsResponse,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { foodPicture } from '../foods/food-picture';
import { Refusal } from '../http/refusal';
import { createMealPlans } from './meal-plans';
import { isKnownFood } from './planner/said-foods';
import { zipPlace } from './zip-codes';

const ZipParams = z.object({ zip: z.string() });
const base = '/v2/fuel/mealplan';

/** How a household eats, shops and cooks. */
export const mealSettings: Feature = (context) => {
  const { app } = context;
  const plans = createMealPlans(context);

  // JSON would drop an undefined `prefs`, so a missing one is sent as null.
  app.get(`${base}/prefs`, ({ userId }): SavedMealPrefsResponse => ({ prefs: plans.prefs(userId) ?? null }));
  app.put(
    `${base}/prefs`,
    { schema: { body: MealPrefsSchema } },
    ({ userId, body }): MealPrefsResponse => ({
      prefs: plans.savePrefs(userId, body),
    }),
  );

  // Reports the names that `isKnownFood` doesn't recognise; saving is left to the prefs route.
  app.post(
    `${base}/prefs/dislikes`,
    { schema: { body: MealDislikesSchema } },
    ({ body }): MealDislikesResponse => ({
      unknown: body.dislikes.filter((name) => !isKnownFood(name)),
    }),
  );

  app.get(
    `${base}/zip/:zip`,
    { schema: { params: ZipParams } },
    async ({ params }): Promise<MealZipPlace> => {
      // Anything but five digits gives false without a lookup, so '1234' and an unknown code end
      // in the same 404.
      const place = /^\d{5}$/.test(params.zip) && (await zipPlace(params.zip));
      if (!place) throw new Refusal(404, "We couldn't find that zip code.");
      return place;
    },
  );

  app.get(`${base}/cook`, ({ userId }): MealCookResponse => ({ cook: plans.cook(userId) }));
  app.put(
    `${base}/cook/units`,
    { schema: { body: MealCookUnitSchema } },
    ({ userId, body }): MealCookResponse => {
      const cook = plans.cook(userId);
      const { [body.key]: _, ...others } = cook.units;
      // The old entry was taken out above. With null it stays out, so `{ a: x }` becomes `{}` for
      // key `a`; another value puts it back in. The other keys are kept.
      const units = body.unit === null ? others : { ...others, [body.key]: body.unit };
      return { cook: plans.saveCook(userId, { ...cook, units }) };
    },
  );

  // There are no photos of dishes on this computer: the app shows its own drawings.
  app.post(
    `${base}/photos`,
    { schema: { body: MealPhotosRequestSchema } },
    ({ body, protocol, host }): MealPhotosResponse => ({
      photos: Object.fromEntries([
        ...body.dishes.map((query) => [mealPhotoKey('dish', query), null]),
        ...body.foods.map((query) => [
          mealPhotoKey('food', query),
          foodPicture(query, `${protocol}://${host}`) ?? null,
        ]),
      ]),
      more: {},
    }),
  );
};

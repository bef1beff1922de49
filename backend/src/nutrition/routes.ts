/*
 * Registers the food diary's routes on the app. Days, meals, water, weight and settings are handed
 * to the nutrition service, while cooked meals are kept directly in the user's records under
 * MEAL_PREP. Preps are saved through savePrep, which keeps the servings left within the total.
 * Eating a serving joins both sides: it logs a meal in the diary and takes one serving off the
 * prep.
 */
import {
  AddWaterRequestSchema,
  addDaysIso,
  type BodyweightResponse,
  CreateMealPrepRequestSchema,
  DayDateSchema,
  type Done,
  EatMealPrepRequestSchema,
  type FuelMealResponse,
  LogMealRequestSchema,
  type MealPrep,
  type MealPrepListResponse,
  type MealPrepResponse,
  type NutritionDay,
  type NutritionSettings,
  type NutritionTrend,
  UpdateMealPrepRequestSchema,
  UpdateNutritionSettingsRequestSchema,
  UpsertWeightRequestSchema,
  type WaterResponse,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { IdParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { newId } from '../store/ids';
import { iso } from '../time';
import { MEAL_PREP, macrosOf, presetMeal } from './nutrition';
import { weightTrend } from './weight-trend';

const DayParams = z.object({ day: DayDateSchema });
/**
 * The query string carries text, so the number is coerced before its range is checked; without
 * one, the trend covers 4 weeks.
 */
const TrendQuery = z.object({ weeks: z.coerce.number().int().min(1).max(52).default(4) });

/** The food diary: meals, water, weight, their targets, and meals that were cooked ahead. */
export const nutrition: Feature = ({ app, locks, now, nutrition, records }) => {
  app.get(
    '/nutrition/day/:day',
    { schema: { params: DayParams } },
    ({ userId, params }): NutritionDay => nutrition.day(userId, params.day),
  );

  app.post(
    '/nutrition/meals',
    { schema: { body: LogMealRequestSchema } },
    ({ userId, body }): FuelMealResponse => {
      // What the request states wins over the preset, here for the name and below for the macros,
      // because the body is spread last.
      const preset = presetMeal(body.presetId);
      const name = body.name ?? preset?.name;
      // An empty name is refused like a missing one, and so is a request with neither its own name
      // nor a preset that has one.
      if (!name) throw new Refusal(400, 'Give the meal a name.');
      const { date, presetId } = body;
      return {
        meal: nutrition.logMeal(userId, { date, presetId, ...macrosOf({ ...preset, ...body }), name }),
      };
    },
  );

  app.post(
    '/nutrition/water',
    { schema: { body: AddWaterRequestSchema } },
    ({ userId, body }): WaterResponse => ({
      water: nutrition.addWater(userId, body.date, body.addOz),
    }),
  );

  app.put(
    '/nutrition/weight',
    { schema: { body: UpsertWeightRequestSchema } },
    ({ userId, body }): BodyweightResponse => ({
      weight: nutrition.setWeight(userId, body.date, body.weightLb),
    }),
  );

  app.get(
    '/nutrition/trend',
    { schema: { querystring: TrendQuery } },
    ({ userId, query }): NutritionTrend => {
      // The range includes today: 4 weeks give 1 - 28 = -27, so it starts 27 days ago and holds 28
      // days.
      const from = addDaysIso(locks.dayOf(userId), 1 - 7 * query.weeks);
      // The first averages look back on a week before.
      return weightTrend(nutrition.weights(userId, addDaysIso(from, -6)), from, nutrition.settings(userId));
    },
  );

  app.get('/nutrition/settings', ({ userId }): NutritionSettings => nutrition.settings(userId));
  // Null is how a client clears a carbs or fat target. It becomes an explicit undefined after the
  // body is spread, which replaces the stored figure, while a field left out of the request adds
  // no key and leaves its target alone.
  app.put(
    '/nutrition/settings',
    { schema: { body: UpdateNutritionSettingsRequestSchema } },
    ({ userId, body }): NutritionSettings =>
      nutrition.changeSettings(userId, {
        ...body,
        ...(body.carbsTargetG === null && { carbsTargetG: undefined }),
        ...(body.fatTargetG === null && { fatTargetG: undefined }),
      }),
  );

  // Looks only among the user's own records, so the id of another account's prep ends in the same
  // 404 as a removed one.
  const prepOf = (userId: string, id: string): MealPrep => {
    const prep = records.of(userId).get(MEAL_PREP, id);
    if (!prep) throw new Refusal(404, 'This meal prep is gone.');
    return prep;
  };
  // Lowering the total also lowers what is left: a prep with 5 of 6 servings left that is changed
  // to a total of 2 is stored with 2 left.
  const savePrep = (userId: string, prep: MealPrep): MealPrepResponse => ({
    prep: records
      .of(userId)
      .put(MEAL_PREP, { ...prep, servingsLeft: Math.min(prep.servingsLeft, prep.servingsTotal) }, prep.id),
  });

  app.get(
    '/nutrition/prep',
    ({ userId }): MealPrepListResponse => ({ preps: records.of(userId).list(MEAL_PREP) }),
  );
  // A new prep counts as fully cooked, so all its servings are left. The id, owner and count
  // follow the body in the spread, so a request can't choose them.
  app.post(
    '/nutrition/prep',
    { schema: { body: CreateMealPrepRequestSchema } },
    ({ userId, body }): MealPrepResponse =>
      savePrep(userId, {
        ...body,
        id: newId(now()),
        userId,
        servingsLeft: body.servingsTotal,
        createdAt: iso(now()),
      }),
  );
  // The stored prep comes first in the spread, so fields that the request leaves out keep their
  // values.
  app.patch(
    '/nutrition/prep/:id',
    { schema: { params: IdParams, body: UpdateMealPrepRequestSchema } },
    ({ userId, params, body }): MealPrepResponse =>
      savePrep(userId, { ...prepOf(userId, params.id), ...body }),
  );
  app.delete('/nutrition/prep/:id', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    records.of(userId).remove(MEAL_PREP, params.id);
    return {};
  });
  app.post(
    '/nutrition/prep/:id/eat',
    { schema: { params: IdParams, body: EatMealPrepRequestSchema } },
    ({ userId, params, body }): MealPrepResponse =>
      records.together(() => {
        // Read inside the same block that writes the lowered count, so the check for zero and the
        // subtraction use one reading.
        const prep = prepOf(userId, params.id);
        if (prep.servingsLeft === 0) throw new Refusal(409, 'No servings are left.');
        const { name } = prep;
        // The diary entry gets the prep's name and macros as they are now, and prepId ties it to
        // the prep it came from.
        nutrition.logMeal(userId, { date: body.date, name, prepId: prep.id, ...macrosOf(prep) });
        return savePrep(userId, { ...prep, servingsLeft: prep.servingsLeft - 1 });
      }),
  );
};

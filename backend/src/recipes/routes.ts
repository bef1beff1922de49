/*
 * Serves the user's recipes, week plans and grocery lists. Recipes are stored under MEAL_PREP, the
 * kind that the nutrition routes use for cooked meals, so both see and change the same records.
 * Cooking adds servings here, and the nutrition route for eating takes them off. Plans and lists
 * are separate records, one of each per week.
 */
import {
  DayDateSchema,
  FuelCookedRequestSchema,
  FuelCreateRecipeRequestSchema,
  type FuelGroceryResponse,
  FuelGroceryStateSchema,
  type FuelRecipe,
  type FuelRecipeResponse,
  type FuelRecipesResponse,
  FuelUpdateRecipeRequestSchema,
  type FuelWeekPlanResponse,
  FuelWeekPlanSchema,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { IdParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { MEAL_PREP } from '../nutrition/nutrition';
import { newId } from '../store/ids';
import { kind } from '../store/records';
import { iso } from '../time';

const WEEK = kind('recipe-week', FuelWeekPlanSchema);
const GROCERIES = kind('recipe-groceries', FuelGroceryStateSchema);

/**
 * The day in the path is the record's key as it stands and isn't moved to the start of its week,
 * so a week must be named by the same day each time.
 */
const WeekParams = z.object({ week: DayDateSchema });

/** The user's own recipes, the week that is planned with them, and its groceries. */
export const recipes: Feature = ({ app, now, records }) => {
  // The total is raised to what is left: a recipe for 3 with 5 ready is stored with a total of 5.
  // Otherwise the nutrition routes, which cap what is left at the total, would cut the 5 down to 3
  // on their next save. Once fewer are left, the next save here brings the total back to 3.
  // Records without a servings figure fall back on their stored total.
  const save = (userId: string, recipe: FuelRecipe): FuelRecipeResponse => ({
    // More servings may be ready than one batch makes.
    prep: records
      .of(userId)
      .put(
        MEAL_PREP,
        { ...recipe, servingsTotal: Math.max(recipe.servings ?? recipe.servingsTotal, recipe.servingsLeft) },
        recipe.id,
      ),
  });
  // Finds meal preps made through the nutrition routes too, since they are of the same kind.
  function recipeOf(userId: string, id: string): FuelRecipe {
    const recipe = records.of(userId).get(MEAL_PREP, id);
    if (!recipe) throw new Refusal(404, 'This recipe is gone.');
    return recipe;
  }

  app.get(
    '/v2/fuel/preps',
    ({ userId }): FuelRecipesResponse => ({ preps: records.of(userId).list(MEAL_PREP) }),
  );
  // Unlike a new meal prep, a new recipe starts with no servings left, because nothing has been
  // cooked yet.
  app.post(
    '/v2/fuel/recipes',
    { schema: { body: FuelCreateRecipeRequestSchema } },
    ({ userId, body }): FuelRecipeResponse => {
      // Whoever got no answer, or has two devices, asks for a starter recipe twice.
      const own: FuelRecipe[] = body.starterId ? records.of(userId).list(MEAL_PREP) : [];
      // Without a starterId the list above is empty on purpose: undefined would equal undefined
      // here, and the first recipe that the user wrote would be returned in place of a new one.
      const prep = own.find(({ starterId }) => starterId === body.starterId);
      if (prep) return { prep };
      return save(userId, {
        ...body,
        id: newId(now()),
        userId,
        servingsTotal: body.servings,
        servingsLeft: 0,
        createdAt: iso(now()),
      });
    },
  );
  app.patch(
    '/v2/fuel/recipes/:id',
    { schema: { params: IdParams, body: FuelUpdateRecipeRequestSchema } },
    ({ userId, params, body }): FuelRecipeResponse =>
      save(userId, { ...recipeOf(userId, params.id), ...body }),
  );
  app.post(
    '/v2/fuel/recipes/:id/cooked',
    { schema: { params: IdParams, body: FuelCookedRequestSchema } },
    ({ userId, params, body }): FuelRecipeResponse => {
      // Cooking adds to what is still there: 3 left and a batch of 2 make 5, and save then lifts
      // the total to match.
      const recipe = recipeOf(userId, params.id);
      return save(userId, { ...recipe, servingsLeft: recipe.servingsLeft + body.servings });
    },
  );

  // A week that was never saved is answered with the schema's defaults, not with a 404, and
  // reading it stores nothing.
  app.get(
    '/v2/fuel/week/:week',
    { schema: { params: WeekParams } },
    ({ userId, params }): FuelWeekPlanResponse => ({
      plan: records.of(userId).get(WEEK, params.week) ?? FuelWeekPlanSchema.parse({ weekStart: params.week }),
    }),
  );
  // The week in the path wins over the body's weekStart, so a plan can't be filed under one week
  // and claim another. Groceries follow the same rule.
  app.put(
    '/v2/fuel/week/:week',
    { schema: { params: WeekParams, body: FuelWeekPlanSchema } },
    ({ userId, params, body }): FuelWeekPlanResponse => ({
      plan: records.of(userId).put(WEEK, { ...body, weekStart: params.week }, params.week),
    }),
  );

  app.get(
    '/v2/fuel/grocery/:week',
    { schema: { params: WeekParams } },
    ({ userId, params }): FuelGroceryResponse => ({
      grocery:
        records.of(userId).get(GROCERIES, params.week) ??
        FuelGroceryStateSchema.parse({ weekStart: params.week }),
    }),
  );
  app.put(
    '/v2/fuel/grocery/:week',
    { schema: { params: WeekParams, body: FuelGroceryStateSchema } },
    ({ userId, params, body }): FuelGroceryResponse => ({
      grocery: records.of(userId).put(GROCERIES, { ...body, weekStart: params.week }, params.week),
    }),
  );
};

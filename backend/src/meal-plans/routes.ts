/*
 * Answers the HTTP requests about planned weeks by joining the stored plans, the pantry and the
 * planner functions that work out a new plan. A request that alters dishes loads the plan with
 * `plans.needed`, derives a new one from it and passes that through `change`, which answers with
 * the pantry's version. Edits of cooking steps leave the ingredients alone and go straight to
 * `plans.save`. The limits are checked before a changed plan is handed on. The `offered` map is
 * kept between requests.
 */
import {
  cookLabel,
  cookWithAmount,
  type DayDate,
  MAX_AMOUNT_RATIO,
  MEAL_REVISIONS_PER_PLAN,
  MealAmountChangeSchema,
  type MealAmountResponse,
  MealGenerateSchema,
  type MealOptionsResponse,
  type MealPantryResponse,
  type MealPlan,
  type MealPlanResponse,
  MealPlanSchema,
  type MealReviseResponse,
  MealReviseSchema,
  MealSchema,
  MealStepsEditSchema,
  type MealWeeksResponse,
  PantrySetSchema,
  planWithAmount,
  type SavedMealPlanResponse,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { Refusal } from '../http/refusal';
import { iso } from '../time';
import { servingOf } from './kitchen/serving';
import { createMealPlans, mealOf } from './meal-plans';
import { createPantry } from './pantry';
import { withNote } from './planner/changed-plan';
import { reviseWeek } from './planner/revise-week';
import { otherMeals, withDish } from './planner/swap-meal';

const WeekParams = z.object({ week: z.iso.date() });
const MealParams = WeekParams.extend({ id: z.string() });
/**
 * Just `exact=1` passes; `exact=0` or `exact=true` fails validation instead of counting as no.
 */
const ExactQuery = z.object({ exact: z.literal('1').optional() });
const WeekQuery = z.object({ week: z.iso.date().optional() });

const base = '/v2/fuel/mealplan';
const weekPath = `${base}/week/:week`;

/** The planned weeks: building and changing them, their grocery lists and the pantry. */
export const mealPlans: Feature = (context) => {
  const { app, now, records } = context;
  const plans = createMealPlans(context);
  const pantry = createPantry(records, plans, now);
  /** The dishes that were offered for a meal, so that the next ones are others. */
  const offered = new Map<string, Set<string>>();

  // What the planner has to know of a home in one week. `bought` is looked up for a counted week
  // alone; without a pantry week, `stock`, `isPrepped` and `bought` are undefined.
  const householdOf = (userId: string, week: DayDate) => {
    const { stock, counted } = pantry.get(userId, week).week ?? {};
    const bought = counted ? pantry.bought(userId, week) : undefined;
    return { ...plans.household(userId, week), stock, isPrepped: counted, bought };
  };

  // Shared last step of the revise, swap and amount routes. They answer with what `pantry.change`
  // returns, not with the plan they passed in.
  function change(userId: string, plan: MealPlan): MealPlanResponse {
    plans.rest(userId, plan);
    return { plan: pantry.change(userId, plan) };
  }

  app.get(`${base}/weeks`, ({ userId }): MealWeeksResponse => ({ weeks: pantry.briefs(userId) }));

  app.get(
    weekPath,
    { schema: { params: WeekParams, querystring: ExactQuery } },
    ({ userId, params, query }): SavedMealPlanResponse => {
      // The chosen method is called without its object, so neither `get` nor `covering` may rely
      // on `this`.
      const find = query.exact ? plans.get : plans.covering;
      return { plan: find(userId, params.week) ?? null };
    },
  );

  app.post(
    `${weekPath}/generate`,
    { schema: { params: WeekParams, body: MealGenerateSchema.nullish() } },
    ({ userId, params, body }): MealPlanResponse => {
      const plan = plans.build(userId, params.week, body ?? {}, pantry.stock(userId));
      return { plan: pantry.rebuild(userId, plan) };
    },
  );

  app.post(
    `${weekPath}/revise`,
    { schema: { params: WeekParams, body: MealReviseSchema } },
    ({ userId, params, body: { feedback } }): MealReviseResponse => {
      const plan = plans.needed(userId, params.week);
      const { revisions = 0 } = plan;
      // Checked before any planning. With a limit of n, a plan at n - 1 passes and is handed on
      // with n; the request after that gets the 409.
      if (revisions >= MEAL_REVISIONS_PER_PLAN) {
        throw new Refusal(409, "You've used this week's changes. Redo builds a new week.");
      }
      const revised = reviseWeek(plan, feedback, householdOf(userId, params.week), Math.random);
      // `revisions` comes after the spread so that the count goes on from the old plan, whatever
      // the revised one carries.
      const counted = { ...revised.plan, revisions: revisions + 1 };
      return { ...change(userId, counted), summary: revised.summary };
    },
  );

  app.post(
    `${weekPath}/meals/:id/options`,
    { schema: { params: MealParams } },
    ({ userId, params: { week, id } }): MealOptionsResponse => {
      const plan = plans.needed(userId, week);
      const meal = mealOf(plan, id);
      // `createdAt` is part of the key, so a plan with another creation time starts with nothing
      // offered. The map lives in memory, and a restart empties it too.
      const key = `${userId} ${plan.createdAt} ${id}`;
      const before = offered.get(key) ?? new Set();
      const options = otherMeals(plan, meal, householdOf(userId, week), before, Math.random);
      if (options.length === 0) throw new Refusal(400, 'No other dish fits your answers here.');
      const names = options.map(({ name }) => name);
      // Once all have been shown they come round again.
      const isNewRound = names.some((name) => before.has(name));
      // With A and B seen, an answer of C and D makes the set A, B, C, D. An answer of A and C is
      // a repeat, and the set starts over as A and C.
      offered.set(key, new Set(isNewRound ? names : [...before, ...names]));
      return { options };
    },
  );

  app.put(
    `${weekPath}/meals/:id`,
    { schema: { params: MealParams, body: MealSchema } },
    ({ userId, params: { week, id }, body }): MealPlanResponse => {
      const plan = plans.needed(userId, week);
      // The id comes last and from the stored plan, so a body with another id still replaces the
      // meal in the path.
      const dish = { ...body, id: mealOf(plan, id).id };
      return change(userId, withDish(plan, dish, householdOf(userId, week)));
    },
  );

  app.put(
    `${weekPath}/checked`,
    { schema: { params: WeekParams, body: MealPlanSchema.pick({ checked: true }) } },
    ({ userId, params, body }): MealPlanResponse => ({
      plan: pantry.tick(userId, params.week, body.checked),
    }),
  );

  app.put(
    `${weekPath}/steps`,
    { schema: { params: WeekParams, body: MealStepsEditSchema } },
    ({ userId, params, body: { mealId, steps } }): MealPlanResponse => {
      const plan = plans.needed(userId, params.week);
      // No `mealId` means the steps of the prep day, which a plan need not have.
      if (mealId === undefined) {
        if (!plan.prep) throw new Refusal(400, 'This week has no prep day.');
        return { plan: plans.save(userId, { ...plan, prep: { ...plan.prep, steps } }) };
      }
      const edited = mealOf(plan, mealId);
      // Compared by identity: `mealOf` has to return the very object in `plan.meals`. A copy would
      // match nothing, and the edit would be lost without an error.
      const meals = plan.meals.map((meal) => (meal === edited ? { ...meal, steps } : meal));
      return { plan: plans.save(userId, { ...plan, meals }) };
    },
  );

  app.post(
    `${weekPath}/amount`,
    { schema: { params: WeekParams, body: MealAmountChangeSchema } },
    ({ userId, params, body: { mealId, food, from, to, unit } }): MealAmountResponse => {
      const plan = plans.needed(userId, params.week);
      const meal = mealOf(plan, mealId);
      const ingredient = meal.ingredients.find(({ name }) => name === food);
      if (!ingredient) throw new Refusal(404, 'This dish has no such ingredient any more.');
      const ratio = to / from;
      // `adjusted` carries the factor so far, so the limit is on the product. At 1.5 already,
      // going from 100 to 200 gives 1.5 * 2 = 3, and 3 is compared.
      if ((ingredient.adjusted ?? 1) * ratio > MAX_AMOUNT_RATIO) {
        throw new Refusal(400, `That's more than ${MAX_AMOUNT_RATIO} times what the dish needs.`);
      }
      const scaled = planWithAmount(plan, mealId, food, ratio);
      // The serving is worked out again for the scaled dish; the other meals pass through
      // untouched.
      const changed = {
        ...scaled,
        meals: scaled.meals.map((one) => (one.id === mealId ? { ...one, ...servingOf(one) } : one)),
      };
      const after = mealOf(changed, mealId).ingredients.find(({ name }) => name === food);
      const said = `${cookLabel(to, unit)} ${food.toLowerCase()} instead of ${cookLabel(from, unit)}`;
      const cook = cookWithAmount(plans.cook(userId), meal.name, after, said, iso(now()));
      plans.saveCook(userId, cook);
      return { ...change(userId, withNote(changed, householdOf(userId, params.week))), cook };
    },
  );

  app.get(
    `${base}/pantry`,
    { schema: { querystring: WeekQuery } },
    ({ userId, query }): MealPantryResponse => pantry.get(userId, query.week),
  );
  app.put(
    `${base}/pantry/items`,
    { schema: { querystring: WeekQuery, body: PantrySetSchema } },
    ({ userId, query, body }): MealPantryResponse => pantry.set(userId, body.items, query.week),
  );
  app.post(
    `${base}/pantry/skip/:week`,
    { schema: { params: WeekParams } },
    ({ userId, params }): MealPantryResponse => pantry.skip(userId, params.week),
  );
};

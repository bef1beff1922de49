import { DayDateSchema, MealPlanSchema } from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { Refusal } from '../http/refusal';
import { createMealPlans, weekBrief } from './meal-plans';

const WeekParams = z.object({ week: DayDateSchema });
const ExactQuery = z.object({ exact: z.literal('1').optional() });

/** The saved weeks of the meal planner, and what is ticked off on their grocery lists. */
export const mealPlans: Feature = ({ app, records }) => {
  const plans = createMealPlans(records);
  const path = '/v2/fuel/mealplan/week/:week';

  app.get('/v2/fuel/mealplan/weeks', ({ userId }) => ({ weeks: plans.list(userId).map(weekBrief) }));

  app.get(path, { schema: { params: WeekParams, querystring: ExactQuery } }, ({ userId, params, query }) => {
    const plan = plans.get(userId, params.week);
    return { plan: plan ?? (query.exact ? null : (plans.covering(userId, params.week) ?? null)) };
  });

  app.put(path, { schema: { params: WeekParams, body: MealPlanSchema } }, ({ userId, params, body }) => ({
    plan: plans.save(userId, { ...body, weekStart: params.week }),
  }));

  app.put(
    `${path}/checked`,
    { schema: { params: WeekParams, body: MealPlanSchema.pick({ checked: true }) } },
    ({ userId, params, body }) => {
      const plan = plans.get(userId, params.week);
      if (!plan) throw new Refusal(404, 'This week has no meal plan any more.');
      return { plan: plans.save(userId, { ...plan, checked: body.checked }) };
    },
  );
};

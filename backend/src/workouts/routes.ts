import { CreateWorkoutRequestSchema, DayDateSchema, UpdateWorkoutRequestSchema } from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { Refusal } from '../http/refusal';
import { newId } from '../store/ids';
import { WORKOUTS, workoutsOf } from './workouts';

const SpanQuery = z.object({ from: DayDateSchema.optional(), to: DayDateSchema.optional() });
const IdParams = z.object({ id: z.string() });

/** The workout log. */
export const workouts: Feature = ({ app, now, records }) => {
  app.get('/workouts', { schema: { querystring: SpanQuery } }, ({ userId, query: { from, to } }) => ({
    workouts: workoutsOf(records, userId).filter(
      ({ date }) => (!from || date >= from) && (!to || date <= to),
    ),
  }));

  app.post('/workouts', { schema: { body: CreateWorkoutRequestSchema } }, ({ userId, body }) => {
    const id = newId(now());
    const createdAt = new Date(now()).toISOString();
    return { workout: records.of(userId).put(WORKOUTS, { ...body, id, userId, createdAt }, id) };
  });

  app.patch(
    '/workouts/:id',
    { schema: { params: IdParams, body: UpdateWorkoutRequestSchema } },
    ({ userId, params, body }) => {
      const before = records.of(userId).get(WORKOUTS, params.id);
      if (!before) throw new Refusal(404, 'This workout is gone.');
      return { workout: records.of(userId).put(WORKOUTS, { ...before, ...body }, params.id) };
    },
  );

  app.delete('/workouts/:id', { schema: { params: IdParams } }, ({ userId, params }) => {
    records.of(userId).remove(WORKOUTS, params.id);
    return {};
  });
};

/*
 * Lists, adds, changes and deletes workouts under /workouts, working on the same records and
 * through the same workout log as the gym routes. Workouts answered after a write get the userId
 * put on them here.
 */
import {
  CreateWorkoutRequestSchema,
  DayDateSchema,
  type Done,
  UpdateWorkoutRequestSchema,
  type WorkoutResponse,
  type WorkoutsResponse,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { IdParams } from '../http/params';
import { workoutLog } from './workout-log';
import { workoutsOf } from './workouts';

/**
 * Either end may be left out, and both count as inside: the same day as from and to gives that
 * day's workouts.
 */
const SpanQuery = z.object({ from: DayDateSchema.optional(), to: DayDateSchema.optional() });

/** The workout log of older versions of the app. They share nothing by themselves. */
export const workouts: Feature = (context) => {
  const { app, records } = context;
  const log = workoutLog(context);

  app.get(
    '/workouts',
    { schema: { querystring: SpanQuery } },
    ({ userId, query: { from, to } }): WorkoutsResponse => ({
      workouts: workoutsOf(records, userId).filter(
        ({ date }) => (!from || date >= from) && (!to || date <= to),
      ),
    }),
  );
  // private stands after the body and wins over what was sent, so the log doesn't ask the user's
  // sharing settings.
  app.post(
    '/workouts',
    { schema: { body: CreateWorkoutRequestSchema } },
    ({ userId, body }): WorkoutResponse => ({
      workout: { ...log.save(userId, { ...body, private: true }), userId },
    }),
  );
  app.patch(
    '/workouts/:id',
    { schema: { params: IdParams, body: UpdateWorkoutRequestSchema } },
    ({ userId, params, body }): WorkoutResponse => ({
      workout: { ...log.change(userId, params.id, body), userId },
    }),
  );
  // An id that isn't there is no error: the log changes nothing and the answer is the same.
  app.delete('/workouts/:id', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    log.remove(userId, params.id);
    return {};
  });
};

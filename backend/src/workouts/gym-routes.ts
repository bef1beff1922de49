/*
 * Serves the Gym tab over HTTP. Workouts are listed straight from the records but written through
 * the workout log, which also keeps their posts in step. The program and the preferences are one
 * record each per user. Reading the summary can write as well: programOf stores a program derived
 * from the onboarding answers on its way.
 */
import {
  GymPrefsPatchSchema,
  type GymPrefsResponse,
  GymPrefsSchema,
  type GymProgramResponse,
  GymProgramStateSchema,
  type GymSummary,
  GymWorkoutInputSchema,
  GymWorkoutPatchSchema,
  type GymWorkoutResponse,
  type GymWorkoutsResponse,
} from '@brovik/shared';
import type { Feature } from '../context';
import { IdParams } from '../http/params';
import { iso } from '../time';
import { PREFS, PROGRAM, programOf } from './program';
import { workoutLog } from './workout-log';
import { gymWorkoutsOf } from './workouts';

/** What the Gym tab keeps: workouts, the program and the preferences. */
export const gym: Feature = (context) => {
  const { app, locks, now, records } = context;
  const log = workoutLog(context);
  const time = () => iso(now());
  // Who has kept no preferences gets the schema's defaults for an empty object, so reads and
  // patches both start from a whole set.
  const prefsOf = (userId: string) => records.of(userId).get(PREFS) ?? GymPrefsSchema.parse({});

  app.get(
    '/v2/gym/workouts',
    ({ userId }): GymWorkoutsResponse => ({ workouts: gymWorkoutsOf(records, userId) }),
  );
  // A startedAt that is already known leads back to that workout, so a repeated request adds none.
  app.post(
    '/v2/gym/workouts',
    { config: { anyNumber: true }, schema: { body: GymWorkoutInputSchema } },
    ({ userId, body }): GymWorkoutResponse => ({ workout: log.save(userId, body) }),
  );
  app.patch(
    '/v2/gym/workouts/:id',
    { config: { anyNumber: true }, schema: { params: IdParams, body: GymWorkoutPatchSchema } },
    ({ userId, params, body }): GymWorkoutResponse => ({ workout: log.change(userId, params.id, body) }),
  );

  app.get(
    '/v2/gym/summary',
    ({ userId }): GymSummary => ({
      program: programOf(records, userId, locks.dayOf(userId)),
      prefs: prefsOf(userId),
    }),
  );
  // updatedAt marks the program as the user's own: from then on programOf returns it as kept,
  // whatever the onboarding answers say.
  app.put(
    '/v2/gym/program',
    { schema: { body: GymProgramStateSchema } },
    ({ userId, body }): GymProgramResponse => ({
      program: records.of(userId).put(PROGRAM, { ...body, updatedAt: time() }),
    }),
  );
  // A field that is sent replaces the kept one whole: lists and maps lose entries on purpose.
  app.put(
    '/v2/gym/prefs',
    { schema: { body: GymPrefsPatchSchema } },
    ({ userId, body }): GymPrefsResponse => ({
      prefs: records.of(userId).put(PREFS, { ...prefsOf(userId), ...body, updatedAt: time() }),
    }),
  );
};

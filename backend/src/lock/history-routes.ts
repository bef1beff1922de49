/*
 * Serves two reads of past locks, with zod filling in what the query leaves out and now() giving
 * the moment to count back from.
 */
import { DAY_MS, type LockSessionsResult, type LockStats, LockStatsRangeSchema } from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { lockStats } from './stats';

/**
 * Query values arrive as text, so days is coerced; fractions pass, and 0.5 reaches back twelve
 * hours.
 */
const SessionsQuerySchema = z.object({ days: z.coerce.number().positive().max(3660).default(30) });
const StatsQuerySchema = z.object({ range: LockStatsRangeSchema.default('month') });

/** Past locks and their figures. */
export const lockHistory: Feature = ({ app, locks, now }) => {
  app.get(
    '/v2/lock/sessions',
    { schema: { querystring: SessionsQuerySchema } },
    ({ userId, query }): LockSessionsResult => ({
      sessions: locks.history(userId, now() - query.days * DAY_MS),
    }),
  );

  app.get(
    '/v2/lock/stats',
    { schema: { querystring: StatsQuerySchema } },
    ({ userId, query }): LockStats =>
      lockStats(locks.read(userId), locks.history(userId), query.range, now()),
  );
};

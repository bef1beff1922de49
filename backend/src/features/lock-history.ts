/*
 * Answers questions about past locks from `locks`, with the figures worked out on each request by
 * `lockStats`. Only the last route writes: it changes the options of one mode.
 */
import { changesOf, LockModeOptionsSchema, LockStatsRangeSchema } from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { DAY, optionsOf } from '../lock/lock';
import { lockStats } from '../lock/stats';

/**
 * Query values arrive as text, hence the coercion. Zero, negative numbers and more than 3660 days
 * are rejected.
 */
const SessionsQuerySchema = z.object({ days: z.coerce.number().positive().max(3660).default(30) });
const StatsQuerySchema = z.object({ range: LockStatsRangeSchema.default('month') });

/** Past locks, their figures, and the options of each mode. */
export const lockHistory: Feature = ({ app, locks, now }) => {
  app.get('/v2/lock/sessions', { schema: { querystring: SessionsQuerySchema } }, ({ userId, query }) => ({
    sessions: locks.history(userId, now() - query.days * DAY),
  }));

  app.get('/v2/lock/stats', { schema: { querystring: StatsQuerySchema } }, ({ userId, query }) =>
    lockStats(locks.read(userId), locks.history(userId), query.range, now()),
  );

  app.get('/v2/lock/mode-options', ({ userId }) => ({ options: locks.read(userId).modeOptions }));

  app.put(
    '/v2/lock/mode-options/:modeId',
    {
      schema: { params: z.object({ modeId: z.string().min(1) }), body: changesOf(LockModeOptionsSchema) },
    },
    ({ userId, params: { modeId }, body }) => {
      // Merges on two levels: other modes stay, and so do the options of this mode that the body
      // leaves out. A mode without stored options starts from nothing.
      const lock = locks.change(userId, (before) => ({
        ...before,
        modeOptions: { ...before.modeOptions, [modeId]: { ...before.modeOptions[modeId], ...body } },
      }));
      return { options: optionsOf(lock, modeId) };
    },
  );
};

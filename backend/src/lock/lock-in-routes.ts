import {
  type Done,
  type LockResult,
  type LockTimerResult,
  LockTitleRequestSchema,
  MINUTE_MS,
  SetLockTimerSchema,
} from '@brovik/shared';
import type { Feature } from '../context';
import { pause, rename, resume, setTimer } from './lock-ins';

/** What can be done with a running lock-in: a title, pauses, an end time. */
export const lockIn: Feature = ({ app, locks, now }) => {
  app.post('/v2/lock/pause', ({ userId }): LockResult => locks.answer(locks.change(userId, pause)));
  app.post('/v2/lock/resume', ({ userId }): LockResult => locks.answer(locks.change(userId, resume)));
  app.post(
    '/v2/lock/title',
    { schema: { body: LockTitleRequestSchema } },
    ({ userId, body }): LockResult => locks.answer(locks.change(userId, (lock) => rename(lock, body.title))),
  );

  app.get('/v2/lock/timer', ({ userId }): LockTimerResult => {
    const { run, timer } = locks.read(userId);
    if (run) return { timer: timer ?? null };
    const last = locks.lastFinished(userId);
    const justNow = last?.endedAt && now() - Date.parse(last.endedAt) < MINUTE_MS;
    return { timer: null, ...(last?.endedBy === 'timer' && justNow && { ended: true }) };
  });

  app.post(
    '/v2/lock/timer',
    { schema: { body: SetLockTimerSchema } },
    ({ userId, body }): LockTimerResult => ({
      timer: locks.change(userId, (lock, at) => setTimer(lock, at, Date.parse(body.endsAt))).timer ?? null,
    }),
  );

  // A lock-in whose time is up ends at any read; one that isn't due goes on.
  app.post('/v2/lock/timer/end', ({ userId }): Done => {
    locks.read(userId);
    return {};
  });
};

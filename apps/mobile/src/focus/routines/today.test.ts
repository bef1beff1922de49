/*
 * Gives `todaysLocks` sessions that touch or miss 2 March 2026 and checks their order and minutes.
 * The times are built from local dates, as the function's own midnight is.
 */
import type { LockSession, LockSessionExtra } from '@brovik/shared';
import { expect, test } from 'vitest';

import { todaysLocks } from './today';

test('today’s locks are those that held on this local day, in order, with its minutes alone', () => {
  const local = (day: number, hour: number) => new Date(2026, 2, day, hour).toISOString();
  const session = (id: string, startedAt: string, more: Partial<LockSession & LockSessionExtra> = {}) => ({
    id,
    userId: 'u1',
    source: 'phone' as const,
    verifiedEnd: false,
    startedAt,
    endedAt: local(2, 23),
    minutes: 60,
    ...more,
  });
  // 'yesterday' ends at midnight exactly and drops out. 'night' has 360 of its 480 minutes after
  // midnight. 'paused' has five hours since then, less four of pause. 'named' began the day
  // before, but its `day` is today, so its minutes stay whole.
  const locks = todaysLocks(
    [
      session('late', local(2, 20)),
      session('early', local(2, 7)),
      session('running', local(2, 21), { endedAt: undefined }),
      session('yesterday', local(1, 23), { endedAt: local(2, 0) }),
      session('night', local(1, 22), { endedAt: local(2, 6), minutes: 480 }),
      session('paused', local(1, 23), {
        endedAt: local(2, 5),
        minutes: 120,
        pauses: [{ at: local(2, 1), sec: 4 * 3600 }],
      }),
      session('named', local(1, 23), { day: '2026-03-02' }),
    ],
    '2026-03-02',
  );
  expect(locks.map(({ id, minutes }) => [id, minutes])).toEqual([
    ['night', 360],
    ['paused', 60],
    ['named', 60],
    ['early', 60],
    ['late', 60],
    ['running', 60],
  ]);
});

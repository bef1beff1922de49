import type {
  LockModeOptions,
  LockResult,
  LockSession,
  LockSessionExtra,
  LockStats,
  LockStatsRange,
  LockTimer,
} from '@brovik/shared';

import { get, post, put, query } from './calls';

/** Lock history, the options of each mode, and the controls of a running lock-in. */
export const lockApi = {
  sessions: (days = 30) =>
    get<{ sessions: (LockSession & LockSessionExtra)[] }>(`/v2/lock/sessions${query({ days })}`),
  stats: (range: LockStatsRange = 'month') => get<LockStats>(`/v2/lock/stats${query({ range })}`),
  modeOptions: () => get<{ options: Record<string, Partial<LockModeOptions>> }>('/v2/lock/mode-options'),
  setModeOptions: (modeId: string, change: Partial<LockModeOptions>) =>
    put<{ options: LockModeOptions }>(`/v2/lock/mode-options/${encodeURIComponent(modeId)}`, change),
  /** `ended`: the backend has just ended the lock-in because its time ran out. */
  timer: () => get<{ timer: LockTimer | null; ended?: boolean }>('/v2/lock/timer'),
  setTimer: (endsAt: string) => post<{ timer: LockTimer }>('/v2/lock/timer', { endsAt }),
  endTimer: () => post('/v2/lock/timer/end'),
  title: (title: string) => post<LockResult>('/v2/lock/title', { title }),
  pause: () => post<LockResult>('/v2/lock/pause'),
  resume: () => post<LockResult>('/v2/lock/resume'),
};

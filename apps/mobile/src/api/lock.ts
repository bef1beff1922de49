/*
 * Typed calls for the lock part of the backend, written in the verbs of `calls`. Reads go through
 * `get`, which may ask again after a failure that is no refusal; changes go through `post` or
 * `put`, which send again when the answer is lost, so the same change can arrive twice.
 */
import type {
  AllModeOptionsResult,
  LockModeOptions,
  LockResult,
  LockSessionsResult,
  LockStats,
  LockStatsRange,
  LockTimerResult,
  ModeOptionsResult,
} from '@brovik/shared';

import { get, post, put, query } from './calls';

/** Lock history, the options of each mode, and the controls of a running lock-in. */
export const lockApi = {
  sessions: (days = 30) => get<LockSessionsResult>(`/v2/lock/sessions${query({ days })}`),
  stats: (range: LockStatsRange = 'month') => get<LockStats>(`/v2/lock/stats${query({ range })}`),
  modeOptions: () => get<AllModeOptionsResult>('/v2/lock/mode-options'),
  // The id is encoded, so that a slash in it can't add a path segment. Fields left out of `change`
  // don't reach the backend at all.
  setModeOptions: (modeId: string, change: Partial<LockModeOptions>) =>
    put<ModeOptionsResult>(`/v2/lock/mode-options/${encodeURIComponent(modeId)}`, change),
  timer: () => get<LockTimerResult>('/v2/lock/timer'),
  setTimer: (endsAt: string) => post<LockTimerResult>('/v2/lock/timer', { endsAt }),
  endTimer: () => post('/v2/lock/timer/end'),
  title: (title: string) => post<LockResult>('/v2/lock/title', { title }),
  pause: () => post<LockResult>('/v2/lock/pause'),
  resume: () => post<LockResult>('/v2/lock/resume'),
};

import { uptime } from 'node:os';
import { type LockResult, lockLater } from '@brovik/shared';
import { isOutage, timeOf } from '../lock/lock-result';
import { fetchLockState } from './lock-poll';

/**
 * Reads the account's lock. While nobody answers, a lock still ends at the time that was told with it: who locks in for
 * 25 minutes and boards a plane is free after them. `runningFor` counts the seconds, also of sleep, and can't be set.
 */
export function createLockReader(runningFor = uptime): typeof fetchLockState {
  let known: { token: string; lock: LockResult; startedAt: number; isOver?: true } | undefined;

  return async (cfg, ...how) => {
    const result = await fetchLockState(cfg, ...how);
    const { state, settings } = result;
    const runMs = runningFor() * 1000;
    if (state && settings)
      known = { token: cfg.token, lock: { state, settings }, startedAt: timeOf(result) - runMs };
    if (!isOutage(result) || known?.token !== cfg.token) return result;

    const now = known.startedAt + runMs;
    const { shouldLock, endsAt } = known.lock.state;
    // A routine may hold from then on, to its own end.
    if (shouldLock && endsAt && Date.parse(endsAt) <= now)
      known = { ...known, lock: lockLater(known.lock, now), isOver: true };
    if (known.isOver) return { ...result, ...known.lock };
    return known.lock.state.shouldLock ? { ...result, lastLock: known.lock } : result;
  };
}

import { readFileSync, rmSync } from 'node:fs';
import { uptime } from 'node:os';
import { type LockResult, lockLater } from '@brovik/shared';
import { writeWhole } from '../files';
import { isOutage, type LockPollResult, timeOf } from '../lock/lock-result';
import { fetchLockState } from './lock-poll';

/**
 * Reads the account's lock. While nobody answers, a lock still ends at the time that was told with it: who locks in for
 * 25 minutes and boards a plane is free after them. `runningFor` counts the seconds, also of sleep, and can't be set.
 * `file` keeps what was last read for whoever is started again after a crash.
 */
export function createLockReader(file: string, runningFor = uptime) {
  let known: { token?: string; lock: LockResult; startedAt: number; isOver?: true } | undefined;
  let kept: string | undefined;

  function know(result: LockPollResult, token?: string) {
    const { state, settings } = result;
    if (state && settings)
      known = { token, lock: { state, settings }, startedAt: timeOf(result) - runningFor() * 1000 };
  }

  function keep({ state, settings, aheadMs }: LockPollResult = {}) {
    const lock = state ? JSON.stringify({ state, settings }) : '';
    if (lock === kept) return;
    kept = lock;
    try {
      if (lock) writeWhole(file, JSON.stringify({ state, settings, aheadMs }));
      else rmSync(file, { force: true });
    } catch {
      // Only a crash needs it.
    }
  }

  function forget() {
    known = undefined;
    keep();
  }

  try {
    know(JSON.parse(readFileSync(file, 'utf8')));
  } catch {
    // There is none.
  }

  const read: typeof fetchLockState = async (cfg, ...how) => {
    const result = await fetchLockState(cfg, ...how);
    if (!cfg.token || result.unauthorized) forget();
    if (result.state) {
      know(result, cfg.token);
      keep(result);
    }
    if (known) known.token ??= cfg.token;
    if (!isOutage(result) || known?.token !== cfg.token) return result;

    const now = known.startedAt + runningFor() * 1000;
    const { shouldLock, endsAt } = known.lock.state;
    // A routine may hold from then on, to its own end.
    if (shouldLock && endsAt && Date.parse(endsAt) <= now)
      known = { ...known, lock: lockLater(known.lock, now), isOver: true };
    if (known.isOver) return { ...result, ...known.lock };
    return known.lock.state.shouldLock ? { ...result, lastLock: known.lock } : result;
  };
  return { read, forget };
}

import { DAY_MS, type LockResult } from '@brovik/shared';
import { type Computers, isActive, isBlocking } from '../computers/computers';
import { kind, type Records } from '../store/records';
import { iso } from '../time';
import { sharesWithFriends } from '../you/settings';
import { runningSession } from './history';
import {
  type FinishedLock,
  FinishedLockSchema,
  type Lock,
  localDay,
  newLock,
  StoredLockSchema,
} from './lock';
import { type LockRule, lockAt } from './passing-time';
import { stateOf } from './state';

const LOCK = kind('lock', StoredLockSchema);
const HISTORY = kind('lock-session', FinishedLockSchema);

/** A lock-in that began offline is told up to so much later. */
const LATEST_START = DAY_MS / 2;

export type Locks = ReturnType<typeof createLocks>;

/** The accounts' locks. Whoever reads one gets it as it is now. */
export function createLocks(records: Records, computers: Computers, now: () => number) {
  /** Computers read every second, so a read writes only when time has changed the lock. */
  function read(userId: string): Lock {
    const stored = records.of(userId).get(LOCK);
    return stored && stored.changesAt > now() ? { ...stored, finished: [] } : change(userId);
  }

  function change(userId: string, rule?: LockRule): Lock {
    return records.together(() => {
      const at = now();
      const account = records.of(userId);
      const stored = account.get(LOCK);
      const after = lockAt(stored ? { ...stored, finished: [] } : newLock(userId, at), at, rule);
      const { finished, ...lock } = { ...after, settings: { ...after.settings, updatedAt: iso(at) } };
      for (const session of finished) {
        const onlyMe = !sharesWithFriends(records, userId, 'lockIns') || undefined;
        account.put(HISTORY, { ...session, onlyMe }, session.startedAt);
      }
      account.put(LOCK, lock);
      return { ...lock, finished };
    });
  }

  const lastFinished = (userId: string): FinishedLock | undefined =>
    records.of(userId).list(HISTORY, { last: 1 })[0];

  return {
    read,
    change,

    /** The calendar day on the account's phone. */
    dayOf: (userId: string, at = now()) => localDay(read(userId).settings, at),

    /** What every lock call answers. */
    answer(lock: Lock): LockResult {
      const seen = computers.of(lock.settings.userId);
      const desktop = {
        linked: seen.length > 0,
        active: isActive(seen, now()),
        blocking: isBlocking(seen, now()),
      };
      return { settings: lock.settings, state: stateOf(lock, desktop) };
    },

    /** Locks that began since then, the running one last. */
    history(userId: string, since = 0): FinishedLock[] {
      const running = runningSession(read(userId), now());
      const finished = records.of(userId).list(HISTORY, { from: iso(since) });
      return running ? [...finished, running] : finished;
    },

    /** The lock that began at that very time. */
    session(userId: string, startedAt: string): FinishedLock | undefined {
      const running = runningSession(read(userId), now());
      return running?.id === startedAt ? running : records.of(userId).get(HISTORY, startedAt);
    },

    /** The first moment from then on at which no earlier lock held. */
    freeSince(userId: string, from: number): number {
      read(userId);
      return Math.max(from, now() - LATEST_START, Date.parse(lastFinished(userId)?.endedAt ?? iso(0)));
    },

    lastFinished,
  };
}

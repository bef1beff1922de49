import type { PingState, UserRelation } from '@brovik/shared';
import { z } from 'zod';
import type { Locks } from '../lock/locks';
import { kindAboutAnother, type Records } from '../store/records';
import { NOTIFICATIONS, sharesWithFriends } from '../you/settings';

/** The sender's mark: the local day on which a friend was last nudged in some way. */
const NUDGE = kindAboutAnother('nudge', z.object({ day: z.string() }));
/** Kept by who was asked to turn on screen time, until that is answered. */
const ASK = kindAboutAnother('screen-time-ask', z.object({ fromId: z.string() }));

export type Nudges = ReturnType<typeof createNudges>;

/** What one friend may send another once a day: a ping to lock in, and an ask to share screen time. */
export function createNudges(records: Records, locks: Locks) {
  const wasSent = (fromId: string, what: 'ping' | 'ask', toId: string) =>
    records.of(fromId).get(NUDGE, `${what}:${toId}`)?.day === locks.dayOf(fromId);
  const mark = (fromId: string, what: 'ping' | 'ask', toId: string) =>
    records.of(fromId).put(NUDGE, { day: locks.dayOf(fromId) }, `${what}:${toId}`);

  /** Locked in now, as far as friends may know. */
  const isLocked = (userId: string) =>
    sharesWithFriends(records, userId, 'lockIns') && locks.read(userId).run !== undefined;

  return {
    isLocked,

    /** Absent when this person can't be pinged. */
    pingState(fromId: string, toId: string, relation: UserRelation): PingState | undefined {
      if (relation !== 'friend' || records.of(toId).get(NOTIFICATIONS)?.lockInPings === false)
        return undefined;
      if (isLocked(toId)) return 'locked';
      return wasSent(fromId, 'ping', toId) ? 'sent' : 'ready';
    },
    markPing: (fromId: string, toId: string) => mark(fromId, 'ping', toId),

    wasAsked: (fromId: string, toId: string) => wasSent(fromId, 'ask', toId),
    ask(fromId: string, toId: string) {
      mark(fromId, 'ask', toId);
      records.of(toId).put(ASK, { fromId }, fromId);
    },
    askers: (userId: string) =>
      records
        .of(userId)
        .list(ASK)
        .map(({ fromId }) => fromId),
    answerAsks(userId: string) {
      for (const { fromId } of records.of(userId).list(ASK)) records.of(userId).remove(ASK, fromId);
    },
  };
}

/*
 * Models a week of regular questions as plain data: every function takes an audit and a time and
 * returns the audit that follows. Nothing runs on a timer; `auditAt` works out on demand what has
 * happened by now, so its result has to be kept for a pause or a ping to last. Pauses are gaps
 * without a `toAt`, which `suspend` opens and `resume` closes.
 */
import type { AuditSession, Profile, WallClock } from '@brovik/shared';
import { DAY_MS, MINUTE_MS } from '@brovik/shared';
import { iso, minuteOfDay } from '../time';

const DAYS = 7;
/**
 * Copied into each new audit; slots are reckoned from that copy, so another value here leaves
 * running audits as they are.
 */
const INTERVAL_MIN = 15;

export function startAudit(id: string, userId: string, now: number): AuditSession {
  const time = iso(now);
  return {
    id,
    userId,
    state: 'active',
    startAt: time,
    endsAt: iso(now + DAYS * DAY_MS),
    intervalMin: INTERVAL_MIN,
    nextPingAt: iso(now + INTERVAL_MIN * MINUTE_MS),
    entries: [],
    gaps: [],
    createdAt: time,
  };
}

/** The audit as it is now: pings that fell due have gone out, unless the user sleeps or it is quiet. */
export function auditAt(audit: AuditSession, now: number, quiet: Profile['quietHours'], clock: WallClock) {
  if (audit.state === 'completed' || audit.state === 'cancelled') return audit;
  // `resume` closes an open gap but also sets the state to active, so `completed` has to come
  // after it.
  if (now >= Date.parse(audit.endsAt)) return { ...resume(audit, now), state: 'completed' as const };
  if (audit.state === 'sleeping') return audit;

  const quietSince = quietStart(now, quiet, clock);
  // A pause that ended since these quiet hours began means the user is up. With quiet hours from
  // 21:00, waking at 23:05 counts until the next 21:00.
  const wokeUp = audit.gaps.some(({ toAt }) => toAt && quietSince && Date.parse(toAt) >= quietSince);
  if (quietSince !== undefined && !wokeUp) {
    // An audit that is already quiet comes back as it is; suspending it again would split its gap
    // at every look.
    return audit.state === 'quiet-hours' ? audit : suspend(audit, 'quiet-hours', now);
  }
  return ping(audit.state === 'quiet-hours' ? resume(audit, now) : audit, now);
}

function ping(audit: AuditSession, now: number): AuditSession {
  const slot = slotAt(audit, now);
  const startOf = (index: number) => iso(Date.parse(audit.startAt) + index * audit.intervalMin * MINUTE_MS);
  // Slots that went by unseen are skipped: from 09:00, a look at 09:50 falls in slot 3, so the
  // last ping is 09:45 and the next 10:00.
  if (Date.parse(audit.nextPingAt) > now) return audit;
  return { ...audit, lastPingAt: startOf(slot), nextPingAt: startOf(slot + 1) };
}

const slotAt = ({ startAt, intervalMin }: AuditSession, at: number) =>
  Math.floor((at - Date.parse(startAt)) / (intervalMin * MINUTE_MS));

export function reply(audit: AuditSession, label: string, now: number): AuditSession {
  // Before the first ping an answer goes to slot 0. A second answer to the same ping is added
  // beside the first.
  const answered = Date.parse(audit.lastPingAt ?? audit.startAt);
  const entry = {
    slotIndex: slotAt(audit, answered),
    label,
    source: 'chat',
    backfilled: false,
    recordedAt: iso(now),
  } as const;
  return { ...audit, lastReplyAt: iso(now), entries: [...audit.entries, entry] };
}

/** Pauses the pings. */
export function suspend(audit: AuditSession, why: 'sleep' | 'quiet-hours', now: number): AuditSession {
  // Closes a gap that is still open, so that at most this new one is.
  const awake = resume(audit, now);
  const state = why === 'sleep' ? 'sleeping' : why;
  return { ...awake, state, gaps: [...awake.gaps, { kind: why, fromAt: iso(now) }] };
}

/** Ends a pause; the next ping comes a full interval later. */
export function resume(audit: AuditSession, now: number): AuditSession {
  const gaps = audit.gaps.map((gap) => (gap.toAt ? gap : { ...gap, toAt: iso(now) }));
  return { ...audit, state: 'active', gaps, nextPingAt: iso(now + audit.intervalMin * MINUTE_MS) };
}

/** When the quiet hours began that it is now; they may run past midnight. */
function quietStart(
  now: number,
  { start, end }: Profile['quietHours'],
  clock: WallClock,
): number | undefined {
  const [from, to, minute] = [minuteOfDay(start), minuteOfDay(end), clock.minuteOfDay(now)];
  // The end is exclusive. From 21:00 to 07:00, 23:00 belongs to today's start and 06:59 to
  // yesterday's; equal times mean no quiet hours.
  const today = minute >= from && (minute < to || to <= from);
  if (today && from !== to) return clock.onDay(now, 0, from);
  return to < from && minute < to ? clock.onDay(now, -1, from) : undefined;
}

import { clockOf, lockingRoutines } from '@brovik/shared';
import { renewUnlocks } from './emergency';
import { finish } from './history';
import { isAhead, type Lock, timerEnd } from './lock';
import { followRoutines, followSnoozed, startTapRoutines } from './routines';

export type LockRule = (lock: Lock, at: number) => Lock;

/** The lock after a change at that moment; without one, after the time that has passed. */
export function lockAt(lock: Lock, at: number, change: LockRule = (same) => same): Lock {
  return withNextChange(followRoutines(change(catchUp(lock, at), at), at), at);
}

/**
 * Everything that time did to a lock since it was last looked at, each change at its own moment: a
 * timer ran out, routines began and ended, an emergency unlock was over.
 */
function catchUp(lock: Lock, now: number): Lock {
  // Set aside: each moment copies its lock, and after years there are thousands.
  const finished = [...lock.finished];
  let current = lock;
  while (current.changesAt <= now) {
    const at = current.changesAt;
    const passed = passMoment({ ...current, finished: [] }, at);
    finished.push(...passed.finished);
    current = withNextChange(passed, at);
  }
  return { ...current, finished };
}

function passMoment(lock: Lock, at: number): Lock {
  const renewed = dropWhatIsOver(renewUnlocks(endByTimer(lock, at), at), at);
  return followRoutines(startTapRoutines(renewed, at), at);
}

function endByTimer(lock: Lock, at: number): Lock {
  const end = timerEnd(lock);
  return end && !isAhead(end, at) ? finish(lock, at, { endedBy: 'timer' }) : lock;
}

function dropWhatIsOver(lock: Lock, at: number): Lock {
  const { settings } = lock;
  const held = settings.heldRoutines?.filter(({ until }) => isAhead(until, at)) ?? [];
  return {
    ...lock,
    settings: {
      ...followSnoozed(settings, at),
      activeUnlockUntil: isAhead(settings.activeUnlockUntil, at) ? settings.activeUnlockUntil : undefined,
      heldRoutines: held.length > 0 ? held : undefined,
    },
  };
}

/** Notes when to look again, so that until then a read needs no rules at all. */
function withNextChange(lock: Lock, at: number): Lock {
  const { settings } = lock;
  const clock = clockOf(settings);
  const nextOnClock = (minutes: number) => {
    const today = clock.onDay(at, 0, minutes);
    return today > at ? today : clock.onDay(at, 1, minutes);
  };
  const times = [
    timerEnd(lock),
    settings.emergencyResetAt,
    settings.activeUnlockUntil,
    settings.scheduleSnoozeUntil,
    ...(settings.heldRoutines ?? []).map(({ until }) => until),
  ].flatMap((time) => (time ? Date.parse(time) : []));
  const moments = [
    ...times,
    ...lockingRoutines(settings, at)
      .filter(({ enabled }) => enabled)
      .flatMap(({ startMinutes, endMinutes }) => [nextOnClock(startMinutes), nextOnClock(endMinutes)]),
  ];
  return { ...lock, changesAt: Math.min(...moments.filter((moment) => moment > at)) };
}

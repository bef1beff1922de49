import {
  clockOf,
  DAY_MS,
  DEFAULT_MODE_ID,
  type LockSchedule,
  type LockSettings,
  lockingRoutines,
  lockingWindow,
  openWindows,
  routineWindowAt,
  snoozedRoutines,
  snoozeOpen,
} from '@brovik/shared';
import { iso } from '../time';
import { finish } from './history';
import type { Lock } from './lock';
import { startLockIn } from './lock-ins';

/** The routine whose hours these are. Until the phone has told its time zone, what the phone reports. */
export function routineInForce(settings: LockSettings, at: number) {
  if (settings.tzOffsetMinutes === undefined) {
    return settings.scheduledOn ? { modeId: settings.scheduledModeId ?? DEFAULT_MODE_ID } : undefined;
  }
  const window = lockingWindow(settings, at);
  if (!window) return undefined;
  const { id: routineId, modeId } = window.routine;
  return { modeId, routineId, endsAt: iso(window.end) };
}

/** Brings the lock in line with the routines: locks when one is in force, lets go when none is. */
export function followRoutines(lock: Lock, at: number): Lock {
  const routine = routineInForce(lock.settings, at);
  const settings = {
    ...lock.settings,
    scheduledOn: routine !== undefined,
    scheduledModeId: routine?.modeId,
    activeUnlockUntil: routine && lock.settings.activeUnlockUntil,
  };
  if (settings.manualLock) return { ...lock, settings };
  if (!routine) return finish({ ...lock, settings }, at, { endedBy: 'schedule' });
  if (settings.activeUnlockUntil) return { ...lock, settings };
  return {
    ...lock,
    settings: { ...settings, enabled: true },
    run: { since: lock.run?.since ?? iso(at), source: 'schedule', ...routine },
  };
}

/** The Block ends the routines that hold now; each locks again at its next start. */
export function snoozeOpenRoutines(lock: Lock, at: number): Lock {
  const { settings } = lock;
  if (settings.tzOffsetMinutes === undefined) {
    return { ...lock, settings: { ...settings, scheduledOn: false, scheduledModeId: undefined } };
  }
  return { ...lock, settings: snoozeOpen(settings, at) };
}

/**
 * What the Block has ended stays ended for the rest of its hours, as they are now: the routine may have been edited
 * since, or the phone's clock changed. Its next start locks again.
 */
export function followSnoozed(settings: LockSettings, at: number): LockSettings {
  const ids = snoozedRoutines(settings, at);
  const open = lockingRoutines(settings, at)
    .filter(({ id }) => ids.includes(id))
    .flatMap((routine) => routineWindowAt(routine, at, clockOf(settings)) ?? [])
    .filter(({ start }) => start < at);
  const isSnoozed = open.length > 0;
  return {
    ...settings,
    scheduleSnoozeUntil: isSnoozed ? iso(Math.max(...open.map(({ end }) => end))) : undefined,
    scheduleSnoozeIds: isSnoozed ? open.map(({ routine }) => routine.id) : undefined,
  };
}

/** Starts the routines that begin at this very moment and hold until the Block is tapped. */
export function startTapRoutines(lock: Lock, at: number): Lock {
  if (lock.settings.tzOffsetMinutes === undefined) return lock;
  const clock = clockOf(lock.settings);
  const begins = ({ enabled, endsOnTap, days, startMinutes, armedAt }: LockSchedule) =>
    enabled &&
    endsOnTap &&
    clock.onDay(at, 0, startMinutes) === at &&
    (days.length === 0 || days.includes(clock.weekday(at))) &&
    // Clocks that are set back show the same minute twice.
    (!armedAt || at - Date.parse(armedAt) > DAY_MS / 2);

  const routine = lock.settings.schedules.find(begins);
  if (!routine) return lock;
  const schedules = lock.settings.schedules.map((each) =>
    each === routine ? { ...each, armedAt: iso(at) } : each,
  );
  const armed = { ...lock, settings: { ...lock.settings, schedules } };
  if (!armed.run || !armed.settings.manualLock) {
    return startLockIn(armed, at, { source: 'schedule', modeId: routine.modeId, routineId: routine.id });
  }
  // A lock-in that runs already is held from now on.
  return {
    ...armed,
    timer: undefined,
    run: { ...armed.run, routineId: routine.id },
    settings: { ...armed.settings, manualLockAnytime: !armed.settings.tagId },
  };
}

const HOURS = ['modeId', 'startMinutes', 'endMinutes', 'enabled', 'endsOnTap'] as const;

const lockDiffers = (before: LockSchedule, after: LockSchedule | undefined) =>
  !after || HOURS.some((field) => before[field] !== after[field]) || `${before.days}` !== `${after.days}`;

/** Replaces the routines. One that holds now can't be edited away: its old form stays until its end. */
export function replaceRoutines(settings: LockSettings, schedules: LockSchedule[], at: number): LockSettings {
  const before = new Map(settings.schedules.map((routine) => [routine.id, routine]));
  const held = settings.heldRoutines ?? [];
  const heldIds = new Set(held.map(({ schedule }) => schedule.id));
  const newlyHeld = openWindows(settings, at)
    .filter(({ routine }) => !heldIds.has(routine.id))
    .filter(({ routine }) =>
      lockDiffers(
        routine,
        schedules.find(({ id }) => id === routine.id),
      ),
    )
    .map(({ routine, end }) => ({ schedule: routine, until: iso(end) }));

  return {
    ...settings,
    schedules: schedules.map((routine) => {
      const old = before.get(routine.id);
      // One that was moved has yet to start at its new time.
      return { ...routine, armedAt: old?.startMinutes === routine.startMinutes ? old.armedAt : undefined };
    }),
    heldRoutines: held.length + newlyHeld.length > 0 ? [...held, ...newlyHeld] : undefined,
  };
}

import { minuteLabel } from '../date-words';
import { MINUTE_MS } from '../dates';
import { EMERGENCY_UNLOCK_MINUTES, type LockSettings } from './lock-records';
import type { LockSchedule } from './modes';
import { clockOf, deviceClock, type WallClock } from './wall-clock';

const DAY_MINUTES = 24 * 60;

export type HeldRoutine = NonNullable<LockSettings['heldRoutines']>[number];
type Routines = Pick<LockSettings, 'schedules' | 'heldRoutines'>;

/** A stretch of time in which a routine locks, in epoch milliseconds. */
export interface RoutineWindow {
  routine: LockSchedule;
  start: number;
  end: number;
}

export function liveHolds(
  settings: Pick<LockSettings, 'heldRoutines'> | null | undefined,
  now: number = Date.now(),
): HeldRoutine[] {
  return (settings?.heldRoutines ?? []).filter((held) => Date.parse(held.until) > now);
}

/** The routines in force: a held copy stands in for the routine of the same id. */
export function lockingRoutines(
  settings: Routines | null | undefined,
  now: number = Date.now(),
): LockSchedule[] {
  const held = liveHolds(settings, now).map((hold) => hold.schedule);
  const heldIds = new Set(held.map((routine) => routine.id));
  return [...(settings?.schedules ?? []).filter((routine) => !heldIds.has(routine.id)), ...held];
}

/** The weekday on which a held routine's window began. */
export function heldWindowDay(held: HeldRoutine, clock: WallClock = deviceClock): number {
  const { startMinutes, endMinutes } = held.schedule;
  const length = (endMinutes - startMinutes + DAY_MINUTES) % DAY_MINUTES || DAY_MINUTES;
  const until = Date.parse(held.until);
  // Counted on the wall clock, so that a clock change inside the window doesn't move its start.
  return clock.weekday(clock.onDay(until, 0, clock.minuteOfDay(until) - length));
}

/**
 * The window of one routine that covers `now`. A window that runs past midnight belongs to the day on
 * which it began; equal start and end make one of 24 hours.
 */
export function routineWindowAt(
  routine: LockSchedule,
  now: number,
  clock: WallClock = deviceClock,
): RoutineWindow | undefined {
  const { startMinutes, endMinutes, days } = routine;
  const beginsOn = (dayShift: number): RoutineWindow => ({
    routine,
    start: clock.onDay(now, dayShift, startMinutes),
    end: clock.onDay(now, endMinutes > startMinutes ? dayShift : dayShift + 1, endMinutes),
  });
  return [beginsOn(0), beginsOn(-1)].find(
    ({ start, end }) =>
      start <= now && now < end && (days.length === 0 || days.includes(clock.weekday(start))),
  );
}

/** The window of a mode's routines that covers `now`; windows that overlap there count as one. */
export function openRoutineWindow(
  settings: Routines | null | undefined,
  modeId: string,
  skipIds: readonly string[] = [],
  now: Date = new Date(),
  clock: WallClock = deviceClock,
): RoutineWindow | undefined {
  const at = now.getTime();
  let open: RoutineWindow | undefined;
  for (const routine of lockingRoutines(settings, at)) {
    if (!routine.enabled || routine.endsOnTap || routine.modeId !== modeId || skipIds.includes(routine.id)) {
      continue;
    }
    const window = routineWindowAt(routine, at, clock);
    if (!window) continue;
    open = {
      routine: !open || window.end > open.end ? window.routine : open.routine,
      start: Math.min(window.start, open?.start ?? window.start),
      end: Math.max(window.end, open?.end ?? window.end),
    };
  }
  return open;
}

type SnoozedRoutines = Routines &
  Pick<LockSettings, 'scheduleSnoozeUntil' | 'scheduleSnoozeIds' | 'timeZone' | 'tzOffsetMinutes'>;

/** The routines that the Block has ended for the rest of their hours. */
export const snoozedRoutines = (
  { scheduleSnoozeUntil, scheduleSnoozeIds = [] }: SnoozedRoutines,
  at: number,
): string[] => (scheduleSnoozeUntil && Date.parse(scheduleSnoozeUntil) > at ? scheduleSnoozeIds : []);

/** The windows that are open on the account's clock, without those that the Block has ended. */
export function openWindows(settings: SnoozedRoutines, at: number): RoutineWindow[] {
  const snoozed = snoozedRoutines(settings, at);
  return lockingRoutines(settings, at)
    .filter((routine) => routine.enabled && !routine.endsOnTap && !snoozed.includes(routine.id))
    .flatMap((routine) => routineWindowAt(routine, at, clockOf(settings)) ?? []);
}

/** The window that locks now: that of the first routine, widened by the others of its mode. */
export function lockingWindow(settings: SnoozedRoutines, at: number): RoutineWindow | undefined {
  const [first] = openWindows(settings, at);
  if (!first) return undefined;
  const snoozed = snoozedRoutines(settings, at);
  return openRoutineWindow(settings, first.routine.modeId, snoozed, new Date(at), clockOf(settings)) ?? first;
}

/** What an emergency unlock does now: a routine whose hours go on locks again after it. */
export const unlockEffect = (settings: SnoozedRoutines | undefined, now: number): string =>
  settings && lockingWindow(settings, now + EMERGENCY_UNLOCK_MINUTES * MINUTE_MS)
    ? `This lifts the lock for ${EMERGENCY_UNLOCK_MINUTES} minutes`
    : 'This ends the lock now';

/** The Block ends the routines that hold now; each locks again at its next start. */
export function snoozeOpen<Settings extends SnoozedRoutines>(settings: Settings, at: number): Settings {
  const open = openWindows(settings, at);
  if (open.length === 0) return settings;
  const before = snoozedRoutines(settings, at);
  const soFar = before.length > 0 ? Date.parse(settings.scheduleSnoozeUntil ?? '') : at;
  return {
    ...settings,
    scheduleSnoozeUntil: new Date(Math.max(soFar, ...open.map(({ end }) => end))).toISOString(),
    scheduleSnoozeIds: [...new Set([...before, ...open.map(({ routine }) => routine.id)])],
  };
}

/** What locks once the lock-in is over: a routine whose hours go on then. Its Block would end that, too. */
export function afterLockIn(
  settings: LockSettings | null | undefined,
  endsAt: string | undefined,
  now: number = Date.now(),
): string | undefined {
  if (!settings?.manualLock || settings.manualLockPausedAt) return undefined;
  if (!endsAt && !settings.manualLockAnytime) return undefined;
  const window = lockingWindow(settings, endsAt ? Date.parse(endsAt) : now);
  return window && `Your routine then locks until ${minuteLabel(clockOf(settings).minuteOfDay(window.end))}`;
}

import type { LockMode, LockSchedule, LockSettings } from '@brovik/shared';

/**
 * Whether a routine is on at a local moment. Only used while the backend doesn't know the device's time zone, and plainer
 * than `routineWindowAt`, by which it locks: after midnight the new day counts, and from 9:00 to 9:00 is never.
 */
export function routineOn(routine: LockSchedule, now = new Date()): boolean {
  const { enabled, endsOnTap, days, startMinutes, endMinutes } = routine;
  if (!enabled || endsOnTap) return false;
  if (days.length > 0 && !days.includes(now.getDay())) return false;
  const minute = now.getHours() * 60 + now.getMinutes();
  return startMinutes <= endMinutes
    ? startMinutes <= minute && minute < endMinutes
    : minute >= startMinutes || minute < endMinutes;
}

/** The mode that the settings call for now, and whether a routine is on. A lock-in keeps the chosen mode. */
export function routineInForce(
  settings: LockSettings | null,
  now = new Date(),
): { mode?: LockMode; scheduledOn: boolean } {
  if (!settings) return { scheduledOn: false };
  const routine = settings.schedules.find((one) => routineOn(one, now));
  const modeId = routine && !settings.manualLock ? routine.modeId : settings.activeModeId;
  return {
    mode: settings.modes.find((mode) => mode.id === modeId) ?? settings.modes[0],
    scheduledOn: routine !== undefined,
  };
}

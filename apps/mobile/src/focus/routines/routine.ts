import {
  DEFAULT_MODE_ID,
  type LockSchedule,
  type LockSettings,
  lockEndLabel,
  minuteLabel,
  openWindows,
  scheduleName,
  windowLabel,
} from '@brovik/shared';

import { nextMode } from '@/focus/modes/mode';

/** Weeknights from nine to eleven, in the mode that is in use. */
export const newRoutine = (settings: LockSettings | null): LockSchedule => ({
  id: `sch-${Date.now().toString(36)}`,
  modeId: nextMode(settings, null)?.id ?? DEFAULT_MODE_ID,
  days: [1, 2, 3, 4, 5],
  startMinutes: 21 * 60,
  endMinutes: 23 * 60,
  enabled: true,
});

export const routineTitle = (routine: LockSchedule, isStored: boolean): string =>
  routine.name?.trim() || (isStored ? scheduleName(routine) : 'New routine');

/** Why a routine can't be saved yet, as an alert's title and message. */
export function routineFault(
  routine: LockSchedule,
  hasBlock?: boolean,
): [title: string, message: string] | undefined {
  const { startMinutes, endMinutes, endsOnTap, days } = routine;
  if (!endsOnTap && startMinutes === endMinutes) {
    return [
      'Pick an end time',
      `The routine has to end at a different time than it starts, or end ${hasBlock ? 'on your Block' : 'when you say'}.`,
    ];
  }
  if (days.length === 0) return ['Pick a day', 'Choose at least one day for this routine.'];
  return undefined;
}

/** What to know before a routine is changed in its hours: an emergency unlock only interrupts them. */
export function hoursNotice(settings: LockSettings, id: string, now = Date.now()): string | undefined {
  const open = openWindows(settings, now).find(({ routine }) => routine.id === id);
  return (
    open && `This time it locks until ${lockEndLabel(open.end, now)}. What you change counts after that.`
  );
}

export const savedRoutine = (routine: LockSchedule): LockSchedule => ({
  ...routine,
  name: routine.name?.trim() || undefined,
});

/** What tells a routine from others when it is about to be deleted. */
export const routineHint = (routine: LockSchedule): string =>
  routine.name?.trim() || (routine.endsOnTap ? minuteLabel(routine.startMinutes) : windowLabel(routine));

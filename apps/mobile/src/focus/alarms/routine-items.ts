import {
  type Alarm,
  clockLabel,
  daysLabel,
  dotted,
  type LockSchedule,
  type LockState,
  minuteLabel,
} from '@brovik/shared';

import { alarmDays } from '@/store';

interface Item {
  key: string;
  /** When it begins, in minutes after midnight. */
  minutes: number;
  title: string;
  enabled: boolean;
}

/** One row of the lists of alarms and routines. */
export type RoutineItem = Item &
  ({ kind: 'alarm'; alarm: Alarm } | { kind: 'window'; schedule: LockSchedule });

/** The name of the lock's mode with this id. */
export type ModeName = (modeId: string) => string | undefined;

const WAKE_UP = 'Wake-up alarm';

/** What a new alarm is called. */
export const MORNING_LOCK = 'Morning lock';

/** The name that the user gave an alarm. */
export const ownLabel = ({ label }: Alarm) => (label.trim() && label !== 'Alarm' ? label : undefined);

function alarmItem(alarm: Alarm, modeName: ModeName): RoutineItem {
  const { id, hour, minute, enabled, modeId } = alarm;
  const name = ownLabel(alarm);
  // One that locks nothing is no lock.
  const locks = modeId !== undefined && modeName(modeId) !== undefined;
  const title = name && (locks || name !== MORNING_LOCK) ? name : WAKE_UP;
  return { kind: 'alarm', key: `a-${id}`, minutes: hour * 60 + minute, title, enabled, alarm };
}

function windowItem(schedule: LockSchedule, modeName: ModeName): RoutineItem {
  const { id, name, modeId, startMinutes, enabled } = schedule;
  const title = name?.trim() || modeName(modeId) || 'Focus';
  return { kind: 'window', key: `w-${id}`, minutes: startMinutes, title, enabled, schedule };
}

/** Alarms and routines as one list, in the order of the day. */
export const routines = (alarms: Alarm[], schedules: LockSchedule[], modeName: ModeName): RoutineItem[] =>
  [
    ...alarms.map((alarm) => alarmItem(alarm, modeName)),
    ...schedules.map((schedule) => windowItem(schedule, modeName)),
  ].sort((a, b) => a.minutes - b.minutes);

/** Until when a routine locks that "ends on Block tap": "until you tap your Block". */
export const tapEnd = (hasBlock?: boolean) => (hasBlock ? 'you tap your Block' : 'you end it');

/** A row's second line: its days, then how it ends. One that locks now goes on as it began, whatever is changed. */
export function routineSub(
  item: RoutineItem,
  modeName: ModeName,
  { lock, hasBlock }: { lock?: Pick<LockState, 'endsAt'>; hasBlock?: boolean } = {},
): string {
  if (item.kind === 'alarm') {
    const { repeatDays, modeId } = item.alarm;
    const mode = modeId && modeName(modeId);
    return dotted(alarmDays(repeatDays), mode ? `then ${mode}` : hasBlock && 'stops on your Block');
  }
  const { name, modeId, days, endMinutes, endsOnTap } = item.schedule;
  const mode = name?.trim() && modeName(modeId);
  const end = endsOnTap ? tapEnd(hasBlock) : minuteLabel(endMinutes);
  const until = lock ? `on now until ${lock.endsAt ? clockLabel(lock.endsAt) : end}` : `until ${end}`;
  return dotted(daysLabel(days), mode, until);
}

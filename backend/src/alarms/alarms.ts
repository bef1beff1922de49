import {
  type Alarm,
  AlarmSchema,
  type AlarmSettings,
  AlarmSettingsSchema,
  clamp,
  MAX_SNOOZE_WINDOW_SEC,
  MIN_SNOOZE_WINDOW_SEC,
  type UpsertAlarmRequest,
} from '@brovik/shared';
import { kind } from '../store/records';

export const ALARMS = kind('alarms', AlarmSettingsSchema);

/** The alarm as the request has it: what the request leaves out is at its default, not at its old value. */
export function alarmFrom(
  request: UpsertAlarmRequest & { id: string },
  old: Alarm | undefined,
  time: string,
) {
  const { snoozeWindowSec } = request;
  return AlarmSchema.parse({
    ...request,
    snoozeWindowSec: snoozeWindowSec
      ? clamp(snoozeWindowSec, MIN_SNOOZE_WINDOW_SEC, MAX_SNOOZE_WINDOW_SEC)
      : undefined,
    createdAt: old?.createdAt ?? time,
    updatedAt: time,
  });
}

/** The list with the alarm in its old place, or at the end. */
export const withAlarm = (alarms: AlarmSettings['alarms'], alarm: Alarm): Alarm[] =>
  alarms.some(({ id }) => id === alarm.id)
    ? alarms.map((each) => (each.id === alarm.id ? alarm : each))
    : [...alarms, alarm];

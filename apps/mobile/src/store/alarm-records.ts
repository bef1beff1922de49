import type { AlarmSettings } from '@brovik/shared';

import { removeStored, writeStored } from './device-storage';
import { takeRecords } from './state';

export const ALARM_TAG = 'brovik.alarmTag';

/** Remembers which Block stops the alarm, for a morning without a connection. */
export const rememberAlarmTag = (tagId?: string) =>
  tagId ? writeStored(ALARM_TAG, tagId) : removeStored(ALARM_TAG);

/** Takes over the account's alarms together with their Block. */
export async function takeAlarmSettings({ settings }: { settings: AlarmSettings }) {
  takeRecords({ alarmSettings: settings });
  await rememberAlarmTag(settings.tagId);
}

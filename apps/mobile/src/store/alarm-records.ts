import type { AlarmSettings } from '@brovik/shared';

import { api } from '@/api/account';

import { makeExchange } from './exchange';
import { copyFor, storedTextFor } from './owner';
import { takeRecords } from './state';

export const alarmTagRecord = storedTextFor('account', 'brovik.alarmTag');

/** Remembers which Block stops the alarm, for a morning without a connection. */
export const rememberAlarmTag = (tagId?: string) =>
  tagId ? alarmTagRecord.write(tagId) : alarmTagRecord.remove();

/** A phone that starts without a connection knows by it what follows its alarm. */
export const alarmsCopy = copyFor<AlarmSettings>('brovik.alarms');

/** The account's alarms, and with them the Block that stops them. */
const exchange = makeExchange(({ settings }: { settings: AlarmSettings }) => {
  takeRecords({ alarmSettings: settings });
  void alarmsCopy.write(settings);
  void rememberAlarmTag(settings.tagId);
});

export const readAlarms = () => exchange.read(api.getAlarm);
export const changeAlarms = exchange.change;

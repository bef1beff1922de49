import type { Alarm, UpsertAlarmRequest } from '@brovik/shared';

import { api } from '@/api/account';
import { apiErrorMessage, isRefusal } from '@/api/req';

import { type ActionResult, failed } from './action-result';
import { alarmTagRecord, changeAlarms, readAlarms, rememberAlarmTag } from './alarm-records';
import { alarmRequest, rearmAlarms as rearm, scheduleNative } from './alarm-schedule';
import { queueAlarmStop, sendAlarmStops } from './alarm-stops';
import { refreshLock } from './lock';
import { appState, whenSignedIn } from './state';

/** Answers whether the account's alarms could be read. */
export async function refreshAlarm(): Promise<boolean> {
  if (!(await whenSignedIn())) return false;
  let read = false;
  try {
    await readAlarms();
    read = true;
    void sendAlarmStops();
    await rearmAlarms();
  } catch (error) {
    console.warn('[store] refreshAlarm failed:', error);
  }
  return read;
}

/** An alarm is saved whole, and another device may have moved it since the list was read: then it has yet to ring. */
async function switchOff({ id, updatedAt }: Alarm) {
  const newest = (await readAlarms()).settings.alarms.find((alarm) => alarm.id === id);
  if (newest?.updatedAt === updatedAt) await upsertAlarm({ ...alarmRequest(newest), enabled: false });
  else if (newest) scheduleNative(newest);
}

export const rearmAlarms = () =>
  rearm(appState.getState().alarmSettings?.alarms ?? [], (alarm) =>
    switchOff(alarm).catch((error) => console.warn('[store] switching the alarm off failed:', error)),
  );

export const upsertAlarm = async (request: UpsertAlarmRequest): Promise<Alarm> =>
  (await changeAlarms(() => api.upsertAlarm(request))).alarm;

export async function deleteAlarm(alarmId: string) {
  await changeAlarms(() => api.deleteAlarm(alarmId));
}

/**
 * Stops an alarm with a Block. The phone decides, and the backend hears of it afterwards. It is asked first only about
 * a Block that the phone doesn't know, such as one paired on another device; without an answer, a phone that knows of
 * no Block takes any.
 */
export async function dismissAlarm(alarmId: string, tagId: string): Promise<ActionResult> {
  const stop = { alarmId, tagId, stoppedAt: new Date().toISOString() };
  const { userId, lockSettings } = appState.getState();
  const known = [await alarmTagRecord.read(), lockSettings?.tagId].filter(Boolean);
  if (userId && !known.includes(tagId)) {
    try {
      await api.dismissAlarm(alarmId, tagId);
      await rememberAlarmTag(tagId);
      void refreshLock();
      return { ok: true };
    } catch (error) {
      if (isRefusal(error) || known.length > 0)
        return { ok: false, error: apiErrorMessage(error, 'Tap your paired tag to turn it off.') };
    }
  }
  await queueAlarmStop(stop);
  void sendAlarmStops().then(refreshLock);
  return { ok: true };
}

export async function emergencyStopAlarm(alarmId: string): Promise<ActionResult> {
  try {
    const { ok, error } = await api.emergencyStopAlarm(alarmId);
    void refreshLock();
    return { ok, error };
  } catch (error) {
    return failed(error, 'Please try again.');
  }
}

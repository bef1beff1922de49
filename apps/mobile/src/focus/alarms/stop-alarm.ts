import { AlarmNative } from '@/native/alarm-native';
import { alarmStopped, beginLockIn, markAlarmStopped, useStore } from '@/store';
import { haptic } from '@/ui';

import { holdSiren, stopSiren } from './sound/siren';

/** The alarm as the account has it, or nothing while its alarms are not read. */
export const findAlarm = (alarmId?: string) =>
  useStore.getState().alarmSettings?.alarms.find(({ id }) => id === alarmId);

/** An alarm that has been stopped ends quietly on the phone, whatever fails on the way. */
const tried = (step: () => Promise<unknown>) => step().catch((error) => console.warn('[alarm]', error));

/**
 * Stops an alarm with the Block that was read. Answers the reason when the Block is refused; the alarm then goes on.
 * The lock-in that follows it begins meanwhile: whoever is up waits for no backend.
 */
export async function stopWithBlock(alarmId: string, token: string): Promise<string | undefined> {
  const { dismissAlarm, rearmAlarms } = useStore.getState();
  const modeId = findAlarm(alarmId)?.modeId;
  const stoppedAt = new Date().toISOString();
  const { ok, error } = await dismissAlarm(alarmId, token);
  // Another tag may have been read before, and the right one since.
  if (alarmStopped(alarmId)) return undefined;
  if (!ok) return error || 'Tap the Block paired with your account.';

  markAlarmStopped(alarmId);
  haptic.rigid();
  stopSiren();
  await AlarmNative.unlockVolume(true);
  await tried(() => AlarmNative.cancelAlarm(alarmId));
  void tried(rearmAlarms);
  void tried(() => lockAfter(alarmId, modeId, token, stoppedAt));
  haptic.success();
  return undefined;
}

/** Starts the lock-in that an alarm is set to be followed by. */
async function lockAfter(alarmId: string, modeBefore: string | undefined, tagId: string, startedAt: string) {
  const { refreshAlarm, refreshLock } = useStore.getState();
  if (!modeBefore) await refreshAlarm();
  const modeId = modeBefore ?? findAlarm(alarmId)?.modeId;
  if (!modeId) return;
  await beginLockIn({ modeId, tagId, startedAt });
  await refreshLock();
}

/** Quiets the alarm, or lets it sound again. */
export function hushAlarm(on: boolean) {
  void AlarmNative.hush(on);
  holdSiren(on);
}

/** Stops an alarm for one of the account's emergency unlocks. Answers the reason when that fails. */
export async function stopInEmergency(alarmId: string): Promise<string | undefined> {
  const { emergencyStopAlarm, rearmAlarms, userId } = useStore.getState();
  // The account may have been deleted while its alarm rings: then there is none to ask.
  const { ok, error } = userId ? await emergencyStopAlarm(alarmId) : { ok: true };
  if (!ok) {
    hushAlarm(false);
    return error || 'Please try again.';
  }
  markAlarmStopped(alarmId);
  stopSiren();
  await tried(() => AlarmNative.cancelAlarm(alarmId));
  await AlarmNative.unlockVolume(true);
  haptic.rigid();
  setTimeout(haptic.success, 80);
  void tried(rearmAlarms);
  return undefined;
}

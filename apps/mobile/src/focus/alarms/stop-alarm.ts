import { AlarmNative } from '@/native/alarm-native';
import { markAlarmStopped, useStore } from '@/store';
import { haptic } from '@/ui';

import { holdSiren, stopSiren } from './sound/siren';

/** The alarm as the account has it, or nothing while its alarms are not read. */
export const findAlarm = (alarmId?: string) =>
  useStore.getState().alarmSettings?.alarms.find(({ id }) => id === alarmId);

/** An alarm that has been stopped ends quietly on the phone, whatever fails on the way. */
const tried = (step: () => Promise<unknown>) => step().catch((error) => console.warn('[alarm]', error));

/**
 * Stops an alarm with the Block that was read, then starts the lock-in that follows it. Answers the reason when the
 * Block is refused; the alarm then goes on.
 */
export async function stopWithBlock(alarmId: string, token: string): Promise<string | undefined> {
  const { dismissAlarm, rearmAlarms, refreshAlarm } = useStore.getState();
  const modeBefore = findAlarm(alarmId)?.modeId;
  const { ok, error } = await dismissAlarm(alarmId, token);
  if (!ok) return error || 'Tap the Block paired with your account.';

  markAlarmStopped(alarmId);
  haptic.rigid();
  stopSiren();
  await AlarmNative.unlockVolume(true);
  await tried(() => AlarmNative.cancelAlarm(alarmId));
  await tried(rearmAlarms);
  if (!modeBefore) await refreshAlarm();
  const mode = modeBefore ?? findAlarm(alarmId)?.modeId;
  if (mode) await lockWith(mode, token);
  haptic.success();
  return undefined;
}

async function lockWith(modeId: string, token: string) {
  const { updateLock, pairTag, toggleLock } = useStore.getState();
  await tried(() => updateLock({ activeModeId: modeId }));
  await tried(() => pairTag(token));
  await tried(() => toggleLock(true));
}

/** Quiets the alarm, or lets it sound again. */
export function hushAlarm(on: boolean) {
  void AlarmNative.hush(on);
  holdSiren(on);
}

/** Stops an alarm for one of the account's emergency unlocks. Answers the reason when that fails. */
export async function stopInEmergency(alarmId: string): Promise<string | undefined> {
  const { emergencyStopAlarm, rearmAlarms } = useStore.getState();
  const { ok, error } = await emergencyStopAlarm(alarmId);
  if (!ok) {
    hushAlarm(false);
    return error || 'Check your connection and try again.';
  }
  markAlarmStopped(alarmId);
  stopSiren();
  await tried(() => AlarmNative.cancelAlarm(alarmId));
  await AlarmNative.unlockVolume(true);
  haptic.rigid();
  setTimeout(haptic.success, 80);
  await tried(rearmAlarms);
  return undefined;
}

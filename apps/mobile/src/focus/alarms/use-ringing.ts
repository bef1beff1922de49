import { DEFAULT_SNOOZE_WINDOW_SEC, within } from '@brovik/shared';
import { router } from 'expo-router';
import { useEffect, useState } from 'react';

import { AlarmNative } from '@/native/alarm-native';
import { alarmStopped, clearAlarmStopped, isArmedHere, useStore } from '@/store';
import { haptic } from '@/ui';

import { setSirenRinging, startSiren, stopSiren } from './sound/siren';
import { findAlarm } from './stop-alarm';

const HAPTIC_MS = 1200;
const BACKSTOP_FIRST_MS = 8000;
const BACKSTOP_EVERY_MS = 30_000;
const BACKSTOP_SEC = 60;
/** A link to an alarm that this phone doesn't know holds nobody here for longer while the backend is silent. */
const PATIENCE_MS = 10_000;

const ringingNow = () => AlarmNative.ringingNow().catch(() => null);

/** Whether there is such an alarm: a stray link must not ring, for no Block could stop it. */
async function isAlarmHere(alarmId: string): Promise<boolean> {
  if (findAlarm(alarmId) || (await ringingNow()) === alarmId || (await isArmedHere(alarmId))) return true;
  const read = await within(PATIENCE_MS, useStore.getState().refreshAlarm());
  return read === true && findAlarm(alarmId) !== undefined;
}

/** The alarm that may ring on this screen; without one the screen is left. */
function useAlarmHere(alarmId?: string): string | undefined {
  const [here, setHere] = useState<string>();
  useEffect(() => {
    let open = true;
    const leave = () => {
      if (open) router.dismissTo('/lock');
    };
    const check = async (id: string) => {
      if (!(await isAlarmHere(id))) return leave();
      if (open) setHere(id);
      // It may have been deleted on another device.
      const read = await useStore.getState().refreshAlarm();
      if (read && !findAlarm(id) && (await ringingNow()) !== id) leave();
    };
    if (alarmId) void check(alarmId);
    else leave();
    return () => {
      open = false;
    };
  }, [alarmId]);
  return here;
}

/** Rings for as long as the screen is open. */
function useRing(alarmId?: string) {
  useEffect(() => {
    if (!alarmId) return;
    let open = true;
    const alarm = findAlarm(alarmId);
    void ringingNow().then((sounded) => {
      if (!open) return;
      if (sounded) setSirenRinging(true);
      else void startSiren(alarm?.soundName);
    });
    if (alarm?.hardMode !== false) void AlarmNative.lockVolume(1);
    haptic.warning();
    const repeat = setInterval(haptic.warning, HAPTIC_MS);
    return () => {
      open = false;
      clearInterval(repeat);
      stopSiren();
      void AlarmNative.unlockVolume(true);
    };
  }, [alarmId]);
}

/** Has the phone's alarm service ring on, should the app end before the alarm is stopped. */
function useBackstop(alarmId: string | undefined, snoozeWindowSec: number, soundName: string) {
  useEffect(() => {
    if (!alarmId) return;
    clearAlarmStopped(alarmId);
    let timer: ReturnType<typeof setTimeout>;
    const check = async () => {
      // A stop is remembered for longer than the pause between two checks, so one of them sees it.
      if (alarmStopped(alarmId)) return;
      timer = setTimeout(check, BACKSTOP_EVERY_MS);
      if ((await ringingNow()) !== null || alarmStopped(alarmId)) return;
      await AlarmNative.holdBackstop(alarmId, BACKSTOP_SEC, snoozeWindowSec, soundName).catch((error) =>
        console.warn('[alarm] backstop failed:', error),
      );
    };
    timer = setTimeout(check, BACKSTOP_FIRST_MS);
    return () => clearTimeout(timer);
  }, [alarmId, snoozeWindowSec, soundName]);
}

/** The alarm that rings on this screen; nothing until the account's alarms are read. */
export function useRinging(alarmId?: string) {
  const alarm = useStore(({ alarmSettings }) => alarmSettings?.alarms.find(({ id }) => id === alarmId));
  const here = useAlarmHere(alarmId);
  useRing(here);
  useBackstop(here, alarm?.snoozeWindowSec ?? DEFAULT_SNOOZE_WINDOW_SEC, alarm?.soundName ?? 'siren');
  return alarm;
}

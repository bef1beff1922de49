/*
 * Wraps the native alarm module so that callers needn't check whether it exists or which calls it
 * knows. A missing module or optional call gives a neutral value such as 'unavailable', an empty
 * list or null. Failures are split in two: scheduling, cancelling, snoozing and stopping reject to
 * the caller, while volume, hard mode and hush lose their errors in `swallow`. `AlarmNative` is
 * the shared instance, and the factory takes the module and platform as arguments so that others
 * can be passed in.
 */
import { Platform } from 'react-native';

import { optionalModule } from './optional-module';

export type AlarmToSchedule = {
  alarmId: string;
  fireAtEpochMs: number;
  snoozeWindowSec: number;
  chainLinks: number;
  soundName: string;
  repeatDays: number[];
};

/** What the phone's native alarm service offers. Calls that an older service may lack are optional. */
export type AlarmModule = {
  isSupported(): boolean;
  requestCriticalPermission(): Promise<string>;
  getPermissionStatus(): Promise<string>;
  scheduleAlarm(
    alarmId: string,
    fireAtEpochMs: number,
    snoozeWindowSec: number,
    chainLinks: number,
    soundName: string,
    repeatDays: number[],
  ): Promise<unknown[]>;
  cancelAlarm(alarmId: string): Promise<void>;
  snooze(...values: [unknown, unknown, unknown, unknown]): Promise<void>;
  stopRinging(alarmId: string): Promise<void>;
  getScheduled(): Promise<{ alarmId: string }[]>;
  holdBackstop?(alarmId: string, seconds: number, snoozeWindowSec: number, soundName: string): Promise<void>;
  takeOpened?(): Promise<string | null>;
  ringingNow?(): Promise<string | null>;
  lockVolume?(level: number): Promise<void>;
  unlockVolume?(restore: boolean): Promise<void>;
  setRingingText?(title: string, body: string): Promise<void>;
  setHardMode?(alarmId: string, on: boolean): Promise<void>;
  hush?(on: boolean): Promise<void>;
};

/**
 * Runs the call inside the try, so a native method that throws at once is caught just like a
 * promise that rejects. A missing method gives undefined, which is awaited without effect.
 */
const swallow = async (call: () => Promise<void> | undefined) => {
  try {
    await call();
  } catch {
    // The alarm rings all the same.
  }
};

/** The one way to the phone's alarm service. Without one, each member gives its neutral answer. */
export function createAlarmNative(native: AlarmModule | undefined, platform: string = Platform.OS) {
  return {
    isSupported() {
      try {
        return native?.isSupported() ?? false;
      } catch {
        return false;
      }
    },
    platform,
    requestCriticalPermission: async () => (await native?.requestCriticalPermission()) ?? 'unavailable',
    getPermissionStatus: async () => (await native?.getPermissionStatus()) ?? 'unavailable',

    // Spreads the object into the positional arguments of the native call. The order must match
    // `AlarmModule.scheduleAlarm`: swapping two neighbouring numbers, such as `snoozeWindowSec`
    // and `chainLinks`, would still pass the type check.
    scheduleAlarm: async (alarm: AlarmToSchedule) =>
      (await native?.scheduleAlarm(
        alarm.alarmId,
        alarm.fireAtEpochMs,
        alarm.snoozeWindowSec,
        alarm.chainLinks,
        alarm.soundName,
        alarm.repeatDays,
      )) ?? [],
    cancelAlarm: async (alarmId: string) => native?.cancelAlarm(alarmId),
    getScheduled: async () => (await native?.getScheduled()) ?? [],

    snooze: async (...values: [unknown, unknown, unknown, unknown]) => native?.snooze(...values),
    stopRinging: async (alarmId: string) => native?.stopRinging(alarmId),
    // Both the module and this one call may be absent, hence the two `?.`; either way the answer
    // is null.
    ringingNow: async () => (await native?.ringingNow?.()) ?? null,
    /** The alarm whose notice opened the app. */
    takeOpened: async () => (await native?.takeOpened?.()) ?? null,
    /** Keeps the alarm ringing even if the app ends. */
    holdBackstop: async (alarmId: string, seconds: number, snoozeWindowSec = 30, soundName = 'siren') =>
      native?.holdBackstop?.(alarmId, seconds, snoozeWindowSec, soundName),

    setRingingText: async (title: string, body: string) => native?.setRingingText?.(title, body),
    setHardMode: (alarmId: string, on: boolean) => swallow(() => native?.setHardMode?.(alarmId, on)),
    lockVolume: (level = 1) => swallow(() => native?.lockVolume?.(level)),
    unlockVolume: (restore = true) => swallow(() => native?.unlockVolume?.(restore)),
    hush: (on: boolean) => swallow(() => native?.hush?.(on)),
  };
}

export const AlarmNative = createAlarmNative(optionalModule<AlarmModule>('Alarm'));

import type { Alarm } from '@brovik/shared';
import { router } from 'expo-router';
import { useCallback } from 'react';

import { AlarmNative } from '@/native/alarm-native';
import { alarmRequest, scheduleNative, useStore } from '@/store';

import { ringingHref } from './hrefs';
import { findAlarm } from './stop-alarm';

/** Switches an alarm on or off from a list. One that rings now can only be stopped on the ringing screen. */
export function useAlarmToggle() {
  return useCallback(async (alarm: Alarm, on: boolean) => {
    const ringing = await AlarmNative.ringingNow().catch(() => null);
    if (ringing === alarm.id) return router.navigate(ringingHref(alarm.id));
    // An alarm is saved whole, and another device may have moved or deleted it since the list was read.
    const { refreshAlarm, upsertAlarm } = useStore.getState();
    await refreshAlarm();
    const newest = findAlarm(alarm.id);
    if (!newest) return;
    scheduleNative(await upsertAlarm({ ...alarmRequest(newest), enabled: on }));
  }, []);
}

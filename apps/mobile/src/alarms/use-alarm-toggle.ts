import type { Alarm } from '@brovik/shared';
import { router } from 'expo-router';
import { useCallback } from 'react';

import { AlarmNative } from '@/native/alarm-native';
import { alarmRequest, scheduleNative, useStore } from '@/store';

import { ringingHref } from './hrefs';

/** Switches an alarm on or off from a list. One that rings now can only be stopped on the ringing screen. */
export function useAlarmToggle() {
  return useCallback(async (alarm: Alarm, on: boolean) => {
    const ringing = await AlarmNative.ringingNow().catch(() => null);
    if (ringing === alarm.id) return router.navigate(ringingHref(alarm.id));
    const saved = await useStore.getState().upsertAlarm({ ...alarmRequest(alarm), enabled: on });
    if (saved) scheduleNative(saved);
  }, []);
}

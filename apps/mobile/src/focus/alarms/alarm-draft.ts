import { type Alarm, DEFAULT_SNOOZE_WINDOW_SEC, localFormat, MINUTE_MS } from '@brovik/shared';
import { useEffect, useState } from 'react';

import { alarmRequest, nextFireEpochMs } from '@/store';

import { MORNING_LOCK } from './routine-items';

/** An alarm as the editor has it; the backend gives a new one its id. */
export type AlarmDraft = Omit<Alarm, 'id' | 'createdAt' | 'updatedAt'> & { id?: string };

const newAlarm: AlarmDraft = {
  label: MORNING_LOCK,
  hour: 6,
  minute: 30,
  repeatDays: [1, 2, 3, 4, 5],
  snoozeWindowSec: DEFAULT_SNOOZE_WINDOW_SEC,
  soundName: 'siren',
  enabled: true,
  postToFriends: true,
  hardMode: true,
};

const HOUR_MS = 3_600_000;
const weekday = localFormat({ weekday: 'long' });

/** When the alarm rings next: "Tomorrow · rings in 7 h 42 m". */
export function nextRing({ hour, minute, repeatDays }: AlarmDraft): string {
  const now = new Date();
  const fire = new Date(nextFireEpochMs(hour, minute, repeatDays));
  const left = Math.max(0, fire.getTime() - now.getTime());
  const hours = Math.floor(left / HOUR_MS);
  const minutes = Math.floor((left % HOUR_MS) / MINUTE_MS);

  const isInDays = (days: number) =>
    new Date(now.getFullYear(), now.getMonth(), now.getDate() + days).toDateString() === fire.toDateString();
  const day = isInDays(0) ? 'Today' : isInDays(1) ? 'Tomorrow' : weekday(fire);
  return `${day} · rings in ${hours > 0 ? `${hours} h ` : ''}${minutes} m`;
}

/**
 * The working copy of an alarm, there once the alarms are loaded. It follows the stored alarm for as long as the user
 * has changed nothing.
 */
export function useAlarmDraft(stored: Alarm | undefined, loaded: boolean) {
  const [copy, setCopy] = useState<{ draft: AlarmDraft; baseline: string }>();
  const isChanged = copy !== undefined && JSON.stringify(copy.draft) !== copy.baseline;

  useEffect(() => {
    if (!loaded || isChanged) return;
    setCopy((old) => {
      if (old && !stored) return old;
      const draft = stored ? alarmRequest(stored) : newAlarm;
      const baseline = JSON.stringify(draft);
      return old?.baseline === baseline ? old : { draft, baseline };
    });
  }, [stored, loaded, isChanged]);

  const change = (fields: Partial<AlarmDraft>) =>
    setCopy((old) => old && { ...old, draft: { ...old.draft, ...fields } });
  return { draft: copy?.draft, isChanged, change };
}

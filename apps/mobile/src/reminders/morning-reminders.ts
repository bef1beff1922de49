import { localDay } from '@brovik/shared';
import { useEffect } from 'react';

import { api } from '@/api/account';
import { makeQueue } from '@/api/queue';
import { scanApi } from '@/gym/body/scan-api';
import { useScans } from '@/gym/body/scan-store';
import { gymLifts, useGymData } from '@/gym/data';
import {
  cancelScheduled,
  hasNotificationPermission,
  notificationsAvailable,
  schedule,
} from '@/native/notifications';
import { onForeground } from '@/native/on-foreground';
import { onAccountChange, sameSession, useStore } from '@/store';
import { currentFeatures, notifPrefs, useFeatures, useNotifPrefs } from '@/store/settings';
import { massUnit } from '@/store/units';

import {
  comingDays,
  MOST_REMINDERS,
  morningOf,
  type Reminder,
  type ReminderKind,
  scanReminders,
  weighReminders,
  workoutReminders,
} from './reminders';

const KINDS: readonly ReminderKind[] = ['workout', 'weigh', 'scan'];
const idOf = (kind: ReminderKind, place: number) => `brovik-am-${kind}-${place}`;
const IDS = KINDS.flatMap((kind) => Array.from({ length: MOST_REMINDERS }, (_, place) => idOf(kind, place)));

/** Between two looks when the app is opened again. */
const AGAIN_MS = 30 * 60_000;

async function rebuild() {
  if (!notificationsAvailable()) return;
  await cancelScheduled(IDS);
  if (!useStore.getState().userId || !(await hasNotificationPermission())) return;
  // What is read for one user is never announced to the next.
  const still = sameSession();
  const { morningMin, workoutDay, weighIn, bodyScan } = await notifPrefs();
  const { lifting, weight } = currentFeatures();
  const today = localDay();
  const days = comingDays(today, morningMin, Date.now());
  const remind = async (kind: ReminderKind, on: boolean, read: () => Promise<Reminder[]>) => {
    const reminders = on ? await read() : [];
    if (!still()) return;
    for (const [place, { day, ...reminder }] of reminders.entries())
      await schedule({ ...reminder, id: idOf(kind, place), when: morningOf(day, morningMin) });
  };
  // Each to its end, also when another fails: the next run begins by taking them back.
  await Promise.allSettled([
    remind('workout', workoutDay && lifting, async () => {
      if (!useGymData.getState().loaded) await useGymData.getState().refresh();
      return workoutReminders(days, useGymData.getState().program, gymLifts(), today);
    }),
    remind('weigh', weighIn && weight, async () => {
      const trend = await api.getNutritionTrend(1).catch(() => undefined);
      return weighReminders(days, trend?.days.at(-1), today, massUnit());
    }),
    remind('scan', bodyScan && lifting, async () =>
      scanReminders(days, await scanApi.list().catch(() => [])),
    ),
  ]);
}

const inTurn = makeQueue();

/** Schedules the reminders of the coming mornings anew. It never fails: what couldn't be read is left out. */
export const syncMorningReminders = (): Promise<void> => inTurn(() => rebuild().catch(() => {}));

// They tell a weight: whoever signs out takes them away, and the tabs with them.
onAccountChange((_now, before) => {
  if (before !== null) void syncMorningReminders();
});

/** Keeps the morning reminders true to what decides them. */
export function useMorningReminders() {
  const userId = useStore((state) => state.userId);
  const isWeighed = useStore(({ nutritionDay }) => nutritionDay?.weight?.date === localDay());
  const newestScan = useScans(({ scans }) => scans[0]?.id);
  const { workoutDay, weighIn, bodyScan, morningMin } = useNotifPrefs((store) => store.prefs);
  const { lifting, weight } = useFeatures().features;
  useEffect(() => {
    if (userId) void useNotifPrefs.getState().load();
  }, [userId]);
  useEffect(() => {
    void syncMorningReminders();
  }, [userId, isWeighed, newestScan, workoutDay, weighIn, bodyScan, morningMin, lifting, weight]);
  useEffect(() => {
    let last = Date.now();
    return onForeground(() => {
      if (Date.now() - last < AGAIN_MS) return;
      last = Date.now();
      void syncMorningReminders();
    });
  }, []);
}

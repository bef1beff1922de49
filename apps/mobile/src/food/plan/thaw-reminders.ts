import {
  addDaysIso,
  type DayDate,
  daysBetween,
  MEAL_DAY_LABEL,
  type MealPlan,
  mealFreezerPlan,
  type ThawNight,
} from '@brovik/shared';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { makeQueue } from '@/api/queue';
import { getNotifications, hasNotificationPermission } from '@/native/notifications';
import { notifPrefs } from '@/store/settings';

import { isPrep, joinAnd } from './meals';

const PREFIX = 'brovik-thaw-';
const THAW_HOUR = 20;
/** The evening before the week opens to its last but one. */
const NIGHTS = [-1, 0, 1, 2, 3, 4, 5];

const reminderId = (week: DayDate, night: number) => `${PREFIX}${week}-${night}`;

export function thawAt(weekStart: DayDate, night: number): Date {
  const at = new Date(`${addDaysIso(weekStart, night)}T00:00:00`);
  at.setHours(THAW_HOUR);
  return at;
}

const thawText = ({ days }: ThawNight) =>
  `Move ${joinAnd(days.map((day) => `${MEAL_DAY_LABEL[day]}'s`))} meals to the fridge so they thaw by tomorrow.`;

/** Of this week, and of weeks that it overlaps: another prep day moved them. */
const isStale = (id: string, week: DayDate) =>
  id.startsWith(PREFIX) &&
  Math.abs(daysBetween(week, id.slice(PREFIX.length, PREFIX.length + week.length))) < 7;

async function sync(plan: MealPlan): Promise<boolean> {
  const notifications = getNotifications();
  if (!notifications) return false;
  const granted = await hasNotificationPermission();
  try {
    const scheduled = await notifications.getAllScheduledNotificationsAsync().catch(() => []);
    const stale = scheduled.map(({ identifier }) => identifier).filter((id) => isStale(id, plan.weekStart));
    const own = NIGHTS.map((night) => reminderId(plan.weekStart, night));
    await Promise.allSettled(
      [...new Set([...own, ...stale])].map((id) => notifications.cancelScheduledNotificationAsync(id)),
    );
    if (!granted || !isPrep(plan) || !(await notifPrefs()).thaw) return granted;

    for (const thaw of mealFreezerPlan(plan).thaw) {
      const date = thawAt(plan.weekStart, thaw.night);
      if (date.getTime() <= Date.now()) continue;
      await notifications.scheduleNotificationAsync({
        identifier: reminderId(plan.weekStart, thaw.night),
        content: { title: 'Brovik', body: thawText(thaw), sound: true, data: { route: '/fuel' } },
        trigger: { type: notifications.SchedulableTriggerInputTypes.DATE, date },
      });
    }
  } catch {
    // The next visit of the week sets what is missing.
  }
  return granted;
}

const inTurn = makeQueue();

/** Sets a reminder for each evening on which frozen meals have to thaw; answers whether any can be shown. */
export const syncThawReminders = (plan: MealPlan): Promise<boolean> => inTurn(() => sync(plan));

/** Keeps the reminders of the shown plan; false when the phone shows none. */
export function useThawReminders(plan: MealPlan | null | undefined): boolean | undefined {
  const [isOn, setIsOn] = useState<boolean>();
  useFocusEffect(
    useCallback(() => {
      if (!plan) return;
      let isShown = true;
      void syncThawReminders(plan).then((answer) => isShown && setIsOn(answer));
      return () => {
        isShown = false;
      };
    }, [plan]),
  );
  return isOn;
}

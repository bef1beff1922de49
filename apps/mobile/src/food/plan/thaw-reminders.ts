import {
  addDaysIso,
  type DayDate,
  daysBetween,
  joinAnd,
  MEAL_DAY_LABEL,
  type MealPlan,
  mealFreezerPlan,
  type ThawNight,
} from '@brovik/shared';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { makeQueue } from '@/api/queue';
import {
  cancelScheduled,
  hasNotificationPermission,
  notificationsAvailable,
  schedule,
  scheduledIds,
} from '@/native/notifications';
import { onAccountChange, sameSession } from '@/store';
import { notifPrefs } from '@/store/settings';

import { isPrep } from './meals';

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
  Math.abs(daysBetween(week, id.slice(PREFIX.length, PREFIX.length + week.length))) < 7;

/** The reminders that are set, whichever week's. */
const reminderIds = async () => (await scheduledIds()).filter((id) => id.startsWith(PREFIX));

async function sync(plan: MealPlan): Promise<boolean> {
  if (!notificationsAvailable()) return false;
  const still = sameSession();
  const granted = await hasNotificationPermission();
  const stale = (await reminderIds()).filter((id) => isStale(id, plan.weekStart));
  const own = NIGHTS.map((night) => reminderId(plan.weekStart, night));
  await cancelScheduled([...new Set([...own, ...stale])]);
  if (!granted || !isPrep(plan)) return granted;
  if (!(await notifPrefs()).thaw || !still()) return false;

  for (const thaw of mealFreezerPlan(plan).thaw) {
    const when = thawAt(plan.weekStart, thaw.night);
    if (when.getTime() <= Date.now()) continue;
    const id = reminderId(plan.weekStart, thaw.night);
    await schedule({ id, when, title: 'Brovik', body: thawText(thaw), route: '/fuel' });
  }
  return true;
}

const inTurn = makeQueue();

// Nobody thaws what the user before has cooked.
onAccountChange((_now, before) => {
  if (before !== null) void inTurn(async () => cancelScheduled(await reminderIds()));
});

/** Sets a reminder for each evening on which frozen meals have to thaw; answers whether they will come. */
export const syncThawReminders = (plan: MealPlan): Promise<boolean> => inTurn(() => sync(plan));

/** Keeps the reminders of the shown plan; false when none will come. */
export function useThawReminders(plan: MealPlan | null | undefined): boolean | undefined {
  const [isOn, setIsOn] = useState<boolean | undefined>(notificationsAvailable() ? undefined : false);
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

/*
 * Schedules local notifications for the end of a rest and for the cardio timer, and takes them
 * back. Both kinds go through replace, which cancels the old alerts, makes sure of the permission
 * and only then builds new ones from the user's settings. The ids are fixed, so cancelling needs
 * no record of what was scheduled.
 */
import type { NotificationPrefs } from '@brovik/shared';

import {
  cancelScheduled,
  hasNotificationPermission,
  type LocalNotification,
  notificationsAvailable,
  requestNotificationPermission,
  schedule,
} from '@/native/notifications';
import { notifPrefs } from '@/store/settings';

/** A moment of the cardio timer that is announced. */
export type CardioCue = {
  /** Seconds from now. */
  inSec: number;
  title: string;
  body: string;
};

const REST_SOON = 'brovik-rest-10';
const REST_OVER = 'brovik-rest-0';
const SOON_SEC = 10;
const MAX_CUES = 40;
/**
 * Covers each place a cue can have, so a shorter list also clears what a longer one left.
 */
const CUES = Array.from({ length: MAX_CUES }, (_, place) => `brovik-cardio-${place}`);

let asked = false;

/** Asks once in a run of the app. */
function mayNotify(): Promise<boolean> {
  if (asked) return hasNotificationPermission();
  // Set before the answer is in, so a call made meanwhile doesn't ask a second time.
  asked = true;
  return requestNotificationPermission();
}

/** Puts new alerts in place of those with these ids. */
async function replace(ids: readonly string[], alertsFor: (prefs: NotificationPrefs) => LocalNotification[]) {
  if (!notificationsAvailable()) return;
  // Comes before the permission check, so old alerts go even if no new ones may follow.
  await cancelScheduled(ids);
  if (!(await mayNotify())) return;
  for (const alert of alertsFor(await notifPrefs())) await schedule(alert);
}

/** Announces the end of a rest; `next` says what comes after it. */
export const scheduleRestAlerts = (endsAt: number, next: string): Promise<void> =>
  replace([REST_SOON, REST_OVER], ({ restWarning, restOver }) => {
    // Counted only now, after the waits in replace. With 30 seconds left the warning comes in 20;
    // with 12 or fewer there is none.
    const left = Math.round((endsAt - Date.now()) / 1000);
    const alert = { route: '/gym/live' };
    return [
      ...(left > SOON_SEC + 2 && restWarning
        ? [
            {
              ...alert,
              id: REST_SOON,
              when: left - SOON_SEC,
              title: '10 seconds',
              body: `Get ready: ${next}`,
              isSilent: true,
            },
          ]
        : []),
      ...(left >= 1 && restOver
        ? [{ ...alert, id: REST_OVER, when: left, title: "Rest's over", body: next }]
        : []),
    ];
  });

export const cancelRestAlerts = (): Promise<void> => cancelScheduled([REST_SOON, REST_OVER]);

export const scheduleCardioCues = (cues: readonly CardioCue[]): Promise<void> =>
  replace(CUES, ({ cardioCues }) =>
    cues
      .slice(0, cardioCues ? MAX_CUES : 0)
      .map(({ inSec, ...cue }, place) => ({
        ...cue,
        id: `brovik-cardio-${place}`,
        when: inSec,
        route: '/gym/cardio-run',
      }))
      .filter(({ when }) => when >= 1),
  );

export const cancelCardioCues = (): Promise<void> => cancelScheduled(CUES);

import Constants from 'expo-constants';
import type * as Notifications from 'expo-notifications';

/** The data that a push or a local notification carries. */
export type NotificationData = Record<string, unknown>;

const SHOWN_IN_FRONT = ['squad_activity', 'friend_activity'];

let service: typeof Notifications | null | undefined;

/** The phone's notification service; null in a build without one. */
function getNotifications(): typeof Notifications | null {
  if (service === undefined) {
    try {
      service = require('expo-notifications') as typeof Notifications;
    } catch {
      service = null;
    }
  }
  return service;
}

export const notificationsAvailable = () => getNotifications() !== null;

export async function requestNotificationPermission(): Promise<boolean> {
  const notifications = getNotifications();
  if (!notifications) return false;
  try {
    const now = await notifications.getPermissionsAsync();
    if (now.granted) return true;
    if (!now.canAskAgain && now.status === 'denied') return false;
    const asked = await notifications.requestPermissionsAsync({
      ios: { allowAlert: true, allowBadge: true, allowSound: true, allowCriticalAlerts: true },
    });
    return asked.granted;
  } catch (error) {
    console.warn('[notifications] permission request failed:', error);
    return false;
  }
}

export async function hasNotificationPermission(): Promise<boolean> {
  try {
    return (await getNotifications()?.getPermissionsAsync())?.granted ?? false;
  } catch {
    return false;
  }
}

/** A notification that the phone shows by itself, also while the app is closed. */
export type LocalNotification = {
  /** It takes the place of the one with the same id. */
  id?: string;
  /** The moment, or the seconds until then. */
  when: Date | number;
  title: string;
  body: string;
  /** The screen that it opens. */
  route: string;
  isSilent?: boolean;
  /** It also comes while the phone holds back what can wait. */
  isUrgent?: boolean;
};

/** Answers the notification's id; null when it won't come. */
export async function schedule(notification: LocalNotification): Promise<string | null> {
  const notifications = getNotifications();
  if (!notifications) return null;
  const { id, when, title, body, route, isSilent, isUrgent } = notification;
  const { DATE, TIME_INTERVAL } = notifications.SchedulableTriggerInputTypes;
  try {
    return await notifications.scheduleNotificationAsync({
      identifier: id,
      content: {
        title,
        body,
        data: { route },
        sound: !isSilent,
        ...(isUrgent && { interruptionLevel: 'timeSensitive' }),
      },
      trigger:
        typeof when === 'number'
          ? { type: TIME_INTERVAL, seconds: Math.round(when) }
          : { type: DATE, date: when },
    });
  } catch (error) {
    console.warn('[notifications] scheduling failed:', error);
    return null;
  }
}

/** The ids of the local notifications that have not come yet. */
export async function scheduledIds(): Promise<string[]> {
  try {
    const scheduled = (await getNotifications()?.getAllScheduledNotificationsAsync()) ?? [];
    return scheduled.map(({ identifier }) => identifier);
  } catch {
    return [];
  }
}

/** Takes back local notifications that have not come yet. */
export async function cancelScheduled(ids: readonly string[]) {
  const notifications = getNotifications();
  if (!notifications) return;
  await Promise.all(ids.map((id) => notifications.cancelScheduledNotificationAsync(id).catch(() => {})));
}

/** This phone's push token for the backend; asks for permission when needed. */
export async function getPushToken(): Promise<string | null> {
  const notifications = getNotifications();
  if (!notifications || !(await requestNotificationPermission())) return null;
  try {
    const projectId: string | undefined = Constants.expoConfig?.extra?.eas?.projectId;
    const token = await notifications.getExpoPushTokenAsync(projectId ? { projectId } : {});
    return token.data || null;
  } catch (error) {
    console.warn('[notifications] push token fetch failed:', error);
    return null;
  }
}

/** While the app is in front, only what friends do is announced; everything else stays silent. */
export function showSquadPushesInForeground() {
  getNotifications()?.setNotificationHandler({
    handleNotification: async ({ request }) => {
      const show = SHOWN_IN_FRONT.includes(String(request.content.data?.type));
      return { shouldShowBanner: show, shouldShowList: show, shouldPlaySound: show, shouldSetBadge: false };
    },
  });
}

function listen(kind: string, subscribe: (notifications: typeof Notifications) => { remove(): void }) {
  const notifications = getNotifications();
  try {
    const subscription = notifications && subscribe(notifications);
    return () => subscription?.remove();
  } catch (error) {
    console.warn(`[notifications] ${kind} listener failed:`, error);
    return () => {};
  }
}

/** Calls back each time the user opens a notification, also the one that opened the app before anybody listened. */
export const addNotificationResponseListener = (
  callback: (opened: { identifier: string; data: NotificationData }) => void,
) =>
  listen('response', (notifications) => {
    let last = '';
    const open = ({ notification: { date, request } }: Notifications.NotificationResponse) => {
      const opened = `${date} ${request.identifier}`;
      // Android may tell of the first one both ways.
      if (opened === last) return;
      last = opened;
      notifications.clearLastNotificationResponse();
      callback({ identifier: request.identifier, data: request.content.data ?? {} });
    };
    const subscription = notifications.addNotificationResponseReceivedListener(open);
    const first = notifications.getLastNotificationResponse();
    if (first) open(first);
    return subscription;
  });

/** Calls back each time a notification arrives while the app runs. */
export const addNotificationReceivedListener = (callback: (received: { data: NotificationData }) => void) =>
  listen('received', (notifications) =>
    notifications.addNotificationReceivedListener(({ request }) =>
      callback({ data: request.content.data ?? {} }),
    ),
  );

import { cancelScheduled, requestNotificationPermission, schedule } from '@/native/notifications';

/** Announces the end of a kitchen timer. Answers what cancels it; null when it can't be announced. */
export async function notifyIn(seconds: number, title: string, body: string): Promise<string | null> {
  if (Math.round(seconds) < 1 || !(await requestNotificationPermission())) return null;
  return schedule({ when: seconds, title, body, route: '/fuel/cook', isUrgent: true });
}

export const cancelNotification = (identifier: string | null | undefined): Promise<void> =>
  cancelScheduled(identifier ? [identifier] : []);

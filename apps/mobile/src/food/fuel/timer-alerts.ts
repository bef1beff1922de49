import { cancelScheduled, getNotifications } from '@/native/notifications';

/** Announces the end of a kitchen timer. Answers what cancels it; null when it can't be announced. */
export async function notifyIn(seconds: number, title: string, body: string): Promise<string | null> {
  const notifications = getNotifications();
  const whole = Math.round(seconds);
  if (!notifications || whole < 1) return null;
  try {
    const allowed =
      (await notifications.getPermissionsAsync()).granted ||
      (await notifications.requestPermissionsAsync({ ios: { allowAlert: true, allowSound: true } })).granted;
    if (!allowed) return null;
    return await notifications.scheduleNotificationAsync({
      content: {
        title,
        body,
        sound: true,
        interruptionLevel: 'timeSensitive',
        data: { route: '/fuel/cook' },
      },
      trigger: { type: notifications.SchedulableTriggerInputTypes.TIME_INTERVAL, seconds: whole },
    });
  } catch {
    return null;
  }
}

export const cancelNotification = (identifier: string | null | undefined): Promise<void> =>
  cancelScheduled(identifier ? [identifier] : []);

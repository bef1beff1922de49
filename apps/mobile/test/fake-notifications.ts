import type * as Phone from '../src/native/notifications';

/*
 * The notifications that a phone will show by itself:
 * `vi.mock('@/native/notifications', () => import('../../test/fake-notifications'))`
 */

export const phone = { granted: true, scheduled: new Map<string, Phone.LocalNotification>() };

export const notificationsAvailable: typeof Phone.notificationsAvailable = () => true;
export const hasNotificationPermission: typeof Phone.hasNotificationPermission = async () => phone.granted;
export const schedule: typeof Phone.schedule = async (notification) => {
  const id = notification.id ?? `${phone.scheduled.size}`;
  phone.scheduled.set(id, notification);
  return id;
};
export const scheduledIds: typeof Phone.scheduledIds = async () => [...phone.scheduled.keys()];
export const cancelScheduled: typeof Phone.cancelScheduled = async (ids) => {
  for (const id of ids) phone.scheduled.delete(id);
};

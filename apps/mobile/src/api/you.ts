import {
  type Features,
  type HealthLink,
  type HealthWorkout,
  localDay,
  type NotificationPrefs,
  type Privacy,
  type UpdateFeatures,
  type UpdateNotificationPrefs,
  type UpdatePrivacy,
  type VeravStatus,
  type YouSummary,
} from '@brovik/shared';

import { get, patch, post, query } from './calls';

const base = '/v2/you';

/** The account's own settings, and the figures of the Profile tab. */
export const youApi = {
  getFeatures: () => get<{ features: Features }>(`${base}/features`),
  patchFeatures: (change: UpdateFeatures) => patch<{ features: Features }>(`${base}/features`, change),
  getPrivacy: () => get<{ privacy: Privacy }>(`${base}/privacy`),
  patchPrivacy: (change: UpdatePrivacy) => patch<{ privacy: Privacy }>(`${base}/privacy`, change),
  getNotifications: () => get<{ notifications: NotificationPrefs }>(`${base}/notifications`),
  patchNotifications: (change: UpdateNotificationPrefs) =>
    patch<{ notifications: NotificationPrefs }>(`${base}/notifications`, change),
  /** The figures for today and this month, as the device's calendar has them. */
  summary: () => {
    const now = new Date();
    const since = new Date(now.getFullYear(), now.getMonth(), 1).toISOString();
    return get<YouSummary>(`${base}/summary${query({ today: localDay(now), since })}`);
  },
  verav: () => get<VeravStatus>(`${base}/verav`),
  /** At most 200 workouts a request. */
  importWorkouts: (workouts: HealthWorkout[]) =>
    post<{ imported: number; health: HealthLink }>(`${base}/health/import`, { workouts }),
};

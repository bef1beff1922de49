import type {
  Features,
  HealthLink,
  HealthWorkout,
  NotificationPrefs,
  Privacy,
  UpdateFeatures,
  UpdateNotificationPrefs,
  UpdatePrivacy,
  VeravStatus,
  YouSummary,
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
  /** `today` is a local day, `since` a point in time. */
  summary: (today: string, since: string) => get<YouSummary>(`${base}/summary${query({ today, since })}`),
  verav: () => get<VeravStatus>(`${base}/verav`),
  /** At most 200 workouts a request. */
  importWorkouts: (workouts: HealthWorkout[]) =>
    post<{ imported: number; health: HealthLink }>(`${base}/health/import`, { workouts }),
};

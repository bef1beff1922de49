import {
  type FeaturesResult,
  type HealthWorkout,
  type ImportWorkoutsResult,
  localDay,
  type NotificationPrefsResult,
  type PrivacyResult,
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
  getFeatures: () => get<FeaturesResult>(`${base}/features`),
  patchFeatures: (change: UpdateFeatures) => patch<FeaturesResult>(`${base}/features`, change),
  getPrivacy: () => get<PrivacyResult>(`${base}/privacy`),
  patchPrivacy: (change: UpdatePrivacy) => patch<PrivacyResult>(`${base}/privacy`, change),
  getNotifications: () => get<NotificationPrefsResult>(`${base}/notifications`),
  patchNotifications: (change: UpdateNotificationPrefs) =>
    patch<NotificationPrefsResult>(`${base}/notifications`, change),
  /** The figures for today and this month, as the device's calendar has them. */
  summary: () => {
    const now = new Date();
    const since = new Date(now.getFullYear(), now.getMonth(), 1).toISOString();
    return get<YouSummary>(`${base}/summary${query({ today: localDay(now), since })}`);
  },
  verav: () => get<VeravStatus>(`${base}/verav`),
  /** At most 200 workouts a request. */
  importWorkouts: (workouts: HealthWorkout[]) =>
    post<ImportWorkoutsResult>(`${base}/health/import`, { workouts }),
};

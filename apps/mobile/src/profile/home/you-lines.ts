/*
 * Turns account data into the one-line texts of the profile page. The functions are pure: the
 * caller passes in the stores' values and the current time.
 */
import {
  dotted,
  type Features,
  joinAnd,
  type LockState,
  monthName,
  type Profile,
  type YouSummary,
} from '@brovik/shared';

import { FEATURE_LABEL } from '@/store/settings';

import { foodRows, gymRows } from '../settings/notification-rows';

const NEW_ACCOUNT_MS = 30 * 24 * 60 * 60_000;

/** The user's handle, and since when they are here: not worth saying in the first month. */
export function identityLine(
  handle: string | undefined,
  createdAt: Profile['createdAt'] | undefined,
  now: number,
) {
  // Strictly more than 30 days, so the thirtieth day itself still says nothing. A date that can't
  // be parsed gives NaN, which compares as false and leaves the part out.
  const isOld = createdAt !== undefined && now - Date.parse(createdAt) > NEW_ACCOUNT_MS;
  return dotted(
    handle && `@${handle}`,
    isOld && `Since ${monthName(createdAt)} ${new Date(createdAt).getFullYear()}`,
  );
}

export function devicesLine(summary: YouSummary | undefined, lock: LockState | null) {
  const devices = [
    summary?.health.lastSyncAt && 'Apple Health',
    (summary?.mac.linked || lock?.desktopLinked) && 'Computer',
  ].filter(Boolean);
  // An empty list joins to an empty string, and the row then names examples of what can be
  // connected.
  return devices.join(', ') || 'Apple Watch, Garmin, Whoop, Oura, your computer';
}

export function featuresLine(features: Features) {
  // Goes by the labelled features, not by the keys of the object, so a key without a label isn't
  // counted.
  const on = (Object.keys(FEATURE_LABEL) as (keyof Features)[]).filter((feature) => features[feature]);
  // The lock has no switch among the features.
  return `${on.length} on${features.phoneLock ? ', Focus included' : ''}`;
}

/**
 * "Friends" depends on no feature. The other two appear as soon as their tab has at least one row
 * to offer.
 */
export const notificationsLine = (features: Features) =>
  joinAnd([
    'Friends',
    ...(gymRows(features).length > 0 ? ['gym'] : []),
    ...(foodRows(features).length > 0 ? ['food'] : []),
  ]);

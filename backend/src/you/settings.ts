import {
  FeaturesSchema,
  HealthLinkSchema,
  HealthWorkoutSchema,
  NotificationPrefsSchema,
  type Privacy,
  PrivacySchema,
  YOU_DOC,
} from '@brovik/shared';
import { kind, type Records } from '../store/records';

export const FEATURES = kind(YOU_DOC.features, FeaturesSchema);
export const PRIVACY = kind(YOU_DOC.privacy, PrivacySchema);
export const NOTIFICATIONS = kind(YOU_DOC.notifications, NotificationPrefsSchema);
export const HEALTH = kind(YOU_DOC.health, HealthLinkSchema);
/** Workouts from the phone's health store, by the id that they have there. */
export const HEALTH_WORKOUTS = kind('health-workout', HealthWorkoutSchema);

/** What an account can keep to itself. */
export type Shared = Exclude<keyof Privacy, 'checkins' | 'autoPost'>;

/**
 * Whether friends may see these things of an account. What is done while they may not stays the user's own, also when
 * more is shared later.
 */
export const sharesWithFriends = (records: Records, userId: string, what: Shared) =>
  records.of(userId).get(PRIVACY)?.[what] !== 'me';

import {
  FeaturesSchema,
  HealthLinkSchema,
  HealthWorkoutSchema,
  NotificationPrefsSchema,
  PrivacySchema,
  YOU_DOC,
} from '@brovik/shared';
import { kind } from '../store/records';

export const FEATURES = kind(YOU_DOC.features, FeaturesSchema);
export const PRIVACY = kind(YOU_DOC.privacy, PrivacySchema);
export const NOTIFICATIONS = kind(YOU_DOC.notifications, NotificationPrefsSchema);
export const HEALTH = kind(YOU_DOC.health, HealthLinkSchema);
/** Workouts from the phone's health store, by the id that they have there. */
export const HEALTH_WORKOUTS = kind('health-workout', HealthWorkoutSchema);

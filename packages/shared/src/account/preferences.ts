import * as z from 'zod';
import { changesOf } from '../schemas';
import { ScanShareSchema } from '../workouts/scan-share';
import {
  DEFAULT_FEATURES,
  DEFAULT_NOTIFICATION_PREFS,
  DEFAULT_NOTIFICATIONS,
  DEFAULT_PRIVACY,
} from './preference-defaults';

/** Where the backend keeps each of these records, one document a user. */
export const YOU_DOC = {
  features: 'V2#FEATURES',
  privacy: 'V2#PRIVACY',
  notifications: 'V2#NOTIFS',
  health: 'V2#HEALTH',
} as const;

/** A switch for each name, as it stands until it is changed. */
const switches = <Name extends string>(defaults: Record<Name, boolean>) =>
  Object.fromEntries(
    Object.entries<boolean>(defaults).map(([name, value]) => [name, z.boolean().default(value)]),
  ) as Record<Name, z.ZodDefault<z.ZodBoolean>>;

export const FeaturesSchema = z.object({
  ...switches(DEFAULT_FEATURES),
  /** Meal prep was switched by hand, or has switched itself on: on no device does it do so again. */
  mealPrepLaunched: z.boolean().optional(),
});
export type FeatureName = keyof typeof DEFAULT_FEATURES;
export type Features = z.infer<typeof FeaturesSchema>;
export const UpdateFeaturesSchema = changesOf(FeaturesSchema);
export type UpdateFeatures = z.infer<typeof UpdateFeaturesSchema>;

export const VisibilitySchema = z.enum(['friends', 'groups', 'me']);
export type Visibility = z.infer<typeof VisibilitySchema>;

/** Who sees each kind of post. */
export const PrivacySchema = z.object({
  workouts: VisibilitySchema.default(DEFAULT_PRIVACY.workouts),
  lockIns: VisibilitySchema.default(DEFAULT_PRIVACY.lockIns),
  cardio: VisibilitySchema.default(DEFAULT_PRIVACY.cardio),
  meals: VisibilitySchema.default(DEFAULT_PRIVACY.meals),
  tasks: VisibilitySchema.default(DEFAULT_PRIVACY.tasks),
  screenTime: VisibilitySchema.default(DEFAULT_PRIVACY.screenTime),
  /** How a new body check-in starts out shared. */
  checkins: ScanShareSchema.default(DEFAULT_PRIVACY.checkins),
  /** Finished workouts post by themselves. */
  autoPost: z.boolean().default(DEFAULT_PRIVACY.autoPost),
});
export type Privacy = z.infer<typeof PrivacySchema>;
export const UpdatePrivacySchema = changesOf(PrivacySchema);
export type UpdatePrivacy = z.infer<typeof UpdatePrivacySchema>;

export const NotificationPrefsSchema = z.object({
  ...switches(DEFAULT_NOTIFICATIONS),
  /** Minute of the local day at which the morning reminders come: 04:00 to 12:00. */
  morningMin: z
    .int()
    .min(4 * 60)
    .max(12 * 60)
    .default(DEFAULT_NOTIFICATION_PREFS.morningMin),
});
export type NotificationPrefs = z.infer<typeof NotificationPrefsSchema>;
export const UpdateNotificationPrefsSchema = changesOf(NotificationPrefsSchema);
export type UpdateNotificationPrefs = z.infer<typeof UpdateNotificationPrefsSchema>;

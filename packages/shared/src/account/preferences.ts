import * as z from 'zod';
import { changesOf } from '../schemas';
import { ScanShareSchema } from '../workouts/scan-share';

/** Where the backend keeps each of these records, one document a user. */
export const YOU_DOC = {
  features: 'V2#FEATURES',
  privacy: 'V2#PRIVACY',
  notifications: 'V2#NOTIFS',
  health: 'V2#HEALTH',
} as const;

const on = z.boolean().default(true);
const off = z.boolean().default(false);

export const FeaturesSchema = z.object({
  lifting: on,
  running: on,
  cycling: off,
  walking: on,
  swimming: off,
  classes: off,
  phoneLock: on,
  calories: on,
  mealPrep: on,
  water: on,
  weight: on,
});
export type Features = z.infer<typeof FeaturesSchema>;
export const DEFAULT_FEATURES = FeaturesSchema.parse({});
export const UpdateFeaturesSchema = changesOf(FeaturesSchema);
export type UpdateFeatures = z.infer<typeof UpdateFeaturesSchema>;

export const VisibilitySchema = z.enum(['friends', 'groups', 'me']);
export type Visibility = z.infer<typeof VisibilitySchema>;

const forFriends = VisibilitySchema.default('friends');

/** Who sees each kind of post. */
export const PrivacySchema = z.object({
  workouts: forFriends,
  lockIns: forFriends,
  cardio: forFriends,
  meals: forFriends,
  tasks: forFriends,
  screenTime: forFriends,
  /** How a new body check-in starts out shared. */
  checkins: ScanShareSchema.default('private'),
  /** Finished workouts post by themselves. */
  autoPost: on,
});
export type Privacy = z.infer<typeof PrivacySchema>;
export const DEFAULT_PRIVACY = PrivacySchema.parse({});
export const UpdatePrivacySchema = changesOf(PrivacySchema);
export type UpdatePrivacy = z.infer<typeof UpdatePrivacySchema>;

export const NotificationPrefsSchema = z.object({
  friendActivity: on,
  reactions: on,
  friendRequests: on,
  squadInvites: on,
  workoutDay: on,
  bodyScan: on,
  restWarning: on,
  restOver: on,
  cardioCues: on,
  weighIn: on,
  weeklyCheckin: on,
  thaw: on,
  lockInPings: on,
  water: off,
  /** Minute of the local day at which the morning reminders come: 04:00 to 12:00. */
  morningMin: z
    .int()
    .min(4 * 60)
    .max(12 * 60)
    .default(7 * 60 + 30),
});
export type NotificationPrefs = z.infer<typeof NotificationPrefsSchema>;
export const DEFAULT_NOTIFICATION_PREFS = NotificationPrefsSchema.parse({});
export const UpdateNotificationPrefsSchema = changesOf(NotificationPrefsSchema);
export type UpdateNotificationPrefs = z.infer<typeof UpdateNotificationPrefsSchema>;

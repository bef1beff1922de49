import type { Channel } from '../coach/coach-records';
import type { Features, NotificationPrefs, Privacy } from './preferences';
import type { Profile } from './profile';
import type { HealthLink } from './you';

/** `smsNumber`: where the coach can be reached by text message. */
export type MeResult = { profile: Profile; channel?: Channel; smsNumber?: string };
export type ProfileResult = { profile: Profile };
export type ChannelResult = { channel: Channel };

/**
 * Stands beside the sentence of a refused session whose account was deleted: nothing of it is to stay on any device.
 */
export type AccountDeleted = { deletedAccount: string };

/** `ticket`: with it the device can ask what was deleted, also once its user has signed out. */
export type DeviceLinkResult = { ticket: string };

/** `deleted`: those of the check-ins and workouts that were asked after. */
export type DeletedResult = Partial<AccountDeleted> & { deleted?: string[] };

/** A media path. */
export type AvatarResult = { avatar: string | null };

export type FeaturesResult = { features: Features };
export type PrivacyResult = { privacy: Privacy };
export type NotificationPrefsResult = { notifications: NotificationPrefs };

/** `imported`: workouts that weren't there before. */
export type ImportWorkoutsResult = { imported: number; health: HealthLink };

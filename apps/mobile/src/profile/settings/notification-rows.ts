/*
 * Defines the notification switches and picks those that fit the features that are on. The gym and
 * food functions return rows in display order, and their length also tells the profile page
 * whether to name that tab. The friends' rows depend on no feature.
 */
import type { Features, NotificationPrefs } from '@brovik/shared';

import type { IconName } from '@/ui';

/** A notification's switch. "logReminders" belongs to the nutrition settings, all others to the preferences. */
export type NotificationRow = {
  /**
   * Taken from the preferences' own keys, so a misspelt or removed key fails to compile.
   * `morningMin` is left out and can't have a row here.
   */
  key: Exclude<keyof NotificationPrefs, 'morningMin'> | 'logReminders';
  icon: IconName;
  label: string;
  sub?: string;
};

export const FRIENDS: NotificationRow[] = [
  {
    key: 'friendActivity',
    icon: 'users',
    label: "Friends' activity",
    sub: 'A friend works out, locks in or sets a PR',
  },
  { key: 'lockInPings', icon: 'bell', label: 'Pings from friends', sub: 'A friend pushes you to lock in' },
  { key: 'reactions', icon: 'comment', label: 'Bumps and comments', sub: 'On your posts' },
  { key: 'friendRequests', icon: 'userPlus', label: 'Friend requests' },
  { key: 'squadInvites', icon: 'users', label: 'Squad invites', sub: 'Someone invites you to a squad' },
];

/**
 * These come and go together with lifting, which is why they form one list. Their order is the
 * order of the rows.
 */
const LIFTING: NotificationRow[] = [
  { key: 'workoutDay', icon: 'dumbbell', label: 'Workout day', sub: "In the morning: today's workout" },
  { key: 'bodyScan', icon: 'scan', label: 'Body scan', sub: 'When your last check-in is a week old' },
  {
    key: 'restWarning',
    icon: 'timer',
    label: '10 seconds left',
    sub: 'Before rest ends, during a workout',
  },
  { key: 'restOver', icon: 'timer', label: "Rest's over", sub: 'When rest ends, during a workout' },
];
/**
 * A list of one, so that it can be spread like the lifting rows. Several cardio features being on
 * still gives the row once.
 */
const CARDIO: NotificationRow[] = [
  { key: 'cardioCues', icon: 'activity', label: 'Cardio timer', sub: 'Each stage of a cardio timer' },
];
/**
 * The food rows are single objects, unlike the gym lists, since each has a condition of its own.
 */
const WEIGHT: NotificationRow = {
  key: 'weighIn',
  icon: 'weight',
  label: 'Morning weigh-in',
  sub: 'Before you eat',
};
const LOGGING: NotificationRow = {
  key: 'logReminders',
  icon: 'utensils',
  label: 'Log reminders',
  sub: 'Nothing logged yet, or low on protein',
};
const WATER: NotificationRow = {
  key: 'water',
  icon: 'droplet',
  label: 'Water',
  sub: "When you're behind your goal",
};
const CHECKIN: NotificationRow = {
  key: 'weeklyCheckin',
  icon: 'check',
  label: 'Weekly check-in',
  sub: 'Once a week, at 8 am',
};
const THAW: NotificationRow = {
  key: 'thaw',
  icon: 'chef',
  label: 'Thaw reminders',
  sub: 'The night before a frozen meal',
};

/** What the Gym tab can tell, by the features that are on. Classes have no timer. */
export const gymRows = ({ lifting, running, cycling, walking, swimming }: Features) => [
  ...(lifting ? LIFTING : []),
  ...(running || cycling || walking || swimming ? CARDIO : []),
];

/**
 * With weight and calories on, the result is `weighIn`, `logReminders` and `weeklyCheckin`, in
 * this order. With none of the four on it must be empty, or the profile page would name food.
 */
export const foodRows = ({ weight, calories, water, mealPrep }: Features) => [
  ...(weight ? [WEIGHT] : []),
  ...(calories ? [LOGGING] : []),
  ...(water ? [WATER] : []),
  // It reads both.
  ...(calories && weight ? [CHECKIN] : []),
  ...(mealPrep ? [THAW] : []),
];

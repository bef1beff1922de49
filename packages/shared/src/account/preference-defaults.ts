// Apart from the schemas: the app's first screen needs these, and none of those.

type Switches<Name extends string> = Record<Name, boolean>;
/**
 * Returns its argument as it is; the call only checks that each value is a boolean and keeps the
 * names in the type.
 */
const switches = <Name extends string>(values: Switches<Name>) => values;

/**
 * The schema and the type of the feature names are built from these keys, so a new key extends
 * both.
 */
export const DEFAULT_FEATURES = switches({
  lifting: true,
  running: true,
  cycling: false,
  walking: true,
  swimming: false,
  classes: false,
  phoneLock: true,
  calories: true,
  mealPrep: true,
  water: true,
  weight: true,
});

/**
 * The literal types are needed, since the schemas take only certain words as defaults and not just
 * any string.
 */
export const DEFAULT_PRIVACY = {
  workouts: 'friends',
  lockIns: 'friends',
  cardio: 'friends',
  meals: 'friends',
  tasks: 'friends',
  screenTime: 'friends',
  checkins: 'private',
  autoPost: true,
} as const;

/**
 * Only booleans belong here, because each entry becomes a switch in the schema.
 */
export const DEFAULT_NOTIFICATIONS = switches({
  friendActivity: true,
  reactions: true,
  friendRequests: true,
  squadInvites: true,
  workoutDay: true,
  bodyScan: true,
  restWarning: true,
  restOver: true,
  cardioCues: true,
  weighIn: true,
  weeklyCheckin: true,
  thaw: true,
  lockInPings: true,
  water: false,
});

/**
 * Minute 450 of the day, which is 07:30.
 */
export const DEFAULT_NOTIFICATION_PREFS = { ...DEFAULT_NOTIFICATIONS, morningMin: 7 * 60 + 30 };

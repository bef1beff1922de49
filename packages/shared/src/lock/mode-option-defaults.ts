/** Apart from the schema: the app's first screen needs these, and not that. */
export const DEFAULT_LOCK_MODE_OPTIONS = {
  breaksPerDay: 2,
  strict: false,
  liveActivity: true,
  postToSquad: true,
};

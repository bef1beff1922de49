/** The questions of the setup, each a screen of its own. */
export const SETUP_STEPS = [
  'zip',
  'store',
  'how',
  'meals',
  'budget',
  'goals',
  'kitchen',
  'time',
  'diet',
  'dislikes',
  'frozen',
] as const;
export type SetupStep = (typeof SETUP_STEPS)[number];

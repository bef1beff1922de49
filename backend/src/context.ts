import type { App } from './http/app';
import type { Tokens } from './session/tokens';
import type { Settings } from './settings';
import type { Names } from './store/names';
import type { Records } from './store/records';

/** What a feature works with. */
export interface Context {
  app: App;
  records: Records;
  names: Names;
  tokens: Tokens;
  settings: Settings;
  /** Milliseconds since 1970. */
  now: () => number;
}

/** Adds the routes of one feature. */
export type Feature = (context: Context) => void;

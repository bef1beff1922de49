import { optionalModule } from './optional-module';

/** The code that a phone's app runs: what it was built with, or an update that it has loaded since. */
export type AppUpdate = {
  runtimeVersion?: string;
  channel?: string;
  updateId?: string;
  /** Runs what it was built with. */
  isEmbeddedLaunch?: boolean;
  /** When the update was made: ISO time. */
  commitTime?: string;
};

/** Nothing in a build that doesn't update itself over the air. */
export const appUpdate = (): AppUpdate => optionalModule<AppUpdate>('ExpoUpdates') ?? {};

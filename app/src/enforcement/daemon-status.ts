import type { LockSettings, LockState } from '@brovik/shared';

/** The system service's status file, written whole after every poll. */
export interface DaemonStatus {
  /** With an error beside it: the lock as it was last known. */
  state?: LockState;
  settings?: LockSettings;
  /** The lock decision; absent when the answer had no settings. */
  locked?: boolean;
  /** The hosts file could not be brought into line with it. */
  hostsRefused?: true;
  /** The status comes from a service that could read its config. */
  managed?: true;
  /** A sentence for the user. */
  error?: string;
  /** The session was refused three times in a row. */
  needsRelink?: boolean;
  /** The service has ended. */
  stopped?: true;
  heartbeat: string;
  pid: number;
}

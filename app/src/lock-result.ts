import type { LockSettings, LockState } from '@brovik/shared';

/** One answer of the lock poll, or of a command that answers with the lock. */
export interface LockPollResult {
  state?: LockState | null;
  settings?: LockSettings;
  /** A sentence for the user. */
  error?: string;
  /** The backend refused the session. */
  unauthorized?: true;
  /** The system service saw the session refused again and again. */
  needsRelink?: boolean;
}

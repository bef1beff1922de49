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

/** The lock-in was started by hand and ends when the user says, without the Block. */
export const endsAnytime = ({ state, settings }: LockPollResult) =>
  !!state?.manualLock && !state.routineId && !!settings?.manualLockAnytime;

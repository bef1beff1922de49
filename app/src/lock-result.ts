/** The fields of the account's lock that the companion reads. */
export interface LockState {
  enabled: boolean;
  shouldLock: boolean;
  manualLock: boolean;
  reason: string;
  emergencyUnlocksRemaining: number;
  activeUnlockUntil?: string;
  activeModeId?: string;
  lockedSince?: string;
  endsAt?: string;
  routineId?: string;
}

export interface LockSettings {
  syncDesktop: boolean;
  manualLockAnytime?: boolean;
  manualLockTitle?: string;
  manualLockPausedAt?: string;
  manualLockPauses?: { at: string; sec: number }[];
  macTimelapse?: { screen: boolean; camera: boolean };
}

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

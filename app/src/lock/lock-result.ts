import { type LockMode, type LockResult, type LockSettings, type LockState, tlKeyOf } from '@brovik/shared';
import type { Blocking } from '../enforcement/blocking';
import type { Filming } from '../timelapse/film';

/** One answer of the lock poll, or of a command that answers with the lock. */
export interface LockPollResult {
  state?: LockState | null;
  settings?: LockSettings;
  /** A sentence for the user. With a state beside it: the lock as it was last known. */
  error?: string;
  /** While nobody answers: the lock that held when last somebody did. */
  lastLock?: LockResult;
  /** The backend refused the session. */
  unauthorized?: true;
  /** The system service saw the session refused again and again. */
  needsRelink?: boolean;
  /** What this computer does about it. Every result has it that has passed the current lock. */
  blocking?: Blocking;
  /** So does what its recorder does. */
  filming?: Filming;
  /** How far the clock that dates the lock is ahead of this computer's. */
  aheadMs?: number;
}

/** The time on the clock that dates the lock. */
export const timeOf = (result: LockPollResult | null) => Date.now() + (result?.aheadMs ?? 0);

/** The computer has to be linked anew. */
export const isRefused = ({ unauthorized, needsRelink }: LockPollResult) => !!unauthorized || !!needsRelink;

/** Nothing was heard of the lock yet, since the app was started or the computer was linked. */
export const isUnheard = ({ error, state }: LockPollResult) => !error && !state;

/** What a linked computer says of its account, which it knows by an id alone. */
export function accountText(result: LockPollResult) {
  if (isRefused(result)) return 'No longer synced with your account';
  if (isUnheard(result)) return 'Linked to your account';
  return result.error ? 'Syncs again once Brovik answers' : 'Synced with your account';
}

/** No word of the lock came. An unlinked computer has a state: none. */
export const isOutage = (result: LockPollResult) =>
  !!result.error && result.state === undefined && !isRefused(result);

/** Nobody answers; the lock may still be known. */
export const isFailing = (result: LockPollResult) => isOutage(result) || !!(result.error && result.state);

export const STAY_CLOSED = "Brovik doesn't answer. The sites stay closed until it does.";
/** Without a connection nobody can tell that a lock is over which names no end. */
export const isStuck = ({ error, state }: LockPollResult) => !!error && !!state?.shouldLock && !state.endsAt;

/** The lock-in was started by hand and ends when the user says, without the Block. */
export const endsAnytime = ({ state, settings }: LockPollResult) =>
  !!state?.manualLock && !state.routineId && !!settings?.manualLockAnytime;

/** Where a lock-in ends that this computer can't end. One that a routine started may need no Block. */
export const phoneHint = ({ settings }: LockPollResult) =>
  `End it on your phone${settings?.manualLockAnytime ? '' : ' with your Block'}`;

/** Why this computer isn't as the lock has it, and the way out where the user has one. */
export const whyNot = ({ blocking }: LockPollResult) =>
  blocking?.refused ? `${blocking.why} “Refresh now” in its menu asks again.` : blocking?.why;

/** The timelapse key of the lock-in that runs. */
export const liveKeyOf = ({ state }: LockPollResult) =>
  state?.manualLock && state.lockedSince ? tlKeyOf(state.lockedSince) : null;

/** The mode whose lists apply: the active one, else the first. */
export function activeMode({ state, settings }: LockPollResult): LockMode | undefined {
  const modes = Array.isArray(settings?.modes) ? settings.modes : [];
  const activeId = state?.activeModeId || settings?.activeModeId;
  return modes.find(({ id }) => id === activeId) ?? modes[0];
}

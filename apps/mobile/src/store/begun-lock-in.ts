import type { LockState } from '@brovik/shared';

import { api } from '@/api/account';
import { track } from '@/api/analytics';
import { lockApi } from '@/api/lock';
import { isRefusal } from '@/api/req';

import { LAST_USER } from './account-keys';
import { readStored } from './device-storage';
import { startFocusCount } from './focus-minutes';
import { changeLock, takeLock } from './lock-records';
import { storedFor } from './owner';
import { pairTag } from './pairing';
import { appState } from './state';

/** A lock-in that began on this phone, and of which the backend has yet to hear. */
type BegunLockIn = { modeId: string; tagId: string; startedAt: string };

const begunRecord = storedFor<BegunLockIn>('account', 'brovik.begunLockIn');
/** So long it holds without the backend, which takes no older one. */
const LIFETIME_MS = 12 * 60 * 60_000;

const takeHere = (change: Partial<LockState>) => {
  const { lockState } = appState.getState();
  if (lockState) takeLock({ state: { ...lockState, ...change } });
};

/** Locks this phone at once. The backend hears of it before anything else about the lock. */
export async function beginLockIn(begun: BegunLockIn) {
  await begunRecord.write(begun);
  const { lockSettings, lockState } = appState.getState();
  const mode = lockSettings?.modes.find(({ id }) => id === begun.modeId);
  if (!mode || lockState?.manualLock) return;
  const { id: activeModeId, blockMode } = mode;
  const since = { lockedSince: begun.startedAt, endsAt: undefined, routineId: undefined };
  takeHere({ shouldLock: true, manualLock: true, activeModeId, blockMode, ...since });
  startFocusCount();
}

const passOverRefusal = (error: unknown) => {
  if (!isRefusal(error)) throw error;
};

/** Whoever has locked in or ended a lock since then, perhaps on another device, has the last word. */
async function isOvertaken(startedAt: string) {
  const { sessions } = await lockApi.sessions();
  return sessions.some(({ endedAt = '', endedBy }) => endedAt > startedAt && endedBy !== 'schedule');
}

async function tell({ modeId, tagId, startedAt }: BegunLockIn, userId: string) {
  const { settings, state } = await api.getLock();
  if (settings.userId !== userId) return;
  // Another device may have deleted the mode.
  if (state.manualLock || !settings.modes.some(({ id }) => id === modeId)) return;
  if (await isOvertaken(startedAt)) return;
  await api.updateLock({ activeModeId: modeId }).catch(passOverRefusal);
  await pairTag(tagId);
  await changeLock(() => api.toggleLock(true, undefined, undefined, startedAt));
  track('focus_lock_started', { tag: false }, { server: true });
}

let telling: Promise<void> | undefined;

/** Fails while the backend doesn't answer: what it says of the lock then must not end the one that holds here. */
export async function tellBegunLockIn() {
  // A start reads the lock before it knows whose it is.
  const userId = appState.getState().userId ?? (await readStored(LAST_USER));
  const begun = userId && (await begunRecord.read(userId));
  if (!begun) return;
  if (Date.now() - Date.parse(begun.startedAt) > LIFETIME_MS) {
    await dropBegunLockIn();
    return;
  }
  telling ??= tell(begun, userId)
    .catch(passOverRefusal)
    .then(begunRecord.remove)
    .finally(() => {
      telling = undefined;
    });
  await telling;
}

/**
 * Ends it here, for good: when its user signs out, after its lifetime, or with its Block, which opens the phone also
 * while the backend doesn't answer. Answers whether it is over.
 */
export async function dropBegunLockIn(tagId?: string): Promise<boolean> {
  const begun = await begunRecord.read();
  if (!begun) return false;
  // Else an earlier lock-in goes on, which the backend alone ends.
  const holds = appState.getState().lockState?.lockedSince === begun.startedAt;
  if (tagId && !(holds && tagId === begun.tagId)) return false;
  await begunRecord.remove();
  if (holds) takeHere({ shouldLock: false, manualLock: false });
  return true;
}

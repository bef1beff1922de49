import { DEFAULT_MODE_ID, type LockResult, type LockSettings, type LockState } from '@brovik/shared';

import { api } from '@/api/account';
import { makeQueue } from '@/api/queue';
import { ApiError } from '@/api/req';
import { AppBlocker } from '@/native/app-blocker';

import { sameSession } from './account-change';
import { routineInForce } from './routine-in-force';
import { appState, takeRecords } from './state';

/** Changes are sent one after another; a silent backend holds up the next one this long at most. */
const inTurn = makeQueue(10_000);

/** Goes up when a change is sent and when it has ended, so that a read can tell that one ran beside it. */
let moves = 0;
let queued = 0;
let lastTaken = 0;

/** Applies the lock to this device's own apps. */
export async function enforceLock(state: LockState | null, settings: LockSettings | null) {
  if (!state || !AppBlocker.isSupported()) return;
  const mode = settings?.modes.find((one) => one.id === state.activeModeId) ?? routineInForce(settings).mode;
  try {
    if (state.shouldLock) {
      await AppBlocker.applyBlock(mode?.id ?? DEFAULT_MODE_ID, mode?.blockMode === 'allowlist');
    } else {
      await AppBlocker.clearBlock();
    }
    await AppBlocker.setManualSessionActive(state.manualLock);
    await AppBlocker.setScheduleSnooze(state.scheduleSnoozeUntil, state.scheduleSnoozeIds);
  } catch (error) {
    console.warn('[lock] enforce failed:', error);
  }
}

/** Puts the backend's lock records in place of the held ones. */
export function takeLock({ settings, state }: Partial<LockResult>) {
  takeRecords({ ...(settings && { lockSettings: settings }), ...(state && { lockState: state }) });
  if (state) void enforceLock(state, appState.getState().lockSettings);
}

/** Reads the lock. An answer that crossed a change may be older than the change's own, so it is read again. */
export async function readLock(): Promise<LockSettings> {
  for (;;) {
    const before = moves;
    const answer = await api.getLock();
    if (before !== moves) continue;
    takeLock(answer);
    return answer.settings;
  }
}

/** The newest settings; a list is never edited from nothing, which would wipe what the backend holds. */
export const newestSettings = async (): Promise<LockSettings> =>
  appState.getState().lockSettings ?? (await api.getLock()).settings;

/**
 * Sends a change of the lock when the one before it has ended; its answer replaces the held records. Screens use it
 * with `lockApi` for what has no action of its own, such as a pause.
 */
export function changeLock<T extends Partial<LockResult>>(send: () => Promise<T>): Promise<T> {
  const still = sameSession();
  queued += 1;
  const number = queued;
  return inTurn(async () => {
    if (!still()) throw new ApiError(0, '/lock', 'the session has ended');
    moves += 1;
    try {
      const answer = await send();
      if (number > lastTaken) {
        lastTaken = number;
        takeLock(answer);
      }
      return answer;
    } finally {
      moves += 1;
    }
  });
}

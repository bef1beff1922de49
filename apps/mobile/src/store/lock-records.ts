import { DEFAULT_MODE_ID, type LockResult, type LockSettings, type LockState } from '@brovik/shared';

import { api } from '@/api/account';
import { makeQueue } from '@/api/queue';
import { AppBlocker } from '@/native/app-blocker';

import { makeExchange } from './exchange';
import { copyFor } from './owner';
import { routineInForce } from './routine-in-force';
import { appState, takeRecords } from './state';

/** By this the phone still blocks when it starts without a connection. */
export const lockCopy = copyFor<LockResult>('brovik.lock');

/** One after another: the phone must end up as the last answer says. */
const inTurn = makeQueue();

/** Applies the lock to this device's own apps. */
async function enforceLock(state: LockState, settings: LockSettings | null) {
  if (!AppBlocker.isSupported()) return;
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

/** Puts these lock records in place of the held ones. */
export function takeLock({ settings, state }: Partial<LockResult>) {
  takeRecords({ ...(settings && { lockSettings: settings }), ...(state && { lockState: state }) });
  const { lockSettings, lockState } = appState.getState();
  if (lockSettings && lockState) void lockCopy.write({ settings: lockSettings, state: lockState });
  if (state) void inTurn(() => enforceLock(state, appState.getState().lockSettings));
}

const exchange = makeExchange(takeLock);

export const readLock = () => exchange.read(api.getLock);

/**
 * Sends a change of the lock; its answer replaces the held records. Screens use it with `lockApi` for what has no
 * action of its own, such as a pause.
 */
export const changeLock = exchange.change;

import { type LockResult, type LockSettings, lockLater, type UpdateLockSettings } from '@brovik/shared';

import { onAccountChange } from './account-change';
import { makeExchange } from './exchange';
import { copyFor } from './owner';
import { enforceLock } from './phone-block';
import { appState, takeRecords } from './state';

/** By this the phone still blocks when it starts without a connection. */
export const lockCopy = copyFor<LockResult>('brovik.lock');

type Change = (lock: LockResult) => LockResult;

/** An end or a start of this phone's own, or changed settings. */
type What = 'end' | 'start' | UpdateLockSettings;

/** What was done to the lock here. It stands over every answer until the backend has heard of it. */
const untold = new Map<What, Change>();
/** The settings without that. */
let told: LockSettings | null = null;
onAccountChange(() => {
  untold.clear();
  told = null;
});

export function holdUntold(what: What, change: Change) {
  told ??= appState.getState().lockSettings;
  untold.set(what, change);
  takeLock({ state: appState.getState().lockState ?? undefined });
}
export const releaseUntold = (what: What) => untold.delete(what);

/** Shows changed settings as the backend has them: it has heard of the change, or can't be told. */
export function settleSettings(change: UpdateLockSettings) {
  releaseUntold(change);
  const { lockSettings } = appState.getState();
  if (!lockSettings || !told) return;
  const fields = Object.keys(change) as (keyof UpdateLockSettings)[];
  const known = Object.fromEntries(fields.map((field) => [field, told?.[field]]));
  takeLock({ settings: { ...lockSettings, ...known } });
}

/** Puts these lock records in place of the held ones. */
export function takeLock(answer: Partial<LockResult>) {
  const held = appState.getState();
  const settings = answer.settings ?? held.lockSettings;
  const state = answer.state ?? held.lockState;
  if (!settings || !state) {
    takeRecords({ lockSettings: settings, lockState: state });
    return;
  }
  const lock = [...untold.values()].reduce((before, change) => change(before), { settings, state });
  takeRecords({ lockSettings: lock.settings, lockState: lock.state });
  void lockCopy.write(lock);
  if (answer.state) void enforceLock(lock.state, lock.settings);
}

/** While the backend doesn't answer, the lock ends here at its time, and the routines go on. */
export function letTimePass() {
  const { lockSettings: settings, lockState: state } = appState.getState();
  if (settings && state) takeLock(lockLater({ settings, state }, Date.now()));
}

/** The traffic about the lock. All but the telling itself goes through `readLock` and `changeLock`. */
export const lockExchange = makeExchange((answer: Partial<LockResult>) => {
  takeRecords({ lockError: false });
  told = answer.settings ?? told;
  takeLock(answer);
});

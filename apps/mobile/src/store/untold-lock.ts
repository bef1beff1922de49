import { type LockResult, lockEnded, lockLater } from '@brovik/shared';

import { api } from '@/api/account';
import { track } from '@/api/analytics';
import { lockApi } from '@/api/lock';
import { isRefusal } from '@/api/req';
import { AppBlocker } from '@/native/app-blocker';

import { LAST_USER } from './account-keys';
import { alarmTagRecord, changeAlarms } from './alarm-records';
import { readStored } from './device-storage';
import { startFocusCount } from './focus-minutes';
import { holdUntold, lockExchange, releaseUntold, takeLock } from './lock-records';
import { storedFor } from './owner';
import { appState } from './state';

/** A lock-in that began on this phone, and of which the backend has yet to hear. */
type BegunLockIn = { modeId: string; tagId: string; startedAt: string };
/** A lock that was ended on this phone, named by its start. */
type EndedLock = { lockedSince: string; tagId?: string; endedAt: string };

const begunRecord = storedFor<BegunLockIn>('account', 'brovik.begunLockIn');
const endedRecord = storedFor<EndedLock>('account', 'brovik.endedLock');
/** So long a lock-in holds without the backend, which takes no older one. */
const LIFETIME_MS = 12 * 60 * 60_000;

/** Locks this phone at once. */
export async function beginLockIn(begun: BegunLockIn) {
  await begunRecord.write(begun);
  const { lockSettings, lockState } = appState.getState();
  const mode = lockSettings?.modes.find(({ id }) => id === begun.modeId);
  if (!mode || lockState?.manualLock) return;
  const { id: activeModeId, blockMode } = mode;
  const since = { lockedSince: begun.startedAt, endsAt: undefined, routineId: undefined };
  const start = { shouldLock: true, manualLock: true, activeModeId, blockMode, ...since };
  holdUntold('start', ({ settings, state }) => ({
    settings,
    state: state.manualLock ? state : { ...state, ...start },
  }));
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

/** One Block serves the lock and the alarms. The lock-in begins also without. */
const pair = (tagId: string) =>
  lockExchange
    .change(() => api.pairTag(tagId))
    .then(() => changeAlarms(() => api.pairAlarmTag(tagId)))
    .catch(() => {});

async function tellStart({ modeId, tagId, startedAt }: BegunLockIn, userId: string) {
  const { settings, state } = await api.getLock();
  if (settings.userId !== userId) return;
  // Another device may have deleted the mode.
  if (state.manualLock || !settings.modes.some(({ id }) => id === modeId)) return;
  if (await isOvertaken(startedAt)) return;
  await api.updateLock({ activeModeId: modeId }).catch(passOverRefusal);
  await pair(tagId);
  await lockExchange.change(() => api.toggleLock(true, undefined, undefined, { startedAt }));
  track('focus_lock_started', { tag: false }, { server: true });
}

async function tellEnd({ lockedSince, tagId, endedAt }: EndedLock, userId: string) {
  const { settings, state } = await api.getLock();
  if (settings.userId !== userId || state.lockedSince !== lockedSince) return;
  await lockExchange.change(() => api.toggleLock(false, tagId, undefined, { endedAt }));
  track('focus_lock_ended', { tag: Boolean(tagId) }, { server: true });
}

async function forgetStart() {
  await begunRecord.remove();
  releaseUntold('start');
}

async function forgetEnd() {
  await endedRecord.remove();
  releaseUntold('end');
}

async function tellAll(userId: string) {
  const ended = await endedRecord.read(userId);
  if (ended) await tellEnd(ended, userId).catch(passOverRefusal).then(forgetEnd);
  const begun = await begunRecord.read(userId);
  if (!begun) return;
  if (Date.now() - Date.parse(begun.startedAt) > LIFETIME_MS) await dropBegunLockIn();
  else await tellStart(begun, userId).catch(passOverRefusal).then(forgetStart);
}

let telling: Promise<void> | undefined;

/** The backend hears first what this phone did by itself. Fails while it doesn't answer. */
async function tellUntold() {
  // A start reads the lock before it knows whose it is.
  const userId = appState.getState().userId ?? (await readStored(LAST_USER));
  if (!userId) return;
  telling ??= tellAll(userId).finally(() => {
    telling = undefined;
  });
  await telling;
}

export async function readLock() {
  await tellUntold();
  return lockExchange.read(api.getLock);
}

/** Sends a change of the lock; its answer replaces the held records. */
export async function changeLock<T extends Partial<LockResult>>(send: () => Promise<T>): Promise<T> {
  await tellUntold();
  return lockExchange.change(send);
}

/**
 * Ends it here, for good: when its user signs out, after its lifetime, or with its Block, which opens the phone also
 * while the backend doesn't answer. Answers whether it is over.
 */
export async function dropBegunLockIn(tagId?: string): Promise<boolean> {
  const begun = await begunRecord.read();
  if (!begun) return false;
  // Else an earlier lock-in goes on.
  const holds = appState.getState().lockState?.lockedSince === begun.startedAt;
  if (tagId && !(holds && tagId === begun.tagId)) return false;
  await forgetStart();
  const { lockSettings: settings, lockState } = appState.getState();
  if (!holds || !settings || !lockState) return true;
  const lock = { settings, state: { ...lockState, manualLock: false } };
  takeLock((tagId ? lockEnded : lockLater)(lock, Date.now()));
  return true;
}

/**
 * Ends the lock on this phone while the backend doesn't answer, if the user may: with the account's Block, or without
 * one where none is needed. Answers whether it is over.
 */
export async function endLockHere(tagId?: string): Promise<boolean> {
  if (await begunRecord.read()) return tagId !== undefined && dropBegunLockIn(tagId);
  const { lockSettings, lockState } = appState.getState();
  if (!AppBlocker.isSupported() || !lockSettings || !lockState?.shouldLock || !lockState.lockedSince) {
    return false;
  }
  const blocks = [lockSettings.tagId, await alarmTagRecord.read()].filter(Boolean);
  const isFree = !lockSettings.tagId || lockSettings.manualLockAnytime;
  if (tagId ? !blocks.includes(tagId) : !isFree) return false;
  const endedAt = new Date().toISOString();
  const { lockedSince } = lockState;
  await endedRecord.write({ lockedSince, tagId, endedAt });
  holdUntold('end', (lock) =>
    lock.state.lockedSince === lockedSince ? lockEnded(lock, Date.parse(endedAt)) : lock,
  );
  return true;
}

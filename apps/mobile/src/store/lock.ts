import {
  DEFAULT_MODE_ID,
  hasBegun,
  type LockMode,
  type LockResult,
  type LockSchedule,
  type LockSettings,
  type LockTimer,
  type LockToggleResult,
  lockInEnd,
  type UpdateLockSettings,
} from '@brovik/shared';

import { api } from '@/api/account';
import { track } from '@/api/analytics';
import { lockApi } from '@/api/lock';
import { makeQueue } from '@/api/queue';
import { ApiError, isRefusal, isUnanswered } from '@/api/req';
import { untilDone } from '@/api/until-answered';
import { onForeground } from '@/native/on-foreground';
import { IS_PHONE } from '@/native/this-device';

import { inThisSession, sameSession } from './account-change';
import { REINSTALLED } from './account-keys';
import { type ActionResult, failed } from './action-result';
import { readStored, removeStored } from './device-storage';
import { flushFocusMinutes, startFocusCount } from './focus-minutes';
import { holdUntold, letTimePass, lockExchange, settleSettings } from './lock-records';
import { settleLeftBlock } from './phone-block';
import { routineInForce } from './routine-in-force';
import { appState, takeRecords, whenSignedIn } from './state';
import { changeLock, endLockHere, readLock } from './untold-lock';

const withItem = <T extends { id: string }>(list: readonly T[], item: T) =>
  list.some((one) => one.id === item.id)
    ? list.map((one) => (one.id === item.id ? item : one))
    : [...list, item];

const without = <T extends { id: string }>(list: readonly T[], id: string) =>
  list.filter((one) => one.id !== id);

function changed<T extends { id: string }>(list: readonly T[], id: string, change: (item: T) => Partial<T>) {
  const item = list.find((one) => one.id === id);
  if (!item) throw new Error('It was deleted meanwhile.');
  return withItem(list, { ...item, ...change(item) });
}

/** The account and the time zone that this device has told it. */
let toldZone = '';
const forgetZone = () => {
  toldZone = '';
};
onForeground(forgetZone);

/** `Temporal`, where there is one, doesn't first read how the user's language writes dates: that takes a phone 80 ms. */
function zoneName(): string {
  const { Temporal } = globalThis as { Temporal?: { Now: { timeZoneId(): string } } };
  return Temporal?.Now.timeZoneId() ?? Intl.DateTimeFormat().resolvedOptions().timeZone;
}

/**
 * Tells the backend the device's time zone when it has another: once, then when it changes or the app comes to the
 * foreground. Two phones in different zones would else move the routines to and fro. A page tells its own only while
 * no phone has told one: its computer may stand elsewhere.
 */
function tellZone({ userId, timeZone: known, tzOffsetMinutes: knownOffset }: LockSettings) {
  if (known?.isPhones && !IS_PHONE) return;
  const tzOffsetMinutes = 0 - new Date().getTimezoneOffset();
  const name = zoneName();
  const zone = `${userId} ${name} ${tzOffsetMinutes}`;
  const isKnown = knownOffset === tzOffsetMinutes && known?.name === name && known.isPhones === IS_PHONE;
  if (zone !== toldZone && !isKnown) {
    updateLock({ tzOffsetMinutes, timeZone: { name, isPhones: IS_PHONE } }).catch(forgetZone);
  }
  toldZone = zone;
}

/** Reads the lock, and makes sure that its routines follow this device's clock. */
export async function loadLock(onRefused?: () => void) {
  const still = sameSession();
  try {
    tellZone((await readLock()).settings);
  } catch (error) {
    console.warn('[store] refreshLock failed:', error);
    if (still()) takeRecords({ lockError: true });
    letTimePass();
    if (error instanceof ApiError && error.status === 401) onRefused?.();
  }
}

export async function refreshLock() {
  if (await whenSignedIn()) await loadLock(() => appState.setState({ online: false }));
  else await settleLeftBlock();
}

/** A moment late, so that the backend agrees that the time is up. */
export const END_DELAY_MS = 250;
const LONGEST_TIMER_MS = 2 ** 31 - 1;

// Whatever ends by itself is looked at then, not a minute later. After a sign-out it ends all the same.
let nextLook: ReturnType<typeof setTimeout>;
appState.subscribe(({ lockState: now }, { lockState: before }) => {
  if (!now || now.endsAt === before?.endsAt) return;
  clearTimeout(nextLook);
  if (!now.endsAt) return;
  const wait = Math.max(0, Date.parse(now.endsAt) - Date.now()) + END_DELAY_MS;
  nextLook = setTimeout(refreshLock, Math.min(wait, LONGEST_TIMER_MS));
});

/** Gives the lock-in that has just begun its end. This phone knows it at once: the connection may soon be gone. */
export async function endLockInAfter(minutes: number): Promise<LockTimer | null> {
  let timer: LockTimer | null = null;
  await changeLockIn(
    async () => {
      const { lockSettings, lockState } = appState.getState();
      if (!lockSettings || !lockState) throw new Error('No lock-in is running.');
      ({ timer } = await lockApi.setTimer(lockInEnd(lockSettings, minutes).toISOString()));
      return { state: { ...lockState, endsAt: timer?.endsAt } };
    },
    ({ state }) => state.endsAt !== undefined,
  );
  return timer;
}

/** A lock-in that seems to have failed may have begun all the same. Then this runs, as soon as that is known. */
export function ifBegun(run: () => unknown) {
  const still = sameSession();
  const failedAt = Date.now();
  void untilDone('begun lock-in', async () => {
    if (!still()) return;
    if (hasBegun((await readLock()).state, failedAt)) run();
  });
}

/** Single settings show at once, and as before should that fail. */
async function updateAtOnce(change: UpdateLockSettings) {
  holdUntold(change, ({ settings, state }) => ({ settings: { ...settings, ...change }, state }));
  await changeLock(() => api.updateLock(change)).finally(() => settleSettings(change));
}

type Edit = (newest: LockSettings) => UpdateLockSettings;

/** However slow they are: a list that was read before the last edit had arrived would take that edit back. */
const editsInTurn = makeQueue();
/** Edits that the backend has yet to take. */
const waiting = new Set<Edit>();

async function sendEdits(pick: () => Edit[]) {
  let edits: Edit[] = [];
  await changeLock(async () => {
    const { settings } = await lockExchange.read(api.getLock);
    const newest = { ...settings };
    const changes: UpdateLockSettings = {};
    edits = pick();
    for (const edit of edits) {
      const change = edit(newest);
      Object.assign(changes, change);
      Object.assign(newest, change);
    }
    return api.updateLock(changes);
  });
  for (const edit of edits) waiting.delete(edit);
}

/**
 * Changes the lock's settings. Modes and routines are sent as whole lists, so their changes are given as functions:
 * each gets the backend's own list when its turn comes, and no edit is lost, be it a quick one before it or another
 * device's. Those that wait go along with the first; should one of them be refused, each goes by itself.
 */
export async function updateLock(change: UpdateLockSettings | Edit): Promise<void> {
  if (typeof change !== 'function') return updateAtOnce(change);
  const send = inThisSession(async () => {
    if (!waiting.has(change)) return;
    await sendEdits(() => [...waiting]).catch((error) => {
      if (waiting.size === 1 || isUnanswered(error)) throw error;
      return sendEdits(() => [change]);
    });
  });
  waiting.add(change);
  await editsInTurn(() => send().finally(() => waiting.delete(change)));
}

/**
 * A change of the lock whose answer was lost may have been made all the same: then the lock `shows` it. Only the rest
 * of its answer is missing.
 */
async function orShown<T extends object>(
  change: Promise<T>,
  shows: (lock: LockResult) => boolean,
): Promise<Partial<T>> {
  try {
    return await change;
  } catch (error) {
    if (isUnanswered(error) && (await readLock().then(shows, () => false))) return {};
    throw error;
  }
}

/** Changes the lock-in that runs. `shows` tells by the lock whether it was changed. */
export const changeLockIn = (
  send: () => Promise<Partial<LockResult>>,
  shows: (lock: LockResult) => boolean,
) => orShown(changeLock(send), shows);

/** Whether the lock that holds now is over. A routine may hold on behind a lock-in. */
function endOfThis() {
  const since = appState.getState().lockState?.lockedSince;
  return ({ state }: LockResult) => state.lockedSince !== since;
}

export async function toggleLock(
  locked: boolean,
  tagId?: string,
  anytime?: boolean,
): Promise<ActionResult & { paired?: boolean }> {
  const shows = locked ? ({ state }: LockResult) => state.manualLock : endOfThis();
  const endHere = async (error: unknown): Promise<Partial<LockToggleResult>> => {
    if (locked || isRefusal(error) || !(await endLockHere(tagId))) throw error;
    return {};
  };
  const change = changeLock(() => api.toggleLock(locked, tagId, anytime));
  try {
    const { state, paired } = await orShown(change.catch(endHere), shows);
    const event = locked ? 'focus_lock_started' : 'focus_lock_ended';
    if (state) track(event, { tag: Boolean(tagId) }, { server: true });
    if (locked) startFocusCount();
    else void flushFocusMinutes();
    return { ok: true, paired };
  } catch (error) {
    return failed(error, "Couldn't update your Brovik session.");
  }
}

export async function emergencyUnlock(): Promise<ActionResult> {
  try {
    const { ok = true, error } = await orShown(changeLock(api.emergencyUnlock), endOfThis());
    if (ok) void refreshLock();
    return { ok, error };
  } catch (error) {
    return failed(error, 'Please try again.');
  }
}

export const setActiveMode = (activeModeId: string) => updateLock({ activeModeId });

export const saveMode = (mode: LockMode) => updateLock(({ modes }) => ({ modes: withItem(modes, mode) }));

/** Changes single fields of a mode, whatever else of it was edited meanwhile. */
export const changeMode = (id: string, change: (mode: LockMode) => Partial<LockMode>) =>
  updateLock(({ modes }) => ({ modes: changed(modes, id, change) }));

export async function deleteMode(id: string) {
  if (id === DEFAULT_MODE_ID) return;
  await updateLock((settings) => {
    const modes = without(settings.modes, id);
    const activeModeId =
      settings.activeModeId === id ? (modes[0]?.id ?? DEFAULT_MODE_ID) : settings.activeModeId;
    return { modes, activeModeId };
  });
}

export const saveSchedule = (schedule: LockSchedule) =>
  updateLock(({ schedules }) => ({ schedules: withItem(schedules, schedule) }));

/** Changes single fields of a routine, whatever else of it was edited meanwhile. */
export const changeSchedule = (id: string, change: (schedule: LockSchedule) => Partial<LockSchedule>) =>
  updateLock(({ schedules }) => ({ schedules: changed(schedules, id, change) }));

export const deleteSchedule = (id: string) =>
  updateLock(({ schedules }) => ({ schedules: without(schedules, id) }));

/** Reports which routine is on, as long as the backend doesn't know the time zone to work it out itself. */
export async function reEnforceSchedule() {
  const { userId, lockSettings, lockState } = appState.getState();
  if (!userId || !lockSettings || typeof lockSettings.tzOffsetMinutes === 'number') return;
  if (lockState?.scheduleSnoozeUntil && Date.parse(lockState.scheduleSnoozeUntil) > Date.now()) return;
  const { mode, scheduledOn } = routineInForce(lockSettings);
  const scheduledModeId = scheduledOn ? mode?.id : undefined;
  const known = scheduledOn === (lockState?.scheduledOn ?? false);
  if (known && (!scheduledOn || scheduledModeId === lockState?.activeModeId)) return;
  try {
    await updateLock({ scheduledOn, scheduledModeId });
  } catch (error) {
    console.warn('[lock] schedule push failed:', error);
  }
}

/** Tells the backend that the app was installed again, when the phone left word of it. */
export async function sendReinstall() {
  if ((await readStored(REINSTALLED)) !== '1') return;
  try {
    const { restarted } = await api.reportReinstall();
    await removeStored(REINSTALLED);
    if (restarted) await refreshLock();
  } catch {
    // The mark stays, so the next run tries again.
  }
}

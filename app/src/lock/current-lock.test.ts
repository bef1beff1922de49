/*
 * Feeds poll results and command answers by hand into one current lock and checks what `last` then
 * shows and whom it tells. Followers are stubs, and the fake clock also drives `Date.now()`, so
 * the limits of 4.5, 10 and 60 seconds are crossed by advancing timers. A lock is built anew
 * before each test, because holds, failure counts and the handover of leftovers live in its
 * closure. Within a test the order of updates matters: one poll may release what the next would
 * have met.
 */
import type { LockSettings, LockState } from '@brovik/shared';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type CurrentLock, createCurrentLock } from './current-lock';

const state = { manualLock: true, shouldLock: true, lockedSince: '2026-12-31T12:00:00Z' } as LockState;
const settings = (change: Partial<LockSettings>) => change as LockSettings;

/**
 * These stubs leave `blocking`, `filming` and `aheadMs` undefined. `toEqual` overlooks undefined
 * fields, so expectations below can leave them out.
 */
const enforcement = { blocking: () => undefined };
const recorder = { status: () => null, sync: vi.fn(), resumeLeftovers: vi.fn() };
const windows = { push: vi.fn() };
const tray = { render: vi.fn(), refreshTask: vi.fn() };
const mealWeeks = { refresh: vi.fn() };
let lock: CurrentLock;

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  lock = createCurrentLock({ enforcement, recorder, requests: {}, windows, tray, mealWeeks } as never);
});
afterEach(() => vi.useRealTimers());

/** Polls that fail for long enough. */
function offline(error: string) {
  // From a healthy lock the first failure is only counted. The second, 4500 ms later, meets both
  // conditions: two failures, and no longer under the limit. Were an error already showing, the
  // first would pass at once.
  lock.update({ error });
  vi.advanceTimersByTime(4500);
  lock.update({ error });
}

/** The title that shows after a poll read this one. */
const titleAfter = (manualLockTitle: string, change: Partial<LockState> = {}) => {
  lock.update({ state: { ...state, ...change }, settings: settings({ manualLockTitle }) });
  return lock.last.settings?.manualLockTitle;
};

it('shows a title set here until a poll reads it back', () => {
  lock.holdLockIn(settings({ manualLockTitle: 'New' }));
  // This reads the same title, but as the command's own answer, so it must not release the hold.
  // Otherwise the slower poll below would bring back 'Old'.
  lock.update({ state, settings: settings({ manualLockTitle: 'New' }) }, true);
  expect(titleAfter('Old')).toBe('New');
  offline('Offline');
  expect(lock.last.error).toBe('Offline');
  expect(titleAfter('Old')).toBe('New');
  expect(titleAfter('New')).toBe('New');
  expect(titleAfter('Newer')).toBe('Newer');
});

it('lets go of it after a minute, or once the lock-in has ended', () => {
  lock.holdLockIn(settings({ manualLockTitle: 'New' }));
  // The hold ends at exactly 60,000 ms, since the limit itself counts as over.
  vi.advanceTimersByTime(60_000);
  expect(titleAfter('Old')).toBe('Old');
  lock.holdLockIn(settings({ manualLockTitle: 'New' }));
  expect(titleAfter('Old', { manualLock: false })).toBe('Old');
});

it('holds a resumed lock-in against polls that still read the pause', () => {
  // The held settings have no `manualLockPausedAt`. A held field that is undefined is deleted from
  // the poll's settings, not skipped; otherwise the pause would return.
  lock.holdLockIn(settings({ manualLockPauses: [{ at: '2026-12-31T12:00:00Z', sec: 9 }] }));
  lock.update({ state, settings: settings({ manualLockPausedAt: '2026-12-31T12:00:00Z' }) });
  expect(lock.last.settings).toEqual({ manualLockPauses: [{ at: '2026-12-31T12:00:00Z', sec: 9 }] });
});

it('holds the timelapse choice until a poll reads the same', () => {
  const poll = (screen: boolean, own = false) => {
    lock.update({ state, settings: settings({ macTimelapse: { screen, camera: false } }) }, own);
    return lock.last.settings?.macTimelapse?.screen;
  };
  lock.holdFilm({ screen: true, camera: false });
  // The own answer keeps the hold, the first poll is overlaid, the second matches and releases it,
  // and so the last shows its own `false`.
  expect([poll(true, true), poll(false), poll(true), poll(false)]).toEqual([true, true, true, false]);
});

it('stays as it was known while nobody answers, and is over only when the backend says so', () => {
  const known = { state, settings: settings({ manualLockTitle: 'Essay' }) };
  lock.update(known);
  for (const error of ['Offline', 'Still offline']) {
    offline(error);
    expect(lock.last).toEqual({ ...known, error });
  }
  const free = { ...state, shouldLock: false };
  lock.update({ state: free });
  // Only a lock that was holding, or a refused session, outlives an outage. After a free state the
  // error stands alone.
  offline('Offline');
  expect(lock.last).toEqual({ error: 'Offline' });
  lock.update(known);
  expect(tray.refreshTask).toHaveBeenCalledTimes(2);
  expect(mealWeeks.refresh).toHaveBeenCalledTimes(2);
  lock.update({ error: 'Refused', unauthorized: true });
  lock.update({ error: 'Offline' });
  expect(lock.last).toEqual({ error: 'Offline', unauthorized: true });
});

it('tells of no poll that fails alone, but at once of a lock that ends while nobody answers', () => {
  for (let n = 0; n < 3; n++) {
    lock.update({ state });
    lock.update({ error: 'Offline' });
    // 4400 ms is just under the limit, so even the second failure is held back. The next state
    // resets the count.
    vi.advanceTimersByTime(4400);
    lock.update({ error: 'Offline' });
    expect(lock.last).toEqual({ state });
  }
  // The computer has slept.
  lock.update({ state });
  // Time alone is not enough: this is the first failure since the last state.
  vi.advanceTimersByTime(60_000);
  lock.update({ error: 'Offline' });
  expect(lock.last).toEqual({ state });
  const ended = { state: { ...state, shouldLock: false }, error: 'Offline' };
  lock.update(ended);
  expect(lock.last).toEqual(ended);
});

it('reaches everyone, also past one that fails', () => {
  vi.spyOn(console, 'error').mockImplementationOnce(() => {});
  recorder.sync.mockImplementationOnce(() => {
    throw new Error('The disk is full.');
  });
  lock.update({ state });
  expect(windows.push).toHaveBeenCalledWith('onUpdate', { state });
  expect(tray.render).toHaveBeenCalled();
});

it('hands the leftover films over once, at the first state', () => {
  lock.update({ error: 'Starting system service…' });
  expect(recorder.resumeLeftovers).not.toHaveBeenCalled();
  lock.update({ state });
  lock.update({ state: { ...state, manualLock: false } });
  expect(recorder.resumeLeftovers.mock.calls).toEqual([[String(Date.parse('2026-12-31T12:00:00Z'))]]);
  expect(recorder.sync).toHaveBeenCalledTimes(3);
  expect(windows.push).toHaveBeenLastCalledWith('onUpdate', lock.last);
  expect(tray.render).toHaveBeenCalledTimes(3);
});

it('passes over polls that still read the time before a lock-in was started here', () => {
  const free = { ...state, manualLock: false, shouldLock: false };
  const seen = (result: Partial<LockState>) => {
    lock.update({ state: { ...state, ...result } });
    return lock.last.state?.manualLock;
  };
  lock.toggled({ state });
  // The first poll contradicts the toggle and is skipped. The second agrees and clears it, so the
  // third, though the same as the first, is believed.
  expect([seen(free), seen({}), seen(free)]).toEqual([true, true, false]);
  lock.toggled({ state });
  lock.toggled({ state: free });
  expect(seen({})).toBe(false);
  vi.advanceTimersByTime(10_000);
  expect(seen({})).toBe(true);
});

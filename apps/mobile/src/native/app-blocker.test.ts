/*
 * Runs the blocker wrapper against small hand-made modules to pin down its answers when the module
 * is absent, partial or failing. Each test hands over only the native calls it needs, and the
 * wrapper has to cope with the rest being undefined.
 */
import { expect, test, vi } from 'vitest';

import { createAppBlocker } from './app-blocker';
import type { AppBlockerModule } from './app-blocker-module';

/**
 * The cast lets a partial module pass for a whole one. Leaving it out also switches the platform
 * to 'web'.
 */
const blocker = (native?: Partial<AppBlockerModule>) =>
  createAppBlocker(native as AppBlockerModule | undefined, native ? 'ios' : 'web');

test('without a native blocker every answer is neutral', async () => {
  const none = blocker();
  expect(none.isSupported()).toBe(false);
  expect(await none.getAuthorizationStatus()).toBe('unavailable');
  expect(await none.requestAuthorization()).toBe('unavailable');
  expect(await none.presentAppPicker()).toBe(0);
  expect(await none.addToAppPicker('m')).toEqual({ count: 0, keptBack: 0 });
  expect(await none.applyBlock()).toBe(false);
  expect(await none.applyPlaceBlock('gym')).toBe(false);
  expect(await none.screenTimeMinutes('2026-03-02')).toBeNull();
  // No known coverage counts as complete, so this is the one neutral answer here that is true.
  expect(await none.screenTimeComplete()).toBe(true);
  expect(await none.pickScreenTimeApps()).toBe(false);
});

test('screens that ask for permission together share one prompt', async () => {
  const requestAuthorization = vi.fn(async () => 'approved');
  // Taking the method off its object works because it relies on the closure and not on `this`.
  const { requestAuthorization: ask } = blocker({
    getAuthorizationStatus: async () => 'notDetermined',
    requestAuthorization,
  });
  // Both calls start before either settles, which is what makes them share the pending request.
  expect(await Promise.all([ask(), ask()])).toEqual(['approved', 'approved']);
  expect(requestAuthorization).toHaveBeenCalledOnce();
});

test('a prompt that throws after the user agreed counts as agreed', async () => {
  // The status is read twice: before the prompt it is undecided, and after the prompt's failure it
  // is 'approved', which outweighs the error.
  const getAuthorizationStatus = vi.fn().mockResolvedValueOnce('notDetermined').mockResolvedValue('approved');
  const requestAuthorization = () => Promise.reject(new Error('lost'));
  expect(await blocker({ getAuthorizationStatus, requestAuthorization }).requestAuthorization()).toBe(
    'approved',
  );
});

test('a blocker that knows only the gym serves no other place', async () => {
  const gymOnly = blocker({ applyGymBlock: async () => true });
  expect([await gymOnly.applyPlaceBlock('gym'), await gymOnly.applyPlaceBlock('office')]).toEqual([
    true,
    false,
  ]);
  expect([gymOnly.hasGymLock(), gymOnly.hasPlaceLock()]).toEqual([true, false]);
});

test('a failing blocker disturbs nobody who only asks', async () => {
  const failing = () => Promise.reject(new Error('no'));
  const broken = blocker({
    isSupported: () => {
      throw new Error('no');
    },
    startScreenTimeCounting: failing,
    getScreenTimeMinutes: failing,
    setManualSessionActive: failing,
    applyBlock: failing,
  });
  expect(broken.isSupported()).toBe(false);
  expect(await broken.startScreenTimeCounting()).toBe(false);
  expect(await broken.screenTimeMinutes('2026-03-02')).toBeNull();
  await broken.setManualSessionActive(true);
  // Blocking is an action whose failure the caller must learn of, so it rejects where the
  // questions above give a neutral answer.
  await expect(broken.applyBlock()).rejects.toThrow('no');
});

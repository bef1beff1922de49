/*
 * Runs the session commands against a faked phone and a store whose commands are replaced. It
 * follows a lock-in that is refused until apps are picked, and one that is being ended while
 * others try to end it too. The tag reader waits until the test hands it a token, which keeps the
 * first ending under way meanwhile.
 */
import type { LockMode } from '@brovik/shared';
import { expect, test, vi } from 'vitest';

import { blankMode } from '@/focus/modes/mode';
import { usePickRevision } from '@/focus/modes/mode-apps';
import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { phone } from '../../../test/fake-phone';
import { endWithBlock, endWithout, startSession } from './commands';

/**
 * Hoisted because `vi.mock` is moved above the imports and its factory refers to this object. Each
 * scan puts its own resolver into `read`.
 */
const reader = vi.hoisted(() => ({ read: (_: string | null) => {} }));
vi.mock('@/native/nfc-reader', () => ({
  scanTokenOnce: () =>
    new Promise((resolve) => {
      reader.read = resolve;
    }),
}));
vi.mock('@/native/app-blocker', () => import('../../../test/fake-phone'));

test('the first lock-in asks for apps, which its mode then has', async () => {
  const deep = blankMode('deep', 'Deep work');
  const toggleLock = vi.fn(async () => ({ ok: true }));
  const changeMode = vi.fn(async (_id: string, _change: (mode: LockMode) => Partial<LockMode>) => {});
  const { settings, state } = lockOf('u1', { modes: [deep], activeModeId: 'deep' });
  const updateLock = async () => {};
  useStore.setState({ lockSettings: settings, lockState: state, toggleLock, changeMode, updateLock });
  const start = () => startSession({ supported: true, auth: 'approved', grant: async () => 'approved' });

  phone.nextPick.count = 0;
  // Nothing is picked, so the command answers false before it toggles the lock.
  expect(await start()).toBe(false);
  expect(toggleLock).not.toHaveBeenCalled();
  phone.nextPick.count = 3;
  const before = usePickRevision.getState().n;
  expect(await start()).toBe(true);
  // `changeMode` gets a function of the mode, which is run here to see the fields it sets.
  expect(changeMode.mock.lastCall?.[1](deep)).toEqual({ iosSelectionActive: true });
  expect(usePickRevision.getState().n).toBe(before + 1);
});

test('a lock-in is ended once, however often it is asked for', async () => {
  const toggleLock = vi.fn(async () => ({ ok: true }));
  useStore.setState({ toggleLock });
  const scanning: boolean[] = [];
  const first = endWithBlock((isScanning) => scanning.push(isScanning));
  // The first call took the guard before it began to wait, so this one and the next are turned
  // away without a scan or a toggle.
  expect(await endWithBlock((isScanning) => scanning.push(isScanning))).toBe(false);
  expect(await endWithout('No', 'No')).toBe(false);
  reader.read('block');
  expect(await first).toBe(true);
  expect(toggleLock.mock.calls).toEqual([[false, 'block']]);
  expect(scanning).toEqual([true, false]);
  // The guard is free again once the first ending is done, so this one goes through, without a
  // token.
  expect(await endWithout('No', 'No')).toBe(true);
  expect(toggleLock).toHaveBeenLastCalledWith(false);
});

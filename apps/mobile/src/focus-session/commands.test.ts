/*
 * Checks that a lock-in can't be ended twice at the same time. The mocked reader keeps the first
 * scan open until the test hands it a tag, and both other ways to end are refused meanwhile.
 */
import { expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { endWithBlock, endWithout } from './commands';

/**
 * `vi.mock` is moved above the imports, so what its factory uses has to be hoisted too.
 */
const reader = vi.hoisted(() => ({ read: (_: string | null) => {} }));
vi.mock('@/native/nfc-reader', () => ({
  scanTokenOnce: () =>
    new Promise((resolve) => {
      reader.read = resolve;
    }),
}));

test('a lock-in is ended once, however often it is asked for', async () => {
  const toggleLock = vi.fn(async () => ({ ok: true }));
  useStore.setState({ toggleLock });
  const scanning: boolean[] = [];
  const first = endWithBlock((isScanning) => scanning.push(isScanning));
  expect(await endWithBlock((isScanning) => scanning.push(isScanning))).toBe(false);
  expect(await endWithout('No', 'No')).toBe(false);
  reader.read('block');
  expect(await first).toBe(true);
  expect(toggleLock.mock.calls).toEqual([[false, 'block']]);
  expect(scanning).toEqual([true, false]);
  // Once the first end is through, the next one is let in.
  expect(await endWithout('No', 'No')).toBe(true);
});

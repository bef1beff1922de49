/*
 * Checks the plain functions behind the home: which mode it shows, whether End appears, which end
 * time counts and how tools fall into rows. The records come from lockOf, which takes changes to
 * the settings second and changes to the lock state third.
 */
import type { LockTimer } from '@brovik/shared';
import { expect, test } from 'vitest';

import { lockOf } from '../../../test/account';
import { endOfLock, endsAnytime, shownMode, toolRows } from './home-view';

test('a lock keeps showing its own mode when another is chosen for the next one', () => {
  const modes = [{ id: 'default' }, { id: 'deep' }, { id: 'night' }];
  // The settings name night for the next lock-in, while the state says that deep locks now.
  const { settings, state } = lockOf('u', { modes, activeModeId: 'night' }, { activeModeId: 'deep' });
  const records = { lockSettings: settings, lockState: state, manualLock: true };
  expect(shownMode({ ...records, locked: true })?.id).toBe('deep');
  expect(shownMode({ ...records, locked: false })?.id).toBe('night');
  // An id that is no longer among the modes falls back to the default one.
  const gone = { ...settings, activeModeId: 'deleted' };
  expect(shownMode({ ...records, lockSettings: gone, locked: false })?.id).toBe('default');
});

test('End shows only where the lock-in ends when the user says', () => {
  const { settings, state } = lockOf('u', { manualLockAnytime: true });
  const records = { lockSettings: settings, lockState: state, locked: true, manualLock: true };
  expect(endsAnytime(records)).toBe(true);
  expect(endsAnytime({ ...records, manualLock: false })).toBe(false);
  expect(endsAnytime({ ...records, lockSettings: lockOf('u').settings })).toBe(false);
});

// The state always says eleven, so ten proves that the timer goes first. A pausedRemainingMs left
// on the timer hides its end time even when paused is already false.
test.each([
  ['a lock-in with an end time', false, { endsAt: 'ten' }, 'ten'],
  ['a paused one', true, { endsAt: 'ten' }, undefined],
  ['one that was resumed just now', false, { endsAt: 'ten', pausedRemainingMs: 1 }, undefined],
  ['one whose end another device has set', false, null, 'eleven'],
])('the end that shows of %s', (_, paused, timer, end) => {
  const { state: lockState } = lockOf('u', {}, { endsAt: 'eleven' });
  expect(endOfLock({ paused, lockState }, timer as LockTimer | null)).toBe(end);
});

test('up to four tools stand in one row, more in rows of three', () => {
  // Only the lengths of the rows matter, so the tools are empty entries.
  const rows = (count: number) => toolRows(Array.from({ length: count })).map((row) => row.length);
  expect([4, 5, 7].map(rows)).toEqual([[4], [3, 2], [3, 3, 1]]);
});

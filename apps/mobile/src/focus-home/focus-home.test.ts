/*
 * Tests the pure rules behind the Focus home: the words of the blocked card, which mode is shown,
 * when End appears and how the tools are split into rows. The lock records come from a shared
 * helper and are varied with spreads, so each case differs in one or two fields.
 */
import { expect, test } from 'vitest';

import { lockOf } from '../../test/account';
import { blockedWords } from './blocked-words';
import { endsAnytime, shownMode, toolRows } from './home-view';

// Each row holds what is blocked, the title while free, the title while locked, and the detail.
test.each([
  [
    { appCount: 0, siteCount: 0 },
    'Nothing blocked yet',
    'Nothing blocked yet',
    'Pick the apps this mode blocks',
  ],
  [{ appCount: 1, siteCount: 1 }, 'Blocks 1 app', '1 app on lock', '1 site'],
  [{ appCount: 0, siteCount: 2 }, 'Blocks 2 sites', '2 sites on lock', undefined],
  [
    { appCount: 3, siteCount: 9, allowList: true },
    'Allows only 3 apps',
    'Only 3 apps open',
    'Everything else is blocked',
  ],
])('the blocked card of %j', (blocked, free, locked, detail) => {
  // The default `allowList` comes before the spread so that a row can override it, and `locked`
  // comes last.
  const words = (isLocked: boolean) => blockedWords({ allowList: false, ...blocked, locked: isLocked });
  expect(words(false)).toMatchObject({ title: free });
  expect(words(true)).toMatchObject({ title: locked });
  expect(words(false).detail).toBe(detail);
});

test('a lock keeps showing its own mode when another is chosen for the next one', () => {
  const modes = [{ id: 'default' }, { id: 'deep' }, { id: 'night' }];
  const { settings, state } = lockOf('u', { modes, activeModeId: 'night' }, { activeModeId: 'deep' });
  const records = { lockSettings: settings, lockState: state, manualLock: true };
  // The same records give 'deep' while locked, from the lock state, and 'night' while free, from
  // the settings.
  expect(shownMode({ ...records, locked: true })?.id).toBe('deep');
  expect(shownMode({ ...records, locked: false })?.id).toBe('night');
  // A chosen mode that is no longer in the list falls back to 'default'.
  const gone = { ...settings, activeModeId: 'deleted' };
  expect(shownMode({ ...records, lockSettings: gone, locked: false })?.id).toBe('default');
});

test('End shows only where the lock-in ends when the user says', () => {
  const { settings, state } = lockOf('u', { manualLockAnytime: true });
  const records = { lockSettings: settings, lockState: state, locked: true, manualLock: true };
  expect(endsAnytime(records)).toBe(true);
  // The anytime setting isn't enough by itself: the lock must also have been started by hand.
  expect(endsAnytime({ ...records, manualLock: false })).toBe(false);
});

test('up to four tools stand in one row, more in rows of three', () => {
  // Only the number of tools matters here, so the array is filled with undefined.
  const rows = (count: number) => toolRows(Array.from({ length: count })).map((row) => row.length);
  expect([4, 5, 7].map(rows)).toEqual([[4], [3, 2], [3, 3, 1]]);
});

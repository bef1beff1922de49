/*
 * Tables of mode fields and expected results check the text and icon helpers of `mode`, along with
 * `canDelete`. Each mode starts blank, with only the named fields changed.
 */
import type { LockMode } from '@brovik/shared';
import { expect, test } from 'vitest';

import { canDelete } from './delete-mode';
import { blankMode, modeIcon, modeLine, sitesLine } from './mode';

const mode = (fields: Partial<LockMode> = {}) => ({ ...blankMode('m', 'Mode 1'), ...fields });
const allowlist = { blockMode: 'allowlist' } as const;

// Sites are counted by domain, not by service: Instagram gives one and X two, so 3, and exempting
// "X.com" leaves 2. An undefined app count means unknown, while 0 drops the apps from the line.
test.each<[Partial<LockMode>, number | undefined, string]>([
  [{}, 0, 'Nothing blocked yet'],
  [{}, 1, 'Blocks 1 app'],
  [{ blockedServiceIds: ['instagram', 'x'] }, 2, 'Blocks 2 apps · 3 sites'],
  [{ blockedSites: ['a.test', 'A.test'] }, 0, 'Blocks 1 site'],
  [{ blockedSites: ['a.test'] }, undefined, 'Blocks picked apps · 1 site'],
  [{ ...allowlist, blockedSites: ['a.test'] }, 3, 'Allows 3 apps'],
  [allowlist, 0, 'Nothing blocked yet'],
  [{ blockedServiceIds: ['instagram', 'x'], desktopExemptSites: ['X.com'] }, 0, 'Blocks 2 sites'],
])('a mode with %j and %s apps', (fields, apps, line) => {
  expect(modeLine(mode(fields), null, apps)).toBe(line);
});

// One chosen site replaces the eight usual ones rather than adding to them.
test('a linked computer closes the usual sites for a mode without any', () => {
  const linked = { desktopLinked: true };
  expect(modeLine(mode(), linked, 0)).toBe('Blocks 8 sites');
  expect(sitesLine(mode(), linked)).toBe('instagram.com, tiktok.com, +6');
  expect(modeLine(mode({ blockedSites: ['a.test'] }), linked, 0)).toBe('Blocks 1 site');
});

// Two services and two sites make four names, so the first two stay and "+2" stands for the rest.
test.each<[Partial<LockMode>, string | undefined]>([
  [{}, undefined],
  [{ blockedSites: ['A.test'] }, 'a.test'],
  [{ blockedServiceIds: ['instagram', 'tiktok'], blockedSites: ['a.test'] }, 'Instagram, TikTok, a.test'],
  [
    { blockedServiceIds: ['instagram', 'tiktok'], blockedSites: ['a.test', 'b.test'] },
    'Instagram, TikTok, +2',
  ],
  [
    { blockedServiceIds: ['instagram', 'x'], desktopExemptSites: ['instagram.com', 'twitter.com'] },
    'X / Twitter',
  ],
])('the sites of %j', (fields, line) => {
  expect(sitesLine(mode(fields), null)).toBe(line);
});

// "Gym at night" fits both the moon and the dumbbell, and the moon is listed first; "Deep work"
// fits none and gets the default.
test('a name’s first match gives the icon', () => {
  expect(['Gym at night', 'Deep work', 'Reading'].map(modeIcon)).toEqual(['moon', 'verav', 'doc']);
});

// The chosen mode can go while no lock is on. During a manual lock both the chosen mode and the
// locking one stay.
test.each([
  ['default', undefined, undefined, false],
  ['work', 'work', undefined, true],
  ['work', 'work', 'work', false],
  ['work', 'sleep', 'work', false],
  ['work', 'work', 'sleep', false],
  ['work', 'sleep', 'sleep', true],
])('deleting mode %s with %s chosen, locked in with %s', (id, chosen, activeModeId, deletable) => {
  const lock = { manualLock: activeModeId !== undefined, activeModeId };
  expect(canDelete(mode({ id }), chosen, lock)).toBe(deletable);
});

/*
 * Checks the short texts of the profile page against fixed input: identity, devices, features,
 * notifications and the build stamp. The functions take all they need as arguments, so no store or
 * clock has to be set up.
 */
import { DEFAULT_FEATURES, type Features, type LockState, type YouSummary } from '@brovik/shared';
import { expect, test } from 'vitest';

import { buildStamp } from './build-stamp';
import { devicesLine, featuresLine, identityLine, notificationsLine } from './you-lines';

test('since when somebody is here is told after a month', () => {
  // Noon on the second of the month falls in March in every time zone, so the expected month
  // doesn't depend on where the test runs.
  const created = '2026-03-02T12:00:00.000Z';
  // 20 days stay within the 30 that count as new, and 31 are past them.
  const after = (days: number) => Date.parse(created) + days * 86_400_000;
  expect(identityLine(undefined, created, after(20))).toBe('');
  expect(identityLine(undefined, created, after(31))).toBe('Since March 2026');
  expect(identityLine('sam', created, after(31))).toBe('@sam · Since March 2026');
});

test('the devices are those that the backend or the lock knows of', () => {
  // The summary says that no computer is linked and the lock says that one is: either is enough.
  // The cast is needed since only the fields that are read are filled in.
  const summary = { mac: { linked: false }, health: { lastSyncAt: '2026-03-02T12:00:00.000Z' } };
  const lock = { desktopLinked: true } as LockState;
  expect(devicesLine(summary as YouSummary, lock)).toBe('Apple Health, Computer');
  expect(devicesLine(undefined, lock)).toBe('Computer');
  expect(devicesLine(undefined, null)).toMatch(/^Apple Watch/);
  expect(featuresLine(DEFAULT_FEATURES)).toBe('8 on, Focus included');
});

test('the notifications are those of the features that are on', () => {
  expect(notificationsLine(DEFAULT_FEATURES)).toBe('Friends, gym and food');
  // Starts from every known feature switched off, so that water alone accounts for "food" and
  // nothing brings in "gym".
  const none = Object.fromEntries(Object.keys(DEFAULT_FEATURES).map((key) => [key, false])) as Features;
  expect(notificationsLine({ ...none, water: true })).toBe('Friends and food');
  expect(notificationsLine(none)).toBe('Friends');
});

test('the build line tells an update from the built-in code', () => {
  const update = { runtimeVersion: '7', channel: 'beta', updateId: '0123456789abcdef' };
  const build = { version: '1.2.0', apiUrl: 'https://api.brovik.app' };
  expect(buildStamp('Brovik', { ...build, update })).toBe(
    'Brovik 1.2.0 · runtime 7 · beta · update 01234567 · api api',
  );
  // The update id is still in the object, yet "embedded" must win over it.
  const builtIn = { ...update, isEmbeddedLaunch: true };
  expect(buildStamp('Brovik', { apiUrl: '', update: builtIn })).toBe(
    'Brovik ? · runtime 7 · beta · embedded',
  );
});

/*
 * Checks the two texts of the tray side by side: the status line and the short title in the menu
 * bar. Each case feeds one poll result, with or without a task, to statusText and trayTitle and
 * compares both with fixed wording. The time is passed in as NOW, so the minutes left don't depend
 * on when the tests run. Two further tests cover the clock used by default and the cutting of long
 * text.
 */
import { LockSettingsSchema, type LockState } from '@brovik/shared';
import { expect, it } from 'vitest';
import { type LockPollResult, STAY_CLOSED } from '../lock/lock-result';
import { ellipsize, statusText, trayTitle } from './texts';

const NOW = Date.parse('2026-12-31T12:00:00Z');
/**
 * Negative and fractional minutes work too: at(-3) is 11:57 and at(59.2) is 12:59:12 on the day of
 * NOW.
 */
const at = (minutes: number) => new Date(NOW + minutes * 60_000).toISOString();

const free: LockState = {
  enabled: true,
  shouldLock: false,
  manualLock: false,
  reason: '',
  emergencyUnlocksRemaining: 5,
};
const locked: LockState = { ...free, shouldLock: true };
/**
 * 40 characters, over the 28 that the title allows: 27 are kept, up to "tid", and the ellipsis is
 * the 28th.
 */
const FORTY = 'Write the chapter about tides and moons.';

/**
 * Minutes are rounded up and never fall below 1 during a timed lock: 59.2 reads as 1 h, and an end
 * 3 minutes ago still as 1 min. In the routine case the lock ends at 12:11, inside a schedule from
 * minute 600 to 900, that is 10:00 to 15:00 at offset 0, hence "until 3:00 pm". Several cases
 * match more than one condition and so pin the order of the checks in statusText.
 */
const cases: [name: string, result: LockPollResult, task: string | null, line: string, title: string][] = [
  ['nothing heard yet', {}, null, 'Waiting for Brovik to answer…', ''],
  ['switched off', { state: { ...free, enabled: false } }, null, 'Focus lock is off', ''],
  ['free', { state: free }, null, 'All clear, nothing blocked', ''],
  ['free with a task', { state: free }, 'Essay', 'All clear, nothing blocked', 'Essay'],
  ['30 minutes', { state: { ...locked, endsAt: at(30) } }, null, 'Locked · 30 min left', '30m'],
  ['an hour', { state: { ...locked, endsAt: at(60) } }, null, 'Locked · 1 h left', '1h'],
  ['125 minutes', { state: { ...locked, endsAt: at(125) } }, null, 'Locked · 2 h 5 min left', '2h 5m'],
  ['59.2 minutes', { state: { ...locked, endsAt: at(59.2) } }, null, 'Locked · 1 h left', '1h'],
  ['past its end', { state: { ...locked, endsAt: at(-3) } }, null, 'Locked · 1 min left', '1m'],
  [
    'lock with a task',
    { state: { ...locked, endsAt: at(80) } },
    FORTY,
    'Locked · 1 h 20 min left',
    'Write the chapter about tid… · 1h 20m',
  ],
  [
    "lock-in that ends in a routine's hours",
    {
      state: { ...locked, endsAt: at(11) },
      settings: LockSettingsSchema.parse({
        userId: 'u1',
        updatedAt: at(0),
        manualLock: true,
        tzOffsetMinutes: 0,
        schedules: [{ id: 'r', startMinutes: 600, endMinutes: 900 }],
      }),
    },
    null,
    'Locked · 11 min left. Your routine then locks until 3:00 pm.',
    '11m',
  ],
  ['open end with a reason', { state: { ...locked, reason: 'Deep work' } }, null, 'Deep work', ''],
  ['open end', { state: locked }, null, 'Locked', ''],
  [
    'lock of the phone alone',
    { state: locked, blocking: { now: 'free', why: 'Nothing is blocked here.', sites: [], apps: [] } },
    null,
    'Nothing is blocked here.',
    '',
  ],
  [
    'sites closed for another user',
    {
      error: 'Not linked yet.',
      blocking: { now: 'free', closed: 'sites', why: 'For Ann.', sites: [], apps: [] },
    },
    null,
    'For Ann.',
    '',
  ],
  ['lock while switched off', { state: { ...locked, enabled: false } }, null, 'Locked', ''],
  ['emergency unlock', { state: { ...free, activeUnlockUntil: at(20) } }, null, 'Emergency unlock on', ''],
  ['failed poll', { error: 'Offline' }, null, 'Offline', ''],
  ['lock offline', { error: 'Offline', state: locked }, null, STAY_CLOSED, ''],
  [
    'timed lock offline',
    { error: 'Offline', state: { ...locked, endsAt: at(30) } },
    null,
    'Locked · 30 min left',
    '30m',
  ],
  [
    'refused',
    { error: 'x', unauthorized: true },
    null,
    'Session expired. Re-link this computer from your phone',
    'Re-link',
  ],
  [
    'refused, seen by the service',
    { state: free, needsRelink: true },
    null,
    'Session expired. Re-link this computer from your phone',
    'Re-link',
  ],
];

it.each(cases)('%s', (_name, result, task, line, title) => {
  expect(statusText(result, NOW).line).toBe(line);
  expect(trayTitle(result, task, NOW)).toBe(title);
});

it('counts by the clock that dates the lock', () => {
  const hour = 3_600_000;
  // The end lies 85 minutes ahead of this computer's clock, but the result says that its own clock
  // runs 60 minutes ahead, which leaves 25. Rounding up absorbs the milliseconds that pass before
  // trayTitle reads the time.
  const state = { ...locked, endsAt: new Date(Date.now() + hour + 25 * 60_000).toISOString() };
  expect(trayTitle({ state, aheadMs: hour }, null)).toBe('25m');
});

it('cuts text at whole characters, without a blank before the ellipsis', () => {
  expect(ellipsize('  short ', 10)).toBe('short');
  // Eight characters are kept, "one two " with its blank; the blank is then trimmed, so the result
  // is shorter than the limit of 9.
  expect(ellipsize('one two three', 9)).toBe('one two…');
  // Each goat takes two UTF-16 units, so cutting by string index could leave half of one.
  expect(ellipsize('🐐🐐🐐🐐', 3)).toBe('🐐🐐…');
});

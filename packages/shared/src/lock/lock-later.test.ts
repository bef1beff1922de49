/*
 * Checks how a lock that was read earlier is carried forward to a later moment without the
 * backend. The cases share one settings record, whose routine runs from 21:00 to 23:00, and vary
 * the state and the clock. The last test feeds the result of `lockEnded` back into `lockLater`,
 * since the snooze travels in the returned settings.
 */
import { expect, test } from 'vitest';
import { lockEnded, lockLater } from './lock-later';
import { LockSettingsSchema, type LockState } from './lock-records';

const at = (time: string) => `2026-06-01T${time}:00.000Z`;
/**
 * The zero offset lets the routine's minutes be read as the UTC times that `at` builds.
 */
const settings = LockSettingsSchema.parse({
  userId: 'ann',
  tzOffsetMinutes: 0,
  updatedAt: at('08:00'),
  modes: [{ id: 'default' }, { id: 'tv' }],
  activeModeId: 'default',
  schedules: [{ id: 'evening', modeId: 'tv', startMinutes: 21 * 60, endMinutes: 23 * 60 }],
});
const state = (change: Partial<LockState> = {}): LockState => ({
  enabled: true,
  shouldLock: false,
  manualLock: false,
  reason: '',
  emergencyUnlocksRemaining: 5,
  ...change,
});
const lockIn = (endsAt?: string) =>
  state({ shouldLock: true, manualLock: true, lockedSince: at('20:00'), endsAt });

// An end counts as passed at its very minute. At 21:40 the lock-in that ended at 21:30 gives way
// to the routine, which counts from the later of 21:00 and 21:30.
test.each<[string, LockState, string, [string?, string?]]>([
  ['a timed lock-in before its end', lockIn(at('20:25')), '20:24', [at('20:00'), at('20:25')]],
  ['at its end', lockIn(at('20:25')), '20:25', []],
  ['at its end in the hours of a routine', lockIn(at('21:30')), '21:40', [at('21:30'), at('23:00')]],
  ['an open lock-in after the hours of a routine', lockIn(), '23:30', [at('20:00'), undefined]],
  ['no lock, when a routine begins', state(), '21:00', [at('21:00'), at('23:00')]],
  ['and when it has ended', state(), '23:00', []],
])('what becomes of a lock without the backend: %s', (_, before, now, [since, until]) => {
  const later = lockLater({ settings, state: before }, Date.parse(at(now))).state;
  expect([later.shouldLock, later.endsAt]).toEqual([since !== undefined, until]);
  if (since) expect(later.lockedSince).toBe(since);
});

test('an emergency unlock lifts a routine for its time', () => {
  const unlocked = { ...settings, activeUnlockUntil: at('21:40') };
  const lockedAt = (now: string) =>
    lockLater({ settings: unlocked, state: state() }, Date.parse(at(now))).state;
  expect(lockedAt('21:39').shouldLock).toBe(false);
  expect(lockedAt('21:40')).toMatchObject({ shouldLock: true, lockedSince: at('21:40') });
});

test('what the Block ends in the hours of a routine stays ended for the rest of them', () => {
  const ended = lockEnded({ settings, state: lockIn() }, Date.parse(at('21:30')));
  expect(ended.state.shouldLock).toBe(false);
  expect(lockLater(ended, Date.parse(at('22:59'))).state.shouldLock).toBe(false);
  // A day after 21:00 the next evening's window opens, which the snooze no longer covers.
  expect(lockLater(ended, Date.parse(at('21:00')) + 24 * 3_600_000).state.shouldLock).toBe(true);
});

/*
 * Checks which moment the clock counts from and which pauses it takes off. Settings and state are
 * built by hand and the present is passed in as a number, so no component, store or timer takes
 * part.
 */
import { expect, test } from 'vitest';

import { lockOf } from '../../../test/account';
import { lockClock, runningLock } from './running-lock';

/**
 * The string has no offset, so it is read in the machine's local zone.
 */
const at = (clock: string) => new Date(`2026-03-02T${clock}`).getTime();

test('the clock of a lock-in stands still while paused and leaves finished pauses out', () => {
  const lockedSince = new Date(at('09:00')).toISOString();
  // From 09:00 to 09:10 are 600 seconds; the finished pause of 60 leaves 540.
  const pauses = [{ at: lockedSince, sec: 60 }];
  const running = lockOf(
    'u',
    { manualLockPauses: pauses },
    { manualLock: true, shouldLock: true, lockedSince },
  );
  expect(lockClock(running.settings, running.state, at('09:10'))).toEqual({
    elapsedSeconds: 540,
    pausedSeconds: null,
  });
  // The running pause begins at 09:10, so two minutes later the elapsed time is still 540 and the
  // pause itself has reached 120.
  const paused = { ...running.settings, manualLockPausedAt: new Date(at('09:10')).toISOString() };
  expect(lockClock(paused, running.state, at('09:12'))).toEqual({
    elapsedSeconds: 540,
    pausedSeconds: 120,
  });
});

test.each(['default', 'deleted'])(
  "a routine's lock counts from the start of its window: mode %s",
  (modeId) => {
    // Minute 540 of the day is 09:00, hence 1800 seconds at 09:30. In the second case the active
    // mode differs from the routine's own, and the window is still found.
    const schedules = [{ id: 'r', modeId, days: [], startMinutes: 540, endMinutes: 600, enabled: true }];
    const { settings, state } = lockOf(
      'u',
      { schedules },
      { shouldLock: true, scheduledOn: true, activeModeId: 'default', routineId: 'r' },
    );
    expect(runningLock(settings, state, at('09:30'))).toMatchObject({ locked: true, manualLock: false });
    expect(lockClock(settings, state, at('09:30')).elapsedSeconds).toBe(1800);
  },
);

test('a routine that an emergency unlock had lifted counts from when it locked again', () => {
  const schedules = [
    { id: 'r', modeId: 'default', days: [], startMinutes: 540, endMinutes: 660, enabled: true },
  ];
  // The window opened at 09:00, but the later of the two moments counts: 300 seconds at 10:05, not
  // 3900.
  const lockedSince = new Date(at('10:00')).toISOString();
  const again = { shouldLock: true, scheduledOn: true, activeModeId: 'default', routineId: 'r', lockedSince };
  const { settings, state } = lockOf('u', { schedules }, again);
  expect(lockClock(settings, state, at('10:05')).elapsedSeconds).toBe(300);
});

/*
 * Checks the time arithmetic of a lock-in: elapsed and paused seconds, its end, the clock text and
 * the recognition of a start that seemed to fail. Every moment is passed in, so no result depends
 * on the real clock.
 */
import { expect, test } from 'vitest';
import { formatElapsed, hasBegun, lockInEnd, lockTime } from './lock-time';

const time = '2026-12-31T09:00:00.000Z';

test('the time of a lock-in stands still while it is paused and leaves pauses out', () => {
  const start = Date.parse(time);
  const after = (seconds: number) => start + seconds * 1000;
  const finished = [{ at: time, sec: 100 }];
  // The extra 999 ms are cut off, not rounded up.
  expect(lockTime(start, {}, after(600) + 999)).toEqual({ elapsedSec: 600 });
  expect(lockTime(start, { manualLockPauses: finished }, after(600))).toEqual({ elapsedSec: 500 });
  const paused = { manualLockPauses: finished, manualLockPausedAt: new Date(after(300)).toISOString() };
  // Elapsed time stops at the pause: 300 - 100 = 200. The running pause has lasted 600 - 300 =
  // 300.
  expect(lockTime(start, paused, after(600))).toEqual({ elapsedSec: 200, pausedSec: 300 });
  expect(lockTime(start, {}, after(-5))).toEqual({ elapsedSec: 0 });
});

test('a timed lock-in ends by the clock that dated its start', () => {
  expect(lockInEnd({ updatedAt: time }, 90)).toEqual(new Date('2026-12-31T10:30:00.000Z'));
});

test('a clock shows hours only once there are some', () => {
  expect([0, 65, 3599, 3600, 3725].map(formatElapsed)).toEqual([
    '0:00',
    '1:05',
    '59:59',
    '1:00:00',
    '1:02:05',
  ]);
});

// The failure is at 09:00:30, so only a start after 08:58:30 and before that moment counts.
test.each([
  ['just before', { lockedSince: '2026-12-31T09:00:00Z' }, true],
  ['an hour before, elsewhere', { lockedSince: '2026-12-31T08:00:00Z' }, false],
  ['afterwards, by another press', { lockedSince: '2026-12-31T09:00:40Z' }, false],
  ['with an end', { lockedSince: '2026-12-31T09:00:00Z', endsAt: '2026-12-31T10:00:00Z' }, false],
])('a start that seemed to fail is known by a lock-in that began %s: %o', (_, state, begun) => {
  expect(hasBegun({ manualLock: true, ...state }, Date.parse('2026-12-31T09:00:30Z'))).toBe(begun);
});

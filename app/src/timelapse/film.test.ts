/*
 * Checks how a film's record is thinned, how pauses are closed and how the length is worded. The
 * sample film has key 0, so its times read as milliseconds since the lock-in began.
 */
import { expect, test } from 'vitest';
import { composeJob, endPause, isFrame, type TimelapseMeta, thin } from './film';

const MINUTE = 60_000;

const film = (change: Partial<TimelapseMeta> = {}): TimelapseMeta => ({
  key: '0',
  startedAt: '1970-01-01T00:00:00Z',
  screen: true,
  camera: false,
  everyMs: 2000,
  frames: [],
  seq: 0,
  ...change,
});

test('thinning keeps every second frame and every pause', () => {
  // Of indices 0 to 1800 the 901 even ones stay and 900 go, the first being index 1, s2.jpg. The
  // pause isn't counted, so the frame after it stays too.
  const frames = Array.from({ length: 1801 }, (_, i) => ({ at: i, s: `s${i + 1}.jpg` }));
  const full = film({ frames: [...frames.slice(0, 2), { pause: 60, at: 2 }, ...frames.slice(2)] });
  const dropped = thin(full);
  expect([full.frames.filter(isFrame).length, full.frames.length, full.everyMs]).toEqual([901, 902, 4000]);
  expect(full.frames.slice(0, 3)).toEqual([frames[0], { pause: 60, at: 2 }, frames[2]]);
  expect([dropped.length, dropped[0]]).toEqual([900, 's2.jpg']);
});

test.each([
  [4000, []],
  [5000, [{ pause: 5, at: 6000 }]],
])('a pause of %i ms leaves %o', (length, frames) => {
  const paused = film({ pausedAt: 6000 - length });
  endPause(paused, 6000);
  expect(paused).toEqual(film({ frames }));
});

test.each([
  [50 * MINUTE, 600, '40m'],
  [80 * MINUTE, 0, '1h 20m'],
  [120 * MINUTE, 0, '2h'],
  [20_000, 0, '1m'],
])('a lock-in of %i ms with %i s of pause is labelled %s', (endedAt, pause, length) => {
  // 50 minutes less 600 s leave 40; 20 seconds are raised to one minute.
  const { label } = composeJob(film({ endedAt, frames: [{ pause, at: 1 }] }), String);
  expect(label).toBe(`BROVIK · ${length} locked in`);
});

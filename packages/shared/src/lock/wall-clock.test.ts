/*
 * Checks the clock computed for a named zone against the device clock, with the device placed in
 * that same zone. A last case covers a zone name that can't be resolved.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { clockOf, deviceClock } from './wall-clock';

afterEach(() => vi.unstubAllEnvs());

test.each([
  ['Europe/Berlin', '2026-03-29T00:30Z', '2026-10-25T00:30Z'],
  ['America/New_York', '2026-03-08T06:30Z', '2026-11-01T05:30Z'],
  ['Australia/Lord_Howe', '2026-04-04T14:30Z', '2026-10-03T15:00Z'],
  ['Asia/Kolkata', '2026-06-01T18:15Z', '2026-12-31T18:45Z'],
])(
  'elsewhere the clock of %s reads as on a device there, also in the nights of its changes',
  (name, ...nights) => {
    vi.stubEnv('TZ', name);
    // The offset of 0 is wrong for these zones, so falling back to it would show.
    const clock = clockOf({ timeZone: { name, isPhones: true }, tzOffsetMinutes: 0 });
    for (const night of nights.map(Date.parse)) {
      // Half-hour steps reach more than a day to either side of each change.
      for (let hours = -30; hours <= 30; hours += 0.5) {
        const at = night + hours * 3_600_000;
        expect([clock.day(at), clock.weekday(at), clock.minuteOfDay(at)]).toEqual([
          deviceClock.day(at),
          deviceClock.weekday(at),
          deviceClock.minuteOfDay(at),
        ]);
        // Minute 150 is 2:30, which some spring nights skip.
        for (const minutes of [0, 90, 150, 360, 1320]) {
          expect(clock.onDay(at, 1, minutes)).toBe(deviceClock.onDay(at, 1, minutes));
        }
      }
    }
  },
);

test('an unknown zone leaves the offset', () => {
  const clock = clockOf({ timeZone: { name: 'Mars/Base', isPhones: true }, tzOffsetMinutes: 60 });
  expect(clock.minuteOfDay(Date.parse('2026-06-01T12:00Z'))).toBe(13 * 60);
});

/*
 * Checks an alarm's defaults and the values it refuses.
 */
import { expect, test } from 'vitest';
import { AlarmSchema } from './alarm-records';

const time = '2026-12-31T06:00:00.000Z';
const alarm = { id: 'a', hour: 6, minute: 30, createdAt: time, updatedAt: time };

test('an alarm reads with its defaults', () => {
  expect(AlarmSchema.parse(alarm)).toEqual({
    ...alarm,
    label: 'Alarm',
    repeatDays: [],
    enabled: true,
    snoozeWindowSec: 30,
    soundName: 'siren',
    postToFriends: true,
    hardMode: true,
  });
});

// Each row spoils one field of a valid alarm. The snooze window runs from 10 to 300, so 9 and 301
// fail; the last time lacks its zone.
test.each([
  { hour: 24 },
  { minute: 60 },
  { repeatDays: [7] },
  { snoozeWindowSec: 9 },
  { snoozeWindowSec: 301 },
  { createdAt: '2026-12-31T06:00:00' },
])('refuses %j', (change) => {
  expect(AlarmSchema.safeParse({ ...alarm, ...change }).success).toBe(false);
});

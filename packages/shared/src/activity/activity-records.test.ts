/*
 * Checks the limits of an activity batch and the defaults of the productivity settings.
 */
import { expect, test } from 'vitest';
import { ActivityBatchRequestSchema } from './activity-records';
import { ProductivitySettingsSchema } from './productivity-records';

const startedAt = '2026-12-31T09:00:00.000Z';
const event = (seconds: number) => ({ app: 'Editor', startedAt, seconds });
/**
 * The events are all alike, so only their number can decide whether the batch passes.
 */
const events = (count: number) => Array.from({ length: count }, () => event(5));

// Both ends of a range pass and the next value fails: 86,400 seconds is a full day, 86,401 too
// long. The month 13 passes because a day is checked for its shape alone.
test.each([
  ['the shortest and the longest event', { events: [event(1), event(86_400)] }, true],
  ['an event of no time', { events: [event(0)] }, false],
  ['an event longer than a day', { events: [event(86_401)] }, false],
  ['no events', { events: [] }, true],
  ['2000 events', { events: events(2000) }, true],
  ['2001 events', { events: events(2001) }, false],
  ['a day of one-digit parts', { day: '2026-1-5', events: [] }, false],
  ['a day that only has the shape', { day: '2026-13-01', events: [] }, true],
])('a batch with %s', (_, batch, valid) => {
  // The row is spread last, so its own `day` replaces the valid one.
  expect(ActivityBatchRequestSchema.safeParse({ day: '2026-12-31', ...batch }).success).toBe(valid);
});

test('settings read with their defaults', () => {
  expect(ProductivitySettingsSchema.parse({ userId: 'u', updatedAt: startedAt })).toEqual({
    userId: 'u',
    trackingEnabled: true,
    breakReminderMinutes: 50,
    focusMusicTrack: '',
    focusMusicVolume: 0.5,
    captureTitles: true,
    updatedAt: startedAt,
  });
});

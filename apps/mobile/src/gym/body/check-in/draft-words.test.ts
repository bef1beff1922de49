/*
 * Pins the wording for a waiting check-in against a fixed day, with times on both sides of 5 PM,
 * where the afternoon ends.
 */
import { expect, test } from 'vitest';

import { savedTitle, takenAt, takenWhen } from './draft-words';

const TODAY = '2026-03-10';

test.each([
  ['2026-03-10T00:05:00', "This morning's check-in", '12:05 AM'],
  ['2026-03-10T16:59:00', "This afternoon's check-in", '4:59 PM'],
  ['2026-03-10T17:00:00', "This evening's check-in", '5:00 PM'],
  ['2026-03-09T23:00:00', "Yesterday's check-in", '11:00 PM'],
  ['2026-03-07T12:00:00', 'Check-in from Mar 7', '12:00 PM'],
])('photos of %s are called "%s"', (at, title, time) => {
  // The day is cut from the same string as the time, so the two can't disagree.
  const draft = { date: at.slice(0, 10), at };
  expect([savedTitle(draft, TODAY), takenAt(draft)]).toEqual([title, time]);
});

test('without a time they are of today', () => {
  expect(takenWhen({ date: TODAY }, TODAY)).toBe('today');
});

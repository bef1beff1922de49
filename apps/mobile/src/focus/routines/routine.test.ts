/*
 * Checks which routines are refused on saving and what is said about hours that still lock. The
 * cases start from `newRoutine(null)`, which runs from 1260 to 1380 minutes on weekdays, and
 * change single fields.
 */
import { type LockSchedule, LockSettingsSchema } from '@brovik/shared';
import { expect, test } from 'vitest';

import { hoursNotice, newRoutine, routineFault } from './routine';

// A start of 1380 meets the default end and is refused. The same times pass when the routine ends
// on a tap, and an end of 360 passes because a routine may run over midnight.
test.each<[Partial<LockSchedule>, string | undefined]>([
  [{}, undefined],
  [{ startMinutes: 1380 }, 'Pick an end time'],
  [{ startMinutes: 1380, endsOnTap: true }, undefined],
  [{ startMinutes: 1380, endMinutes: 360 }, undefined],
  [{ days: [] }, 'Pick a day'],
])('a new routine with %j', (fields, fault) => {
  expect(routineFault({ ...newRoutine(null), ...fields }, true)?.[0]).toBe(fault);
});

test.each([
  [true, 'or end on your Block.'],
  [false, 'or end when you say.'],
])('a routine without a length, with a Block paired: %s, may also …', (hasBlock, way) => {
  expect(routineFault({ ...newRoutine(null), startMinutes: 1380 }, hasBlock)?.[1]).toContain(way);
});

test('a routine tells how long it still locks, whatever is changed in its hours', () => {
  const monday = (hour: number) => new Date(2026, 0, 5, hour).getTime();
  const schedule = { ...newRoutine(null), id: 'r', startMinutes: 600, endMinutes: 1380 };
  const until = new Date(monday(23)).toISOString();
  // The stored schedule now ends at 11 am, while the held copy keeps its end at 11 pm. At noon
  // only the held hours still lock; at nine neither has begun.
  const settings = LockSettingsSchema.parse({
    userId: 'ana',
    updatedAt: until,
    tzOffsetMinutes: -new Date(until).getTimezoneOffset(),
    schedules: [{ ...schedule, endMinutes: 660 }],
    heldRoutines: [{ schedule, until }],
  });
  expect(hoursNotice(settings, 'r', monday(12))).toMatch('This time it locks until 11:00 pm.');
  expect(hoursNotice(settings, 'r', monday(9))).toBeUndefined();
});

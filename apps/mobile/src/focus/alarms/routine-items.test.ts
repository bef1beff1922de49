/*
 * Pins down the order, titles and subtitles that routines and routineSub give to alarms and lock
 * routines. The records are parsed by the shared schemas, so each test names just the fields it is
 * about. One mode is known, "deep"; any other id behaves like that of a deleted mode.
 */
import { AlarmSchema, LockScheduleSchema } from '@brovik/shared';
import { expect, test } from 'vitest';

import { routineSub, routines } from './routine-items';

const at = '2026-01-01T00:00:00Z';
const alarm = (fields: object) =>
  AlarmSchema.parse({ id: 'a', hour: 6, minute: 30, createdAt: at, updatedAt: at, ...fields });
/**
 * Minutes since midnight: 390 is 6 × 60 + 30, the same 6:30 as the alarm above, so by default the
 * two tie.
 */
const routine = (fields: object) => LockScheduleSchema.parse({ id: 'r', startMinutes: 390, ...fields });
const modeName = (id: string) => ({ deep: 'Deep work' })[id];

test('the day in order; at the same minute an alarm comes first', () => {
  const items = routines(
    [alarm({ id: 'late', hour: 22 }), alarm({})],
    [routine({}), routine({ id: 'early', startMinutes: 0 })],
    modeName,
  );
  // By minute of the day: 0, 390, 390, 1320. The prefix tells alarms from routines, so equal ids
  // of the two kinds don't clash.
  expect(items.map(({ key }) => key)).toEqual(['w-early', 'a-a', 'w-r', 'a-late']);
});

// "Morning lock" doesn't count as a label of the user's own, and an unknown mode is left out. A
// known mode takes the place of the words about the Block.
test.each([
  [alarm({}), 'Wake-up alarm', 'Once · stops on your Block'],
  [alarm({ label: 'Morning lock', modeId: 'gone' }), 'Wake-up alarm', 'Once · stops on your Block'],
  [alarm({ label: 'Gym', repeatDays: [6, 0], modeId: 'deep' }), 'Gym', 'Weekends · then Deep work'],
])('an alarm: %j', (record, title, sub) => {
  const [item] = routines([record], [], modeName);
  expect(item && [item.title, routineSub(item, modeName, { hasBlock: true })]).toEqual([title, sub]);
});

// Without a name the title is the mode's, or "Focus" without either. The mode moves to the
// subtitle only when a name has taken the title.
test.each([
  [routine({ endMinutes: 1380 }), 'Focus', 'Every day · until 11:00 pm'],
  [routine({ modeId: 'deep', endsOnTap: true }), 'Deep work', 'Every day · until you tap your Block'],
  [
    routine({ modeId: 'deep', name: 'Thesis', days: [1, 2, 3, 4, 5], endMinutes: 1380 }),
    'Thesis',
    'Mon–Fri · Deep work · until 11:00 pm',
  ],
])('a routine: %j', (record, title, sub) => {
  const [item] = routines([], [record], modeName);
  expect(item && [item.title, routineSub(item, modeName, { hasBlock: true })]).toEqual([title, sub]);
});

test('without a Block no alarm stops on one, and no routine ends on one', () => {
  const items = routines([alarm({})], [routine({ endsOnTap: true })], modeName);
  const subs = items.map((item) => routineSub(item, modeName));
  // Sorted by text, so this doesn't rest on the order of the items.
  expect(subs.toSorted()).toEqual(['Every day · until you end it', 'Once']);
});

test('a routine that locks now says until when, also once it was switched off or given other hours', () => {
  const [item] = routines([], [routine({ enabled: false, endMinutes: 600 })], modeName);
  // Ten in the evening by local time, so the text is the same in any time zone. It wins over the
  // routine's own end, 600, which is 10:00 am.
  const lock = { endsAt: new Date(2026, 0, 5, 22).toISOString() };
  expect(item && routineSub(item, modeName, { lock })).toBe('Every day · on now until 10:00 pm');
});

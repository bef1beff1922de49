/*
 * Pins how routines and wall-clock hours become windows in which a lock holds, and what is told to
 * the user about them. Most cases write local times, pass them through small helpers and compare
 * the resulting window, weekday or sentence. The later groups cover held copies of routines,
 * nights with a clock change and an account whose clock differs from that of the device.
 */
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { LockSettingsSchema } from './lock-records';
import { type LockSchedule, LockScheduleSchema } from './modes';
import {
  afterLockIn,
  heldWindowDay,
  lockingRoutines,
  openRoutineWindow,
  unlockEffect,
} from './routine-windows';
import { clockAtOffset } from './wall-clock';

// Times written without a zone, and the device clock as well, follow TZ. Fixing it makes the
// results the same on every machine, and this zone has the clock changes that later cases need.
beforeAll(() => {
  vi.stubEnv('TZ', 'America/New_York');
});
afterAll(() => {
  vi.unstubAllEnvs();
});

const routine = (start: string, end: string, rest: Partial<LockSchedule> = {}): LockSchedule => {
  const minutes = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3));
  // The schema fills in what a test leaves out; openAt relies on the mode becoming "default". The
  // id is made of the hours, so two routines with equal hours share an id unless `rest` sets
  // another.
  return LockScheduleSchema.parse({
    id: `${start}-${end}`,
    startMinutes: minutes(start),
    endMinutes: minutes(end),
    ...rest,
  });
};

/** The open window as local times; 2 June 2026 is a Tuesday. */
function openAt(now: string, schedules: LockSchedule[], skipIds: string[] = []) {
  const open = openRoutineWindow({ schedules }, 'default', skipIds, new Date(now));
  return open && [open.routine.id, new Date(open.start), new Date(open.end)];
}
const local = (time: string) => new Date(time);

/**
 * Held on Mondays only, so its window reaches into Tuesday morning while its weekday stays Monday.
 */
const night = routine('22:00', '06:00', { days: [1] });

// In the overlap row, 10:00–14:00 takes over the name because it ends later than 08:00–12:00, and
// 09:00–13:00 then changes nothing; the start stays 08:00. With equal ends only the start moves,
// here to 07:00, since a name gives way only to a strictly later end.
test.each<[string, string, LockSchedule[], unknown]>([
  [
    'equal start and end last 24 hours',
    '2026-06-02T10:00',
    [routine('09:00', '09:00')],
    ['09:00-09:00', '2026-06-02T09:00', '2026-06-03T09:00'],
  ],
  [
    'and before the start the window is yesterday’s',
    '2026-06-02T08:00',
    [routine('09:00', '09:00')],
    ['09:00-09:00', '2026-06-01T09:00', '2026-06-02T09:00'],
  ],
  [
    'after midnight the day before counts',
    '2026-06-02T01:00',
    [night],
    ['22:00-06:00', '2026-06-01T22:00', '2026-06-02T06:00'],
  ],
  ['not the day itself', '2026-06-01T01:00', [night], undefined],
  [
    'overlapping windows are one, named by the later end',
    '2026-06-02T11:00',
    [routine('08:00', '12:00'), routine('10:00', '14:00'), routine('09:00', '13:00')],
    ['10:00-14:00', '2026-06-02T08:00', '2026-06-02T14:00'],
  ],
  [
    'an equal end keeps the first name',
    '2026-06-02T11:00',
    [routine('08:00', '12:00'), routine('07:00', '12:00')],
    ['08:00-12:00', '2026-06-02T07:00', '2026-06-02T12:00'],
  ],
  [
    'routines that are off, end on a tap, or belong to another mode don’t count',
    '2026-06-02T11:00',
    [
      routine('08:00', '12:00', { enabled: false }),
      routine('08:00', '12:00', { endsOnTap: true }),
      routine('08:00', '12:00', { modeId: 'other' }),
      routine('08:00', '12:00', { days: [3] }),
    ],
    undefined,
  ],
])('%s', (_, now, schedules, expected) => {
  const window = expected as [string, string, string] | undefined;
  expect(openAt(now, schedules)).toEqual(window && [window[0], local(window[1]), local(window[2])]);
});

// The second time is the last locked second, not the end: the end itself is already outside the
// window.
test.each([
  [routine('08:00', '12:00', { days: [2] }), '2026-06-02T08:00', '2026-06-02T11:59:59'],
  [night, '2026-06-01T22:00', '2026-06-02T05:59:59'],
])('a routine locks from its first second to its last: %#', (schedule, first, last) => {
  // Shifts the moment by whole seconds, so that one row can probe both sides of each edge.
  const isOpen = (time: string, seconds: number) =>
    openAt(new Date(Date.parse(time) + seconds * 1000).toISOString(), [schedule]) !== undefined;
  expect([isOpen(first, -1), isOpen(first, 0), isOpen(last, 0), isOpen(last, 1)]).toEqual([
    false,
    true,
    true,
    false,
  ]);
  // The same hours a day later are not its own.
  expect(isOpen(first, 24 * 3600)).toBe(false);
});

// The skipped id is the one that the helper builds from the hours.
test('a snoozed routine opens no window', () => {
  expect(openAt('2026-06-02T11:00', [routine('08:00', '12:00')], ['08:00-12:00'])).toBeUndefined();
});

test('an emergency unlock lifts a routine for a while, and ends one whose hours are nearly over', () => {
  const settings = {
    schedules: [routine('08:00', '12:00')],
    timeZone: { name: 'America/New_York', isPhones: true },
  };
  // The answer depends on whether a window is open 30 minutes later: 11:29 leads to 11:59, still
  // before 12:00, while 11:31 leads to 12:01.
  const effectAt = (time: string) => unlockEffect(settings, Date.parse(`2026-06-02T${time}`));
  expect(effectAt('11:29')).toBe('This lifts the lock for 30 minutes');
  expect(effectAt('11:31')).toBe('This ends the lock now');
});

// The end of the lock-in is the moment that counts. 09:00 lies within 08:00–12:00, 07:30 comes too
// early, and 12:00 is already outside. Without an end, the current time of 08:10 is used instead.
test.each([
  ['ends in its hours', '09:00', true],
  ['ends before them', '07:30', false],
  ['ends after them', '12:00', false],
  ['goes on until the user ends it, in its hours', undefined, true],
])('a lock-in tells of the routine that locks after it: one that %s', (_, end, goesOn) => {
  const settings = LockSettingsSchema.parse({
    userId: 'u',
    updatedAt: '2026-06-02T12:00:00Z',
    schedules: [routine('08:00', '12:00')],
    timeZone: { name: 'America/New_York', isPhones: true },
    manualLock: true,
    manualLockAnytime: true,
  });
  const now = Date.parse('2026-06-02T08:10');
  const after = (changes = {}) =>
    afterLockIn({ ...settings, ...changes }, end && new Date(`2026-06-02T${end}`).toISOString(), now);
  expect(after()).toBe(goesOn ? 'Your routine then locks until 12:00 pm' : undefined);
  expect(after({ manualLock: false })).toBeUndefined();
  // The Block ends the routine as well.
  if (!end) expect(after({ manualLockAnytime: false })).toBeUndefined();
});

test('a held routine replaces the one of its id until its time', () => {
  const changed = routine('08:00', '09:00', { id: 'a' });
  const other = routine('08:00', '09:00', { id: 'b' });
  const held = routine('08:00', '12:00', { id: 'a' });
  // Noon in New York, when the held hours end. One millisecond earlier the held copy still
  // replaces the routine with its id; at the moment itself the changed routine is back in force.
  const until = '2026-06-02T16:00:00.000Z';
  const settings = { schedules: [changed, other], heldRoutines: [{ schedule: held, until }] };
  expect(lockingRoutines(settings, Date.parse(until) - 1)).toEqual([other, held]);
  expect(lockingRoutines(settings, Date.parse(until))).toEqual([changed, other]);
  expect(lockingRoutines(undefined)).toEqual([]);
});

describe('over a clock change', () => {
  // Elapsed hours, not the difference between wall-clock readings; only these show a clock change.
  const hours = (now: string, schedule: LockSchedule) => {
    const open = openRoutineWindow({ schedules: [schedule] }, 'default', [], new Date(now));
    return open && (open.end - open.start) / 3_600_000;
  };

  // At 04:00 the window is that of the evening before. Its 8 hours on the clock last 7 when an
  // hour is skipped at night and 9 when one is repeated.
  test.each([
    ['spring forward', '2026-03-08T04:00', 7],
    ['fall back', '2026-11-01T04:00', 9],
    ['no change', '2026-06-02T04:00', 8],
  ])('%s: a night from 22:00 to 06:00', (_, now, length) => {
    expect(hours(now, routine('22:00', '06:00'))).toBe(length);
  });

  // Taking 6 elapsed hours from 06:00 on 8 March would land on Saturday at 23:00. Counting back on
  // the clock gives Sunday at 00:00, which is day 0. Equal start and end count back a full 1440
  // minutes, from Tuesday 09:00 to Monday 09:00.
  test('a held window keeps the day on which it began', () => {
    const holdUntil = (until: string, schedule: LockSchedule) =>
      heldWindowDay({ schedule, until: new Date(until).toISOString() });
    expect(holdUntil('2026-03-08T06:00', routine('00:00', '06:00'))).toBe(0);
    expect(holdUntil('2026-03-08T06:00', routine('22:00', '06:00'))).toBe(6);
    expect(holdUntil('2026-06-02T09:00', routine('09:00', '09:00'))).toBe(1);
  });
});

test.each([
  // Monday 22:30 at UTC+2, and 16:30 here.
  '2026-06-01T20:30Z',
  // Tuesday 00:30, while it is still Monday at UTC.
  '2026-06-01T22:30Z',
])('a server reads the wall clock of the account, not its own: %s', (now) => {
  const settings = { schedules: [night] };
  // The offset of 120 minutes makes 20:00 UTC read as 22:00, the start of the Monday window. In
  // the first case the device clock would read 16:30 and find nothing open.
  const open = openRoutineWindow(settings, 'default', [], new Date(now), clockAtOffset(120));
  expect(open).toEqual({
    routine: night,
    start: Date.parse('2026-06-01T20:00Z'),
    end: Date.parse('2026-06-02T04:00Z'),
  });
});

/*
 * Plays locks through one made-up week and checks what they show and what they leave in the
 * history. Each step goes through lockAt, which lets time pass up to a moment and then applies a
 * rule, so no clock is read and nothing waits. Named examples pin down single cases, while
 * generated ones compare long or odd sequences with a simpler calculation or with rules that must
 * hold throughout. The helpers at the top translate between short texts such as "Mon 09:00" and
 * real moments.
 */
import {
  clockOf,
  LockResultSchema,
  type LockSchedule,
  LockScheduleSchema,
  type LockSettings,
  openRoutineWindow,
  routineWindowAt,
} from '@brovik/shared';
import fc from 'fast-check';
import { describe, expect, test } from 'vitest';
import { Refusal } from '../http/refusal';
import { emergencyUnlock, whyNoUnlock } from './emergency';
import { DEFAULT_MODE, type Lock, newLock } from './lock';
import { pause, resume, setTimer, startLockIn } from './lock-ins';
import { type LockRule, lockAt } from './passing-time';
import { changeSettings } from './settings';
import { stateOf } from './state';
import { toggleLock } from './toggle';

/** Moments of one week in June 2026: "Mon 09:00". */
const DAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];
/**
 * 1 June 2026 is a Monday, so the place in DAYS plus one is the date: "Wed 09:00" becomes
 * 2026-06-03T09:00Z. A misspelt day gives date 00 and so NaN.
 */
function moment(text: string) {
  const [day = '', clock] = text.split(' ');
  return Date.parse(`2026-06-0${DAYS.indexOf(day) + 1}T${clock}:00.000Z`);
}
/**
 * The way back from moment, in UTC. getUTCDay counts from Sunday, so adding 6 modulo 7 puts Monday
 * at 0 and Sunday at 6. The date is lost: moments a week apart read the same.
 */
const read = (time: string | undefined) => {
  if (!time) return undefined;
  const at = new Date(time);
  return `${DAYS[(at.getUTCDay() + 6) % 7]} ${time.slice(11, 16)}`;
};

/**
 * "22:00-06:00" becomes start 1320 and end 360; an end below the start lies on the next day. The
 * hours double as the id unless more brings another one.
 */
const routine = (hours: string, more: Partial<LockSchedule> = {}): LockSchedule => {
  const [start = 0, end = 0] = hours.split('-').map((clock) => {
    const [hour = 0, minute = 0] = clock.split(':').map(Number);
    return hour * 60 + minute;
  });
  return LockScheduleSchema.parse({ id: hours, startMinutes: start, endMinutes: end, ...more });
};

/**
 * With an offset of 0 the wall clock equals the UTC moments in the steps; a given offset overrides
 * that, because settings are spread last.
 */
const lockWith = (settings: Partial<LockSettings>, at = moment('Mon 00:00')): Lock =>
  lockAt(newLock('ana', at), at, (lock) => ({
    ...lock,
    settings: { ...lock.settings, tzOffsetMinutes: 0, ...settings },
  }));

/** Plays changes at their moments, and gives the lock after the last one. */
const play = (lock: Lock, ...steps: [string, LockRule?][]) =>
  steps.reduce((before, [time, rule]) => lockAt(before, moment(time), rule), lock);

const state = (lock: Lock) => stateOf(lock, { linked: false, active: false });
const phone = { fromComputer: false };
const start: LockRule = (lock, at) => startLockIn(lock, at, { source: 'phone' });
/**
 * Carries the same tagId that the locks here are set up with, so it counts as their Block.
 */
const tap: LockRule = (lock, at) =>
  toggleLock(lock, at, { locked: false, tagId: 'block', anyTag: true }, phone);
const history = ({ finished }: Lock) =>
  finished.map(({ startedAt, endedAt, endedBy }) => [read(startedAt), read(endedAt), endedBy]);

/**
 * Starts may equal ends (a full day) or come after them (over midnight), and days may be empty.
 * With three ids, two routines in a plain array can share one.
 */
const anyRoutine = fc.record({
  id: fc.constantFrom('a', 'b', 'c'),
  startMinutes: fc.integer({ min: 0, max: 1439 }),
  endMinutes: fc.integer({ min: 0, max: 1439 }),
  days: fc.uniqueArray(fc.integer({ min: 0, max: 6 })),
});

describe('a routine locks in its own hours', () => {
  // The day belongs to the start: Monday's night still locks at Tue 05:59, but Wed 01:00 is free
  // because Tuesday isn't chosen. The end itself is already free, and equal start and end mean 24
  // hours.
  test.each([
    ['22:00-06:00', { days: [1] }, 'Mon 21:59', undefined],
    ['22:00-06:00', { days: [1] }, 'Mon 22:00', 'Tue 06:00'],
    ['22:00-06:00', { days: [1] }, 'Tue 05:59', 'Tue 06:00'],
    ['22:00-06:00', { days: [1] }, 'Tue 06:00', undefined],
    ['22:00-06:00', { days: [1] }, 'Wed 01:00', undefined],
    ['09:00-09:00', {}, 'Tue 08:00', 'Tue 09:00'],
    ['09:00-17:00', { enabled: false }, 'Tue 10:00', undefined],
  ])('%s %o at %s: until %s', (hours, more, time, until) => {
    const { shouldLock, endsAt } = state(play(lockWith({ schedules: [routine(hours, more)] }), [time]));
    expect([shouldLock, read(endsAt)]).toEqual([until !== undefined, until]);
  });

  test('on the wall clock of the phone, also after its clock has changed', () => {
    // An hour ahead of UTC, 22:00 to 06:00 on the phone is 21:00 to 05:00 here. At two hours ahead
    // the same 06:00 falls on 04:00, while the start that has already happened stays put.
    const lock = lockWith({ tzOffsetMinutes: 60, schedules: [routine('22:00-06:00')] });
    const asleep = play(lock, ['Mon 21:00']);
    expect(read(state(asleep).endsAt)).toBe('Tue 05:00');

    const summer = play(asleep, [
      'Tue 01:00',
      (each, at) => changeSettings(each, at, { tzOffsetMinutes: 120 }),
    ]);
    expect(read(state(summer).endsAt)).toBe('Tue 04:00');
    expect(state(summer).lockedSince).toBe(state(asleep).lockedSince);
  });

  // Jumping straight to a random minute must give the same answer as asking the routines directly
  // what is open then, so the result can't depend on how often the lock was read.
  test('whether or not anybody looked, whatever the routines are', () => {
    const minuteOfWeek = fc.integer({ min: 1, max: 7 * 1440 });
    const offset = fc.integer({ min: -720, max: 840 });
    fc.assert(
      fc.property(fc.array(anyRoutine, { maxLength: 3 }), minuteOfWeek, offset, (drafts, minute, offset) => {
        const schedules = drafts.map((draft) => LockScheduleSchema.parse(draft));
        const lock = lockWith({ schedules, tzOffsetMinutes: offset });
        const at = moment('Mon 00:00') + minute * 60_000;
        const open = openRoutineWindow({ schedules }, 'default', [], new Date(at), clockOf(lock.settings));
        const { shouldLock, endsAt } = state(lockAt(lock, at));
        expect(shouldLock).toBe(open !== undefined);
        // Without an end the left side stays undefined, which then has to match a window that
        // isn't open.
        expect(endsAt && Date.parse(endsAt)).toBe(open?.end);
      }),
      { seed: 36 },
    );
  });

  test('and each time is one entry in the history, although nobody asked for days', () => {
    const lock = lockWith({ schedules: [routine('22:00-06:00', { days: [1, 2] })] });
    // One step from Monday to Friday still has to yield both nights, each with its own start and
    // end rather than the moment of the read.
    expect(history(play(lock, ['Fri 12:00']))).toEqual([
      ['Mon 22:00', 'Tue 06:00', 'schedule'],
      ['Tue 22:00', 'Wed 06:00', 'schedule'],
    ]);
  });
});

describe('a routine that holds', () => {
  // The id stays the same whatever the hours, so other hours count as an edit of this routine and
  // not as a new one.
  const day = (hours: string) => routine(hours, { id: '09:00-17:00' });
  const working = () => play(lockWith({ tagId: 'block', schedules: [day('09:00-17:00')] }), ['Mon 10:00']);

  test('is ended by the Block until its next start', () => {
    const free = play(working(), ['Mon 11:00', tap], ['Mon 16:59']);
    expect(state(free)).toMatchObject({ shouldLock: false, scheduleSnoozeIds: ['09:00-17:00'] });
    expect(state(play(free, ['Tue 09:00'])).shouldLock).toBe(true);
  });

  test('and then only its next start locks, however the routines overlap', () => {
    // Unique ids, since an ended routine is remembered by its id.
    const routines = fc.uniqueArray(anyRoutine, { selector: ({ id }) => id });
    const minutes = fc.integer({ min: 1, max: 2 * 1440 });
    fc.assert(
      fc.property(routines, minutes, minutes, (drafts, untilTap, since) => {
        const schedules = drafts.map((draft) => LockScheduleSchema.parse(draft));
        // The half minute puts the tap between two possible starts: 540 gives 09:00:30. Whether a
        // routine began before or after the tap is then never a tie.
        const tapAt = moment('Mon 00:00') + (untilTap + 0.5) * 60_000;
        const at = tapAt + since * 60_000;
        const lock = lockAt(lockAt(lockWith({ tagId: 'block', schedules }), tapAt, tap), at);
        // One window for each routine that is open at that moment; those that aren't open give
        // undefined and drop out.
        const begun = schedules.flatMap((each) => routineWindowAt(each, at, clockOf(lock.settings)) ?? []);
        // Only a window that began after the tap may lock. With no window open the list is empty,
        // so the tap must not have started a lock either.
        expect(state(lock).shouldLock).toBe(begun.some(({ start }) => start > tapAt));
      }),
      { numRuns: 2000, seed: 36 },
    );
  });

  // Each row gives a moment that must be free and one that must lock. Made longer, the routine
  // still began at 09:00, before the tap, so 17:30 stays free. With the clock an hour back, 17:30
  // is 16:30 on the phone, and the next 09:00 comes at 10:00 UTC.
  test.each<[string, Partial<LockSettings>, string, string]>([
    ['moved to later that day', { schedules: [day('13:00-17:00')] }, 'Mon 12:59', 'Mon 13:00'],
    ['made longer', { schedules: [day('09:00-18:00')] }, 'Mon 17:30', 'Tue 09:00'],
    ['overtaken by a clock that was set back', { tzOffsetMinutes: -60 }, 'Mon 17:30', 'Tue 10:00'],
  ])('and stays ended for its hours when it is %s', (_how, change, free, locked) => {
    const ended = play(
      working(),
      ['Mon 11:00', tap],
      ['Mon 11:05', (l, at) => changeSettings(l, at, change)],
    );
    expect(state(play(ended, [free])).shouldLock).toBe(false);
    expect(state(play(ended, [locked])).shouldLock).toBe(true);
  });

  test.each<[string, LockSchedule[]]>([
    ['deleted', []],
    ['switched off', [routine('09:00-17:00', { enabled: false })]],
    ['moved', [routine('20:00-21:00', { id: '09:00-17:00' })]],
    ['given other days', [routine('09:00-17:00', { days: [3] })]],
  ])('holds to its end when it is %s', (_how, schedules) => {
    const edit: LockRule = (lock, at) => changeSettings(lock, at, { schedules });
    // Saved twice on purpose: the second time the old hours are already gone from the settings,
    // and the routine must still hold until 17:00.
    const edited = play(working(), ['Mon 11:00', edit], ['Mon 11:05', edit]);
    expect(state(play(edited, ['Mon 16:59'])).shouldLock).toBe(true);
    const after = play(edited, ['Mon 17:00']);
    expect(state(after).shouldLock).toBe(false);
    // Once the old hours are over nothing is held any more, and the edited routines alone decide:
    // none of the four locks on Tuesday at 10:00.
    expect(after.settings.heldRoutines).toBeUndefined();
    expect(state(play(after, ['Tue 10:00'])).shouldLock).toBe(false);
    expect(state(play(edited, ['Mon 12:00', tap])).shouldLock).toBe(false);
  });

  test('is ended without a Block on the phone, not on the computer', () => {
    // No tagId here, so there is no Block to tap, and where the request comes from decides.
    const held = play(lockWith({ schedules: [day('09:00-17:00')] }), ['Mon 10:00']);
    const end = (fromComputer: boolean) =>
      play(held, ['Mon 11:00', (lock, at) => toggleLock(lock, at, { locked: false }, { fromComputer })]);
    expect(() => end(true)).toThrow('End it on your phone');
    expect(state(play(end(false), ['Mon 16:59'])).shouldLock).toBe(false);
  });

  test('is lifted by an emergency unlock for 30 minutes', () => {
    // 11:00 plus 30 minutes is still within the routine's hours, so emergencyUnlock sets
    // activeUnlockUntil and the routine locks again at 11:30. scheduledOn stays true meanwhile,
    // and one of five unlocks is spent.
    const lifted = play(working(), ['Mon 11:00', emergencyUnlock], ['Mon 11:29']);
    expect(state(lifted)).toMatchObject({
      shouldLock: false,
      scheduledOn: true,
      emergencyUnlocksRemaining: 4,
    });
    expect(state(play(lifted, ['Mon 11:30']))).toMatchObject({
      shouldLock: true,
      activeUnlockUntil: undefined,
      emergencyUnlocksRemaining: 4,
    });
  });

  test('is ended by an emergency unlock that outlasts it: nobody is told that it locks again', () => {
    // 16:45 plus 30 minutes is 17:15, when the routine is over. emergencyUnlock therefore snoozes
    // it instead of setting activeUnlockUntil.
    const ended = play(working(), ['Mon 16:45', emergencyUnlock]);
    expect(state(ended)).toMatchObject({ shouldLock: false, activeUnlockUntil: undefined });
    expect(state(play(ended, ['Mon 16:59'])).shouldLock).toBe(false);
    expect(state(play(ended, ['Tue 09:00'])).shouldLock).toBe(true);
  });
});

test('a routine that ends on the Block starts once a day and waits for the tap', () => {
  // With endsOnTap the routine shows up as a lock-in that carries the routine's id. Its end time
  // doesn't free anybody: it still holds on Tuesday morning.
  const sleep = routine('22:00-22:00', { endsOnTap: true, modeId: 'night' });
  const lock = lockWith({ tagId: 'block', schedules: [sleep] });
  const asleep = play(lock, ['Tue 08:00']);
  expect(state(asleep)).toMatchObject({ manualLock: true, routineId: sleep.id });
  expect(read(state(asleep).lockedSince)).toBe('Mon 22:00');

  const awake = play(asleep, ['Tue 08:00', tap], ['Tue 21:59']);
  expect(state(awake).shouldLock).toBe(false);
  expect(state(play(awake, ['Tue 22:00'])).shouldLock).toBe(true);

  const off = lockWith({ tagId: 'block', schedules: [{ ...sleep, enabled: false }] });
  expect(state(play(off, ['Tue 08:00'])).shouldLock).toBe(false);
  const tuesdays = lockWith({ tagId: 'block', schedules: [{ ...sleep, days: [2] }] });
  expect(read(state(play(tuesdays, ['Wed 08:00'])).lockedSince)).toBe('Tue 22:00');

  // Another routine's start is not its own.
  const noon = lockWith({ tagId: 'block', schedules: [sleep, routine('12:00-13:00')] });
  // The noon routine is an ordinary one, so manualLock stays false although a routine that ends on
  // the Block is in the list.
  expect(state(play(noon, ['Mon 12:30']))).toMatchObject({ shouldLock: true, manualLock: false });
  const evening = lockWith({ tagId: 'block', schedules: [sleep, routine('21:00-23:00')] });
  // The evening routine is already locking at 21:00, yet the lock counts from 22:00, when the
  // sleep routine takes over.
  expect(read(state(play(evening, ['Tue 08:00'])).lockedSince)).toBe('Mon 22:00');

  const upLate: LockRule = (each, at) => startLockIn(each, at, { source: 'phone', anytime: true });
  const untilEleven: LockRule = (each, at) => setTimer(each, at, moment('Mon 23:00'));
  // A lock-in from 21:00 with a timer for 23:00 is running when the routine starts at 22:00. It
  // keeps its start, but the timer no longer ends it and manualLockAnytime turns false, so it now
  // waits for the tap.
  const taken = play(lock, ['Mon 21:00', upLate], ['Mon 21:00', untilEleven], ['Tue 08:00']);
  expect(read(state(taken).lockedSince)).toBe('Mon 21:00');
  expect(taken.settings.manualLockAnytime).toBe(false);

  // Tapped in the very minute of the start. Setting the clock back brings 22:00 round again at
  // 23:00 UTC, which must not lock a second time; a routine moved to 23:00 does have a new start.
  const tappedAtOnce = play(lock, ['Mon 22:00', tap]);
  const setBack = play(tappedAtOnce, [
    'Mon 22:10',
    (l, at) => changeSettings(l, at, { tzOffsetMinutes: -60 }),
  ]);
  expect(state(play(setBack, ['Mon 23:30'])).shouldLock).toBe(false);
  const moved = { ...sleep, startMinutes: 23 * 60 };
  const later = play(tappedAtOnce, ['Mon 22:10', (l, at) => changeSettings(l, at, { schedules: [moved] })]);
  expect(state(play(later, ['Mon 23:00'])).shouldLock).toBe(true);
});

test('in the night of a clock change a routine ends at the time that it names', () => {
  const timeZone = { name: 'Europe/Berlin', isPhones: true };
  // One minute before 22:00 in Berlin. The clocks go forward that night, so 06:00 is 04:00 UTC;
  // the evening's offset of 60 minutes would give 05:00.
  const at = Date.parse('2026-03-28T20:59Z');
  const lock = lockAt(newLock('ana', at), at, (each) =>
    changeSettings(each, at, { tzOffsetMinutes: 60, timeZone, schedules: [routine('22:00-06:00')] }),
  );
  const night = state(lockAt(lock, Date.parse('2026-03-28T21:00Z')));
  expect(night).toMatchObject({ endsAt: '2026-03-29T04:00:00.000Z' });
  expect(night.reason).toBe('Your routine locks until 6:00 am.');
});

test('a routine late in the evening also starts on the day when the clocks were set forward', () => {
  const sleep = routine('23:30-00:00', { endsOnTap: true });
  const spring: LockRule = (lock, at) => changeSettings(lock, at, { tzOffsetMinutes: 60 });
  // From Tuesday 02:00 on the phone is an hour ahead, so 23:30 there is 22:30 UTC, only 23 hours
  // after Monday's start. Starting once a day must not swallow it.
  const lock = play(
    lockWith({ tagId: 'block', schedules: [sleep] }),
    ['Mon 23:45', tap],
    ['Tue 02:00', spring],
  );
  expect(state(play(lock, ['Tue 22:29'])).shouldLock).toBe(false);
  expect(state(play(lock, ['Tue 22:30'])).shouldLock).toBe(true);
});

describe('a lock-in', () => {
  const untilTen: LockRule = (lock, at) => setTimer(lock, at, moment('Mon 10:00'));

  test('ends by itself at its time, moved by its pauses', () => {
    const timed = play(lockWith({}), ['Mon 09:00', start], ['Mon 09:00', untilTen]);
    // Nobody looks until 12:00, but the entry ends at 10:00, when the time was up.
    expect(history(play(timed, ['Mon 12:00']))).toEqual([['Mon 09:00', 'Mon 10:00', 'timer']]);

    // The first pause keeps 30 minutes in store. The second one changes nothing; counted anew at
    // 10:30, the rest would be 0. Resuming at 11:00 then gives 11:30.
    const paused = play(timed, ['Mon 09:30', pause], ['Mon 10:30', pause], ['Mon 11:00']);
    expect(state(paused)).toMatchObject({ shouldLock: true, endsAt: undefined });
    const resumed = play(paused, ['Mon 11:00', resume]);
    expect(read(state(resumed).endsAt)).toBe('Mon 11:30');
    const [session] = play(resumed, ['Mon 12:00']).finished;
    // 09:00 to 11:30 is 150 minutes, of which 90 were paused.
    expect(session).toMatchObject({ minutes: 60, pausedSec: 90 * 60, endedBy: 'timer' });

    // An end time set during a pause also becomes a remainder: 09:30 to 10:00 is 30 minutes,
    // counted from the resume at 11:00.
    const setInPause = play(
      lockWith({}),
      ['Mon 09:00', start],
      ['Mon 09:10', pause],
      ['Mon 09:30', untilTen],
    );
    expect(read(state(play(setInPause, ['Mon 11:00', resume])).endsAt)).toBe('Mon 11:30');
    // An end time equal to the present moment is refused too.
    expect(() => play(lockWith({}), ['Mon 09:00', start], ['Mon 10:00', untilTen])).toThrow('still ahead');
  });

  test('that waits for the Block sends who sits at a computer to the phone', () => {
    const end: LockRule = (lock, at) => toggleLock(lock, at, { locked: false }, { fromComputer: true });
    expect(() => play(lockWith({ tagId: 'block' }), ['Mon 09:00', start], ['Mon 09:10', end])).toThrow(
      'on your phone',
    );
  });

  test('keeps the sum of its pauses when there are more than the record holds', () => {
    let lock = play(lockWith({}), ['Mon 09:00', start]);
    // 105 pauses of 10 seconds: the first 100 get entries, and the last five are added to the
    // hundredth, which ends up at 60 seconds. The sum stays 1050.
    for (let n = 0; n < 105; n++) {
      const at = moment('Mon 09:00') + n * 60_000;
      lock = lockAt(lockAt(lock, at, pause), at + 10_000, resume);
    }
    const pauses = lock.settings.manualLockPauses ?? [];
    expect(pauses).toHaveLength(100);
    expect(pauses.reduce((sum, { sec }) => sum + sec, 0)).toBe(1050);
  });

  test('keeps its mode, and an emergency unlock ends it for good', () => {
    const modes = [DEFAULT_MODE, { ...DEFAULT_MODE, id: 'gym' }];
    const locked = play(lockWith({ modes }), ['Mon 09:00', start]);
    const next = play(locked, ['Mon 09:05', (lock, at) => changeSettings(lock, at, { activeModeId: 'gym' })]);
    // The state shows the mode that the lock-in started with, while the settings already hold the
    // new choice, which shows once the lock is over.
    expect([state(next).activeModeId, next.settings.activeModeId]).toEqual(['default', 'gym']);

    const free = play(next, ['Mon 09:10', emergencyUnlock]);
    expect(state(free)).toMatchObject({
      shouldLock: false,
      activeUnlockUntil: undefined,
      activeModeId: 'gym',
    });
    expect(state(play(free, ['Mon 12:00'])).shouldLock).toBe(false);
  });

  test('over a routine hides it; ending without the Block brings the routine back', () => {
    const lock = lockWith({ tagId: 'block', schedules: [routine('09:00-17:00')] });
    const both = play(lock, [
      'Mon 10:00',
      (each, at) => startLockIn(each, at, { source: 'phone', anytime: true }),
    ]);
    // The routine is still within its hours, but the lock now belongs to the lock-in, so no
    // routineId is shown.
    expect(state(both)).toMatchObject({ manualLock: true, scheduledOn: true, routineId: undefined });
    const ended = play(both, ['Mon 11:00', (each, at) => toggleLock(each, at, { locked: false }, phone)]);
    expect(state(ended)).toMatchObject({ manualLock: false, shouldLock: true, routineId: '09:00-17:00' });
    // The Block ends both at once, unlike the ending without it above.
    expect(state(play(both, ['Mon 11:00', tap])).shouldLock).toBe(false);
  });
});

test('emergency unlocks run out, are renewed after 30 days, and never open a strict mode', () => {
  let lock = lockWith({});
  const at = (n: number) => moment('Mon 09:00') + n * 60_000;
  // Five rounds, each unlocked a second after its start, use up the allowance of five. The lock-in
  // started afterwards runs on to the renewal.
  for (let n = 0; n < 5; n++) lock = lockAt(lockAt(lock, at(n), start), at(n) + 1000, emergencyUnlock);
  lock = lockAt(lock, at(10), start);
  expect(whyNoUnlock(lock, at(10))).toContain('used all');

  const renewed = lockAt(lock, at(0) + 30 * 86_400_000);
  // The early moment does no harm: whyNoUnlock compares it only with activeUnlockUntil, which
  // isn't set. The renewed allowance makes sure that the next refusal comes from the strict mode.
  expect(whyNoUnlock(renewed, at(0))).toBeUndefined();
  const strict = { ...renewed, modeOptions: { default: { strict: true } } };
  expect(whyNoUnlock(strict, at(0))).toContain('strict');
});

test('whatever is done and whenever, the records stay valid and no two locks overlap', () => {
  const schedules = [
    routine('09:00-17:00'),
    routine('22:00-06:00', { modeId: 'night' }),
    routine('07:00-07:00', { endsOnTap: true }),
  ];
  const inAnHour: LockRule = (lock, at) => setTimer(lock, at, at + 3_600_000);
  const edit: LockRule = (lock, at) => changeSettings(lock, at, { schedules: schedules.slice(1) });
  const restore: LockRule = (lock, at) => changeSettings(lock, at, { schedules });
  // Gives a whole number from 0 to 599 that depends on the moment, so a failing sequence can be
  // played again exactly.
  const travel: LockRule = (lock, at) => changeSettings(lock, at, { tzOffsetMinutes: (at / 60_000) % 600 });
  // emergencyUnlock doesn't check anything itself and would take the count below zero, so the
  // question has to come first.
  const unlock: LockRule = (lock, at) => (whyNoUnlock(lock, at) ? lock : emergencyUnlock(lock, at));
  const rules = { start, tap, pause, resume, inAnHour, edit, restore, travel, unlock };
  /** What is refused changes nothing. */
  const attempt = (lock: Lock, at: number, rule: LockRule) => {
    try {
      return lockAt(lock, at, rule);
    } catch (error) {
      // Time passes even when the rule is refused; any other error is a real failure and goes on
      // up.
      if (error instanceof Refusal) return lockAt(lock, at);
      throw error;
    }
  };

  // Each step moves at least one minute ahead. Forty steps of up to 900 minutes cover 25 days at
  // most.
  const step = fc.tuple(
    fc.integer({ min: 1, max: 900 }),
    fc.constantFrom(...(Object.keys(rules) as (keyof typeof rules)[])),
  );
  fc.assert(
    fc.property(fc.array(step, { maxLength: 40 }), (steps) => {
      let lock = lockWith({ schedules, tagId: 'block' });
      let at = moment('Mon 00:00');
      for (const [minutes, name] of steps) {
        at += minutes * 60_000;
        lock = attempt(lock, at, rules[name]);
        // The round trip through JSON drops undefined fields. parse throws on an invalid value,
        // and a field that the schema strips or alters fails the comparison.
        const result = JSON.parse(JSON.stringify({ settings: lock.settings, state: state(lock) }));
        expect(LockResultSchema.parse(result)).toEqual(result);
      }
      // Starts and ends in turn must already be in order; an entry that begins before the previous
      // one ended breaks that. ISO texts in UTC sort like their times, equal ones are fine, and a
      // missing end becomes an empty text that sorts first and fails.
      const ended = lock.finished.flatMap(({ startedAt, endedAt = '' }) => [startedAt, endedAt]);
      const times = lock.run ? [...ended, lock.run.since] : ended;
      expect(times).toEqual(times.toSorted());
    }),
    { seed: 36 },
  );
});

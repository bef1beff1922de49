/*
 * Checks the four card builders as plain functions: each gets its facts and a fixed NOW, and the
 * card it returns is compared. Small factories build sessions, locks and workout days, and each
 * test changes just the part it is about. toMatchObject looks only at the listed keys, so a key
 * that must be absent is checked separately with not.toHaveProperty.
 */
import {
  CARDIO_LIBRARY,
  type CardioPlan,
  type LastDone,
  type LockSettings,
  LockSettingsSchema,
  type LockState,
} from '@brovik/shared';
import { expect, test } from 'vitest';

import type { LiveExercise, LiveSession, LiveSet } from '@/gym/session';

import { cardioCard, zoneNumber } from './cardio-card';
import { focusCard, lockKey } from './focus-card';
import { gymCard } from './gym-card';
import { liftingCard } from './lifting-card';

/**
 * Without an offset this is read as local time, so "10:00 am" and "11:00 am" below hold in any
 * time zone.
 */
const NOW = new Date('2026-03-09T10:00').getTime();
const MIN = 60_000;

/**
 * Weight and reps are strings because the session keeps what was typed.
 */
const set = (weight: string, reps: string, more: Partial<LiveSet> = {}): LiveSet => ({
  weight,
  reps,
  done: false,
  ...more,
});
/**
 * The warm-up and the first working set are done, so index 2 is open. Its decimal comma must come
 * out as "62.5".
 */
const incline: LiveExercise = {
  name: 'Incline dumbbell press',
  exerciseId: 'incline_db_press',
  restSec: 90,
  sets: [set('20', '10', { kind: 'warmup', done: true }), set('60', '8', { done: true }), set('62,5', '8')],
};
/**
 * Started 12 minutes before NOW, which gives "Push · 12 min" in the title.
 */
const session = (exercises: LiveExercise[], more: Partial<LiveSession> = {}): LiveSession => ({
  date: '2026-03-09',
  title: 'Push',
  startedAt: NOW - 12 * MIN,
  current: 0,
  savedAt: 0,
  exercises,
  ...more,
});
/**
 * The warm-up comes first on purpose: if it were counted, the second working set would be matched
 * with 55 × 9 instead of 60 × 7.
 */
const before: LastDone = {
  date: '2026-03-02',
  title: 'Push',
  sets: [
    { weightLb: 20, reps: 10, kind: 'warmup' },
    { weightLb: 55, reps: 9 },
    { weightLb: 60, reps: 7 },
  ],
};
/**
 * The key has to equal what keyOf gives for the incline exercise, or no last time is found.
 */
const last = new Map([['incline_db_press', before]]);

test('the lifting card shows the next set and what was lifted at its place', () => {
  const dips = { name: 'Dips', exerciseId: 'dips', restSec: 60, sets: [set('', '8')] };
  // The open set has index 2 but is the second working set, hence si 2 beside "Set 2 of 2" and 60
  // × 7. The dips are the one lift after it.
  expect(liftingCard(session([incline, dips]), last, NOW, 131)).toMatchObject({
    kind: 'set',
    title: 'Push · 12 min',
    heartRate: 131,
    big: '62.5 lb × 8',
    sideStrong: 'Set 2 of 2',
    lineMuted: 'Last time 60 × 7 · 1 lift after this',
    compactLabel: 'Incline',
    buttons: ['done', 'change'],
    ei: 0,
    si: 2,
  });
  // Focus moves to the dips, whose blank weight leaves only the reps.
  expect(liftingCard(session([incline, dips], { current: 1 }), last, NOW).big).toBe('8 reps');
});

test('a set that can’t be checked off offers only to change it', () => {
  // The blank weight is what keeps this set from being checked off. As a warm-up it has no place
  // among the working sets, so last time's final set, 60 × 7, is shown.
  const open = { ...incline, sets: [set('', '8', { kind: 'warmup' })] };
  const card = liftingCard(session([open]), last, NOW);
  expect(card).toMatchObject({
    big: 'Incline dumbbell press',
    sideStrong: 'Warm-up',
    lineMuted: 'Last time 60 × 7',
    buttons: ['change'],
  });
});

test('a rest counts down to what comes next, and to the end after the last set', () => {
  const resting = { restEndsAt: NOW + MIN };
  // The session has no restTotal, so the fallback of 90 s counts: 60 s ahead minus 90 s is 30 s
  // before NOW.
  expect(liftingCard(session([incline], resting), last, NOW)).toMatchObject({
    kind: 'rest',
    endsAt: NOW + MIN,
    progressFrom: NOW - 30_000,
    lineStrong: 'Incline dumbbell press',
    lineMuted: 'last time 60 × 7',
    buttons: ['addRest', 'skipRest'],
  });
  // No set is open here. The same exercise is tried with a rest running and without one, since the
  // rest wins while it lasts.
  const done = { ...incline, sets: [set('60', '8', { done: true })] };
  expect(liftingCard(session([done], resting), last, NOW).lineMuted).toBe("Finish when you're ready");
  expect(liftingCard(session([done]), last, NOW).big).toBe('All done');
});

/**
 * The cast hides a failed find: a wrong id passes undefined on to cardioCard.
 */
const plan = (id: string) => CARDIO_LIBRARY.find((each) => each.id === id) as CardioPlan;

test('the cardio card shows the phase, its aim and what follows', () => {
  // 700 s have run, shown as 11 min. The phase began at 600 s and lasts 240 s, so it started 100 s
  // ago and ends in 140 s.
  const run = {
    plan: plan('norwegian_4x4'),
    startedAt: 0,
    runningSince: NOW - 700_000,
    banked: 0,
    skipped: 0,
  };
  // The aim matches 85 % and 95 % of 187, which are 158.95 and 177.65, rounded to 159 and 178.
  expect(cardioCard(run, 187, NOW, 0.85 * 187)).toMatchObject({
    title: 'Norwegian 4×4 · Hard 1 of 4',
    url: '/gym/cardio-run?plan=norwegian_4x4',
    badge: '11 min in',
    endsAt: NOW + 140_000,
    progressFrom: NOW - 100_000,
    sideTop: 'Zone 4 · aim',
    sideStrong: '159–178',
    zone: 4,
    lineStrong: 'Easy for 3:00',
    lineMuted: '3 hard left',
    compactLabel: 'Hard',
  });
  // Without runningSince only the banked seconds count: 2200 of the plan's 2400 leave 200 s, or
  // 3:20. With a block set, the address names it instead of the plan.
  const cooling = { ...run, runningSince: undefined, banked: 2200, block: 1 };
  expect(cardioCard(cooling, 187, NOW)).toMatchObject({
    url: '/gym/cardio-run?block=1',
    big: '3:20',
    bigUnit: 'paused',
    linePrefix: 'Last one',
    zone: 1,
  });
  // Running since 0 means decades have passed, far beyond the plan's end, so there is no card.
  expect(cardioCard({ ...run, runningSince: 0 }, 187, NOW)).toBeUndefined();
  const easy = cardioCard({ ...run, plan: plan('easy_run') }, 187, NOW);
  expect(easy).toMatchObject({ title: 'Easy run', compactLabel: 'Steady' });
  expect(easy).not.toHaveProperty('linePrefix');
  // A share on a border belongs to the higher zone, and the full maximum stays in zone 5.
  expect([0.5, 0.6, 0.7, 0.8, 0.9, 1].map(zoneNumber)).toEqual([1, 2, 3, 4, 5, 5]);
});

/**
 * The routine runs from minute 540 to 660, 9:00 to 11:00, which puts NOW exactly in its middle.
 */
const settings: LockSettings = LockSettingsSchema.parse({
  userId: 'sam',
  updatedAt: '2026-03-09T08:00:00Z',
  tagId: 'tag',
  activeModeId: 'deep',
  modes: [{ id: 'deep', name: 'Deep work mornings' }],
  schedules: [{ id: 'r', name: 'r', modeId: 'deep', days: [], startMinutes: 540, endMinutes: 660 }],
});
/**
 * The cast lets a test give only the state fields it needs.
 */
const lock = (state: Partial<LockState>) => ({
  settings,
  state: { shouldLock: true, activeModeId: 'deep', ...state } as LockState,
});
const nobody = { friends: [], apps: 0 };
const friend = (name: string) => ({ name, initials: name.slice(0, 2) });

test('the focus card counts up from a lock without an end, and down to a routine’s', () => {
  // The mode's name has 18 characters; the compact label keeps 13 and an ellipsis.
  const manual = lock({ manualLock: true, lockedSince: new Date(NOW - MIN).toISOString() });
  expect(focusCard(manual, { ...nobody, streak: 4, apps: 1 }, 0, NOW)).toMatchObject({
    title: 'Locked in · Deep work mornings',
    startedAt: NOW - MIN,
    streakDays: 4,
    sideStrong: '1 app',
    lineMuted: 'Tap your Block to end it',
    compactLabel: 'Deep work mor…',
  });
  // The times come from the schedule, as the state holds no end: an hour left, an hour gone.
  const routine = focusCard(lock({ scheduledOn: true }), { ...nobody, streak: 4 }, 0, NOW);
  expect(routine).toMatchObject({
    endsAt: NOW + 60 * MIN,
    progressFrom: NOW - 60 * MIN,
    badge: 'ends 11:00 am',
  });
  expect(routine).not.toHaveProperty('lineMuted');
  expect(lockKey(null)).toBeUndefined();
  // The key joins what holds the lock with the mode's id; no state gives no key.
  expect(lockKey(lock({ scheduledOn: true }).state)).toBe('schedule|deep');
});

test('the focus card names one friend and counts several', () => {
  // A single friend is named by the first word of the name. With five the text only counts, and
  // the initials stop at three.
  const text = (...names: string[]) =>
    focusCard(lock({ manualLock: true }), { ...nobody, friends: names.map(friend) }, 0, NOW);
  expect(text('Alex Kim').friendsText).toBe('Alex is locked in too');
  expect(text('Al', 'Bo', 'Cy', 'Di', 'Ed')).toMatchObject({
    friendsText: '5 friends locked in',
    friends: ['Al', 'Bo', 'Cy'],
  });
});

test('the gym’s card offers the day’s workout until one is done', () => {
  const gym = { id: 'gym', name: 'Gym', enabled: true, apps: 3 };
  // The id is the name itself, so "Leg day" also tests that the space is encoded in the address.
  const day = (name: string) => ({ id: name, name, exercises: [] });
  // Push comes first in the program, but the pick for today names Leg day and wins.
  const facts = {
    program: {
      programId: 'custom',
      startedOn: '2026-03-02',
      weeks: 8,
      customDays: [day('Push'), day('Leg day')],
    },
    lifts: [],
    pick: { day: '2026-03-09', templateId: 'Leg day' },
    today: '2026-03-09',
  } as const;
  // as const made the list readonly, so it is copied into an ordinary array for the call.
  const program = { ...facts.program, customDays: [...facts.program.customDays] };
  expect(gymCard(gym, NOW, { ...facts, program })).toMatchObject({
    title: 'At the gym',
    badge: 'since 10:00 am',
    sideStrong: '3 apps',
    url: '/gym/preview?templateId=Leg%20day',
    startLabel: 'Start Leg day',
  });
  // The title matches no day of the program: any workout dated today takes the button away.
  const done = { id: 'w', createdAt: '', date: '2026-03-09', title: 'Anything', exercises: [] };
  expect(gymCard(gym, NOW, { ...facts, program, lifts: [done] })).not.toHaveProperty('buttons');
  // Another place gets no gym facts and opens the lock screen instead.
  expect(gymCard({ ...gym, id: 'p', name: 'Library' }, NOW)).toMatchObject({
    title: 'At Library',
    url: '/lock',
  });
});

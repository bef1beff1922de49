/*
 * Checks the texts that are made from a post's kind and summary: titles, endings and times of
 * lock-ins, tasks, check-in gains, lift records, sources and board figures. The tests build their
 * posts with one helper and vary mainly the summary, at times with values of the wrong type, which
 * must count as absent. Expected clock times are built from local time, so they don't depend on
 * the machine's time zone.
 */
import type { FeedPost, PostKind } from '@brovik/shared';
import { expect, test } from 'vitest';

import {
  boardValue,
  changeLabel,
  checkinGains,
  lockEnding,
  lockSince,
  lockSpan,
  postNote,
  postTitle,
  prLine,
  sourceLabel,
  taskAgo,
  taskTook,
  topLine,
} from './post-texts';

/**
 * The rest is spread last, so a test can replace the fixed time or add a source.
 */
const post = (kind: PostKind, summary: FeedPost['summary'] = {}, rest: Partial<FeedPost> = {}): FeedPost => ({
  id: 'p',
  authorId: 'a',
  kind,
  createdAt: '2026-03-05T12:00:00Z',
  summary,
  ...rest,
});
/** A time on this machine's own clock. */
const local = (time: string) => new Date(time).toISOString();

// A blank title counts as none, and 0 sets leave only the cardio. The flag for a typed title must
// be true itself: with the text 'true', "Push" is still turned into "Push day".
test.each<[string, PostKind, FeedPost['summary']]>([
  ['Push day', 'workout', { title: 'Push' }],
  ['Leg Day', 'workout', { title: 'Leg Day' }],
  ['Upper body', 'workout', { title: 'Upper body' }],
  ['Workout', 'workout', { title: '  ' }],
  ['Push day + Bike', 'workout', { title: 'Push', sets: 12, cardio: 'Bike' }],
  ['Bike', 'workout', { title: 'Push', sets: 0, cardio: 'Bike' }],
  ['push', 'workout', { title: 'push', customTitle: true, cardio: 'Bike' }],
  ['Push day', 'workout', { title: 'Push', customTitle: 'true' }],
  ['New PR', 'pr', { cardio: 'Bike' }],
  ['Squat + Bike', 'pr', { title: 'Squat', cardio: 'Bike' }],
  ['Snack', 'meal', { slot: 'snack' }],
  ['Meal', 'meal', { slot: 'brunch' }],
  ['Done', 'task', { status: 'done', title: 'Taxes' }],
])('%s', (title, kind, summary) => {
  expect(postTitle(post(kind, summary))).toBe(title);
});

test('a typed title can be left to a line of its own', () => {
  const typed = post('workout', { title: 'Beach prep', customTitle: true, sets: 9, cardio: 'Run' });
  expect(postTitle(typed, { typed: false })).toBe('Workout + Run');
});

// A running lock-in reads "Locked in" even if an ending is given. Without an ending, a
// verified_lockin falls back to Block and other kinds to App.
test.each<[string, PostKind, FeedPost['summary']]>([
  ['Block', 'verified_lockin', {}],
  ['App', 'lock_session', {}],
  ['Locked in', 'lock_session', { live: true, endedBy: 'timer' }],
  ['Routine', 'lock_session', { endedBy: 'schedule' }],
  ['No scan', 'alarm', { endedBy: 'missed' }],
  ['App', 'alarm', {}],
])('%s ended a %s %j', (label, kind, summary) => {
  expect(lockEnding(post(kind, summary)).label).toBe(label);
});

// Counted back from 1:15 am, 105 minutes give 11:30 pm. Dates appear from 1440 minutes on, not at
// 1439. A given start wins over the minutes: 35 of them would give 12:40 am, not 12:30.
test.each<[string | undefined, FeedPost['summary']]>([
  ['11:30 pm – 1:15 am', { minutes: 105 }],
  ['1:15 am', { minutes: 0 }],
  ['1:16 am – 1:15 am', { minutes: 1439 }],
  ['Mar 4, 1:15 am – Mar 5, 1:15 am', { minutes: 1440 }],
  ['12:30 am – 1:15 am', { minutes: 35, startedAt: local('2026-03-05T00:30') }],
  [undefined, { minutes: 90, endedBy: 'deleted' }],
  [undefined, { minutes: '90' }],
])('a lock-in that ended at 1:15 am spans %s', (span, summary) => {
  expect(lockSpan(post('lock_session', summary, { createdAt: local('2026-03-05T01:15') }))).toBe(span);
});

test('a running lock-in says since when, with the date once its day is over', () => {
  // For a running lock-in createdAt is the start, whereas the spans above take it as the end.
  const lockIn = post('lock_session', { live: true }, { createdAt: local('2026-03-04T23:30') });
  expect(lockSince(lockIn, '2026-03-04')).toBe('Since 11:30 pm');
  expect(lockSince(lockIn, '2026-03-05')).toBe('Since Mar 4, 11:30 pm');
  const paused = { ...lockIn, summary: { live: true, paused: true, modeName: 'Focus' } };
  expect(postNote(paused, '2026-03-04')).toBe('Paused · Focus · Since 11:30 pm');
});

test('what a task took, and when it was done', () => {
  const done = { status: 'done', doneAt: '2026-03-05T11:55:00Z', startedAt: '2026-03-05T09:00:00Z' };
  const took = (summary: FeedPost['summary']) => taskTook(post('task', { ...done, ...summary }));
  // Less than a minute isn't worth a text, and with no lock-ins either the empty result becomes
  // undefined.
  expect(took({ minutes: 0.5 })).toBeUndefined();
  expect(took({ minutes: 0.5, veravLockIns: 1 })).toBe('1 Block lock-in');
  expect(took({ minutes: 90, veravLockIns: 2 })).toBe('Took 1 h 30 min · 2 Block lock-ins');
  // At noon the done task counts from 11:55, its doneAt. The unfinished one counts from its start
  // at 9:00, although doneAt is set.
  const now = Date.parse('2026-03-05T12:00:00Z');
  expect(taskAgo(post('task', done), now)).toBe('5 min');
  expect(taskAgo(post('task', { ...done, status: 'doing' }), now)).toBe('3 h');
});

test('a check-in’s gains and change', () => {
  // Entries are read from their end: the last word is a change only if a score stands before it
  // and a name is left. "Upper back 65" thus has no change, and "x" is dropped for want of a
  // score.
  expect(checkinGains(post('checkin', { gains: 'Chest 72 +3|Upper back 65|x|Abs 40 -2' }))).toEqual([
    { muscle: 'Chest', score: 72, delta: 3 },
    { muscle: 'Upper back', score: 65 },
    { muscle: 'Abs', score: 40, delta: -2 },
  ]);
  // The minus expected here is the typographic sign, not a hyphen.
  expect([changeLabel(3, '2026-03-05'), changeLabel(-1.5), changeLabel(0)]).toEqual([
    '+3 since Mar 5',
    '−1.5',
    'No change',
  ]);
});

test('a record, else the heaviest set, in the lift’s own unit, else a ready text', () => {
  const record = { prExercise: 'Bench press', prWeightLb: 225, prReps: 5, prLabel: 'Bench!' };
  expect(prLine(post('pr', record), () => 'lb')).toBe('Bench press 225 lb × 5');
  expect(prLine(post('pr', record), () => 'kg')).toBe('Bench press 102 kg × 5');
  // Reps given as text count as absent, so the ready label is used instead of a line put together
  // from parts.
  expect(prLine(post('pr', { ...record, prReps: '5' }), () => 'lb')).toBe('Bench!');

  // Each entry is a name, pounds and reps. The pull-ups at 0 lb are left out, and the squat
  // outweighs the row. Without these entries the ready text stays in pounds, even for a reader who
  // uses kg.
  const workout = { best: 'Row~95~8|Squat~225~5|Pull-up~0~12', top: 'Squat 225 lb × 5' };
  expect(topLine(post('workout', workout), () => 'kg')).toBe('Squat 102 kg × 5');
  expect(topLine(post('workout', { top: workout.top }), () => 'kg')).toBe(workout.top);
});

test('sources worth naming, and the board’s figures', () => {
  // The prefix is cut off, and if nothing follows it the source is Apple Health. Unknown names
  // pass through as they are if longer than two characters, so "x1" is dropped. "__proto__" finds
  // nothing in the Map and is shown as plain text.
  const sources = [
    'Apple_Watch',
    'healthkit',
    'healthkit:Fitly',
    'healthkit:',
    'Fitly',
    'x1',
    '__proto__',
  ].map((source) => sourceLabel(post('run', {}, { source })));
  expect(sources).toEqual([
    'Apple Watch',
    'Apple Health',
    'Fitly',
    'Apple Health',
    'Fitly',
    undefined,
    '__proto__',
  ]);
  expect([9950.4, 10_250].map((value) => boardValue('volume', value, 'lb'))).toEqual([
    '9,950 lb',
    '10.3k lb',
  ]);
  // Whether a figure is shortened depends on the converted value: 10,250 lb are about 4,649 kg,
  // which is written out in full.
  expect(boardValue('volume', 10_250, 'kg')).toBe('4,649 kg');
});

/*
 * Checks the sentences and row texts that friends' pages show, as tables of input and expected
 * wording. The sharing sentence and the short figures are called directly, while the feed posts go
 * through `recentRow` with pounds as the unit. The posts are stamped with the present moment, so a
 * row reads "Today" unless its summary carries another date.
 */
import { type FeedPost, localDay } from '@brovik/shared';
import { expect, test } from 'vitest';

import { lockedText, sharesText, shortMonth } from './friend-words';
import { recentRow } from './recent-row';

/**
 * Each row spreads this and switches on only what it is about, so the kinds left out count as
 * private.
 */
const NONE = { workouts: false, lockIns: false, cardio: false, meals: false };

test.each([
  [
    'Ana Vega',
    { ...NONE, workouts: true, cardio: true },
    'Ana shares workouts and runs and rides. Meals are theirs.',
  ],
  [
    'Ana',
    { ...NONE, workouts: true, lockIns: true, cardio: true, meals: true },
    'Ana shares workouts, lock-ins and runs and rides. Meals are shared too.',
  ],
  ['You', NONE, 'You keeps workouts, lock-ins, runs and rides private. Meals are yours.'],
  [
    'Ana',
    { ...NONE, meals: true },
    'Ana keeps workouts, lock-ins, runs and rides private. Meals are shared.',
  ],
])('%s shares %j', (name, shares, text) => {
  // "Ana Vega" comes out as "Ana", because only the first word of the name is used.
  expect(sharesText(name, shares)).toBe(text);
});

test('short figures', () => {
  // 89 minutes are 1.48 hours and round to 1.5, the same as 90; 59 is the last value told in
  // minutes.
  expect([59, 60, 89, 90].map(lockedText)).toEqual(['59 m', '1 h', '1.5 h', '1.5 h']);
  expect(shortMonth('2025-03')).toBe('Mar');
});

/**
 * The cast lets a row give just the summary fields it needs.
 */
const post = (kind: FeedPost['kind'], summary: FeedPost['summary']) =>
  ({ id: 'p', authorId: 'ana', kind, summary, createdAt: new Date().toISOString() }) as FeedPost;

test.each<[FeedPost, string, string]>([
  [post('lock_session', { minutes: 65, modeName: 'Deep' }), 'Lock-in · 1 h 5 min', 'Today · Deep'],
  [post('lock_session', { live: true }), 'Locked in now', 'Today'],
  [post('verified_lockin', { minutes: 5, endedBy: 'deleted' }), 'Deleted Brovik', 'Today'],
  [post('alarm', { alarmMin: 420, endedBy: 'missed' }), 'Slept through', 'Today · 7:00 am alarm'],
  [post('alarm', { upAtMin: 424, lateMin: 4 }), 'Up at 7:04 am', 'Today · 4 min after the alarm'],
  [post('task', { title: 'Taxes', status: 'done' }), 'Taxes', 'Today · Done'],
  [post('meal', { slot: 'lunch', kcal: 1200 }), 'Lunch', 'Today · Lunch · 1,200 kcal'],
  [post('meal', { slot: 'dinner', date: localDay() }), 'Dinner', 'Today · Dinner'],
  [post('meal', { slot: 'dinner', date: '2026-01-03' }), 'Dinner', 'Jan 3 · Dinner'],
  [post('run', { title: 'Loop', distanceMi: 4.25, durationMin: 38 }), 'Loop', 'Today · 4.3 mi · 38 min'],
  [post('run', { distanceMi: 3, date: '2026-01-03' }), 'Run', 'Jan 3 · 3.0 mi'],
  [post('prep', { meals: 8, durationMin: 95 }), 'Meal prep', '8 meals · 1 h 35 min'],
  [post('pr', { title: 'Push', volumeLb: 6505, durationMin: 62 }), 'Push', 'Today · 1 h 2 min · 6,505 lb'],
])('%o reads %s', (shown, label, sub) => {
  // Only label and sub are compared; icon and ending may change without failing here.
  expect(recentRow(shown, 'lb')).toMatchObject({ label, sub });
});

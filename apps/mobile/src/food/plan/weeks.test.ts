/*
 * Checks the week arithmetic on a pinned clock, mostly around Sunday Mar 1 and Monday Mar 2, 2026.
 * Weeks that open on a prep Sunday and weeks that open on Monday overlap by six days, and most
 * cases ask which of the two wins when the settings and an existing plan disagree. Times are given
 * without a zone, so they are read as local time.
 */
import type { MealPrefs } from '@brovik/shared';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import {
  currentWeek,
  draftDefaults,
  firstWeek,
  mealDate,
  nextWeek,
  ofPlan,
  perPerson,
  prepDayText,
  shownWeek,
  thisWeek,
  unplannedRange,
  weekAfterSetup,
  weekAgain,
  weekParam,
} from './weeks';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Days count from Monday as 0 to Sunday as 6, whichever day the week opens on.
 */
const WORKDAYS = [0, 1, 2, 3, 4];
const EVERY_DAY = [...WORKDAYS, 5, 6];
const prefs = (style: 'prep' | 'fresh', days: number[], prepDay = 6) =>
  ({ ...draftDefaults(), style, prepDay, days, meals: undefined }) as MealPrefs;

// 2026-03-02 is a Monday.
test.each([
  ['the prep day itself', '2026-03-01', prefs('prep', EVERY_DAY), '2026-03-01', '2026-03-01'],
  ['the day after the prep day', '2026-03-02', prefs('prep', EVERY_DAY), '2026-03-01', '2026-03-08'],
  ['the last planned day', '2026-03-04', prefs('fresh', [0, 1, 2]), '2026-03-02', '2026-03-02'],
  ['after the last planned day', '2026-03-05', prefs('fresh', [0, 1, 2]), '2026-03-02', '2026-03-09'],
])('on %s', (_, today, settings, current, first) => {
  // Late in the evening on purpose: at 21:00 on Mar 4 the last planned day still counts, so the
  // first week to build is still that of Mar 2. A day later it is Mar 9, while the current week
  // stays Mar 2.
  vi.setSystemTime(new Date(`${today}T21:00:00`));
  expect([currentWeek(settings), firstWeek(settings)]).toEqual([current, first]);
});

// Mar 4 is a Wednesday, day 2, so a whole week shrinks to days 2 to 6, and a pick of [1, 3] to
// [3]. On the first day nothing has passed and no days are listed.
test.each([
  ['what is left of the week', '2026-03-04', undefined, { week: '2026-03-02', days: [2, 3, 4, 5, 6] }],
  ['the picked days that lie ahead', '2026-03-04', [1, 3], { week: '2026-03-02', days: [3] }],
  ['the whole week on its first day', '2026-03-02', undefined, { week: '2026-03-02' }],
  ['another week once it is over', '2026-03-09', undefined, { week: '2026-03-09' }],
])('after the setup it builds %s', (_, today, days, expected) => {
  vi.setSystemTime(new Date(`${today}T12:00:00`));
  expect(weekAfterSetup(prefs('fresh', EVERY_DAY), { week: '2026-03-02', days })).toEqual(expected);
});

// Mar 2 is a Monday, but these settings open their weeks on Sunday. By Mar 4 their own week of Mar
// 1 has begun, so Mar 8 is the first that can be built whole.
test('a week that opens on another day than the new settings’ gives way to their first', () => {
  vi.setSystemTime(new Date('2026-03-04T12:00:00'));
  expect(weekAfterSetup(prefs('prep', EVERY_DAY), { week: '2026-03-02' })).toEqual({ week: '2026-03-08' });
});

test('this week again is the plan as it was, or what is left of a week that new answers have moved', () => {
  vi.setSystemTime(new Date('2026-03-04T12:00:00'));
  const plan = { days: [0, 1] };
  // The plan's days stay as they were, although Monday and Tuesday have already passed.
  expect(weekAgain(prefs('fresh', EVERY_DAY), '2026-03-02', plan)).toEqual({ week: '2026-03-02', ...plan });
  // Day 6 is missing because this week opens with it: its Sunday was Mar 1. In a week from Monday,
  // Sunday would still lie ahead.
  const left = { week: '2026-03-01', days: [2, 3, 4, 5] };
  expect(weekAgain(prefs('prep', EVERY_DAY), '2026-03-02', plan)).toEqual(left);
  expect(weekAgain(prefs('prep', EVERY_DAY), '2026-03-01', null)).toEqual(left);
});

// Counted from Monday, Mar 1 would close the week of Feb 23. The shown week opens today, so it is
// kept with its days.
test('who would rather cook day by day has the prep week that they are in built again, not last week’s Sunday', () => {
  vi.setSystemTime(new Date('2026-03-01T12:00:00'));
  const [shown, fresh] = ['2026-03-01', prefs('fresh', EVERY_DAY)];
  expect(weekAgain(fresh, shown, { days: EVERY_DAY })).toEqual({ week: shown, days: EVERY_DAY });
  expect(weekAfterSetup(fresh, { week: shown, days: EVERY_DAY })).toEqual({ week: shown, days: EVERY_DAY });
});

// On Saturday Mar 7 both weeks still lie ahead, so the pick moves by one day to the opening day of
// the new settings and keeps its days.
test.each([
  ['who goes over to cooking day by day', 'fresh', '2026-03-08', '2026-03-09'],
  ['who goes over to one prep day', 'prep', '2026-03-09', '2026-03-08'],
] as const)('next week stays the one to build for %s', (_, style, picked, begun) => {
  vi.setSystemTime(new Date('2026-03-07T12:00:00'));
  const pick = { week: picked, days: WORKDAYS };
  expect(weekAfterSetup(prefs(style, EVERY_DAY), pick)).toEqual({ ...pick, week: begun });
});

test('next week is the one that is planned, also after the settings begin theirs on another day', () => {
  vi.setSystemTime(new Date('2026-03-06T12:00:00'));
  const [fresh, week] = [prefs('fresh', EVERY_DAY), '2026-03-08'];
  const plans = { [week]: { weekStart: week, createdAt: '2026-03-05T09:00:00.000Z' } };
  const known = { prefs: fresh, running: '2026-03-01', week, plans };
  // The plan made for Sunday Mar 8 holds, although the fresh settings would open next week on Mar
  // 9.
  expect([nextWeek(known), shownWeek(known)]).toEqual([week, week]);
  // Building it again does follow the new settings: the week moves to Mar 9 and the old plan's
  // days are dropped.
  expect(weekAgain(fresh, week, { days: EVERY_DAY })).toEqual({ week: '2026-03-09' });
  // Overlaps the plan of Mar 8 but was made a day later, and takes its place as next week.
  const later = { weekStart: '2026-03-09', createdAt: '2026-03-06T09:00:00.000Z' };
  expect(nextWeek({ ...known, plans: { ...plans, [later.weekStart]: later } })).toBe(later.weekStart);
});

// The running week from Monday would last through Mar 8, the very day on which the new plan opens.
// It holds through Mar 7, then the new plan takes over.
test('a planned week begins on its prep day, though the one before began on another day and isn’t over', () => {
  const [running, week] = ['2026-03-02', '2026-03-08'];
  const plans = {
    [running]: { weekStart: running, createdAt: '2026-03-02T09:00:00.000Z' },
    [week]: { weekStart: week, createdAt: '2026-03-04T09:00:00.000Z' },
  };
  const known = { prefs: prefs('prep', EVERY_DAY), running, plans };
  expect([thisWeek(known, '2026-03-07'), thisWeek(known, week)]).toEqual([running, week]);
});

test('a week planned from Monday is the next one on the Sunday before, also when the settings prep on Sundays now', () => {
  vi.setSystemTime(new Date('2026-03-08T12:00:00'));
  const week = '2026-03-09';
  const plans = { [week]: { weekStart: week, createdAt: '2026-03-06T09:00:00.000Z' } };
  const known = { prefs: prefs('prep', EVERY_DAY), running: '2026-03-01', week, plans };
  // Today is the prep Sunday of the settings, yet this week is Mar 2, the seven days before the
  // planned Monday. Otherwise the plan of Mar 9 would overlap the current week instead of
  // following it.
  expect([thisWeek(known), nextWeek(known), shownWeek(known)]).toEqual(['2026-03-02', week, week]);
  // A plan that opens today and was made after the other one does make today the start of this
  // week.
  const again = { weekStart: '2026-03-08', createdAt: '2026-03-07T09:00:00.000Z' };
  expect(thisWeek({ ...known, plans: { ...plans, [again.weekStart]: again } })).toBe(again.weekStart);
});

// A plan from Feb 28 lasts through Mar 6, which leaves Mar 7 and 8 of the week from Mar 2. Seen on
// Feb 28 itself the whole week is named, and a plan from Feb 23 ends before that week and takes
// nothing from it.
test.each([
  ['2026-02-28', '2026-03-07', 'Mar 7 – Mar 8'],
  ['2026-02-28', '2026-03-08', 'Mar 8'],
  ['2026-02-28', '2026-02-28', 'Mar 2 – Mar 8'],
  ['2026-02-23', '2026-03-07', 'Mar 2 – Mar 8'],
])('beside a plan from %s, what is not planned on %s is %s', (weekStart, today, range) =>
  expect(unplannedRange('2026-03-02', { [weekStart]: { weekStart, createdAt: '' } }, today)).toBe(range),
);

test('weekdays before the opening day fall into the next calendar week', () => {
  expect([6, 0, 5].map((day) => mealDate('2026-03-01', day))).toEqual([
    '2026-03-01',
    '2026-03-02',
    '2026-03-07',
  ]);
});

// Dates that no calendar has are refused as well as malformed text. The array stands for a
// parameter that the address repeats.
test.each(['2026-02-30', '2025-13-45', '../../prefs', '', undefined, ['2026-03-02']])(
  'an address can’t name %j as a week',
  (text) => expect(weekParam(text)).toBeUndefined(),
);

test('a first setup begins with a budget that fits its meals', () => {
  // 2028 is a leap year, so this day exists, unlike Feb 30 above.
  expect(weekParam('2028-02-29')).toBe('2028-02-29');
  expect(draftDefaults()).toMatchObject({ budgetUsd: 95, days: EVERY_DAY });
});

test('a meal has its price for each who eats it', () =>
  expect(perPerson({ costUsd: 9, serves: 2 })).toBe('$4.50'));

// The wording depends on whether the day is ahead, today or past; a past one gets its date, since
// the weekday alone would read as the coming Sunday.
test.each([
  ['2026-02-28', 'Sunday'],
  ['2026-03-01', 'Today'],
  ['2026-03-07', 'Sun, Mar 1'],
])('seen on %s, the prep day of Mar 1 is %s', (today, text) =>
  expect(prepDayText('2026-03-01', 6, today)).toBe(text),
);

// The plan covers Mar 1 to 7, so Mar 7 is still within it and Mar 8 looks back on it.
test.each([
  ['2026-02-28', 'Next week uses 2 cups'],
  ['2026-03-07', 'This week uses 2 cups'],
  ['2026-03-08', 'That week uses 2 cups'],
])('seen on %s, a plan from Mar 1 says: %s', (today, text) =>
  expect(ofPlan('This week uses 2 cups', '2026-03-01', today)).toBe(text),
);

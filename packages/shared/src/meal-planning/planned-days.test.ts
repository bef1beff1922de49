import { describe, expect, it } from 'vitest';
import { budgetRange } from './budget';
import type { MealSlotDays } from './plan-records';
import { mealPlannedDays, mealPrefsOn, mealPrefsWith, mealWeekOpens } from './planned-days';
import { storesNear } from './stores';
import { prefs } from './test-meals';
import { mealDayOffset, mealDaysSincePrep, mealWeekday, mealWeekOrder } from './weekdays';

const slots = (rest: Partial<MealSlotDays>): MealSlotDays => ({
  breakfast: [],
  lunch: [],
  dinner: [],
  snack: [],
  ...rest,
});
const workDays = [0, 1, 2, 3, 4];
const allDays = [0, 1, 2, 3, 4, 5, 6];

describe('weekdays', () => {
  it('count from Monday', () => {
    expect(mealWeekday('2024-01-01')).toBe(0);
    expect(mealWeekday('2026-03-01')).toBe(6);
    expect(mealDayOffset(0, 6)).toBe(1);
    expect(mealWeekOrder(6)).toEqual([6, 0, 1, 2, 3, 4, 5]);
  });

  it.each([
    ['style prep, no prep day', prefs({ style: 'prep' }), 6],
    ['style prep', prefs({ style: 'prep', prepDay: 3 }), 3],
    ['style fresh', prefs({ style: 'fresh', prepDay: 3 }), 0],
    ['no settings', undefined, 0],
  ])('a week opens: %s', (_, settings, day) => {
    expect(mealWeekOpens(settings)).toBe(day);
  });

  it.each([
    { day: 1, prepDay: 6, opens: 0, since: 2 },
    { day: 1, prepDay: 3, opens: 0, since: -2 },
    { day: 1, prepDay: 6, opens: 6, since: 2 },
    { day: 1, prepDay: 3, opens: 3, since: 5 },
  ])(
    '$since days from a prep on $prepDay to $day in a week from $opens',
    ({ day, prepDay, opens, since }) => {
      expect(mealDaysSincePrep(day, prepDay, opens)).toBe(since);
    },
  );
});

describe('moving the planned meals', () => {
  it('keeps, drops and adds days, and scales the budget', () => {
    const moved = mealPrefsOn(prefs(), [5, 0, 5, 9]);
    expect(moved).toMatchObject({ days: [0, 5], budgetUsd: 40 });
    expect(moved.meals).toEqual(slots({ dinner: [0, 5] }));
  });

  it('gives a new day every slot in use, an old one only its own', () => {
    const meals = slots({ lunch: [0], dinner: [0, 1] });
    expect(mealPrefsOn(prefs({ meals }), [1, 2]).meals).toEqual(slots({ lunch: [2], dinner: [1, 2] }));
  });

  it('plans days by their meals', () => {
    const changed = mealPrefsWith(prefs(), slots({ snack: [6], dinner: [1] }));
    expect(changed).toMatchObject({ days: [1, 6], budgetUsd: 26 });
    expect(mealPlannedDays(changed)).toEqual([1, 6]);
  });

  it('keeps the budget within what settings may hold', () => {
    const oneSnack = prefs({ meals: slots({ snack: [0] }), people: 8, budgetUsd: 60 });
    expect(mealPrefsWith(oneSnack, slots({ lunch: allDays, dinner: allDays })).budgetUsd).toBe(2000);
  });
});

it.each([
  [1, slots({ breakfast: workDays, lunch: workDays, dinner: allDays }), { min: 25, max: 165, default: 95 }],
  [1, undefined, { min: 15, max: 90, default: 50 }],
  [2, slots({ breakfast: workDays, lunch: workDays, dinner: allDays }), { min: 40, max: 250, default: 150 }],
  [8, slots({ breakfast: workDays, lunch: workDays, dinner: allDays }), { min: 135, max: 750, default: 485 }],
  [1, slots({ dinner: [0] }), { min: 5, max: 25, default: 5 }],
])('the budget of %i people (%#)', (people, planned, range) => {
  expect(budgetRange(people, planned)).toEqual(range);
});

it('knows which stores are near', () => {
  const near = 'walmart kroger target aldi trader_joes sprouts whole_foods costco heb winco albertsons'.split(
    ' ',
  );
  expect(storesNear(' tx ').near).toEqual(near);
  expect(storesNear('TX').other).toHaveLength(13);
  expect(storesNear('')).toMatchObject({ near: [], other: { length: 24 } });
});

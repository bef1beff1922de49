/*
 * Checks on which weekday a week opens and how settings follow when meals move to other days. The
 * budget is scaled by the load of the new meals against the old.
 */
import { describe, expect, it } from 'vitest';
import { mealPlannedDays, mealPrefsOn, mealPrefsWith, mealWeekOpens } from './planned-days';
import { prefs, slots } from './test-meals';

const allDays = [0, 1, 2, 3, 4, 5, 6];

it.each([
  ['style prep, no prep day', prefs({ style: 'prep' }), 6],
  ['style prep', prefs({ style: 'prep', prepDay: 3 }), 3],
  ['style fresh', prefs({ style: 'fresh', prepDay: 3 }), 0],
  ['no settings', undefined, 0],
])('a week opens: %s', (_, settings, day) => {
  expect(mealWeekOpens(settings)).toBe(day);
});

describe('moving the planned meals', () => {
  it('keeps, drops and adds days, and scales the budget', () => {
    // The repeated 5 is merged and 9 dropped as no weekday before the budget is scaled to two
    // dinners.
    const moved = mealPrefsOn(prefs(), [5, 0, 5, 9]);
    expect(moved).toMatchObject({ days: [0, 5], budgetUsd: 40 });
    expect(moved.meals).toEqual(slots({ dinner: [0, 5] }));
  });

  it('gives a new day every slot in use, an old one only its own', () => {
    const meals = slots({ lunch: [0], dinner: [0, 1] });
    // Day 1 had only a dinner and keeps just that; day 2 is new and takes lunch and dinner.
    expect(mealPrefsOn(prefs({ meals }), [1, 2]).meals).toEqual(slots({ lunch: [2], dinner: [1, 2] }));
  });

  it('plans days by their meals', () => {
    const changed = mealPrefsWith(prefs(), slots({ snack: [6], dinner: [1] }));
    expect(changed).toMatchObject({ days: [1, 6], budgetUsd: 26 });
    expect(mealPlannedDays(changed)).toEqual([1, 6]);
  });

  it('keeps the budget within what settings may hold', () => {
    const oneSnack = prefs({ meals: slots({ snack: [0] }), people: 8, budgetUsd: 60 });
    // Fourteen meals against one snack would scale past the maximum, so the clamp decides.
    expect(mealPrefsWith(oneSnack, slots({ lunch: allDays, dinner: allDays })).budgetUsd).toBe(2000);
  });
});

/*
 * Checks the words and the day arithmetic around changing a week, on settings and plans made by
 * hand. One set of settings, with dinner on days 0 to 3, serves the tests that need any.
 */
import { type MealPlan, MealPrefsSchema, type MealSlot } from '@brovik/shared';
import { expect, test } from 'vitest';

import { changedText, planSlots, prefsForLater, readyWishes } from './change-texts';
import { settingsTexts } from './settings-texts';

const prefs = MealPrefsSchema.parse({
  store: 'aldi',
  budgetUsd: 100,
  style: 'prep',
  meals: { dinner: [0, 1, 2, 3], breakfast: [], lunch: [], snack: [] },
  cookFresh: ['breakfast', 'dinner'],
  people: 1,
  days: [0, 1, 2, 3],
  maxMinutes: 30,
  frozen: { vegetables: 'frozen', fruit: 'fresh' },
});

test('the settings are told in a few words', () => {
  expect(settingsTexts(prefs)).toMatchObject({
    zip: 'Not set',
    meals: '4 a week · dinner cooked that day',
    time: '2 hours · Sunday',
    diet: 'No restrictions',
    frozen: 'Vegetables: frozen first · Fruit: fresh only',
  });
  // 150 minutes are told as 3 hours, and 300 fall under the open-ended 4+.
  const times = [60, 150, 300].map((prepMinutes) => settingsTexts({ ...prefs, prepMinutes }).time);
  expect(times).toEqual(['1 hour · Sunday', '3 hours · Sunday', '4+ hours · Sunday']);
});

const meal = (id: string, name: string, rest: object = {}) => ({ id, name, day: 0, slot: 'dinner', ...rest });
/**
 * The cast hides that fields of a plan are missing. One of them is slots, so planSlots has to work
 * the days out from the meals.
 */
const planOf = (...meals: object[]) => ({ meals, prep: { day: 6 } }) as unknown as MealPlan;

test('later weeks take over the changed days of a part of the week, and keep the others', () => {
  const edited = { breakfast: [0], lunch: [], dinner: [], snack: [] };
  // The plan covers days 0 and 1 only: dinners 2 and 3 are kept from the settings, while 0 and 1
  // go since the edit has no dinner.
  expect(prefsForLater(prefs, { days: [0, 1] }, edited).meals).toEqual({
    breakfast: [0],
    lunch: [],
    dinner: [2, 3],
    snack: [],
  });
  const meals = planOf(meal('a', 'Chili', { days: [3, 1] }), meal('b', 'Soup', { slot: 'lunch', day: 5 }));
  expect(planSlots(meals)).toEqual({ breakfast: [], lunch: [5], dinner: [1, 3], snack: [] });
});

test('another dish is offered for a meal that is planned', () => {
  const offered = (...slots: MealSlot[]) =>
    readyWishes(
      true,
      slots.map((slot) => ({ slot })),
    ).at(-1)?.text;
  expect([offered('lunch'), offered('lunch', 'dinner'), offered('dinner', 'breakfast')]).toEqual([
    'A different lunch',
    'A different dinner',
    'A different breakfast',
  ]);
});

test.each([
  ['Chili is new.', {}, 'Updated. Chili is new. The grocery list changed with it.'],
  ['', { days: [0, 1] }, 'Updated. Your week is changed.'],
  ['x'.repeat(90), {}, 'Updated. 1 meal changed, marked new below.'],
])('a toast says no more than it can hold: %s', (summary, rest, text) => {
  // Meal a keeps its id and gets a new name, the one change. With two days, the longer sentence on
  // prep steps would pass 84 characters and is dropped; the summary of 90 doesn't fit even alone.
  const before = planOf(meal('a', 'Soup'), meal('b', 'Rice')).meals;
  expect(changedText(before, planOf(meal('a', 'Chili', rest), meal('b', 'Rice')), summary)).toBe(text);
});

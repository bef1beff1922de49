/*
 * Checks the pure rules behind the setup steps: budget scaling, diet and dislike toggles, typed
 * foods, answered steps and the day grid. No component is rendered; each test passes plain values
 * in and compares what comes back. The expected numbers rest on the shared budget ranges and food
 * list, so a change there can fail these tests too.
 */
import { expect, test } from 'vitest';

import { draftDefaults } from '../../plan/weeks';
import { EVERY_DAY, toggleMeal, WEEKDAYS } from '../meals-grid';
import {
  budgetAt,
  budgetPlace,
  dislikeChips,
  isAnswered,
  shownBudget,
  toggleDiet,
  toggleDislike,
  withTypedDislike,
} from './answers';

/**
 * Shared by several tests, so they spread it into a new object and don't change it.
 */
const draft = draftDefaults();

// Halfway up the range gives 85 for 15 weekday meals and 15 for none, so the place is kept, not
// the amount. A budget of 500 is clamped to 165, the top of the default draft's range.
test('the budget keeps its place when people or meals change', () => {
  const meals = draft.meals ?? { breakfast: [], lunch: [], dinner: [], snack: [] };
  const place = budgetPlace(draft);
  expect(place).toBe(0.5);
  expect(budgetAt(place, 1, { breakfast: WEEKDAYS, lunch: WEEKDAYS, dinner: WEEKDAYS, snack: [] })).toBe(85);
  expect(budgetAt(place, 1, { breakfast: [], lunch: [], dinner: [], snack: [] })).toBe(15);
  expect([2, 8].map((people) => budgetAt(place, people, meals))).toEqual([145, 445]);
  expect(shownBudget({ ...draft, budgetUsd: 500 })).toBe(165);
});

// The second row takes away the last diet, which falls back to "none" instead of an empty list.
test.each([
  [['none'], 'vegetarian', ['vegetarian']],
  [['vegetarian'], 'vegetarian', ['none']],
  [['vegan', 'keto'], 'none', ['none']],
  [['vegan'], 'keto', ['vegan', 'keto']],
] as const)('diets %j, then a tap on %s', (diets, id, expected) => {
  expect(toggleDiet(diets, id)).toEqual(expected);
});

test('a food that isn’t offered can be added, and is found again', () => {
  expect(dislikeChips([], 'okra')).toEqual({ chips: [], added: 'Okra' });
  expect(dislikeChips([], 'TOFU')).toMatchObject({ chips: [{ label: 'Tofu' }] });
  expect(dislikeChips([], 'TOFU').added).toBeUndefined();
  expect(dislikeChips(['Okra'], 'ok').chips.at(-1)).toEqual({ label: 'Okra' });
  // Garlic lies beyond the first 16 offered foods, so without a search it appears only because it
  // is chosen. The user's own foods follow it.
  const { chips } = dislikeChips(['garlic', 'Okra'], '');
  expect(chips.slice(16).map(({ label }) => label)).toEqual(['Garlic', 'Okra']);
  expect(toggleDislike(['cilantro'], 'Cilantro')).toEqual([]);
  // The list is at its limit of 40, so a 41st food is cut off and the result equals the input.
  const full = Array.from({ length: 40 }, (_, index) => `Food ${index}`);
  expect(toggleDislike(full, 'Okra')).toEqual(full);
});

// "salm" counts because it finds a single food, "leeks" because it finds none and is long enough
// to add. "e" is too short to add and doesn't point to one food, so it is dropped.
test.each([
  ['tofu', ['Okra', 'Tofu']],
  ['salm', ['Okra', 'Salmon']],
  ['EGG', ['Okra', 'Egg']],
  ['leeks', ['Okra', 'Leeks']],
  ['okra', ['Okra']],
  ['e', ['Okra']],
])('%j, typed and left there, is a dislike', (typedDislike, dislikes) => {
  // withTypedDislike returns just the fields to change, hence the spread over the state before.
  const before = { dislikes: ['Okra'], typedDislike };
  expect({ ...before, ...withTypedDislike(before) }).toEqual({ dislikes, typedDislike: '' });
});

test('a step that needs an answer waits for it', () => {
  expect(isAnswered('store', draft)).toBe(false);
  expect(isAnswered('meals', { ...draft, meals: undefined, days: [] })).toBe(false);
  // Prep answers don't count for a fresh style, which needs maxMinutes.
  expect(isAnswered('time', { style: 'fresh', prepMinutes: 60, prepDay: 6 })).toBe(false);
  expect(isAnswered('time', { style: 'prep', prepMinutes: 60, prepDay: 6 })).toBe(true);
});

test('a day is added in its place, or taken out', () => {
  const slots = { breakfast: [], lunch: EVERY_DAY, dinner: [0, 2], snack: [] };
  expect(toggleMeal(slots, 'dinner', 1).dinner).toEqual([0, 1, 2]);
  expect(toggleMeal(slots, 'dinner', 2)).toEqual({ ...slots, dinner: [0] });
});

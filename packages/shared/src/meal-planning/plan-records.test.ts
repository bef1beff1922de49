/*
 * Checks what the plan schemas repair and what they refuse. Valid but untidy settings come back
 * sorted and trimmed, older records get defaults for fields they lack, and input out of range
 * fails to parse.
 */
import { describe, expect, it } from 'vitest';
import {
  MealPhotoSchema,
  MealPlanSchema,
  MealPrefsSchema,
  MealReviseSchema,
  MealSchema,
} from './plan-records';
import { meal, prefs } from './test-meals';

describe('the settings', () => {
  // A failed safeParse has no data, so undefined here means that the change was refused.
  const read = (change: object) => MealPrefsSchema.safeParse({ ...prefs(), ...change }).data;

  it('are brought into order', () => {
    const read = MealPrefsSchema.parse({
      ...prefs(),
      days: [3, 1, 3],
      diets: ['none', 'vegan'],
      dislikes: [' liver '],
      meals: { dinner: [4, 0, 4] },
      draftStep: 7,
    });
    // The unknown draftStep is dropped instead of refused, and "none" gives way to a real
    // restriction.
    expect(read).toEqual({
      ...prefs(),
      days: [1, 3],
      diets: ['vegan'],
      dislikes: ['liver'],
      meals: { breakfast: [], lunch: [], dinner: [0, 4], snack: [] },
    });
  });

  it('may name no restriction at all', () => {
    expect(read({ diets: ['none'] })?.diets).toEqual(['none']);
  });

  it.each([{ days: [] }, { days: [7] }, { dislikes: ['  '] }, { zip: '123456' }, { store: 'corner' }])(
    'refuse %j',
    (change) => {
      expect(read(change)).toBeUndefined();
    },
  );
});

it('reads older plans', () => {
  const { slot, ...older } = meal();
  expect(MealSchema.parse(older).slot).toBe('dinner');
  const plan = {
    weekStart: '2026-01-05',
    store: 'aldi',
    budgetUsd: 100,
    people: 1,
    meals: [older],
    totalUsd: 10,
    createdAt: '2026-01-04T10:00:00Z',
  };
  expect(MealPlanSchema.parse(plan)).toMatchObject({ style: 'fresh', checked: [] });
});

// Length is measured after trimming: " a " counts as one character, below the minimum of two.
it.each([
  [' a ', false],
  ['a'.repeat(240), true],
  ['a'.repeat(241), false],
])('feedback %#', (feedback, accepted) => {
  expect(MealReviseSchema.safeParse({ feedback }).success).toBe(accepted);
});

it('credits a photo with a web page only', () => {
  const photo = {
    url: 'https://a.example/1.jpg',
    thumb: 'https://a.example/1s.jpg',
    by: 'Bo',
    license: 'CC0',
  };
  expect(MealPhotoSchema.safeParse({ ...photo, page: 'https://a.example/1' }).success).toBe(true);
  // This string is a well-formed URL, so only the protocol pattern on page turns it away.
  expect(MealPhotoSchema.safeParse({ ...photo, page: 'javascript:alert(1)' }).success).toBe(false);
});

/*
 * Checks when a week's note asks for freezing and when that sentence goes again. Both depend on
 * dates, so the plans hold little more than days and ingredients and are cast to whole ones. Days
 * count from Monday as 0, whichever day the week opens on.
 */
import type { MealPlan } from '@brovik/shared';
import { expect, test } from 'vitest';
import { freezingNote, withNoteOn } from './raw-food';

test.each([
  ['on the prep day', 'fresh ground beef', /^Freeze .* for Wednesday/],
  ['for a dish that came on Tuesday', 'fresh onion', /^false$/],
])('beef for Wednesday that is bought %s', (_, bought, note) => {
  const meals = [{ day: 2, ingredients: [{ name: 'Ground beef', aisle: 'meat' }] }];
  // This week opens on a Sunday: the prep is at offset 0, Wednesday at 3. Ground beef keeps 2
  // days, so it is frozen if bought for the prep, but not if bought on Tuesday, 1 day ahead.
  const plan = { weekStart: '2026-03-01', meals, prep: { day: 6 } } as unknown as MealPlan;
  expect(String(freezingNote(plan, { today: '2026-03-03', bought: new Set([bought]) }))).toMatch(note);
});

test('a rotisserie chicken for Saturday is to be frozen too, though nobody calls it raw', () => {
  // The onion puts shopping on Monday, 5 days before a chicken that keeps 4.
  const meals = [
    { day: 0, ingredients: [{ name: 'Onion' }] },
    { day: 5, ingredients: [{ name: 'Rotisserie chicken' }] },
  ];
  const plan = { weekStart: '2026-03-02', meals } as unknown as MealPlan;
  const note = freezingNote(plan, {});
  expect(note).toMatch(/^Freeze raw meat, fish and rotisserie chicken for Saturday and later/);
  expect(withNoteOn({ ...plan, note: String(note) }, '2026-03-08')).not.toHaveProperty('note');
});

test.each([
  [
    '2026-03-04',
    'It costs $3 more. Freeze raw meat and fish for Wednesday and later; thaw it in the fridge overnight.',
  ],
  ['2026-03-05', 'It costs $3 more.'],
])('on %s a week with beef for Wednesday says "%s"', (today, note) => {
  // Friday's onion is still to come on the 5th, but it never needs freezing and so doesn't hold
  // the sentence.
  const meals = [
    { day: 2, ingredients: [{ name: 'Ground beef' }] },
    { day: 4, ingredients: [{ name: 'Onion' }] },
  ];
  const freezing = 'Freeze raw meat and fish for Wednesday and later; thaw it in the fridge overnight.';
  const plan = {
    weekStart: '2026-03-01',
    meals,
    note: `It costs $3 more. ${freezing}`,
  } as unknown as MealPlan;
  expect(withNoteOn(plan, today).note).toBe(note);
});

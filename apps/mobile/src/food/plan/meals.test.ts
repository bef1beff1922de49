/*
 * Checks the wording of days, lengths and meal counts, and the order of meals within a day.
 */
import { expect, test } from 'vitest';

import { aboutLength, dayList, mealsOn, mealsWord, nightName } from './meals';

// Three or more days in a row become a range, while two are listed singly. The row with Saturday
// as the first day shows that a range may run over Sunday into Monday.
test.each([
  [[0, 1, 2, 4], 0, 'Mon to Wed, Fri', 'Monday to Wednesday and Friday'],
  [[0, 6, 5], 5, 'Sat to Mon', 'Saturday to Monday'],
  [[0, 1, 2, 3, 4, 5, 6], 0, 'Every day', 'Monday to Sunday'],
  [[1, 0], 0, 'Mon, Tue', 'Monday and Tuesday'],
  [[4, 0, 2], 0, 'Mon, Wed, Fri', 'Monday, Wednesday and Friday'],
  [[], 0, '', ''],
])('the days %j of a week from %i', (days, opens, short, long) => {
  expect([dayList(days, false, opens), dayList(days, true, opens)]).toEqual([short, long]);
});

// Below 55 minutes the nearest five counts, with 5 as the least. From there on it goes by half
// hours: 75 / 30 = 2.5 rounds to 3 halves, so 1½ hours.
test.each([
  [0, 'About 5 min'],
  [52, 'About 50 min'],
  [53, 'About 55 min'],
  [55, 'About 1 hour'],
  [75, 'About 1½ hours'],
  [120, 'About 2 hours'],
])('%i minutes read %s', (minutes, text) => expect(aboutLength(minutes)).toBe(text));

test('a day’s meals stand in the order in which they are eaten', () => {
  // An empty `days` counts like a missing one: the soup is eaten on its `day`.
  const meals = [
    { name: 'Chili', day: 0, days: [0, 1], slot: 'dinner' },
    { name: 'Oats', day: 1, slot: 'breakfast' },
    { name: 'Soup', day: 2, days: [], slot: 'lunch' },
  ] as const;
  const names = (day: number) => mealsOn(meals as never, day).map((meal) => (meal as { name?: string }).name);
  expect([names(1), names(2), names(5)]).toEqual([['Oats', 'Chili'], ['Soup'], []]);
});

test('meals are counted by how often they are eaten', () => {
  // Four days and one make 5; a meal without a slot counts as a dinner.
  const dinners = [{ day: 0, slot: 'dinner', days: [0, 1, 2, 3] }, { day: 4 }] as never;
  expect(mealsWord({ style: 'fresh', meals: dinners })).toBe('5 dinners');
  expect(mealsWord({ style: 'prep', meals: dinners })).toBe('5 meals');
  expect(nightName(-1, 0)).toBe('Sunday');
});

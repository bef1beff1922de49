/*
 * Checks how an hour, a stored meal and burned calories turn into a slot or a target.
 */
import { expect, it } from 'vitest';
import { kcalTargetWithBurned, mealSlot, slotForHour } from './meal-day';

it('gives each hour its meal', () => {
  const hours = [3, 4, 10, 11, 15, 16, 21, 22];
  expect(hours.map(slotForHour)).toEqual([
    'snack',
    'breakfast',
    'breakfast',
    'lunch',
    'lunch',
    'dinner',
    'dinner',
    'snack',
  ]);
});

it.each([
  { createdAt: '2026-03-01T07:30:00', slot: 'dinner', expected: 'dinner' },
  { createdAt: '2026-03-01T07:30:00', slot: 'brunch', expected: 'breakfast' },
  { createdAt: '2026-03-01T07:30:00', expected: 'breakfast' },
  { createdAt: 'some day', expected: 'lunch' },
])('puts a meal of $createdAt and slot $slot under $expected', ({ expected, ...meal }) => {
  // The timestamps carry no zone, so they are read as local time and give hour 7 wherever the test
  // runs.
  expect(mealSlot(meal)).toBe(expected);
});

it.each([
  [2500, 312.6, true, 2813],
  [2500, 312.6, false, 2500],
  [2500.4, 0, true, 2500.4],
  [2500, undefined, true, 2500],
])('makes of %d kcal and %d burned (counted: %s) %d', (target, burned, counts, expected) => {
  // Burned calories count only if the flag is set and the amount is above zero.
  expect(kcalTargetWithBurned(target, burned, counts)).toBe(expected);
});

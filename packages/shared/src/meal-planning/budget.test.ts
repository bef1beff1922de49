/*
 * Checks the offered budgets by household size and planned meals, with and without slots.
 */
import { expect, it } from 'vitest';
import { budgetRange } from './budget';
import { slots } from './test-meals';

const workDays = [0, 1, 2, 3, 4];
const allDays = [0, 1, 2, 3, 4, 5, 6];

// The last row rests on its floors: 90 / 7 is about 13 and rounds to 15, so the maximum is 5 + 20
// = 25.
it.each([
  [1, slots({ breakfast: workDays, lunch: workDays, dinner: allDays }), { min: 25, max: 165, default: 95 }],
  [1, undefined, { min: 15, max: 90, default: 50 }],
  [2, slots({ breakfast: workDays, lunch: workDays, dinner: allDays }), { min: 40, max: 250, default: 150 }],
  [8, slots({ breakfast: workDays, lunch: workDays, dinner: allDays }), { min: 135, max: 750, default: 485 }],
  [1, slots({ dinner: [0] }), { min: 5, max: 25, default: 5 }],
])('the budget of %i people (%#)', (people, planned, range) => {
  expect(budgetRange(people, planned)).toEqual(range);
});

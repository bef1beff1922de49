/*
 * Runs the two-week calculation behind a check-in on made-up entries, without a server or a store.
 * One helper turns a daily intake, a weekly weight change and some targets into fourteen days of
 * data. A table then checks the verdict and the new calories, and a last test how a change falls
 * on carbs and fat.
 */
import { addDaysIso, type NutritionSettings } from '@brovik/shared';
import { expect, test } from 'vitest';
import { proposal } from './check-in';

const to = '2026-06-15';
const days = Array.from({ length: 14 }, (_, back) => addDaysIso(to, back - 13));

/** Two weeks of eating so much a day while the weight moved so many pounds a week. */
const after = (eaten: number, lbPerWk: number, targets: Partial<NutritionSettings>) =>
  proposal({
    to,
    weights: days.map((date, day) => ({ date, weightLb: 180 + (day / 7) * lbPerWk })),
    eaten: days.map((date) => ({ date, kcal: eaten })),
    targets: { proteinTargetG: 150, ...targets } as NutritionSettings,
  });

// After the title: kcal eaten a day, pounds moved a week, pounds wanted, old target, state, new
// target. In the fifth row 2000 eaten while losing 0.5 makes 2250 to hold the weight, and 150 less
// for the goal gives 2100.
test.each([
  ['who holds the weight and wants to lose eats less', 2400, 0, -1, 2400, 'open', 2150],
  ['who loses and wants to gain is not told to eat even less', 1800, -0.2, 0.5, 2500, 'ontrack', 2250],
  ['who loses too fast is not told to eat less either', 1500, -1.5, -1, 2000, 'ontrack', 1750],
  ['who loses as wanted goes on so', 1700, -0.75, -0.75, 2000, 'ontrack', 1750],
  ['who loses faster than wanted eats a little more', 2000, -0.5, -0.3, 2000, 'open', 2100],
  ['who eats far below the target is not told to eat less', 1800, -0.7, -1, 2170, 'ontrack', 1920],
  ['who eats far above it is not told that a little less will do', 2600, 0, -1, 2170, 'ontrack', 2100],
  ['a mistyped weigh-in changes nothing', 2300, 4.9, -0.75, 2170, 'ontrack', 1920],
  ['nobody moves further than a week allows', 2000, -1.5, -0.5, 2000, 'open', 2250],
])('%s', (_, eaten, lbPerWk, goalRateLbPerWk, kcalTarget, state, toKcal) => {
  expect(after(eaten, lbPerWk, { goalRateLbPerWk, kcalTarget })).toMatchObject({ state, toKcal });
});

test('carbs that the user has set take the whole change', () => {
  const targets = { goalRateLbPerWk: -1, kcalTarget: 2400, carbsTargetG: 250, fatTargetG: 80 };
  const { carbs, fat } = after(2400, 0, targets);
  // 250 kcal less are 62.5 g of carbs at 4 kcal a gram, and 187.5 rounds to 188.
  expect({ carbs, fat }).toEqual({ carbs: { from: 250, to: 188 }, fat: { from: 80, to: 80 } });
});

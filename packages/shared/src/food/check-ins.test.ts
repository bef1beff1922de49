/*
 * Checks the sentence that explains a calorie proposal, and which check-in responses and answers
 * the schemas accept. The sentence cases spread small changes over two base check-ins, so each row
 * shows just the figures that steer its wording.
 */
import { expect, it } from 'vitest';
import { checkinLine, FuelCheckinAnswerSchema, FuelCheckinResponseSchema } from './check-ins';

/**
 * Moves the target by 2450 - 2400 = 50, hence "50 more"; the trend of 0.02 is below the steady
 * limit of 0.06.
 */
const maintain = { goalLbPerWk: 0, trendLbPerWk: 0.02, avgKcal: 2451.6, fromKcal: 2400, toKcal: 2450 };
const lose = { ...maintain, goalLbPerWk: -1, trendLbPerWk: -0.4, toKcal: 2250 };

// With no move, the distance from goal to trend decides: 0.05 is under 0.1 and counts as planned,
// while 0.6 brings in what was eaten. A trend of -0.06 is already drifting, because the steady
// limit itself is excluded.
it.each([
  [maintain, 'lb', 'Your weight is holding steady on about 2,452 a day, so eat 50 more a day.'],
  [
    { ...lose, trendLbPerWk: -0.95, toKcal: 2400 },
    'lb',
    "You're losing 1 lb a week and your goal is to lose 1, so your target stays as it is.",
  ],
  [
    { ...lose, avgKcal: 1800, toKcal: 2400 },
    'lb',
    "You're losing 0.4 lb a week and your goal is to lose 1, but you eat about 1,800 a day, less than your target, so it stays as it is.",
  ],
  [
    { ...maintain, trendLbPerWk: -0.06 },
    'lb',
    'Your weight is drifting down 0.1 lb a week, so eat 50 more a day.',
  ],
  [lose, 'lb', "You're losing 0.4 lb a week and your goal is to lose 1, so eat 150 less a day."],
  [
    { ...lose, goalLbPerWk: -0.75 },
    'lb',
    "You're losing 0.4 lb a week and your goal is to lose 0.75, so eat 150 less a day.",
  ],
  [lose, 'kg', "You're losing 0.2 kg a week and your goal is to lose 0.45, so eat 150 less a day."],
  [
    { ...lose, goalLbPerWk: -0.5, trendLbPerWk: 0.25, fromKcal: 3250.5, toKcal: 2000 },
    'kg',
    "You're gaining 0.1 kg a week and your goal is to lose 0.23, so eat 1,251 less a day.",
  ],
  [
    { ...maintain, goalLbPerWk: 0.5, trendLbPerWk: 0.049 },
    'kg',
    'Your weight is holding steady and your goal is to gain 0.23, so eat 50 more a day.',
  ],
] as const)('says why: %o in %s', (checkin, unit, line) => {
  expect(checkinLine(checkin, unit)).toBe(line);
});

it('knows the states and answers of a check-in', () => {
  const reads = (answer: object) => FuelCheckinResponseSchema.safeParse(answer).success;
  expect(reads({ state: 'building', weighIns: 3, foodDays: 4 })).toBe(true);
  expect(reads({ state: 'building' })).toBe(false);
  // "approved" is a state of the check-in itself, not of the response around it.
  expect(reads({ state: 'approved' })).toBe(false);
  expect(FuelCheckinAnswerSchema.safeParse({ answer: 'dismiss' }).success).toBe(true);
  expect(FuelCheckinAnswerSchema.safeParse({ answer: 'open' }).success).toBe(false);
});

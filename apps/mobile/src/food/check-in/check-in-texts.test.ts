/*
 * Pins the wording and the arithmetic of the check-in texts. A base check-in is changed field by
 * field, and its rows are flattened to "label: sub: value", so a whole breakdown compares as a
 * list of strings.
 */
import type { FuelCheckin } from '@brovik/shared';
import { expect, test } from 'vitest';

import { breakdownRows, dateRange, firstText, moveText, signedKcal, sourceLine } from './check-in-texts';

/**
 * The base adds up with no limit at work: 2,400 for maintenance and 250 for the goal make 2,650.
 * The cast lets it leave fields out, `scan` among them.
 */
const checkin = (change: Partial<FuelCheckin> = {}) =>
  ({
    weighIns: 12,
    foodDays: 13,
    avgKcal: 2400,
    maintenanceKcal: 2400,
    goalLbPerWk: 0.5,
    goalKcal: 250,
    trendLbPerWk: -0.03,
    liftingKcal: 0,
    scanKcal: 0,
    fromKcal: 2400,
    toKcal: 2650,
    ...change,
  }) as FuelCheckin;
const rows = (change?: Partial<FuelCheckin>, unit: 'lb' | 'kg' = 'lb') =>
  breakdownRows(checkin(change), unit).map(({ label, sub, value }) => `${label}: ${sub}: ${value}`);

test('a check-in says when, how much and from what', () => {
  expect([
    dateRange({ from: '2026-03-28', to: '2026-04-10' }),
    dateRange({ from: '2026-03-03', to: '2026-03-16' }),
  ]).toEqual(['Mar 28 – Apr 10', 'Mar 3–16']);
  expect([moveText({ fromKcal: 2300, toKcal: 2150 }), moveText({ fromKcal: 2300, toKcal: 2450 })]).toEqual([
    'Eat 150 less a day',
    'Eat 150 more a day',
  ]);
  // The minus is the typographic sign, not a hyphen, and zero has no sign.
  expect([1500, -100, 0].map(signedKcal)).toEqual(['+1,500', '−100', '0']);
  expect(sourceLine(checkin({ scan: { from: 60, to: 62 } }))).toBe(
    'From 12 weigh-ins and 13 days of food in the last 14. Body scan: muscle 60 → 62, no change needed.',
  );
});

test('the first check-in asks for the days that are missing most, and promises no date', () => {
  // The larger gap counts. The expected texts fit needs of 8 weigh-ins and 10 food days: 3 and 9
  // lack 5 and 1, so 5 more days are asked for.
  const text = (weighIns: number, foodDays: number) => firstText({ weighIns, foodDays });
  expect([text(7, 12), text(3, 9), text(7, 4)]).toEqual([
    'First check-in: log 1 more day',
    'First check-in: log 5 more days',
    'First check-in: log 6 more days',
  ]);
});

test('the steps lead to the new target, and a limit is named only when it held', () => {
  expect(rows()).toEqual([
    'Maintenance: 2,400 eaten a day, weight steady: 2,400',
    'Your goal: Gain 0.5 lb a week: +250',
  ]);
  // The steps reach 2,650 but the target is 2,550, so the limit's row makes up the −100. Below,
  // 1,300 − 500 is 800 and the target 1,200, hence +400.
  expect(rows({ toKcal: 2550 })[2]).toBe('Weekly limit: A check-in moves 250 at most: −100');
  expect(
    rows({ avgKcal: 1300, maintenanceKcal: 1300, goalKcal: -500, fromKcal: 1300, toKcal: 1200 })[2],
  ).toBe('Lowest target: A check-in goes no lower: +400');
  // A gap of 25 goes unmentioned, and 26 gets a row of its own.
  expect([rows({ toKcal: 2625 }).length, rows({ toKcal: 2624 }).length]).toEqual([2, 3]);
  const all = {
    trendLbPerWk: 0.4,
    liftingKcal: 50,
    volumePct: 12,
    scanKcal: -50,
    scan: { from: 60, to: 62 },
  };
  // Lifting and scan cancel out, so the target still fits and no limit is named. In kilograms the
  // trend is rounded to one decimal (0.18 to 0.2) and the goal to two (0.227 to 0.23).
  expect(rows(all, 'kg')).toEqual([
    'Maintenance: 2,400 eaten a day, 0.2 kg a week gained: 2,400',
    'Your goal: Gain 0.23 kg a week: +250',
    'Lifting: Volume up 12% on the 2 weeks before: +50',
    'Body scan: Muscle 60 → 62: −50',
  ]);
});

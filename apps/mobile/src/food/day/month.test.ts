/*
 * Pins down the calendar and the averages of the month, and the wording and judgement of the
 * weight figures. The inputs sit at the edges: months that begin on a Sunday or a Monday, a leap
 * year, an unfinished today, changes that round to a neighbour.
 */
import type { FuelDiaryDay, NutritionTrend } from '@brovik/shared';
import { expect, test } from 'vitest';

import { monthAfter, monthFigures, monthGrid } from './month';
import { weightFigures } from './weight-figures';

test('a month stands in weeks that begin on Monday', () => {
  // The index of the 1st equals the number of empty places before it; what follows is the month's
  // length.
  const shape = (month: string) => {
    const grid = monthGrid(month);
    return [grid.indexOf(`${month}-01`), grid.length - grid.indexOf(`${month}-01`), grid.at(-1)];
  };
  // March 1, 2026 is a Sunday, the last day of its week, hence six empty places.
  expect(shape('2026-03')).toEqual([6, 31, '2026-03-31']);
  expect(shape('2026-06')).toEqual([0, 30, '2026-06-30']);
  expect(shape('2024-02')).toEqual([3, 29, '2024-02-29']);
  expect([monthAfter('2026-01', -1), monthAfter('2025-12', 1)]).toEqual(['2025-12', '2026-01']);
});

test('days without food count for nothing, and today only while it is the only one', () => {
  const day = (date: string, kcal: number, meals = 1) =>
    ({ date, kcal, proteinG: kcal / 20, meals }) as FuelDiaryDay;
  const days = [day('2026-03-01', 2000), day('2026-03-02', 0, 0), day('2026-03-03', 1501)];
  // 2000 and 1501 average 1750.5, rounded to 1751; the day without meals doesn't divide the sum.
  expect(monthFigures(days, '2026-03-04')).toMatchObject({ kcal: 1751, proteinG: 88 });
  // Now the 3rd is today and is left out of the average, yet it still counts as logged.
  expect(monthFigures(days, '2026-03-03')).toMatchObject({
    kcal: 2000,
    proteinG: 100,
    logged: { length: 2 },
  });
  expect(monthFigures(days.slice(2), '2026-03-03')).toMatchObject({ kcal: 1501 });
  expect(monthFigures([], '2026-03-03')).toEqual({ logged: [], kcal: 0, proteinG: 0 });
});

test('the weight says where it stands, and whether it goes where it should', () => {
  // The first week's change of 5 is there to show that the last week is the one used.
  const trend = (deltaLb: number | undefined, days = 30): NutritionTrend => ({
    days: Array.from({ length: days }, (_, index) => ({ date: String(index), weightLb: 171, avg7Lb: 171.8 })),
    weekly: [
      { weekStart: '2026-02-10', avgLb: 1, deltaLb: 5 },
      { weekStart: '2026-03-03', avgLb: 1, deltaLb },
    ],
    suggestion: null,
  });
  const figures = (change: number | undefined, days?: number, todayLb?: number) =>
    weightFigures({ trend: trend(change, days), goal: 0.5, todayLb, toldLb: 170, unit: 'lb' });
  expect(figures(0.75, 30, 171.2)).toMatchObject({
    headline: '171.8 lb avg',
    caption: 'today 171.2 · goal +0.5 lb / wk',
    pace: { label: '+0.8 vs the week before', isOnTrack: true },
    startLb: 171.2,
  });
  // 0.75 is on track though it reads "+0.8", while 0.8 isn't: the check uses the unrounded change.
  expect(figures(0.8).pace).toMatchObject({ isOnTrack: false });
  expect(figures(-0.04).pace).toMatchObject({ label: 'Same as the week before' });
  expect(figures(0.6).days).toHaveLength(28);
  // Without weigh-ins the start falls back to the weight the user told, 170.
  expect(figures(undefined, 0)).toMatchObject({
    headline: 'No weigh-ins',
    caption: 'in the last 4 weeks · goal +0.5 lb / wk',
    pace: false,
    startLb: 170,
  });
});

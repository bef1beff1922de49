/*
 * Checks how a month is laid out in weeks and how minutes become the strength of a colour.
 */
import { expect, test } from 'vitest';

import { heatMapWeeks } from './heat-map-days';

test('a month as weeks from Monday, coloured up to four hours', () => {
  // 2026-12-01 is a Tuesday.
  const days = Array.from({ length: 31 }, (_, index) => (index === 1 ? 120 : 0));
  const weeks = heatMapWeeks(2026, 12, days, new Date('2026-12-30T12:00'));
  expect(weeks).toHaveLength(5);
  expect(weeks[0]?.map((day) => day?.date)).toEqual([undefined, 1, 2, 3, 4, 5, 6]);
  // 0.15 + 0.8 * 120 / 240.
  expect(weeks[0]?.[2]?.heat).toBeCloseTo(0.55);
  expect(weeks[4]?.map((day) => day?.isFuture)).toEqual([
    false,
    false,
    false,
    true,
    ...Array(3).fill(undefined),
  ]);
});

test('a longer day stretches the scale', () => {
  const [week] = heatMapWeeks(2026, 12, [300, 0, 60]);
  // 300 minutes exceed the usual 240 and become the scale, so 60 give 0.15 + 0.8 * 60 / 300 =
  // 0.31.
  expect(week?.slice(1, 4).map((day) => day?.heat)).toEqual([expect.closeTo(0.95), 0, expect.closeTo(0.31)]);
});

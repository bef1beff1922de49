/*
 * Pins the arithmetic and the wording behind the weight, height and goal steps. Weights are kept
 * in pounds whatever the unit, so many cases go through kilograms and back to catch rounding that
 * would show the user another number than the one picked. The rest follows a goal weight as the
 * body goal changes and at the ends of the rulers.
 */
import type { V2Answers } from '@brovik/shared';
import { expect, test } from 'vitest';

import {
  changeBodyGoal,
  fromUnit,
  ftIn,
  goalRuler,
  goalWeight,
  hm,
  judgeGoal,
  onRuler,
  toUnit,
  WEIGHT_RULER,
} from './measures';

test('weights and heights in the units of the user', () => {
  // 170 lb is 77.11 kg: read as 77.1, but on the ruler's half-kilo ticks it is 77, which goes back
  // to 169.8 lb.
  expect([toUnit(170, 'kg'), onRuler(170, 'kg'), fromUnit(77, 'kg')]).toEqual([77.1, 77, 169.8]);
  // Inches are rounded before they are split: 71.6 becomes 72 and so 6′0″, never 5′12″.
  expect([71.6, 48, 68].map(ftIn)).toEqual(['6′0″', '4′0″', '5′8″']);
  expect([90, 120, 45, 0, 61].map(hm)).toEqual(['1 h 30', '2 h', '45 min', '0 min', '1 h 1']);
});

test('another body goal brings its own pace, and a goal weight that it leads to', () => {
  const losing: V2Answers = { weightLb: 180, bodyGoal: 'lose', paceLbPerWeek: 1.5, goalWeightLb: 160 };
  expect(changeBodyGoal(losing, 'lose')).toMatchObject({ paceLbPerWeek: 1.5, goalWeightLb: 160 });
  // A goal of 160 does not lie above 180, so it gives way to 180 + 8.
  const gaining = { ...losing, ...changeBodyGoal(losing, 'gain') };
  expect(gaining).toMatchObject({ paceLbPerWeek: 0.5, goalWeightLb: 188 });
  // Now 188 is on the wrong side and becomes 180 - 10. The pace is the recommended 0.75, not the
  // 1.5 chosen earlier.
  expect(changeBodyGoal(gaining, 'lose')).toMatchObject({ paceLbPerWeek: 0.75, goalWeightLb: 170 });
  const maintaining = { ...gaining, ...changeBodyGoal(gaining, 'maintain') };
  expect(maintaining).toMatchObject({ paceLbPerWeek: 0, goalWeightLb: undefined });
  expect(goalWeight({ ...maintaining, bodyGoal: 'lose' })).toBe(170);
  // 169.8 - 10 rounds to 160 lb, or 72.57 kg, which snaps to the 72.5 tick and must still read as
  // 72.5 after the way back through pounds.
  const near = goalWeight({ bodyGoal: 'lose', weightLb: 169.8, weightUnit: 'kg' });
  expect([onRuler(near, 'kg'), toUnit(near, 'kg')]).toEqual([72.5, 72.5]);
});

// Without a weight, 170 lb counts. Then 120 is a change of 50 / 170, about 0.29 and over the limit
// of 0.25, while 40 / 160 is exactly 0.25 and still passes.
test.each<[V2Answers, number, string]>([
  [{ bodyGoal: 'lose' }, 160, "10 lb to lose. That's a real goal, not a fantasy."],
  [{ bodyGoal: 'lose', weightUnit: 'kg' }, 160, "4.5 kg to lose. That's a real goal, not a fantasy."],
  [{ bodyGoal: 'gain' }, 178, "8 lb to gain. That's a real goal, not a fantasy."],
  [{ bodyGoal: 'lose' }, 120, '50 lb is a big change. A closer goal first sticks better.'],
  [{ bodyGoal: 'lose', weightLb: 160 }, 120, "40 lb to lose. That's a real goal, not a fantasy."],
  [{ bodyGoal: 'lose' }, 170, "That's not below where you are now."],
  [{ bodyGoal: 'gain' }, 160, "That's not above where you are now."],
])('of %j and %d lb it says "%s"', (answers, goalLb, text) => {
  expect(judgeGoal(answers, goalLb).text).toBe(text);
});

test.each(['lb', 'kg'] as const)(
  'whoever weighs what the %s ruler ends at can set a goal beyond',
  (weightUnit) => {
    const { min, max } = WEIGHT_RULER[weightUnit];
    const goalOf = (bodyGoal: 'lose' | 'gain', weight: number) => {
      const answers = { bodyGoal, weightUnit, weightLb: fromUnit(weight, weightUnit) };
      const goalLb = goalWeight(answers);
      expect(judgeGoal(answers, goalLb).wrong).toBe(false);
      return onRuler(goalLb, weightUnit);
    };
    // In pounds, 80 leads to a goal of 70 on a ruler that begins at 60, and 400 to 408 on one that
    // ends at 420.
    expect(goalOf('lose', min)).toBeGreaterThan(goalRuler(weightUnit).min);
    expect(goalOf('gain', max)).toBeLessThan(goalRuler(weightUnit).max);
  },
);

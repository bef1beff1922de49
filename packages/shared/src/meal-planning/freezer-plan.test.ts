/*
 * Runs small plans through `mealFreezerPlan` and compares the fridge days, freezer days and thaw
 * nights together.
 */
import { describe, expect, it } from 'vitest';
import { mealFreezerPlan } from './freezer-plan';
import { meal } from './test-meals';

describe('fridge and freezer', () => {
  // Weekdays count from Monday as 0, so a week opening on Sunday runs 6, 0, 1 and so on.
  const sunday = '2026-01-04';
  const monday = '2026-01-05';
  // Sets `days`, which the plan reads; a meal with only `day`, like the one on day 5 below, lands
  // in neither list.
  const batch = (days: number[], rest = {}) => meal({ days, ...rest });

  // In the first case day 3 is the fifth day of the week, four days after Sunday's prep and past
  // the three fridge days, so it thaws on night 3.
  it.each([
    {
      name: 'what keeps three days is thawed for the fourth and fifth',
      plan: { weekStart: sunday, meals: [batch([0, 1, 2, 3, 4, 6]), meal({ day: 5 })] },
      expected: { fridge: [6, 0, 1, 2], freezer: [3, 4], thaw: [{ night: 3, days: [3, 4] }] },
    },
    {
      name: 'at most two days thaw in one night',
      plan: { weekStart: monday, meals: [batch([1, 2, 3], { fridgeDays: 1 })] },
      expected: {
        fridge: [],
        freezer: [1, 2, 3],
        thaw: [
          { night: 0, days: [1, 2] },
          { night: 2, days: [3] },
        ],
      },
    },
    {
      name: 'days apart thaw apart',
      plan: { weekStart: monday, meals: [batch([1, 3], { fridgeDays: 1 })] },
      expected: {
        fridge: [],
        freezer: [1, 3],
        thaw: [
          { night: 0, days: [1] },
          { night: 2, days: [3] },
        ],
      },
    },
    {
      name: 'what must not freeze or keeps for long stays in the fridge, and nothing else with it',
      plan: {
        weekStart: sunday,
        meals: [batch([5], { freezes: false }), batch([3], { fridgeDays: 7 }), batch([4, 5])],
      },
      expected: { fridge: [3, 5], freezer: [4, 5], thaw: [{ night: 4, days: [4, 5] }] },
    },
  ])('$name', ({ plan, expected }) => {
    expect(mealFreezerPlan(plan)).toEqual(expected);
  });
});

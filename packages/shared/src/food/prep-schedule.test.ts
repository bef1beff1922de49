/*
 * Turns small recipes into tasks with prepTasks, lays them out with schedulePrep and compares the
 * minutes at which the steps land. Two recipes are traced by hand, bare tasks cover single rules
 * of the layout, and random tasks check the limits that must hold for any prep. The wording of a
 * duration is tested by itself at the end.
 */
import fc from 'fast-check';
import { describe, expect, it } from 'vitest';
import { FUEL_EQUIPMENT } from '../meal-planning/food-tables';
import { DEFAULT_KITCHEN, formatPrepMinutes, type PrepTask, prepTasks, schedulePrep } from './prep-schedule';

/**
 * Part of both recipes, so that they compete for the one rice cooker. The const assertion makes
 * `needs` readonly, which is why each recipe sets a `needs` of its own.
 */
const rice = {
  text: 'Cook the rice',
  activeMin: 2,
  passiveMin: 18,
  equipment: 'ricecooker',
  needs: [],
} as const;
/**
 * One at a time the steps take 4 + 35 + 20 + 10 + 5 = 74 minutes, 15 of them hands-on.
 */
const chicken = {
  id: 'chicken',
  name: 'Chicken + rice',
  steps: [
    { text: 'Season the chicken', activeMin: 4, needs: [] },
    {
      text: 'Roast the chicken thighs',
      activeMin: 1,
      passiveMin: 34,
      equipment: 'oven' as const,
      needs: [0],
    },
    { ...rice, needs: [] },
    { text: 'Steam the broccoli', activeMin: 3, passiveMin: 7, equipment: 'stove' as const, needs: [] },
    { text: 'Pack', activeMin: 5, needs: [1, 2, 3] },
  ],
};
/**
 * 8 + 20 + 6 = 34 minutes one at a time, 16 of them hands-on.
 */
const tacos = {
  id: 'beef',
  name: 'Beef taco bowl',
  steps: [
    { text: 'Brown the beef', activeMin: 8, equipment: 'stove' as const, needs: [] },
    { ...rice, needs: [] },
    { text: 'Assemble and pack', activeMin: 6, needs: [0, 1] },
  ],
};
/**
 * Five hands-on minutes without an appliance or needs, so a case spells out only what it is about.
 */
const task = (id: string, rest: Partial<PrepTask> = {}): PrepTask => ({
  id,
  recipeId: 'r',
  recipeName: 'R',
  index: 0,
  text: id,
  activeMin: 5,
  passiveMin: 0,
  equipment: 'none',
  needs: [],
  ...rest,
});
/**
 * Steps come sorted by start and then by id, not in the order in which they were placed.
 */
const starts = (tasks: PrepTask[]) =>
  schedulePrep(tasks).steps.map((step) => [step.id, step.start, step.unit]);

describe('a prep', () => {
  it('runs the appliances beside the cook', () => {
    const { steps, ...totals } = schedulePrep(prepTasks([chicken]));
    // At 0 the seasoning, rice and broccoli could all start. The seasoning wins because 44 minutes
    // of work hang on it, against 25 and 15. Packing waits for the roast, the last of its needs to
    // end, at 39.
    expect(steps.map(({ text, start, activeEnd, end }) => [text, start, activeEnd, end])).toEqual([
      ['Season the chicken', 0, 4, 4],
      ['Roast the chicken thighs', 4, 5, 39],
      ['Cook the rice', 5, 7, 25],
      ['Steam the broccoli', 7, 10, 17],
      ['Pack', 39, 44, 44],
    ]);
    expect(totals).toEqual({ wallMin: 44, activeMin: 15, sequentialMin: 74 });
  });

  it('shares one rice cooker between two recipes', () => {
    const { steps, ...totals } = schedulePrep(prepTasks([tacos, chicken]));
    // At 5 both rices could start: the beef's has 26 minutes hanging on it, the chicken's 25, so
    // the chicken's waits until the cooker is free at 25. That moves its packing from 39 to 45.
    // The beef browns on stove unit 1 because the broccoli holds unit 0 until 17.
    expect(steps.map(({ id, start, unit }) => [id, start, unit])).toEqual([
      ['chicken:0', 0, 0],
      ['chicken:1', 4, 0],
      ['beef:1', 5, 0],
      ['chicken:3', 7, 0],
      ['beef:0', 10, 1],
      ['chicken:2', 25, 0],
      ['beef:2', 27, 0],
      ['chicken:4', 45, 0],
    ]);
    expect(totals).toEqual({ wallMin: 50, activeMin: 31, sequentialMin: 108 });
  });

  it('lets a step wait for the one before it unless it says for which', () => {
    const stir = { text: 'Stir', detail: 'Slowly', activeMin: 1 };
    const steps = [stir, stir, { ...stir, needs: [] }, { ...stir, needs: [0, 3, 4] }];
    const tasks = prepTasks([{ id: 'r', name: 'Soup', steps }]);
    // The first step has none before it. The last one keeps only its need of 0, since 3 is the
    // step itself and 4 is past the end.
    expect(tasks.map(({ needs }) => needs)).toEqual([[], ['r:0'], [], ['r:0']]);
    expect(tasks[1]).toMatchObject(stir);
  });

  it('of nothing takes no time', () => {
    const nothing = { steps: [], wallMin: 0, activeMin: 0, sequentialMin: 0 };
    expect(schedulePrep(prepTasks([{ id: 'r', name: 'Toast' }]))).toEqual(nothing);
  });

  // A task without hands-on minutes does not wait for the cook. The second oven task waits for the
  // full 5 + 30 minutes of the first. In a circle the first task given goes ahead, and a need that
  // names no task is ignored.
  it.each<[string, PrepTask[], [string, number, number][]]>([
    [
      'a wait beside hands-on work',
      [task('a'), task('b', { activeMin: 0, passiveMin: 3 })],
      [
        ['a', 0, 0],
        ['b', 0, 0],
      ],
    ],
    [
      'one oven after the other',
      [task('a', { equipment: 'oven', passiveMin: 30 }), task('b', { equipment: 'oven', passiveMin: 30 })],
      [
        ['a', 0, 0],
        ['b', 35, 0],
      ],
    ],
    [
      'steps that need each other or nothing known',
      [task('a', { needs: ['b'] }), task('b', { needs: ['a', 'gone'] })],
      [
        ['a', 0, 0],
        ['b', 5, 0],
      ],
    ],
  ])('places %s', (_, tasks, expected) => {
    expect(starts(tasks)).toEqual(expected);
  });

  it('never asks for more hands or appliances than there are', () => {
    const anyTask = fc.record({
      activeMin: fc.nat(10),
      passiveMin: fc.nat(30),
      equipment: fc.constantFrom(...FUEL_EQUIPMENT),
      needs: fc.array(fc.nat(11), { maxLength: 3 }),
    });
    fc.assert(
      fc.property(fc.array(anyTask, { maxLength: 12 }), (drafts) => {
        // Needs point only to earlier tasks, so no circle can arise; in a circle one task has to
        // start before its need has ended.
        const tasks = drafts.map((draft, index) =>
          task(String(index), { ...draft, needs: draft.needs.filter((need) => need < index).map(String) }),
        );
        const { steps } = schedulePrep(tasks);
        expect(steps).toHaveLength(tasks.length);
        const byId = new Map(steps.map((step) => [step.id, step]));
        // Looking at the starts is enough, because the number of things going on can only rise
        // when a step starts.
        for (const step of steps) {
          for (const need of step.needs) expect(byId.get(need)?.end).toBeLessThanOrEqual(step.start);
          const during = steps.filter((other) => other.start <= step.start && step.start < other.end);
          const hands = steps.filter((other) => other.start <= step.start && step.start < other.activeEnd);
          expect(hands.length).toBeLessThanOrEqual(1);
          // Equipment that the kitchen does not list has no limit to check.
          const units = DEFAULT_KITCHEN[step.equipment];
          const beside = during.filter((other) => other.equipment === step.equipment);
          if (units) expect(beside.length).toBeLessThanOrEqual(units);
        }
      }),
      { seed: 36 },
    );
  });
});

// Minutes are rounded before they are split, so 59.5 becomes 60 and reads as a full hour. Zero
// minutes after the hour are dropped, others get two digits.
it.each([
  [0, '0 min'],
  [59.4, '59 min'],
  [59.5, '1 h'],
  [74, '1 h 14'],
  [125, '2 h 05'],
])('%d minutes read %s', (minutes, text) => {
  expect(formatPrepMinutes(minutes)).toBe(text);
});

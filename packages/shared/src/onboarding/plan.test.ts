/*
 * Pins the numbers of the onboarding plan: whole plans for typical and extreme answers, then the
 * target date, protein, phone cap and phone years on their own. The plan cases share one fixed
 * clock, since target dates are counted from it.
 */
import { describe, expect, it } from 'vitest';
import type { V2Answers, V2Plan } from './answers';
import { computePlan, v2PhoneCapMin, v2PhoneYears } from './plan';

/**
 * The target date is cut from the UTC form of the time, so a clock fixed in UTC gives the same
 * date in any time zone.
 */
const NOW = new Date('2026-01-01T12:00:00Z');
/**
 * A gap of 10 lb at 0.5 lb a week takes 20 weeks, 140 days from January 1, which is May 21. The
 * date cases below each change one part of this.
 */
const losing: V2Answers = { bodyGoal: 'lose', weightLb: 150, goalWeightLb: 140, paceLbPerWeek: 0.5 };

describe('the plan', () => {
  it.each<[string, V2Answers, V2Plan]>([
    [
      'of no answers',
      {},
      { kcal: 2350, proteinG: 170, fatG: 65, carbsG: 270, workoutsPerWeek: 0, phoneCapMin: 90 },
    ],
    [
      'at the recommended pace',
      {
        sex: 'female',
        weightLb: 150,
        goalWeightLb: 130,
        heightIn: 65,
        age: 28,
        activityLevel: 'desk',
        bodyGoal: 'lose',
        trainDays: 3,
        phoneHours: 5,
      },
      {
        kcal: 1320,
        proteinG: 130,
        fatG: 35,
        carbsG: 120,
        workoutsPerWeek: 3,
        phoneCapMin: 120,
        targetDate: '2026-07-07',
      },
    ],
    [
      'that gains',
      { bodyGoal: 'gain', weightLb: 170, goalWeightLb: 180 },
      {
        kcal: 2600,
        proteinG: 180,
        fatG: 70,
        carbsG: 315,
        workoutsPerWeek: 0,
        phoneCapMin: 90,
        targetDate: '2026-05-21',
      },
    ],
    [
      'that would starve',
      {
        sex: 'female',
        weightLb: 110,
        goalWeightLb: 100,
        heightIn: 60,
        age: 60,
        activityLevel: 'desk',
        bodyGoal: 'lose',
        paceLbPerWeek: 1.5,
      },
      {
        kcal: 1200,
        proteinG: 100,
        fatG: 35,
        carbsG: 120,
        workoutsPerWeek: 0,
        phoneCapMin: 90,
        targetDate: '2026-02-17',
      },
    ],
  ])('%s', (_, answers, plan) => {
    // With no answers, resting energy is about 1706 kcal; times 1.375 that is 2345, rounded to
    // 2350. In the starving case about 1189 less 750 falls far below 1200, so the floor holds, yet
    // the date still follows the chosen pace: 46.7 days, rounded up to 47.
    expect(computePlan(answers, NOW)).toEqual(plan);
  });

  it.each<[string, V2Answers, string | undefined]>([
    ['20 weeks for 10 lb', losing, '2026-05-21'],
    ['no day more for a rounding error', { ...losing, weightLb: 150.3, goalWeightLb: 140.3 }, '2026-05-21'],
    ['none when the goal is reached', { ...losing, goalWeightLb: 150 }, undefined],
    ['none at no pace', { ...losing, paceLbPerWeek: 0 }, undefined],
    ['none beyond the calendar', { ...losing, paceLbPerWeek: 1e-12 }, undefined],
    ['none to maintain', { ...losing, bodyGoal: 'maintain' }, undefined],
  ])('target date: %s', (_, answers, date) => {
    // A pace of 1e-12 would lead to a time far outside what a Date can hold, where `toISOString`
    // throws; the limit on the last day is checked first.
    expect(computePlan(answers, NOW).targetDate).toBe(date);
  });

  it('forgets the pace of another goal once the weight is to stay', () => {
    expect(computePlan({ ...losing, bodyGoal: 'maintain' }, NOW)).toEqual(
      computePlan({ weightLb: 150 }, NOW),
    );
  });

  it.each<[V2Answers, number]>([
    [{ bodyGoal: 'gain', goalWeightLb: 300 }, 250],
    [{ bodyGoal: 'lose', goalWeightLb: 40 }, 60],
    [{ bodyGoal: 'maintain', goalWeightLb: 40, weightLb: 152.5 }, 155],
  ])('protein for %j: %i g', (answers, proteinG) => {
    // Protein follows the goal weight only while the weight is to change, within 60 to 250 g. To
    // maintain, 152.5 lb counts instead and rounds up to 155.
    expect(computePlan(answers, NOW).proteinG).toBe(proteinG);
  });
});

it.each([
  [undefined, 90],
  [0, 60],
  [3, 60],
  [4, 90],
  [5, 120],
  [6, 150],
  [7, 180],
  [12, 180],
])('%s hours on the phone are capped at %i minutes', (hours, cap) => {
  // Only an absent answer falls back to four hours; 0 is a real answer and is raised to the 60
  // minute minimum. Four hours make 96 minutes, rounded to 90.
  expect(v2PhoneCapMin(hours)).toBe(cap);
});

it.each([
  [4, 2.5],
  [2, 1.3],
  [3, 1.9],
])('%i hours a day cost %d years', (hours, years) => {
  // Two hours are 1.25 years of ten, and the half rounds upwards to 1.3.
  expect(v2PhoneYears(hours)).toBe(years);
});

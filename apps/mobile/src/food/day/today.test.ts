/*
 * Pins down the sums behind the day's water row and its vitamins line, without rendering anything.
 * The nutrient cases keep two things apart: an amount of zero, and an amount that a food doesn't
 * tell.
 */
import { type FuelMealItem, type FuelMicros, MICROS, type NutritionDay } from '@brovik/shared';
import { expect, test } from 'vitest';

import { countedLine, lowMicros, microsLine, microText } from './micro-levels';
import { ouncesOfTap, waterOf } from './water';

test('a bottle fills up to itself, and the last full one empties', () => {
  // Holds just the fields that the water functions read, hence the cast.
  const day = (ounces: number) =>
    ({ water: { ounces, goalOz: 192 }, targets: { bottleOz: 40 } }) as unknown as NutritionDay;
  expect(waterOf(day(50))).toMatchObject({ bottles: 5, filled: 1.25, line: '1 of 5 bottles · 50 oz' });
  // One bottle is full: tapping it leaves 10 of 50 oz, while the others fill up to 80 and 200 oz.
  expect([0, 1, 4].map((bottle) => ouncesOfTap(day(50), bottle))).toEqual([-40, 30, 150]);
  expect(ouncesOfTap(day(120), 0)).toBe(0);
  // Also where more was drunk than there are bottles.
  expect(ouncesOfTap(day(240), 4)).toBe(-40);
  // A bottle taken back before it could be saved.
  expect(waterOf(day(-40)).line).toBe('0 of 5 bottles · 0 oz');
});

test('the lowest vitamins and minerals are named, never a limit', () => {
  const half = {
    potassiumMg: 2350,
    calciumMg: 650,
    magnesiumMg: 210,
    zincMg: 5.5,
    vitaminAMcg: 450,
    vitaminCMg: 45,
    vitaminB12Mcg: 1.2,
  };
  expect(lowMicros({ ...half, fiberG: 10, ironMg: 2, vitaminDMcg: 0 })).toEqual([
    'Vitamin D',
    'Iron',
    'Fiber',
  ]);
  // Here a missing amount does count as low, and no more than three are named.
  expect(lowMicros({ fiberG: 28, ironMg: 18 })).toEqual(['Potassium', 'Calcium', 'Magnesium']);
  expect([1.25, 2500, 2.4, 3].map(microText)).toEqual(['1.3', '2,500', '2.4', '3']);
  expect([countedLine(0, 0), countedLine(2, 0), countedLine(3, 2), countedLine(2, 2)]).toEqual([
    'Log a meal to see what it brings.',
    'Nothing to count yet.',
    'From 2 of 3 meals today.',
    undefined,
  ]);
});

test('nothing is called low that a food of the day does not tell', () => {
  const meal = (...items: FuelMicros[]) => ({ items: items as FuelMealItem[] });
  const bar = { fiberG: 6, sugarG: 2, sodiumMg: 198 };
  // Tells every nutrient, each as zero.
  const coffee = Object.fromEntries(MICROS.map(({ key }) => [key, 0]));
  expect(microsLine([meal(coffee)])).toBe('Low so far: Fiber, Potassium, Calcium');
  expect(microsLine([meal(bar)])).toBe('Low so far: Fiber');
  // The coffee's zero potassium isn't enough to call it low, as the bar doesn't tell its own.
  expect(microsLine([meal(coffee), meal(bar)])).toBe('Low so far: Fiber');
  expect(microsLine([meal({ ...bar, fiberG: 20 })])).toBe('Known in part');
  expect(microsLine([meal(coffee), meal()])).toBe('Known for 1 of 2 meals');
});

/*
 * Pins down how the food screens read typed text and word their values: weights, goals, amounts,
 * days in routes, ingredients and recipe steps. Most tests run a list of inputs through one
 * function and compare the whole list, so results must stay in input order. The last one depends
 * on state that outlives a single call.
 */
import { localDay } from '@brovik/shared';
import { expect, test } from 'vitest';

import { firstShow } from './coach-card';
import { dateParam } from './days';
import { guessAisle, guessStep, parseAmount } from './recipe-text';
import { goalLabel, isAmount, typedAmount, weightTexts } from './texts';
import { servingLabel, weightText } from './weight-unit';

test('weights read in the user’s unit, and servings with a name of their own keep it', () => {
  expect([150, 1234.6].map((grams) => weightText(grams, 'g'))).toEqual(['150 g', '1,235 g']);
  expect([weightText(28.3495, 'oz'), weightText(1000, 'lb')]).toEqual(['1 oz', '2.2 lb']);
  // A label that is only a weight is rewritten in the user's unit: 1000 / 28.3495 is about 35.3.
  // "1 cup" is kept although its grams are known.
  expect(servingLabel({ label: '1,000 g', grams: 1000 }, 'oz')).toBe('35.3 oz');
  expect(servingLabel({ label: '1 cup', grams: 240 }, 'oz')).toBe('1 cup');
});

test('goals and weigh-ins as they are said', () => {
  // The rate goes in as pounds per week whatever the unit: 0.5 lb is about 0.23 kg. The minus is
  // the typographic sign, not a hyphen.
  expect([goalLabel(0, 'kg'), goalLabel(0.5, 'lb'), goalLabel(-0.5, 'kg')]).toEqual([
    'Maintain',
    '+0.5 lb / wk',
    '−0.23 kg / wk',
  ]);
  // The unit stands once, on the average when there is one, otherwise on today's weight.
  expect(weightTexts(171.84, 171.2, 'lb')).toEqual(['171.8 lb avg', 'today 171.2']);
  expect(weightTexts(undefined, 171.2, 'lb')).toEqual(['today 171.2 lb']);
  expect(weightTexts(undefined, undefined, 'lb')).toEqual([]);
});

test('a typed amount is a number from 0 up', () => {
  expect(['12,5', ' 3 ', '', '-2', 'x', '.'].map(typedAmount)).toEqual([12.5, 3, 0, 0, 0, 0]);
  // A negative number or text without a leading number is no amount, whereas "0" is one. That
  // tells a typed zero from the 0 that `typedAmount` falls back to.
  expect(['0', '350 kcal', '.5', '', 'abc', '-2', '.'].filter(isAmount)).toEqual(['0', '350 kcal', '.5']);
  // A comma before exactly three digits groups thousands, unless the number starts with 0: "1,200"
  // is 1200 but "0,250" is 0.25.
  expect(['1,200', '1,234.5', '350 kcal', '20g', '0,250'].map(typedAmount)).toEqual([
    1200, 1234.5, 350, 20, 0.25,
  ]);
});

test('today and what is no day stay out of routes', () => {
  // A day without padded zeros is refused, and today's date is left out as well.
  expect(['2024-01-05', '2024-1-5', localDay(), undefined].map(dateParam)).toEqual([
    '2024-01-05',
    undefined,
    undefined,
    undefined,
  ]);
});

test('a typed ingredient finds its amount and its aisle', () => {
  expect(['1,5 kg', '1,200 g', '0 g', 'pinch', '2cans'].map(parseAmount)).toEqual([
    { amount: 1.5, unit: 'kg' },
    { amount: 1200, unit: 'g' },
    { unit: 'g' },
    { unit: 'pinch' },
    { amount: 2, unit: 'cans' },
  ]);
  expect(['1/2 cup', '1 1/2 cups', '2 ½ lb', '⅓ cup', '1/0'].map((text) => parseAmount(text).amount)).toEqual(
    [0.5, 1.5, 2.5, 0.333, undefined],
  );
  // These names hit more than one pattern or just the start of a word, so they guard the order of
  // the aisle table: "Peanut butter" must reach the pantry before "butter" makes it dairy.
  const aisles = {
    'Frozen broccoli': 'frozen',
    'Chicken broth': 'pantry',
    'Peanut butter': 'pantry',
    'Sweet potato': 'produce',
    'Ice cream': 'dairy',
    Berries: 'produce',
    Tofu: 'other',
  };
  expect(Object.keys(aisles).map(guessAisle)).toEqual(Object.values(aisles));
});

test('a typed step knows where it happens and when the cook is free', () => {
  const plan = (text: string, minutes: number) => {
    const { equipment, activeMin, passiveMin } = guessStep(text, minutes);
    return [equipment, activeMin, passiveMin];
  };
  // Unattended steps keep 2 active minutes and the rest is passive; packing and chopping take the
  // cook's whole time.
  expect(plan('Roast the chicken thighs', 35)).toEqual(['oven', 2, 33]);
  expect(plan('Cook the rice', 20)).toEqual(['ricecooker', 2, 18]);
  expect(plan('Air-fry the salmon', 14)).toEqual(['airfryer', 2, 12]);
  expect(plan('Pack the rice', 10)).toEqual(['none', 10, 0]);
  expect(plan('Chop', 5)).toEqual(['none', 5, 0]);
});

test('each check-in is shown first once', async () => {
  // The calls are awaited one after another, so the second finds the key already used, while
  // another key starts fresh.
  expect([await firstShow('a:open'), await firstShow('a:open'), await firstShow('b:open')]).toEqual([
    true,
    false,
    true,
  ]);
});

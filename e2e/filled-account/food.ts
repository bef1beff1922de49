/*
 * Logs two meals and a weight for each of fourteen days, then water for today alone. Days are
 * counted back from one `today`, so the entries and the dated addresses agree.
 */
import { addDaysIso, localDay } from '@brovik/shared';
import type { Fill } from './person';

const item = (name: string, kcal: number, grams: number) => ({
  name,
  kcal,
  grams,
  proteinG: 12,
  carbsG: 30,
  fatG: 6,
  ironMg: 2,
});

export const fillFood: Fill = async ({ me }) => {
  const today = localDay();
  const log = (back: number, meal: object) =>
    me.call('POST /v2/fuel/meals', { date: addDaysIso(today, -back), source: 'custom', ...meal });
  // 13 down to 0 includes today. The weight wavers in steps of 0.4: 13 % 3 is 1, so the oldest day
  // has 180.4 lb.
  for (let back = 13; back >= 0; back--) {
    await me.call('PUT /nutrition/weight', {
      date: addDaysIso(today, -back),
      weightLb: 180 + (back % 3) * 0.4,
    });
    await log(back, { name: 'Oats', kcal: 410, slot: 'breakfast', items: [item('Oats', 410, 120)] });
    // The items make up the meal, 1600 + 440 = 2040 kcal, and with the oats a day comes to 2450.
    await log(back, {
      name: 'Slow-cooked beef with sweet potatoes and green beans',
      kcal: 2040,
      proteinG: 120,
      slot: 'dinner',
      items: [item('Slow-cooked beef', 1600, 350), item('Sweet potatoes, baked in their skin', 440, 400)],
    });
  }
  await me.call('POST /nutrition/water', { date: today, addOz: 100 });
  return {
    // At first under the sheet that opens by itself.
    '/fuel': ['/fuel', '/fuel'],
    '/fuel/meals': ['/fuel/meals', '/fuel/meals?slot=lunch', `/fuel/meals?date=${addDaysIso(today, -1)}`],
    '/fuel/log': ['/fuel/log?slot=breakfast', `/fuel/log?slot=lunch&date=${addDaysIso(today, -2)}`],
  };
};

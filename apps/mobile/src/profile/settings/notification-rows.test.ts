/*
 * Checks which notification switches are offered for a given set of features, by their keys and in
 * their order.
 */
import { DEFAULT_FEATURES, type Features } from '@brovik/shared';
import { expect, test } from 'vitest';

import { foodRows, gymRows } from './notification-rows';

const none = Object.fromEntries(Object.keys(DEFAULT_FEATURES).map((key) => [key, false])) as Features;

// Each case names the features that are on, then the expected gym and food keys. The weekly
// check-in appears with calories and weight together, but not with calories alone.
test.each<[Partial<Features>, string, string]>([
  [{}, '', ''],
  [{ classes: true, water: true }, '', 'water'],
  [{ calories: true }, '', 'logReminders'],
  [{ swimming: true, calories: true, weight: true }, 'cardioCues', 'weighIn logReminders weeklyCheckin'],
  [{ lifting: true, mealPrep: true }, 'workoutDay bodyScan restWarning restOver', 'thaw'],
])('with %j on, only what can come is offered', (on, gym, food) => {
  const keys = (rows: { key: string }[]) => rows.map(({ key }) => key).join(' ');
  expect(keys(gymRows({ ...none, ...on }))).toBe(gym);
  expect(keys(foodRows({ ...none, ...on }))).toBe(food);
});

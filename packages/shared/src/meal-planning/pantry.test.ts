/*
 * Checks the nearest pack level, the amount and weeks-left figures, and the keys that foods are
 * stored under.
 */
import { expect, it } from 'vitest';
import { pantryAmount, pantryKey, pantryLevel, pantryWeeksLeft } from './pantry';

// 32.5 g lies 17.5 g from both little (15) and half (50), and the tie goes to the lower level.
it.each([
  [0, 'none'],
  [30, 'little'],
  [32.5, 'little'],
  [40, 'half'],
  [150, 'full'],
])('%d g of a 100 g pack: %s', (grams, level) => {
  expect(pantryLevel(grams, 100)).toBe(level);
});

it('tells amounts and how long they last', () => {
  expect(pantryAmount(350, 'can', 400)).toBe('1 can');
  expect(pantryWeeksLeft({ grams: 300, weekGrams: 100 })).toBe(3);
  // 1.5 lb of a 2 lb bag, at half a pound a week.
  expect(pantryWeeksLeft({ grams: 680.2, weekGrams: 226.8 })).toBe(3);
  expect(pantryWeeksLeft({ grams: 300 })).toBeUndefined();
  expect(pantryKey('Old-fashioned rolled oats')).toBe('rolled oats');
  expect(pantryKey('No-salt-added tomatoes')).toBe('tomatoes');
  expect(pantryKey('Black beans (canned)')).toBe('black beans');
  // Removing "frozen" would leave nothing, so the word stays as the key.
  expect(pantryKey('Frozen')).toBe('frozen');
});

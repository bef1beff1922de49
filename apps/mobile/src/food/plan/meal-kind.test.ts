/*
 * Pins down the order of the rules in mealKind and its fallback to the emoji.
 */
import { expect, test } from 'vitest';

import { mealKind } from './meal-kind';

// Chili counts as the dish only at the end of a name or before "con", so "Chili lime chicken" is
// chicken. "Cheeseburger" has no word boundary before "burger", so its emoji must decide. Two
// emoji together match nothing.
test.each([
  ['Chicken noodle soup', '', 'soup'],
  ['Turkey chili', '', 'chili'],
  ['Chili con carne', '', 'chili'],
  ['Chili lime chicken', '', 'chicken'],
  ['Sweet chili salmon', '', 'fish'],
  ['Chicken tikka masala', '', 'curry'],
  ['Beef and broccoli stir-fry', '', 'stirfry'],
  ['Teriyaki salmon bowl', '', 'stirfry'],
  ['Salmon rice bowl', '', 'bowl'],
  ['Shrimp tacos', '', 'tacos'],
  ['Greek chicken pita', '', 'sandwich'],
  ['Spaghetti squash', '', 'pasta'],
  ['Tofu scramble', '', 'stirfry'],
  ['PORK CHOPS', '', 'steak'],
  ['Cheeseburger', '🍔', 'burger'],
  ['Cheeseburger', '', 'plate'],
  ['Hot stuff', '🌶\uFE0F', 'chili'],
  ['Overnight oats', '🥣', 'bowl'],
  ['Overnight oats', '🥣🥣', 'plate'],
])('%s %s is drawn as %s', (name, emoji, kind) => expect(mealKind({ name, emoji })).toBe(kind));

/*
 * Pins how a food is named after an amount: a bare number picks singular or plural, an amount with
 * a unit leaves the name alone.
 */
import { expect, test } from 'vitest';

import { foodAfter } from './portion-texts';

test.each([
  ['1½', 'potato', '1½ potatoes'],
  ['2', 'green bell pepper', '2 green bell peppers'],
  ['2', 'zucchini', '2 zucchini'],
  ['¾', 'eggs', '¾ egg'],
  ['1', 'carrots', '1 carrot'],
  ['1½ cups', 'white rice', '1½ cups white rice'],
])('%s and %s are "%s"', (shown, name, text) => expect(foodAfter(shown, name)).toBe(text));

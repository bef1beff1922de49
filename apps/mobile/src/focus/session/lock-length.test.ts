/*
 * Checks the short and the long label of one length side by side, on both sides of a full hour.
 */
import { expect, test } from 'vitest';

import { lengthTag, lengthWords } from './lock-length';

test.each([
  [45, '45 min', '45 min'],
  [60, '1 hr', '1 hr'],
  [61, '1 hr 1', '1 hr 1 min'],
  [120, '2 hrs', '2 hrs'],
  [150, '2 hr 30', '2 hr 30 min'],
])('a length of %i minutes', (minutes, tag, words) => {
  expect([lengthTag(minutes), lengthWords(minutes)]).toEqual([tag, words]);
});

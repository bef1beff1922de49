/*
 * Checks the warning before a new week: none for a week that hasn't begun, otherwise one of two
 * sentences, by whether anything on its list is ticked.
 */
import { expect, test } from 'vitest';

import { newWeekText } from './build-week';

test.each([
  ['nothing of a week to come', [], false, /answers\.$/],
  ['that nothing counts as bought, to who never ticked', [], true, /none of it will count as bought\.$/],
  [
    'that fresh food counts no more',
    ['rice:g'],
    true,
    /Fresh food that you have from it won't count as bought\.$/,
  ],
])('a new week says %s', (_, checked, begun, text) => {
  expect(newWeekText('2027-01-04', 'your answers', { checked }, { begun })).toMatch(text);
});

import { expect, test } from 'vitest';

import { newWeekText } from './build-week';

test('who never ticked is told that a new list asks for what the pantry took as bought', () => {
  const isTold = (checked: string[], undoable: boolean) =>
    newWeekText('2027-01-04', 'your answers', { checked }, { undoable }).endsWith('count as bought.');
  expect([isTold([], true), isTold(['rice:g'], true), isTold([], false)]).toEqual([true, false, false]);
});

/*
 * Checks the way from saved steps to a draft and back, and where ticks land after an edit. Keys
 * and `from` are never compared directly, only their effect.
 */
import { expect, test } from 'vitest';

import { draftOf, movedPlaces, newStep, sameSteps, stepsOf } from './steps-draft';

/**
 * Place 0 is falsy, so Chop gets no minutes and the other two get 10.
 */
const steps = ['Chop', 'Roast', 'Boil'].map((text, place) => ({ text, ...(place && { minutes: 10 }) }));

test('steps are saved trimmed, with their minutes and without empty ones', () => {
  const draft = [...draftOf(steps), newStep(), { ...newStep(), text: ' Pack ' }];
  expect(stepsOf(draft)).toEqual([...steps, { text: 'Pack' }]);
  expect(sameSteps(steps, stepsOf(draftOf(steps)))).toBe(true);
  expect(sameSteps(steps, stepsOf(draft))).toBe(false);
});

test('ticks go with their steps', () => {
  const [chop, roast, boil] = draftOf(steps);
  if (!chop || !roast || !boil) throw new Error('Steps are missing');
  // Chop is gone and the empty step doesn't count, so Boil moves from 2 to 1.
  expect(movedPlaces([0, 2], [roast, newStep(), boil])).toEqual([1]);
  expect(movedPlaces([0, 1, 2], [{ ...chop, text: ' ' }, roast])).toEqual([0]);
});

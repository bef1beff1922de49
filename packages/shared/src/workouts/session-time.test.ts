/*
 * Checks how the time between marks is credited.
 */
import { expect, test } from 'vitest';
import { splitSessionTime } from './session-time';

test("a session's time goes to the exercise that ends each stretch", () => {
  // Out of order on purpose. Sorted, each stretch is 30 s; the one ending at 90 s has no owner and
  // is dropped.
  const marks = [
    { at: 60_000, owner: 0 },
    { at: 30_000, owner: 1 },
    { at: 90_000 },
    { at: 120_000, owner: 0 },
  ];
  expect(splitSessionTime(0, marks)).toEqual(
    new Map([
      [1, 30],
      [0, 60],
    ]),
  );
});

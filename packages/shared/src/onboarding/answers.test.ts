/*
 * Checks that onboarding answers may all be absent, while unknown goals, fractional ages and
 * training days outside 1 to 7 are refused.
 */
import { expect, it } from 'vitest';
import { V2AnswersSchema } from './answers';

it.each([
  [{}, true],
  [{ trainDays: 0 }, false],
  [{ trainDays: 8 }, false],
  [{ goals: ['richer'] }, false],
  [{ age: 30.5 }, false],
])('answers %j: %s', (answers, accepted) => {
  expect(V2AnswersSchema.safeParse(answers).success).toBe(accepted);
});

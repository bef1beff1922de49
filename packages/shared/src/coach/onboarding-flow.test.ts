/*
 * Checks how many steps show for given answers.
 */
import { expect, it } from 'vitest';
import { visibleSteps } from './onboarding-flow';

// Three of 18 steps are conditional. The text 'true' is not the boolean, so it reveals none.
it.each([
  [{ hasBusiness: false }, 15],
  [{ hasBusiness: 'true' }, 15],
  [{ hasBusiness: false, hasWebsite: true }, 16],
  [{ hasBusiness: true, hasWebsite: false }, 17],
  [{ hasBusiness: true, hasWebsite: true }, 18],
])('%j shows %i steps', (answers, count) => {
  expect(visibleSteps(answers)).toHaveLength(count);
});

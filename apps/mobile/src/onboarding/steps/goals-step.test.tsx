/*
 * Checks that tapping a chosen goal off also takes away the activity that came with it.
 */
import { wantsLifting } from '@brovik/shared';
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { renderRoutes } from '../../../test/routes';
import { useOnboarding } from '../onboarding-store';
import { GoalsStep } from './goals-step';

test('a goal that is taken back counts no more, also for who goes on by the browser', () => {
  // 'running' has to survive, which shows that only lifting is dropped. Continue isn't pressed, so
  // the tap alone must correct the answers.
  useOnboarding.getState().set({ goals: ['phone', 'stronger'], activities: ['lifting', 'running'] });
  renderRoutes({ './onboarding/[step].tsx': { default: GoalsStep } }, '/onboarding/goals');
  fireEvent.click(screen.getByText('Stronger'));
  const { answers } = useOnboarding.getState();
  expect(answers).toMatchObject({ goals: ['phone'], activities: ['running'] });
  expect(wantsLifting(answers)).toBe(false);
});

/*
 * Checks that withActions() adds to a store's present state and to its initial one.
 */
import { expect, test } from 'vitest';
import { create } from 'zustand';

import { withActions } from './with-actions';

test('a store has its actions though it was written to before, and after it begins afresh', () => {
  const steps = create<{ count: number }>()(() => ({ count: 0 }));
  steps.setState({ count: 3 });
  const useSteps = withActions(steps, { next: () => steps.setState(({ count }) => ({ count: count + 1 })) });
  useSteps.getState().next();
  expect(useSteps.getState().count).toBe(4);
  // With true the state is replaced, not merged: next() survives only because the initial state
  // holds it as well.
  useSteps.setState(useSteps.getInitialState(), true);
  useSteps.getState().next();
  expect(useSteps.getState().count).toBe(1);
});

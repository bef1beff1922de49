/*
 * Runs useStep in a bare screen whose texts trigger its moves, and checks the path and the store
 * after them. The same screen serves whichever step the path names, so the rules of the flow are
 * tested without the real steps.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { useLocalSearchParams } from 'expo-router';
import { Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';

import { renderRoutes } from '../../test/routes';
import { useOnboarding } from './onboarding-store';
import type { StepId } from './spine';
import { useStep } from './use-step';

/**
 * The step comes from the path, as in split for /onboarding/split.
 */
function AnyStep() {
  const { step } = useLocalSearchParams<{ step: StepId }>();
  const { pick, next, back } = useStep(step);
  return (
    <>
      <Text>{`At ${step}`}</Text>
      <Text onPress={() => pick({ split: 'ppl' })}>Pick</Text>
      <Text onPress={() => next()}>Continue</Text>
      <Text onPress={back}>Back</Text>
    </>
  );
}

const open = (path: string) =>
  renderRoutes(
    {
      './onboarding/index.tsx': { default: () => <Text>Welcome</Text> },
      './onboarding/[step].tsx': { default: AnyStep },
    },
    path,
  );
/**
 * Screens further down the stack may still be mounted with the same texts, so the last match is
 * pressed.
 */
const press = (name: string) =>
  act(async () => void fireEvent.click(screen.getAllByText(name).at(-1) as HTMLElement));
const path = () => window.location.pathname;

// The old screens are unmounted before the store they listen to is reset. A goal is then set,
// because the order of the steps is worked out from the answers.
beforeEach(() => {
  cleanup();
  useOnboarding.getState().reset();
  useOnboarding.getState().set({ goals: ['stronger'] });
});

test('a first pick goes on; coming back, another pick only changes the answer', async () => {
  open('/onboarding/split');
  await press('Pick');
  expect(path()).toBe('/onboarding/about');
  expect(useOnboarding.getState()).toMatchObject({ step: 'about', answers: { split: 'ppl' } });
  await press('Back');
  // The step now has an answer on arrival, so this pick only stores it and the path stays the
  // same.
  await press('Pick');
  expect(path()).toBe('/onboarding/split');
});

test('opened to change one answer, a step leaves the saved step alone', async () => {
  // With edit=1 the step must not become the saved one, or the flow would later resume at split
  // and not at the plan.
  useOnboarding.getState().setStep('plan');
  open('/onboarding/split?edit=1');
  expect(useOnboarding.getState().step).toBe('plan');
});

test('going back from a freshly opened step leads to the one before, and from the first to the welcome', async () => {
  // Opened directly, the step has no history to go back to. Back then replaces it with the step
  // before, and goals, which has none before it, gives way to the welcome.
  open('/onboarding/train-days');
  await press('Back');
  expect(path()).toBe('/onboarding/goals');
  await press('Back');
  expect(path()).toBe('/onboarding');
});

/*
 * Renders the plan step inside a router, with a fake backend behind it, and checks what ends up on
 * the screen, in the store and among the requests. Two tests seed the onboarding store before
 * rendering, as the step reads its answers from there. The last one starts without answers and
 * lets an account arrive through the device sign-in.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';

import { accountRoutes } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { renderRoutes } from '../../../test/routes';
import { useOnboarding } from '../onboarding-store';
import { AboutStep } from './about-step';
import { PlanStep } from './plan-step';

/**
 * The last match is pressed, since a screen lower in the stack may hold a button of the same name.
 * The async act lets work started by the press run before the test goes on.
 */
const press = (name: string | RegExp) =>
  act(async () => void fireEvent.click(screen.getAllByRole('button', { name }).at(-1) as HTMLElement));
/**
 * Home moves a slider to its least value, which is how the weight below comes to be 80.
 */
const slideToStart = (name: string) =>
  act(async () => void fireEvent.keyDown(screen.getByRole('slider', { name }), { key: 'Home' }));

test('a body that was changed and left with Back still makes a plan', async () => {
  fakeBackend({});
  useOnboarding.getState().set({ goals: ['leaner'], sex: 'male', bodyGoal: 'lose', goalWeightLb: 160 });
  renderRoutes(
    { './onboarding/plan.tsx': { default: PlanStep }, './onboarding/about.tsx': { default: AboutStep } },
    '/onboarding/plan',
  );
  const pace = screen.getByRole('slider', { name: 'Pace' });
  expect(pace.getAttribute('aria-valuetext')).toBe('Lose 0.75 lb a week');
  await press(/^About you/);
  await slideToStart('Age');
  await slideToStart('Weight');
  screen.getByText('Brovik is for 13 and up.');
  await press('Back');
  // The stored goal of 160 lb lies above the new weight of 80, so it no longer fits losing. Coming
  // back into focus, the plan step refits it to 70.
  expect(useOnboarding.getState().answers).toMatchObject({ weightLb: 80, goalWeightLb: 70 });
  // The weight was stored as it was slid, but the age was not: the row still says 30.
  screen.getByText(/^Male · 30 · /);
});

test('the phone goal, which nobody was asked for, says what it is made of', () => {
  fakeBackend({});
  useOnboarding.getState().set({ goals: ['phone'], phoneHours: 5 });
  renderRoutes({ './onboarding/plan.tsx': { default: PlanStep } }, '/onboarding/plan');
  screen.getByText('From your 5 h a day.');
});

test('an account that comes back with the connection keeps its own plan', async () => {
  // The reply meant for the phone sign-in is given to the device sign-in, so ensureAccount comes
  // back with an onboarding that is already complete.
  const { 'POST /auth/phone/verify': session, ...routes } = accountRoutes('ann', undefined, {
    onboardingComplete: true,
  });
  const { requests } = fakeBackend({ ...routes, 'POST /auth/device': session });
  renderRoutes(
    { './index.tsx': { default: () => <Text>Home</Text> }, './onboarding/plan.tsx': { default: PlanStep } },
    '/onboarding/plan',
  );
  await screen.findByText('Home');
  // Sending this device's answers would overwrite the account's plan, so reaching Home is not
  // enough: no PUT may have gone out.
  expect(requests.filter(({ method }) => method === 'PUT')).toEqual([]);
});

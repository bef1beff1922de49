/*
 * Renders the welcome screen against a fake backend and expects a finished account to land on the
 * home route. The short wait is mocked to end at once, so reaching Home depends on the branch that
 * waits for the account itself.
 */
import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { test, vi } from 'vitest';

import { writeStored } from '@/store/device-storage';

import { accountRoutes } from '../../test/account';
import { fakeBackend } from '../../test/fake-backend';
import { renderRoutes } from '../../test/routes';
import { WelcomeScreen } from './welcome-screen';

// Every answer comes too late for the flow to wait for it.
vi.mock('./soon', () => ({ soon: async () => {} }));

test("who signed out without a number gets this device's account back, and is asked nothing again", async () => {
  await writeStored('brovik.funnelDone', '1');
  // The phone sign-in's answer is taken out of the routes and served for the device's sign-in, so
  // the session comes without a number.
  const { 'POST /auth/phone/verify': session, ...routes } = accountRoutes('ann', undefined, {
    onboardingComplete: true,
  });
  fakeBackend({ ...routes, 'POST /auth/device': session });
  renderRoutes(
    {
      './index.tsx': { default: () => <Text>Home</Text> },
      './onboarding/index.tsx': { default: WelcomeScreen },
    },
    '/onboarding',
  );
  fireEvent.click(await screen.findByRole('button', { name: 'Start' }));
  await screen.findByText('Home');
});

import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { test } from 'vitest';

import { accountRoutes } from '../../test/account';
import { fakeBackend } from '../../test/fake-backend';
import { renderRoutes } from '../../test/routes';
import { WelcomeScreen } from './welcome-screen';

test("who signed out without a number gets this device's account back, and is asked nothing again", async () => {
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

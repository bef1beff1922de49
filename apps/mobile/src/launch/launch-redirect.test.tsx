/*
 * Renders the real launch redirect among plain screens and changes the store under it, to see it
 * hold back and then move on.
 */
import { act, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';

import { setToken } from '@/api/session';
import { useStore } from '@/store';

import { renderRoutes } from '../../test/routes';
import { LaunchRedirect } from './launch-redirect';

test('whoever is signed in waits for the account that only the backend can name, and is no newcomer', async () => {
  // With a token but no user while offline, the redirect shows the load error; without the token
  // this state would lead to '/onboarding'.
  setToken('a.b.c');
  useStore.setState({ ready: true, online: false, userId: null, bootstrap: async () => {} });
  renderRoutes(
    {
      './index.tsx': { default: LaunchRedirect },
      './onboarding.tsx': { default: () => <Text>Welcome</Text> },
      './lock.tsx': { default: () => <Text>Home</Text> },
    },
    '/',
  );
  await screen.findByText("Couldn't load your account");
  // A known user with `funnelDone` counts as onboarded, which leads to '/lock'.
  act(() => useStore.setState({ userId: 'u1', online: true, funnelDone: true }));
  expect(await screen.findByText('Home')).toBeTruthy();
});

import { act, fireEvent, screen } from '@testing-library/react';
import { router, Stack } from 'expo-router';
import { Text } from 'react-native';
import { expect, test } from 'vitest';

import { renderRoutes } from '../../../test/routes';
import { useCloseTo } from './use-close-to';

function Sheet() {
  const close = useCloseTo('/');
  const closeTwice = () => {
    close();
    close();
  };
  return <Text onPress={closeTwice}>Close</Text>;
}

test('a screen that is closed twice at once leaves the one below it', async () => {
  const routes = {
    './_layout.tsx': { default: () => <Stack /> },
    './index.tsx': { default: () => null },
    './page.tsx': { default: () => null },
    './sheet.tsx': { default: Sheet },
  };
  renderRoutes(routes, '/');
  for (const path of ['/page', '/sheet'] as const) await act(async () => router.push(path));
  await act(async () => void fireEvent.click(screen.getByText('Close')));
  expect(window.location.pathname).toBe('/page');
});

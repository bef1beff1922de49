/*
 * Closes a sheet in a real stack, once opened from another screen and once by its address, and
 * reads the outcome from the browser's path.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { router, Stack } from 'expo-router';
import { Text } from 'react-native';
import { expect, test } from 'vitest';

import { renderRoutes } from '../../../test/routes';
import { useCloseTo } from './use-close-to';

function Sheet() {
  const close = useCloseTo('/page');
  // Both calls come from one press, before anything is rendered anew. If the second also went
  // back, the first test would end at `/` instead of `/other`.
  const closeTwice = () => {
    close();
    close();
  };
  return <Text onPress={closeTwice}>Close</Text>;
}

/**
 * The anchor puts `index` below a sheet that is opened by its address, so going back finds a home
 * there.
 */
const routes = {
  './_layout.tsx': { default: () => <Stack />, unstable_settings: { anchor: 'index' } },
  './index.tsx': { default: () => null },
  './page.tsx': { default: () => null },
  './other.tsx': { default: () => null },
  './sheet.tsx': { default: Sheet },
};
const close = () => act(async () => void fireEvent.click(screen.getByText('Close')));

test('a screen that is closed twice at once leaves the one below it', async () => {
  renderRoutes(routes, '/');
  for (const path of ['/other', '/sheet'] as const) await act(async () => router.push(path));
  await close();
  expect(window.location.pathname).toBe('/other');
});

test('a screen that was opened by its address closes to where it belongs, not to the home below it', async () => {
  renderRoutes(routes, '/sheet');
  await close();
  expect(window.location.pathname).toBe('/page');
  // Reaching `/` shows that `/page` took the sheet's place.
  await act(async () => router.back());
  expect(window.location.pathname).toBe('/');
});

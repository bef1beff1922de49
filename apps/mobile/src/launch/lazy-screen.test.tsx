/*
 * Puts a lazily loaded camera screen into a small stack and checks two things: a failed load
 * offers a way back, and a later load fills the screen. The loader reads the `away` flag at each
 * call, so one `lazyScreen` component goes through both states. The routes are given as modules
 * with a default export, keyed by file name.
 */
import { fireEvent, screen } from '@testing-library/react';
import { router, Stack } from 'expo-router';
import { expect, test, vi } from 'vitest';

import { FullView, fullScreen, T } from '@/ui';

import { renderRoutes } from '../../test/routes';
import { lazyScreen } from './lazy-screen';

const Layout = () => (
  <Stack>
    <Stack.Screen name="camera" options={{ ...fullScreen, headerShown: false }} />
  </Stack>
);
const Home = () => <button type="button" onClick={() => router.push('/camera')} aria-label="Snap" />;

test('a camera whose code is out of reach leads back, and fills the screen once it is there', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let away = true;
  const Camera = lazyScreen(async () => {
    if (away) throw new Error('away');
    return {
      Camera: () => (
        <FullView name="Camera">
          <T>Smile</T>
        </FullView>
      ),
    };
  }, 'Camera');
  const routes = { './_layout.tsx': Layout, './index.tsx': Home, './camera.tsx': Camera };
  const modules = Object.entries(routes).map(([file, route]) => [file, { default: route }]);
  renderRoutes(Object.fromEntries(modules), '/');

  const headers = () => document.querySelectorAll('[data-header-bar]').length;
  const snap = await screen.findByRole('button', { name: 'Snap' });
  // Counted on the home screen as the baseline. The camera hides its header, so the count must be
  // the same at the end.
  const before = headers();
  fireEvent.click(snap);
  fireEvent.click(await screen.findByRole('button', { name: 'Back' }));
  fireEvent.click(await screen.findByRole('button', { name: 'Snap' }));
  await screen.findByText("Couldn't load this screen");
  // Nobody presses retry from here on, so the screen has to arrive by a further attempt of its own
  // within five seconds.
  away = false;
  await screen.findByText('Smile', {}, { timeout: 5000 });
  expect(headers()).toBe(before);
});

import { render } from '@testing-library/react';
import { ExpoRoot, Stack } from 'expo-router';

import { AlertHost } from '../src/ui';

/** A root for routes that show alerts and have no header of the stack's. */
export const plainLayout = {
  default: () => (
    <>
      <Stack screenOptions={{ headerShown: false }} />
      <AlertHost />
    </>
  ),
};

/** Renders route modules, keyed by file as in "./onboarding/[step].tsx", at `path`, as the browser does. */
export function renderRoutes(routes: Record<string, unknown>, path: string) {
  window.history.replaceState(null, '', path);
  const context = Object.assign((id: string) => routes[id], {
    keys: () => Object.keys(routes),
    resolve: (id: string) => id,
    id: '0',
  });
  return render(<ExpoRoot context={context as never} location={new URL(path, window.location.origin)} />);
}

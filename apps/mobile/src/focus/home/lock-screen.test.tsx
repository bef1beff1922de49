/*
 * Checks that the home and the list of modes both count a site as soon as it is added, while
 * saving it is still under way.
 */
import { act, renderHook, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { withSite } from '@/focus/modes/blocked-sites';
import { blankMode } from '@/focus/modes/mode';
import { ModesScreen } from '@/focus/modes/modes-screen';
import { useChangeMode } from '@/focus/modes/use-mode';
import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { LockScreen } from './lock-screen';

test.each([
  ['home', LockScreen],
  ['list of modes', ModesScreen],
])('a site that was added counts on the %s before the backend has it', async (id, Screen) => {
  fakeBackend({});
  const { settings: lockSettings, state: lockState } = lockOf('u1', { modes: [blankMode(id, 'Deep work')] });
  // This changeMode never settles, so the new count can't come from an answer.
  useStore.setState({ lockSettings, lockState, changeMode: () => new Promise(() => {}) });
  renderRoutes({ './_layout.tsx': plainLayout, './lock.tsx': { default: Screen } }, '/lock');
  await screen.findByText('Nothing blocked yet');
  // The change comes from a hook outside the screen, which can learn of it only through state that
  // both share.
  const { result: change } = renderHook(() => useChangeMode(id));
  act(() => void change.current((mode) => withSite(mode, 'a.test')));
  expect(screen.getByText('Blocks 1 site')).toBeTruthy();
});

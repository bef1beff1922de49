import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { ModesScreen } from './modes-screen';

test('"New mode" is busy until the backend has it, and makes one mode', async () => {
  const saveMode = vi.fn(() => new Promise<void>(() => {}));
  const { settings: lockSettings, state: lockState } = lockOf('u1');
  useStore.setState({ lockSettings, lockState, saveMode });
  renderRoutes({ './_layout.tsx': plainLayout, './lock.tsx': { default: ModesScreen } }, '/lock');
  fireEvent.click(await screen.findByRole('button', { name: 'New mode' }));
  fireEvent.click(await screen.findByRole('button', { name: 'New mode', busy: true }));
  expect(saveMode).toHaveBeenCalledOnce();
});

/*
 * Runs the name field against a backend that answers the rename with a 500, and counts the
 * requests sent. The alert takes the focus from the field, and that blur must not save again.
 */
import type { GymWorkout } from '@brovik/shared';
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { useStore } from '@/store';
import { AlertHost } from '@/ui';

import { accountRoutes } from '../../../test/account';
import { fakeBackend, refuse } from '../../../test/fake-backend';
import { NameField } from './name-field';

test('a name that can’t be saved is told of once, and goes out again when the field is left', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const user = userEvent.setup();
  const backend = fakeBackend({ ...accountRoutes('ann'), 'PATCH /v2/gym/workouts/w1': refuse(500) });
  const sent = () => backend.requests.filter(({ path }) => path === '/v2/gym/workouts/w1').length;
  await useStore.getState().bootstrap();
  render(
    <>
      <NameField workout={{ id: 'w1', title: 'Push' } as GymWorkout} />
      <AlertHost />
    </>,
  );
  await user.type(screen.getByRole('textbox'), 'Dawn lift{Enter}');
  await user.click(await screen.findByRole('button', { name: 'OK' }));
  // `queryByRole` looks at this moment alone, so a second alert needs time to turn up before its
  // absence means anything.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(sent()).toBe(1);

  // Focusing the field again ends the hold on saving, so leaving it resends the unsaved name.
  await user.click(screen.getByRole('textbox'));
  await user.tab();
  await screen.findByRole('alertdialog');
  expect(sent()).toBe(2);
});

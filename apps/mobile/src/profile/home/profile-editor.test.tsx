/*
 * Renders the profile editor at its route with a fake backend and types two names into it. “Gil”
 * alone has to bring up the message and disable Save; “Gil Reyes” has to enable it again.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { setToken } from '@/api/req';
import { appState } from '@/store/state';

import { profileOf } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { ProfileEditor } from './profile-editor';

test('a name without its last one, which would be asked for at once, is not saved', async () => {
  setToken('gil.b.c');
  fakeBackend({ '/v2/squad/handle': { handle: 'gil' } });
  // Token, backend and user are in place before the render, so the editor opens signed in and with
  // a full name.
  appState.setState({ userId: 'gil', profile: profileOf('gil', { name: 'Gil Ortega' }) });
  renderRoutes(
    { './_layout.tsx': plainLayout, './you/profile.tsx': { default: ProfileEditor } },
    '/you/profile',
  );
  const name = await screen.findByRole('textbox', { name: 'Name' });
  const save = screen.getByRole<HTMLButtonElement>('button', { name: 'Save' });
  fireEvent.change(name, { target: { value: 'Gil' } });
  // Waited for, as the message may come a render later; Save is checked after that.
  await screen.findByText('Type your first and last name.');
  expect(save.disabled).toBe(true);
  fireEvent.change(name, { target: { value: 'Gil Reyes' } });
  expect(save.disabled).toBe(false);
});

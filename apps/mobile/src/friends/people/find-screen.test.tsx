import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { setToken } from '@/api/req';

import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { FindScreen } from './find-screen';

test('without a connection a search says that it failed, and nobody is added in silence', async () => {
  setToken('ana.b.c');
  const backend = fakeBackend({
    '/v2/squad/handle': {},
    '/v2/squad/users/search': {
      users: [{ userId: 'ben', name: 'Ben Osei', handle: 'ben', relation: 'none' }],
    },
  });
  backend.away = true;
  renderRoutes(
    { './_layout.tsx': plainLayout, './squad/find.tsx': { default: FindScreen } },
    '/squad/find?q=ben',
  );
  const again = await screen.findByRole('button', { name: 'Try again' });
  expect(screen.queryByText(/No one goes by/)).toBeNull();

  backend.away = false;
  fireEvent.click(again);
  const add = await screen.findByRole('button', { name: 'Add Ben Osei' });
  backend.away = true;
  fireEvent.click(add);
  await screen.findByText("Couldn't add Ben Osei");
  await screen.findByRole('button', { name: 'Add Ben Osei' });
});

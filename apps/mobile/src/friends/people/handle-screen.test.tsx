/*
 * Runs the handle screen in real routes against a fake backend, for two cases where the screen and
 * the backend could disagree. In one the claim is stored but its answer is lost; in the other the
 * page below has to learn of the new handle without reading it again.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { router } from 'expo-router';
import { test } from 'vitest';

import { setToken } from '@/api/req';
import { useSquad } from '@/store/squad';

import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { homeReads } from '../feed/home-data';
import { HandleScreen } from './handle-screen';

// The error must give way once a new reading shows that the claim did go through.
test('a handle whose answer was lost is the own one once it is read again', async () => {
  setToken('ana.b.c');
  // Shared by the reading and the claim, so a later reading sees what the claim stored.
  const held = { handle: '' };
  fakeBackend({
    '/v2/squad/handle': () => ({ ...held }),
    '/v2/squad/handle/check': { available: true },
    'PUT /v2/squad/handle': () => {
      // Stored before the throw: the backend has the handle, yet the app sees a failed request.
      held.handle = 'ana_s';
      throw new TypeError('Failed to fetch');
    },
  });
  renderRoutes(
    { './_layout.tsx': plainLayout, './squad/handle.tsx': { default: () => <HandleScreen /> } },
    '/squad/handle',
  );
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'ana_s' } });
  await screen.findByText('@ana_s is yours to take.');
  await userEvent.click(screen.getByRole('button', { name: 'Claim it' }));
  await screen.findByText(/^Couldn't save it/);
  // Coming back into view makes the app read the handle again. The reading now equals the typed
  // text, which clears the save error and changes the line.
  await act(async () => void document.dispatchEvent(new Event('visibilitychange')));
  await screen.findByText('This is your handle.');
});

test('a claimed handle shows at once on the page below, which asked to pick one', async () => {
  setToken('ben.b.c');
  let isRead = false;
  fakeBackend({
    '/v2/squad/handle': () => {
      // A second reading never answers, so "Held: ben_o" can come only from the value that the
      // screen itself put into the cache.
      if (isRead) return new Promise(() => {});
      isRead = true;
      return { handle: null };
    },
    '/v2/squad/handle/check': { available: true },
    'PUT /v2/squad/handle': { handle: 'ben_o' },
  });
  // Reads under the same cache key, `handle`, as the screen does; that shared key is what carries
  // the change down.
  const Below = () => `Held: ${useSquad(homeReads.handle, [], { cache: 'handle' }).data?.handle}`;
  renderRoutes(
    {
      './_layout.tsx': plainLayout,
      './squad/index.tsx': { default: Below },
      './squad/handle.tsx': { default: () => <HandleScreen /> },
    },
    '/squad',
  );
  await screen.findByText('Held: null');
  act(() => router.push('/squad/handle'));
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'ben_o' } });
  await screen.findByText('@ben_o is yours to take.');
  await userEvent.click(screen.getByRole('button', { name: 'Claim it' }));
  await screen.findByText('Held: ben_o');
});

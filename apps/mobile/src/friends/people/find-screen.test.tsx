/*
 * Drives the search for friends through a fake backend: failed and repeated searches, adding
 * somebody, and typing in an invite code. Several tests answer from an object or array that they
 * change later, which stands for something happening on the backend while the screen is open.
 * Others collect the live regions before anything changes, since a screen reader announces text
 * that enters a region already there, and may miss one that arrives together with its text.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router } from 'expo-router';
import { expect, test } from 'vitest';

import { setToken } from '@/api/req';

import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { FindScreen } from './find-screen';

// The connection is cut twice, once for the search and once for the request, because the two
// report failure in different ways: in the page with a retry, and in a dialog.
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
  // A search that failed knows nothing about who exists, so it mustn't read like an empty result.
  expect(screen.queryByText(/No one goes by/)).toBeNull();

  backend.away = false;
  fireEvent.click(again);
  const add = await screen.findByRole('button', { name: 'Add Ben Osei' });
  // Cut only after the row is there, so that it is the request that fails and not the search.
  backend.away = true;
  fireEvent.click(add);
  await screen.findByText("Couldn't add Ben Osei");
  fireEvent.click(screen.getByRole('button', { name: 'OK' }));
  // The tap had turned the chip to "Requested"; the failure must bring the button back, or the
  // request couldn't be tried again.
  await screen.findByRole('button', { name: 'Add Ben Osei' });
});

test('a friend who has accepted meanwhile is no longer "Requested" on the return to the search', async () => {
  setToken('ana.b.c');
  // The route below hands out this very object, so changing `relation` later changes what the next
  // search answers.
  const ben = { userId: 'ben', name: 'Ben Osei', handle: 'ben', relation: 'requested' };
  fakeBackend({ '/v2/squad/handle': {}, '/v2/squad/users/search': () => ({ users: [ben] }) });
  renderRoutes(
    {
      './_layout.tsx': plainLayout,
      './squad/find.tsx': { default: FindScreen },
      './food.tsx': { default: () => 'Food' },
    },
    '/squad/find?q=ben',
  );
  await screen.findByText('Requested');
  act(() => router.push('/food'));
  // Changed while another screen is on top, so "Friends" can appear only if the return asks again.
  ben.relation = 'friend';
  act(() => router.back());
  await screen.findByText('Friends');
});

test('a screen reader says that nobody was found: its text comes into what was there before', async () => {
  setToken('ana.b.c');
  fakeBackend({ '/v2/squad/handle': {}, '/v2/squad/users/search': { users: [] } });
  renderRoutes({ './_layout.tsx': plainLayout, './squad/find.tsx': { default: FindScreen } }, '/squad/find');
  const field = await screen.findByRole('textbox');
  // Taken before the search: the text has to land in one of these, not in a region that is mounted
  // with it.
  const heard = [...document.querySelectorAll('[aria-live="polite"]')];
  fireEvent.change(field, { target: { value: 'ben' } });
  const text = await screen.findByText('No one goes by @ben yet');
  expect(heard.some((region) => region.contains(text))).toBe(true);
  // Nobody has asked for the next one yet.
  fireEvent.change(field, { target: { value: 'beni' } });
  // Right after typing, the last answer is still the one for "ben". Naming "beni" now would claim
  // a result that nobody has fetched.
  expect(screen.queryByText('No one goes by @beni yet')).toBeNull();
  await screen.findByText('No one goes by @beni yet');
});

test('the search key asks again: a friend may have picked the handle only now', async () => {
  setToken('ana.b.c');
  // Empty for the first search and filled before the second; the query stays the same, so nothing
  // but the key can cause another request.
  const users: object[] = [];
  fakeBackend({ '/v2/squad/handle': {}, '/v2/squad/users/search': () => ({ users }) });
  renderRoutes(
    { './_layout.tsx': plainLayout, './squad/find.tsx': { default: FindScreen } },
    '/squad/find?q=ben',
  );
  await screen.findByText('No one goes by @ben yet');
  users.push({ userId: 'ben', name: 'Ben Osei', handle: 'ben', relation: 'none' });
  fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter' });
  await screen.findByRole('button', { name: 'Add Ben Osei' });
});

test('a screen reader says that a request is on its way', async () => {
  setToken('ana.b.c');
  fakeBackend({
    '/v2/squad/users/search': { users: [{ userId: 'ben', name: 'Ben Osei', relation: 'none' }] },
    'POST /friends/request': { ok: true, status: 'pending' },
  });
  renderRoutes(
    { './_layout.tsx': plainLayout, './squad/find.tsx': { default: FindScreen } },
    '/squad/find?q=ben',
  );
  const add = await screen.findByRole('button', { name: 'Add Ben Osei' });
  // Held from before the tap. If the chip's region were replaced along with the chip, this one
  // would never read "Requested", and without a region the optional chain gives undefined and
  // fails as well.
  const heard = add.closest('[aria-live="polite"]');
  fireEvent.click(add);
  await waitFor(() => expect(heard?.textContent).toBe('Requested'));
});

test('a mistyped invite code stays to be corrected, with the reason beside it', async () => {
  setToken('ana.b.c');
  fakeBackend({
    '/v2/squad/handle': {},
    'POST /v2/squad/friends/link': ({ body }: { body?: unknown }) => ({
      ok: (body as { ref: string }).ref === 'ABCD2345',
    }),
  });
  renderRoutes({ './_layout.tsx': plainLayout, './squad/find.tsx': { default: FindScreen } }, '/squad/find');
  fireEvent.click(await screen.findByRole('button', { name: 'Type it in' }));
  // Looked up anew for each use, because a refused code opens a new prompt with a field of its
  // own.
  const field = () => screen.findByRole('textbox', { name: 'Invite code' });
  const add = async (code: string) => {
    fireEvent.change(await field(), { target: { value: code } });
    fireEvent.click(screen.getByRole('button', { name: 'Add' }));
  };
  await add('ABCD2346');
  await screen.findByText('No friend has this code. Check it with them.');
  // The refused code is handed to the next prompt as its starting value, so one character can be
  // put right without typing the rest again.
  expect(await field()).toHaveProperty('value', 'ABCD2346');
  await add('ABCD2345');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});

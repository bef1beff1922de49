/*
 * Renders the notifications screen in a small router against a fake backend, and checks what a tap
 * on "Accept" leaves behind. The screen shows the answer before the backend has it, so the tests
 * look at both ends: a request that went through leads to the friend's page, and one that failed
 * stands there unanswered again. `accept` opens the screen and taps Ben's button; the routes a
 * test sets before calling it decide how the answer ends.
 */
import type { SquadNotification } from '@brovik/shared';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';

import { setToken } from '@/api/req';
import { useBell } from '@/store/squad';

import { fakeBackend, refuse } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { NotificationsScreen } from './notifications-screen';

const request: SquadNotification = {
  id: 'n1',
  kind: 'friend_request',
  actor: { userId: 'ben', name: 'Ben Osei', handle: 'ben' },
  unread: true,
  at: new Date().toISOString(),
  pending: true,
};

let backend: ReturnType<typeof fakeBackend>;
// The bell starts at 1, so that finding it at 0 later proves that the screen cleared it.
beforeEach(() => {
  setToken('ana.b.c');
  backend = fakeBackend({
    '/v2/squad/notifications': { items: [request] },
    'POST /v2/squad/notifications/seen': {},
  });
  useBell.setState({ unread: 1 });
});

/**
 * Resolves right after the tap, while the answer is still on its way, so callers have to wait for
 * its outcome themselves.
 */
async function accept() {
  renderRoutes(
    {
      './_layout.tsx': plainLayout,
      './squad/notifications.tsx': { default: NotificationsScreen },
      './squad/friend/[id].tsx': { default: () => <Text>a friend</Text> },
    },
    '/squad/notifications',
  );
  fireEvent.click(await screen.findByRole('button', { name: 'Accept: Ben Osei' }));
}

test('an accepted request leads to the new friend, and the bell is quiet', async () => {
  backend.routes['POST /friends/respond'] = {};
  await accept();
  // The row gets this name from `pending: false` and `friend: true`, which the tap writes into the
  // held item.
  fireEvent.click(await screen.findByRole('button', { name: /Ben Osei and you are friends now/ }));
  await screen.findByText('a friend');
  expect(useBell.getState().unread).toBe(0);
});

test('an answer that did not arrive is taken back, also offline: there is no friend to go to', async () => {
  // The backend goes away with the refusal, so the list can't be read again either: the request
  // can come back only from what the screen holds.
  backend.routes['POST /friends/respond'] = () => {
    backend.away = true;
    return refuse(500);
  };
  await accept();
  await screen.findByText("Couldn't accept Ben Osei");
  await waitFor(() => expect(screen.getByText('Accept')).toBeTruthy());
  expect(screen.queryByRole('button', { name: /^Ben Osei/ })).toBeNull();
});

test('of two answers that did not arrive, neither request counts as answered', async () => {
  // When Cleo is tapped, Ben already stands as answered in the held list. Putting back a whole
  // copy of that list would bring him back as accepted, so each failure may restore its own
  // request only.
  const other = { ...request, id: 'n2', actor: { userId: 'cleo', name: 'Cleo Marsh' } };
  backend.routes['/v2/squad/notifications'] = { items: [request, other] };
  backend.routes['POST /friends/respond'] = () => {
    // From the first refusal on the list can't be read, so a fresh one can't hide a wrong
    // take-back.
    backend.routes['/v2/squad/notifications'] = refuse(500);
    return refuse(500);
  };
  await accept();
  fireEvent.click(screen.getByRole('button', { name: 'Accept: Cleo Marsh' }));
  await screen.findByText("Couldn't accept Ben Osei");
  // By then the other one has failed, too.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await waitFor(() => expect(screen.getAllByText('Accept')).toHaveLength(2));
});

/*
 * Renders the invite sheet against a fake backend and checks the line it shows when nobody can be
 * picked, both for the list of friends and for a search.
 */
import { fireEvent, screen } from '@testing-library/react';
import { test } from 'vitest';

import { setToken } from '@/api/req';
import { useStore } from '@/store';

import { fakeBackend } from '../../../test/fake-backend';
import { renderRoutes } from '../../../test/routes';
import { SquadInviteSheet } from './squad-invite-sheet';

/**
 * `me` keeps Ana out of the friends to pick.
 */
const ana = { userId: 'ana', name: 'Ana Silva', me: true };
const ben = { userId: 'ben', name: 'Ben Osei' };

/**
 * `board` fills the list of friends and `found` the search results, so each can be empty without
 * the other.
 */
function openSheet(board: object[], found: object[] = []) {
  setToken('ana.b.c');
  useStore.setState({ userId: 'ana' });
  // Ben is a member already, so the sheet never offers him, wherever he turns up.
  const groups = [{ id: 'owls', name: 'Night owls', role: 'owner', memberIds: ['ana', 'ben'] }];
  fakeBackend({
    '/v2/squad/groups': { groups, invites: [] },
    '/v2/squad/stats': { entries: board.map((user) => ({ user, lockIns: 1, workouts: 0 })) },
    '/v2/squad/users/search': { users: found },
  });
  renderRoutes({ './index.tsx': { default: SquadInviteSheet } }, '/?id=owls');
}

// Having friends who are all in the squad reads differently from having none.
test.each([
  [[ana, ben], 'All your friends are in it or invited.'],
  [[ana], 'No friends to invite yet.'],
])('with %j on the board of friends it tells why nobody can be picked', async (users, why) => {
  openSheet(users);
  await screen.findByText(why);
});

test.each([
  [[ben], 'In it or invited already.'],
  [[], 'Nobody found yet.'],
])('a search that finds %j tells why it offers nobody', async (users, why) => {
  // Only Ana is on the board, so Ben can come from the search alone.
  openSheet([ana], users);
  fireEvent.change(await screen.findByLabelText('Search by name or handle'), { target: { value: 'ben' } });
  await screen.findByText(why);
});

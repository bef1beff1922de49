import { screen } from '@testing-library/react';
import { test } from 'vitest';

import { setToken } from '@/api/req';
import { useStore } from '@/store';

import { fakeBackend } from '../../../test/fake-backend';
import { renderRoutes } from '../../../test/routes';
import { SquadInviteSheet } from './squad-invite-sheet';

const ana = { userId: 'ana', name: 'Ana Silva', me: true };
const ben = { userId: 'ben', name: 'Ben Osei' };

test.each([
  [[ana, ben], 'All your friends are in it or invited.'],
  [[ana], 'No friends to invite yet.'],
])('with %j on the board of friends it tells why nobody can be picked', async (users, why) => {
  setToken('ana.b.c');
  useStore.setState({ userId: 'ana' });
  const groups = [{ id: 'owls', name: 'Night owls', role: 'owner', memberIds: ['ana', 'ben'] }];
  fakeBackend({
    '/v2/squad/groups': { groups, invites: [] },
    '/v2/squad/stats': { entries: users.map((user) => ({ user, lockIns: 1, workouts: 0 })) },
  });
  renderRoutes({ './index.tsx': { default: SquadInviteSheet } }, '/?id=owls');
  await screen.findByText(why);
});

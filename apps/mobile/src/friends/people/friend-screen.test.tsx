/*
 * Opens a friend's page from a fake backend and checks three things: removing them, the page of
 * somebody who is no friend any more, and the average of what they eat. `ben` is the plainest
 * profile that renders, without food or lifting, and tests add to it or replace the route before
 * they call `open`.
 */
import type { FriendProfile } from '@brovik/shared';
import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';

import { setToken } from '@/api/req';
import { useDialogs } from '@/ui/alert/requests';

import { fakeBackend, refuse } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { FriendScreen } from './friend-screen';

const ben: FriendProfile = {
  user: { userId: 'ben', name: 'Ben Osei', friend: true },
  lockedNow: false,
  streakDays: 1,
  verifiedThisWeek: 3,
  lockedMinutesWeek: null,
  prsThisMonth: 0,
  recent: [],
  shares: { workouts: false, lockIns: false, cardio: false, meals: false },
};

let backend: ReturnType<typeof fakeBackend>;
beforeEach(() => {
  setToken('ana.b.c');
  // The dialogs live in a store outside the rendered tree, so one left open by the previous test
  // would still be queued.
  useDialogs.setState({ queue: [] });
  backend = fakeBackend({ '/v2/squad/friends/ben': ben });
});

const open = () =>
  renderRoutes(
    {
      './_layout.tsx': plainLayout,
      './squad/index.tsx': { default: () => <Text>home</Text> },
      './squad/friend/[id].tsx': { default: FriendScreen },
    },
    '/squad/friend/ben',
  );

// The same taps with two answers: a refusal keeps the page and names the failure, a success leads
// home.
test.each([
  [refuse(500), "Couldn't remove Ben Osei"],
  [{}, 'home'],
])('a friend is gone only once the backend has removed them', async (answer, seen) => {
  backend.routes['DELETE /friends/ben'] = answer;
  open();
  fireEvent.click(await screen.findByText('Remove friend'));
  fireEvent.click(await screen.findByRole('button', { name: 'Remove' }));
  await screen.findByText(seen);
  // Ben has shared nothing, so this text marks his page. It must still be there after the refusal
  // and be gone after the removal.
  expect(screen.queryByText('Nothing shared lately') !== null).toBe(seen !== 'home');
});

test('who is no friend any more has no page', async () => {
  backend.routes['/v2/squad/friends/ben'] = refuse(404);
  open();
  await screen.findByText('Not friends anymore');
});

test("a friend's breakfast doesn't lower what they eat a day", async () => {
  const day = { logged: true, proteinG: 90 };
  // The last day holds just 400 kcal. Averaging both would give 1,200, so "2,000" shows that the
  // unfinished day was left out, while "2 of 7" still counts it as logged.
  const days = [
    { ...day, day: '2026-03-02', kcal: 2000 },
    { ...day, day: '2026-03-03', kcal: 400 },
  ];
  backend.routes['/v2/squad/friends/ben'] = { ...ben, food: { days } };
  open();
  await screen.findByText('2,000');
  await screen.findByText('2 of 7');
});

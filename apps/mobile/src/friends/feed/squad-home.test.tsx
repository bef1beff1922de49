/*
 * Runs the Friends tab against a fake backend to see that blocking somebody clears them from the
 * separately read lists too, not just from the feed. A second test gives the feed a fixed result
 * and checks when the out-of-date line shows.
 */
import type { FeedItem } from '@brovik/shared';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { setToken } from '@/api/req';
import { useStore } from '@/store';
import { ActionSheetHost } from '@/ui';

import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { SquadFeed } from './squad-feed';
import { SquadHome } from './squad-home';

const ana = { userId: 'ana', name: 'Ana Silva', me: true };
const ben = { userId: 'ben', name: 'Ben Osei' };

test("who is blocked is gone from the squad's week too, and so is what they invited to", async () => {
  setToken('ana.b.c');
  useStore.setState({ userId: 'ana' });
  const post = { id: 'p', authorId: 'ben', kind: 'task', createdAt: '', summary: { title: 'Taxes' } };
  const taxes = { post, author: ben, bumps: 0, nices: 0 } as unknown as FeedItem;
  // The handlers below look at this on each request, so answers change once the block is posted,
  // but the screen shows it only after reading again.
  let blocked = false;
  const week = () => ({
    group: 'owls',
    entries: [ana, ...(blocked ? [] : [ben])].map((user) => ({ user, lockIns: 1, workouts: 0 })),
  });
  fakeBackend({
    '/v2/squad/groups': () => ({
      groups: [{ id: 'owls', name: 'Night owls', role: 'owner', memberIds: ['ana', 'ben'] }],
      invites: blocked ? [] : [{ groupId: 'larks', name: 'Larks', from: ben }],
    }),
    '/v2/squad/feed': () => ({ items: blocked ? [] : [taxes], friendCount: 1, requests: [] }),
    '/v2/squad/stats': week,
    'POST /v2/squad/blocks/ben': () => {
      blocked = true;
      return {};
    },
  });
  const Home = () => (
    <>
      <SquadHome />
      <ActionSheetHost />
    </>
  );
  renderRoutes({ './_layout.tsx': plainLayout, './squad/index.tsx': { default: Home } }, '/squad');
  // Choosing the squad first puts its own week on screen, which is a different read from the week
  // of all friends.
  fireEvent.click(await screen.findByRole('button', { name: 'Show Night owls' }));
  await screen.findByText('Ben Osei invited you to Larks');
  fireEvent.click(await screen.findByRole('button', { name: 'More' }));
  fireEvent.click(await screen.findByText('Block Ben'));
  fireEvent.click(await screen.findByRole('button', { name: 'Block' }));
  // A plain string has to match an element's whole text, so this looks for the surname standing
  // alone; the invitation, a longer sentence, is matched by a pattern.
  await waitFor(() => expect(screen.queryByText('Osei')).toBeNull());
  await waitFor(() => expect(screen.queryByText(/invited you to Larks/)).toBeNull());
});

// Null stands for no error, while 0 is an error although it is falsy: a plain truth test in the
// feed would fail the second row.
test.each([
  [null, false],
  [0, true],
])('a feed whose last read ended with %s says that it may be out of date: %s', async (error, says) => {
  const feed = {
    data: { items: [], friendCount: 1, requests: [] },
    error,
    setData() {},
    refresh: async () => {},
  };
  const Feed = () => <SquadFeed feed={feed} onBlock={() => {}} avatar={null} />;
  renderRoutes({ './_layout.tsx': plainLayout, './squad/index.tsx': { default: Feed } }, '/squad');
  // Waiting for the composer first matters, as a missing line proves nothing before the feed is
  // drawn.
  await screen.findByText('Post an update');
  expect(screen.queryByText("Couldn't load what's new.") !== null).toBe(says);
});

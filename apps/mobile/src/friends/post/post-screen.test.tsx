/*
 * Opens the page of a post within its routes, against a fake backend, and checks what shows before
 * and after the backend has answered. The shared setup provides a finished task with two comments,
 * and each test changes the backend's routes for its own case. A late answer holds a request open,
 * so that the state in between can be seen. Refusals then show whether a change made on screen at
 * once is taken back.
 */
import type { FeedItem, SquadComment } from '@brovik/shared';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';

import { setToken } from '@/api/req';
import { changeKept, primeSquad } from '@/store/squad';
import { ActionSheetHost } from '@/ui';
import { useDialogs } from '@/ui/alert/requests';

import { fakeBackend, lateAnswer, refuse } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { SafeArea } from '../../../test/safe-area';
import { PostScreen } from './post-screen';

const PATH = '/v2/squad/posts/ana/p1';
/**
 * The author of the post is the user, which is why the page offers to delete it.
 */
const ana = { userId: 'ana', name: 'Ana Silva', me: true };
const ben = { userId: 'ben', name: 'Ben Osei', handle: 'ben' };
const comment = (id: string, more: Partial<SquadComment> = {}): SquadComment => ({
  id,
  user: ben,
  text: id,
  at: new Date().toISOString(),
  ...more,
});

let backend: ReturnType<typeof fakeBackend>;
beforeEach(() => {
  setToken('ana.b.c');
  // The queue lives outside the components, so a dialog left over from one test would still be
  // there in the next.
  useDialogs.setState({ queue: [] });
  backend = fakeBackend({
    [PATH]: {
      item: {
        post: {
          id: 'p1',
          authorId: 'ana',
          kind: 'task',
          createdAt: new Date().toISOString(),
          summary: { title: 'Taxes', status: 'done' },
        },
        author: ana,
        bumps: 0,
        nices: 0,
      },
      comments: [comment('first'), comment('second', { replyTo: 'first' })],
      reactors: [],
    },
  });
});

/**
 * The squad's page is just the word "home", by which a test can tell that the post's page was
 * left.
 */
const open = () =>
  renderRoutes(
    {
      './_layout.tsx': plainLayout,
      './squad/index.tsx': { default: () => <Text>home</Text> },
      './squad/post/[author]/[id].tsx': { default: PostScreen },
    },
    '/squad/post/ana/p1',
  );

/**
 * Takes two clicks: one on the page and one to confirm.
 */
async function deletePost() {
  open();
  fireEvent.click(await screen.findByText('Delete post'));
  fireEvent.click(await screen.findByRole('button', { name: 'Delete' }));
}

/** The feed that is open below the post, as a function that reads it. */
function feedBelow() {
  const post = (id: string, createdAt: string) => ({ post: { id, authorId: 'ana', createdAt } });
  // p1, the post that the page shows, stands between two others, so a test can see whether it
  // comes back to its place or only to an end.
  const items = [post('p2', '2027-01-03'), post('p1', '2027-01-02'), post('p0', '2027-01-01')] as FeedItem[];
  void primeSquad('feed', async () => ({ items }));
  return () => {
    let shown = items;
    // Used here only to read: the callback notes what is held and answers it unchanged.
    changeKept<{ items: FeedItem[] }>('feed', (held) => {
      shown = held.items;
      return held;
    });
    return shown;
  };
}

test('a post is gone at once, and in its place again when it could not be deleted', async () => {
  const deletion = lateAnswer();
  backend.routes['DELETE /v2/squad/posts/p1'] = deletion.route;
  const feed = feedBelow();
  const ids = () => feed().map(({ post }) => post.id);
  await deletePost();
  await screen.findByText('home');
  // The deletion has no answer yet, so both the way home and the shorter feed came without waiting
  // for it.
  expect(ids()).toEqual(['p2', 'p0']);
  deletion.arrive(refuse(500));
  await screen.findByText("Couldn't delete it");
  // The refusal brings p1 back between its neighbours, not at the top or the end.
  expect(ids()).toEqual(['p2', 'p1', 'p0']);
});

// A 404 leads home just as a success does, since the post is gone either way.
test('a post that is gone already counts as deleted', async () => {
  backend.routes['DELETE /v2/squad/posts/p1'] = refuse(404);
  await deletePost();
  await screen.findByText('home');
});

const answer = async (to: string, text: string) => {
  open();
  // Both comments are Ben's, so the label is found twice, in the order of the page: index 0 is
  // 'first', 1 is 'second'.
  fireEvent.click((await screen.findAllByLabelText('Reply to Ben Osei'))[to === 'first' ? 0 : 1] as Element);
  const box = await screen.findByPlaceholderText('Reply to Ben…');
  fireEvent.change(box, { target: { value: `${(box as HTMLInputElement).value}${text}` } });
  fireEvent.click(screen.getByLabelText('Post reply'));
};

test('a reply names the comment that it answers, and stands in its thread and on its card at once', async () => {
  const feed = feedBelow();
  const posted = lateAnswer();
  backend.routes[`POST ${PATH}/comments`] = posted.route;
  await answer('second', 'Thanks');
  await screen.findByText(/Sending…/);
  expect(backend.requests.at(-1)?.body).toEqual({ text: '@ben Thanks', replyTo: 'second' });
  // The two comments and the new one make 3, while the card holds just the latest two, so 'first'
  // is not among them.
  expect(feed()[1]).toMatchObject({
    comments: 3,
    latestComments: [{ text: 'second' }, { text: '@ben Thanks' }],
  });
  // The backend's text differs from the typed one, so finding "Thanks!" shows that its comment
  // took the place of the one being sent.
  posted.arrive({ comment: comment('third', { user: ana, text: 'Thanks!', replyTo: 'first' }) });
  await screen.findByText('Thanks!');
  expect(screen.queryByText(/Sending…/)).toBeNull();
});

test('a reply to a comment that was deleted meanwhile is taken back', async () => {
  backend.routes[`POST ${PATH}/comments`] = refuse(404, 'That comment was deleted.');
  await answer('first', 'Thanks');
  await screen.findByText('That comment was deleted.');
  await waitFor(() => expect(screen.queryByText('Thanks')).toBeNull());
});

test('a post that turns out to be gone shows no longer', async () => {
  // The post can be read until the reply is sent; from then on reading it is refused as well, as
  // if it had been deleted in between.
  backend.routes[`POST ${PATH}/comments`] = () => {
    backend.routes[PATH] = refuse(404);
    return refuse(404, 'This post is gone.');
  };
  await answer('first', 'Thanks');
  await screen.findByText('This post is gone.');
  // The title goes only once the page has taken in that the post itself is gone.
  await waitFor(() => expect(screen.queryByText('Taxes')).toBeNull());
});

test('a reply that the user gives up on is in the box again, and still a reply', async () => {
  backend.routes[`POST ${PATH}/comments`] = refuse(500);
  await answer('first', 'Thanks');
  // Unlike a 404, a 500 doesn't drop the reply but asks the user, and Cancel is how they give up
  // on it.
  await waitFor(() => expect(useDialogs.getState().queue).toHaveLength(1));
  fireEvent.click(await screen.findByRole('button', { name: 'Cancel' }));
  // The placeholder names Ben only in a reply, so finding the box by it shows that the text is
  // still tied to his comment.
  await waitFor(() =>
    expect(screen.getByPlaceholderText<HTMLInputElement>('Reply to Ben…').value).toBe('Thanks'),
  );
});

test('a bump that did not arrive is taken back, also while nothing can be read', async () => {
  open();
  const chip = await screen.findByRole('button', { name: 'Bump, 0' });
  // Set after the page has loaded, so that only later reads fail: the old count can't come from a
  // fresh read and has to be put back from what was known.
  backend.routes[PATH] = refuse(500);
  backend.routes[`POST ${PATH}/react`] = refuse(500);
  fireEvent.click(chip);
  // Read without waiting, so the new count must be there before the refusal arrives.
  expect(screen.getByRole('button', { name: 'Bumped, 1' })).toBeTruthy();
  await screen.findByRole('button', { name: 'Bump, 0' });
});

test('a task that is marked done is said to be', async () => {
  const { item, ...rest } = backend.routes[PATH] as { item: FeedItem };
  // The page starts with the task still being done; the finished post from the setup becomes the
  // backend's answer to the change.
  const post = { ...item.post, summary: { title: 'Taxes', status: 'doing' } };
  backend.routes[PATH] = { item: { ...item, post }, ...rest };
  backend.routes['PATCH /v2/squad/tasks/p1'] = { post: item.post };
  open();
  // The menu is drawn by a host of its own, rendered here beside the routes.
  render(<ActionSheetHost />, { wrapper: SafeArea });
  fireEvent.click(await screen.findByRole('button', { name: 'More' }));
  fireEvent.click(await screen.findByRole('button', { name: 'Mark done' }));
  // Collects the text of the live regions, which is what a screen reader would announce.
  const heard = () => [...document.querySelectorAll('[aria-live]')].map(({ textContent }) => textContent);
  await waitFor(() => expect(heard()).toContain('Done'));
});

/*
 * Runs the squads store against a fake backend and localStorage: loading, the move of old squads,
 * suggestions, invites and removal. Routes and stored records are set up before signing in,
 * because mounting useSquads starts the load for whoever is signed in. Results are read through
 * the hook, straight from squadStore, or from what was stored. A route can be swapped midway or
 * held back with lateAnswer, which fixes the order in which answers land.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { setToken } from '@/api/req';
import { useBell } from '@/store/squad';
import { appState } from '@/store/state';

import { type FakeRequest, fakeBackend, lateAnswer, refuse } from '../../../test/fake-backend';
import { type SquadListItem, squadActions, squadStore, useSquads } from './squads-store';

const group = (id: string, more: object = {}) => ({
  id,
  name: id,
  memberIds: ['ana'],
  role: 'owner',
  ...more,
});
/**
 * The token and the store's userId have to change together. For null the && passes null on, so
 * signing out takes the token away as well.
 */
const signIn = (userId: string | null) => {
  setToken(userId && `${userId}.b.c`);
  appState.setState({ userId });
};
const stored = (key: string) => JSON.parse(localStorage.getItem(key) ?? 'null');

// Pins, old squads and suggestions are stored under the user's id, and the tests all sign in as
// ana, so leftovers of one would be loaded by the next.
beforeEach(() => {
  localStorage.clear();
  signIn(null);
});

test('opens on the pinned squad, and not before it is known to exist still', async () => {
  localStorage.setItem('brovik.squadPin.ana', 'lifters');
  const backend = fakeBackend({
    '/v2/squad/groups': { groups: [group('a'), group('lifters')], invites: [] },
  });
  signIn('ana');
  const { result } = renderHook(useSquads);
  // The pin is read asynchronously, so pinRead is still false on the first render. As a pin is
  // then found, settled goes on waiting until the squads are there too.
  expect(result.current.settled).toBe(false);
  await waitFor(() => expect(result.current.settled).toBe(true));
  expect(result.current.selected?.id).toBe('lifters');
  // The backend lists "a" first; the hook's sort moves the pinned one ahead and leaves the others
  // in their order.
  expect(result.current.squads.map(({ id }) => id)).toEqual(['lifters', 'a']);

  // The pinned squad is missing from the next answer, so refresh resets both the pinned and the
  // selected id to null.
  backend.routes['/v2/squad/groups'] = { groups: [group('a')], invites: [] };
  await squadActions.refresh();
  await waitFor(() => expect(result.current.selected).toBeUndefined());
});

const old = (name: string, more: object = {}) => ({ id: name, name, members: ['bo'], ...more });

test('makes old squads on the backend; what fails is kept for the next start', async () => {
  // One good record, one without a name or members, and one that the backend refuses. Just the
  // refused one may stay stored; the malformed one isn't kept for another try.
  localStorage.setItem(
    'brovik.squads.ana',
    JSON.stringify([old('one', { pinned: true }), { id: 3 }, old('bad')]),
  );
  fakeBackend({
    'POST /v2/squad/groups': ({ body }: FakeRequest) =>
      (body as { name: string }).name === 'bad' ? refuse(400) : { group: { id: 'made' } },
    '/v2/squad/groups': { groups: [group('made')], invites: [] },
  });
  signIn('ana');
  const { result } = renderHook(useSquads);
  // onCreated stores the old members as a suggestion under the new id, and the old pin makes that
  // squad the selected one.
  await waitFor(() => expect(result.current.selected).toMatchObject({ id: 'made', suggested: ['bo'] }));
  expect(stored('brovik.squads.ana')).toEqual([old('bad')]);
});

test("makes none of them in another user's account", async () => {
  localStorage.setItem('brovik.squads.ana', JSON.stringify([old('one'), old('two')]));
  const backend = fakeBackend({
    'POST /v2/squad/groups': () => {
      // The account changes while the first squad is being made, so isWanted has to stop the move
      // before "two" is sent with bo's token.
      signIn('bo');
      return { group: { id: 'made' } };
    },
    '/v2/squad/groups': { groups: [], invites: [] },
  });
  signIn('ana');
  renderHook(useSquads);
  await waitFor(() => expect(squadStore.getState().squads).toEqual([]));
  // Checks for "two" alone: whether "one", which was made just as the account changed, is still
  // stored is left open.
  expect(stored('brovik.squads.ana')).toContainEqual(old('two'));
  expect(backend.requests.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test('keeps a suggestion of which one invite failed, and asks nobody when it is let go', async () => {
  // "odd" doesn't hold a list of texts, so parseSuggestions drops it and the loaded suggestions
  // have "a" alone.
  localStorage.setItem('brovik.squadSuggest.ana', JSON.stringify({ a: ['bo', 'cem'], odd: 3 }));
  const backend = fakeBackend({
    '/v2/squad/groups': { groups: [group('a')], invites: [] },
    'POST /v2/squad/groups/a/invite': ({ body }: FakeRequest) =>
      (body as { userId: string }).userId === 'bo' ? {} : refuse(500),
  });
  signIn('ana');
  const { result } = renderHook(useSquads);
  await waitFor(() => expect(result.current.squads).toHaveLength(1));
  const [squad] = result.current.squads;
  if (!squad) throw new Error('no squad');
  // The invite to bo goes through and the one to cem fails. One failure is enough to return before
  // saveSuggestion, so both names stay.
  expect(await squadActions.answerSuggestion(squad, true)).toBeTruthy();
  expect(squadStore.getState().suggested).toEqual({ a: ['bo', 'cem'] });
  const asked = backend.requests.length;
  // Letting a suggestion go changes the store and the device's record but sends nothing, hence the
  // unchanged count of requests.
  expect(await squadActions.answerSuggestion(squad, false)).toBeUndefined();
  expect(stored('brovik.squadSuggest.ana')).toEqual({});
  expect(backend.requests).toHaveLength(asked);
});

test('who could not be invited to a new squad is offered again', async () => {
  fakeBackend({
    '/v2/squad/groups': { groups: [group('a')], invites: [] },
    'POST /v2/squad/groups': { group: group('a') },
    'POST /v2/squad/groups/a/invite': ({ body }: FakeRequest) =>
      (body as { userId: string }).userId === 'bo' ? {} : refuse(500),
  });
  signIn('ana');
  renderHook(useSquads);
  await waitFor(() => expect(squadStore.getState().squads).toHaveLength(1));
  // The squad itself was made, so create answers undefined although cem wasn't reached. Failures
  // are matched to invitees by place: bo at 0 has none, cem at 1 has one, which leaves ["cem"].
  expect(await squadActions.create('a', ['bo', 'cem'], false)).toBeUndefined();
  expect(stored('brovik.squadSuggest.ana')).toEqual({ a: ['cem'] });
});

test('an invite that is answered while the squads are read does not come back', async () => {
  const invite = { groupId: 'owls', name: 'Owls', from: { userId: 'bo', name: 'Bo' } };
  const backend = fakeBackend({
    '/v2/squad/groups': { groups: [], invites: [invite] },
    'DELETE /v2/squad/groups/owls/invite': {},
  });
  signIn('ana');
  const { result } = renderHook(useSquads);
  await waitFor(() => expect(result.current.invites).toHaveLength(1));

  const older = lateAnswer({ groups: [], invites: [invite] });
  // The first read gets the held-back answer; the route replaces itself, so that later reads get
  // the empty list at once.
  backend.routes['/v2/squad/groups'] = () => {
    backend.routes['/v2/squad/groups'] = { groups: [], invites: [] };
    return older.route();
  };
  // Not awaited, as this read must be under way when the invite is answered. If it has turn 5,
  // answer raises shown to 6 and its own read takes 7, so the late answer is dropped because 5 <
  // 7.
  const reading = squadActions.refresh();
  await squadActions.answer({ groupId: 'owls' }, false);
  older.arrive();
  await reading;
  expect(squadStore.getState().invites).toEqual([]);
});

test('of two invites whose answers did not arrive, both are still there', async () => {
  const invites = ['owls', 'larks'].map((groupId) => ({
    groupId,
    name: groupId,
    from: { userId: 'bo', name: 'Bo' },
  }));
  const backend = fakeBackend({ '/v2/squad/groups': { groups: [], invites } });
  signIn('ana');
  const { result } = renderHook(useSquads);
  await waitFor(() => expect(result.current.invites).toHaveLength(2));
  // Reading the invites again fails now as well, so they can come back only by being put back.
  // Both are taken out before either call fails, and each call restores just its own.
  backend.away = true;
  await Promise.all(invites.map(({ groupId }) => squadActions.answer({ groupId }, true)));
  expect(squadStore.getState().invites).toHaveLength(2);
});

test('the bell no longer counts an invite that was declined', async () => {
  fakeBackend({
    '/v2/squad/groups': { groups: [], invites: [] },
    'DELETE /v2/squad/groups/owls/invite': {},
    '/v2/squad/notifications/unread': { unread: 0 },
  });
  signIn('ana');
  useBell.setState({ unread: 1 });
  await squadActions.answer({ groupId: 'owls' }, false);
  // answer doesn't wait for the bell to be read again, so the count may still be 1 when it
  // returns.
  await waitFor(() => expect(useBell.getState().unread).toBe(0));
});

test('says why an invite that was taken back is not joined; who is out of a squad already has left it', async () => {
  fakeBackend({
    '/v2/squad/groups': { groups: [], invites: [] },
    'POST /v2/squad/groups/owls/accept': refuse(404, 'That invite is gone.'),
    'POST /v2/squad/groups/owls/leave': refuse(404, "You aren't in this squad any more."),
  });
  signIn('ana');
  expect(await squadActions.answer({ groupId: 'owls' }, true)).toBe('That invite is gone.');
  // Built by hand, since no hook is mounted to load squads here. The role "member" makes remove
  // leave the squad instead of deleting it.
  const owls: SquadListItem = { id: 'owls', name: 'Owls', members: [], invited: [], role: 'member' };
  // The same 404 that is a failure for joining counts as success here, because isGone turns it
  // into a fulfilled call.
  expect(await squadActions.remove(owls)).toBeUndefined();
});

test('a squad is gone at once, also when it is read meanwhile, and back when it could not be deleted', async () => {
  const deletion = lateAnswer();
  fakeBackend({
    '/v2/squad/groups': { groups: [group('owls')], invites: [] },
    'DELETE /v2/squad/groups/owls': deletion.route,
  });
  signIn('ana');
  const { result } = renderHook(useSquads);
  await waitFor(() => expect(result.current.squads).toHaveLength(1));
  const [owls] = result.current.squads;
  // Not awaited: the deletion hangs until arrive is called, which keeps leaving above zero.
  const removing = squadActions.remove({ ...owls, role: 'owner' } as SquadListItem);
  // Returns without reading while a squad is being removed; the answer would still have it and
  // bring it back on show.
  await squadActions.refresh();
  expect(squadStore.getState().squads).toEqual([]);
  deletion.arrive(refuse(500));
  expect(await removing).toBeTruthy();
  // No waiting is needed, as putBack runs before remove resolves.
  expect(squadStore.getState().squads).toHaveLength(1);
});

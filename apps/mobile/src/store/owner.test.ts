/*
 * Switches users through the shared `appState` and checks which store states, records and copies
 * each of them gets to see. Records are read through their own methods, while leftovers are
 * checked as raw `localStorage` keys, so side keys such as `draft.owner` count too. All tests
 * share one `appState`, so each begins with an empty storage and nobody signed in.
 */
import { beforeEach, expect, test } from 'vitest';

import {
  copyFor,
  createFor,
  type Owner,
  removeCopies,
  removeRecordsOf,
  storedFor,
  storedTextFor,
} from './owner';
import { appState } from './state';

const signIn = (userId: string | null) => appState.setState({ userId });

beforeEach(() => {
  localStorage.clear();
  signIn(null);
});

// The four values are what the record shows in turn: to nobody after a first write, to ann after
// hers, after she has signed out, and to ben. An `account` record starts with null because a write
// without a user is dropped.
test.each<[Owner, (string | null)[]]>([
  ['account', [null, 'mine', null, null]],
  ['guest', ['mine', 'mine', null, null]],
  ['device', ['mine', 'mine', 'mine', 'mine']],
])('what is the %s’s shows to nobody else, in a store and in the storage', async (owner, seen) => {
  const store = createFor<{ note: string | null }>(owner, () => ({ note: null }));
  const record = storedFor<string>(owner, 'note');
  const look = async () => ({ store: store.getState().note, record: await record.read() });

  const found = [];
  await record.write('mine');
  store.setState({ note: 'mine' });
  found.push((await look()).record);
  signIn('ann');
  // Ann's sign-in has reset an `account` store, so the note is set again. The other two kinds keep
  // theirs when the user before was nobody.
  if (owner === 'account') {
    expect(store.getState().note).toBeNull();
    store.setState({ note: 'mine' });
  }
  // A guest's record is the account's from its next change on.
  await record.write('mine');
  found.push((await look()).record);
  expect((await look()).store).toBe('mine');
  for (const next of [null, 'ben']) {
    signIn(next);
    const { store: held, record: stored } = await look();
    expect(held).toBe(stored);
    found.push(stored);
  }
  expect(found).toEqual(seen);
});

test('a record from before they said whose they are is the next reader’s', async () => {
  localStorage.setItem('note', '1');
  const record = storedTextFor('account', 'note');
  expect(await record.read()).toBeNull();
  signIn('ann');
  // This read also writes ann into `note.owner`, which is why ben finds nothing next.
  expect(await record.read()).toBe('1');
  signIn('ben');
  expect(await record.read()).toBeNull();
});

test('users of one device each keep their own record', async () => {
  const record = storedFor<string>('account', 'place');
  const found: (string | null)[] = [];
  // Reads before it changes anything, so each entry of `found` is what the earlier visits left.
  const visit = async (userId: string | null, next: string | null) => {
    signIn(userId);
    found.push(await record.read());
    await (next === null ? record.remove() : record.write(next));
  };
  await visit('ann', 'home');
  await visit('ben', 'work');
  // Ben's write moved "home" to `place.ann`, where ann finds it. Her "gym" in turn moves "work" to
  // `place.ben`.
  await visit('ann', 'gym');
  // A removal with nobody signed in touches neither record.
  await visit(null, null);
  await visit('ben', null);
  await visit('ann', null);
  await visit('ben', 'pub');
  await visit('ann', null);
  await visit('ben', null);
  expect(found).toEqual([null, null, 'home', null, 'work', 'gym', null, null, 'pub']);
  expect(localStorage).toHaveLength(0);
});

test('a copy of what the backend holds leaves with its user, and a record stays', async () => {
  signIn('ann');
  await copyFor('workouts').write(['run']);
  await storedFor('account', 'draft').write('hers');
  signIn('ben');
  expect(await copyFor('workouts').read()).toBeNull();
  await removeCopies();
  expect(Object.keys(localStorage).sort()).toEqual(['draft', 'draft.owner']);
});

test('with an account all its records go, and no others', async () => {
  signIn('ann');
  // Goes although it is a `device` record: its key ends with `.ann`. The draft is found by its
  // `draft.owner`.
  await storedTextFor('device', 'brovik.appleId.ann').write('1');
  await storedFor('account', 'draft').write('hers');
  signIn('ben');
  await storedFor('account', 'plan').write('his');
  await removeRecordsOf('ann');
  expect(Object.keys(localStorage).sort()).toEqual(['plan', 'plan.owner']);
});

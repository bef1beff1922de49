/*
 * Runs the invite screen against a fake contacts book and a fake backend. The tests follow a
 * lookup from the button to the rows, then a friend request through refusal and acceptance, and
 * make sure that a failed lookup isn't told as an empty result.
 */
import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { setToken } from '@/api/req';
import { useDialogs } from '@/ui/alert/requests';

import { type FakeRequest, fakeBackend, lateAnswer, refuse } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { InviteScreen } from './invite-screen';

/**
 * Hoisted because `vi.mock` moves above the imports, and its factory needs this object. Tests set
 * `phones` before looking; null stands for contacts that may not be read.
 */
const book = vi.hoisted(() => ({ phones: [] as string[] | null }));
vi.mock('@/native/contacts', () => ({
  contactsAvailable: async () => true,
  getContactPhones: async () => book.phones,
}));

/**
 * Made anew for each test, so routes added by one don't reach the next.
 */
let backend: ReturnType<typeof fakeBackend>;
beforeEach(() => {
  setToken('ana.b.c');
  useDialogs.setState({ queue: [] });
  backend = fakeBackend({ '/referral': { code: 'abc', shareUrl: 'https://brovik/join?ref=abc' } });
});

/**
 * Finding the button by role waits until the contacts are known to be available.
 */
async function look() {
  renderRoutes(
    {
      './_layout.tsx': plainLayout,
      './invite.tsx': { default: InviteScreen },
    },
    '/invite',
  );
  fireEvent.click(await screen.findByRole('button', { name: /Find people you know/ }));
}

test('a large contacts book is looked up in parts, without what is no number', async () => {
  // Two more than one request takes. The number at index 5000, "5555000", opens the second part,
  // so seeing its friend proves that the matches of both parts were joined.
  const numbers = Array.from({ length: 5002 }, (_, index) => `555${index}`);
  book.phones = ['42', ...numbers];
  const sizes: number[] = [];
  backend.routes['POST /friends/match'] = ({ body }: FakeRequest) => {
    const { phones } = body as { phones: string[] };
    sizes.push(phones.length);
    return {
      matches: [{ userId: phones[0], name: `Friend of ${phones[0]}`, friend: false, pending: false }],
    };
  };
  await look();
  await screen.findByText('Friend of 5555000');
  // "42" is in neither part; 5003 entries went in and 5002 were sent.
  expect(sizes).toEqual([5000, 2]);
});

test('a request that was not sent is offered again; who had asked first is a friend at once', async () => {
  book.phones = ['5550100'];
  backend.routes['POST /friends/match'] = { matches: [{ userId: 'ben', name: 'Ben' }] };
  // Holds the answer back, which lets the test see "Requested" while the request is still under
  // way.
  const answer = lateAnswer();
  backend.routes['POST /friends/request'] = answer.route;
  await look();
  fireEvent.click(await screen.findByRole('button', { name: 'Add Ben' }));
  await screen.findByText('Requested');
  // The refusal takes the mark back, so the "Add" button can be found again.
  answer.arrive(refuse(500));
  fireEvent.click(await screen.findByRole('button', { name: 'Add Ben' }));
  await screen.findByText('Requested');
  answer.arrive({ ok: true, status: 'accepted' });
  await screen.findByText('Friends');
});

test.each([
  ['may not be read', null, "Couldn't read your contacts"],
  ["can't be looked up", ['5550100'], "Couldn't look through your contacts"],
])('contacts that %s are not said to be missing', async (_, phones, told) => {
  book.phones = phones;
  backend.routes['POST /friends/match'] = refuse(500);
  await look();
  await screen.findByText(told);
  // "None of your contacts" would be a false claim here, as nothing was looked up.
  expect(screen.queryByText('None of your contacts are on Brovik yet')).toBeNull();
});

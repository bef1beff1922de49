/*
 * Renders the pantry page against a fake backend and checks its two quiet states: the load error
 * during a retry, and the hint of an empty pantry.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { setToken } from '@/api/req';
import { useStore } from '@/store';

import { fakeBackend, lateAnswer, refuse } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { PantryScreen } from './pantry-screen';

beforeEach(() => {
  setToken('ana.b.c');
  useStore.setState({ userId: 'ana', ready: true });
});

test('a page that says what is missing stays while it is asked for again', async () => {
  const pantry = '/v2/fuel/mealplan/pantry';
  const backend = fakeBackend({ [pantry]: refuse(500) });
  renderRoutes({ './_layout.tsx': plainLayout, './pantry.tsx': { default: PantryScreen } }, '/pantry');
  const again = await screen.findByRole('button', { name: 'Try again' });

  // This answer is held back until arrive is called, which leaves time to look at the page while
  // the request is under way.
  const answer = lateAnswer({ items: {} });
  backend.routes[pantry] = answer.route;
  await act(async () => void fireEvent.click(again));
  // The error must still be there with the retry pending; a skeleton in its place would make the
  // page jump.
  expect(screen.getByText("Couldn't load your pantry")).toBeTruthy();
  answer.arrive();
  await screen.findByText('Nothing here yet');
});

test('who cooks as they go reads of no prep day, also where the page was loaded anew', async () => {
  fakeBackend({ '/v2/fuel/mealplan/pantry': { items: {} } });
  renderRoutes({ './_layout.tsx': plainLayout, './pantry.tsx': { default: PantryScreen } }, '/pantry');
  // Anchored at the start, so any words put before "After a cooking day" fail the test.
  expect(await screen.findByText(/^After a cooking day, /)).toBeTruthy();
});

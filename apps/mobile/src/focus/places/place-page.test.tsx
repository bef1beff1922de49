/*
 * Opens the gym and place routes on a fake phone and works them through their labels and roles, as
 * a user would. Fake timers hold the search pause still, so `pass` is what moves the clock and
 * settles promises after a click. The place list and the store's `search` are shared between
 * tests, so both are reset before a test begins.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { closeLocationAsk } from '@/location/location-ask';
import { AlertHost } from '@/ui';

import { phone, resetPhone } from '../../../test/fake-phone';
import { renderRoutes } from '../../../test/routes';
import { GymLockScreen } from './gym-lock-screen';
import type { PlaceSearchHit } from './place';
import { placeList } from './place-list';
import { PlaceScreen } from './place-screen';
import { usePlaces } from './places-store';

vi.mock('@/native/app-blocker', () => import('../../../test/fake-phone'));
vi.mock('@/native/location', () => import('../../../test/fake-phone'));
vi.mock('@/native/geofences', () => import('../../../test/fake-phone'));

/**
 * Advancing by 0 ms still settles pending promises, and `act` applies the state updates that
 * follow from them.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

/**
 * The alert host is mounted beside the screen under test, so that an alert it shows can be found
 * in the document.
 */
async function open(path: string) {
  const home = () => <AlertHost />;
  const withAlerts = (Screen: () => React.ReactNode) => () => (
    <>
      <Screen />
      <AlertHost />
    </>
  );
  renderRoutes(
    {
      './gym/index.tsx': { default: home },
      './gym/gym-lock.tsx': { default: withAlerts(GymLockScreen) },
      './lock/schedules.tsx': { default: home },
      './lock/place/[id].tsx': { default: withAlerts(PlaceScreen) },
    },
    path,
  );
  await pass(0);
}
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const isOff = (name: string) => button(name).getAttribute('aria-disabled') === 'true';
const press = async (name: string | RegExp) => {
  fireEvent.click(button(name));
  await pass(0);
};
const type = (field: HTMLElement, value: string) => fireEvent.change(field, { target: { value } });
const nameField = () => screen.getByRole<HTMLInputElement>('textbox', { name: 'Name' });
const searchField = () => screen.getByPlaceholderText(/^Or search/);

/**
 * Taken before a test swaps in its own search, so that `beforeEach` can put it back.
 */
const { search } = usePlaces.getState();

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  resetPhone();
  // Makes the next editor read the emptied storage, which replaces the places left by the last
  // test.
  placeList.setState({ loaded: false });
  usePlaces.setState({ search });
});
afterEach(() => vi.useRealTimers());

test('a new place is named after its spot until the user names it, and saved once it is complete', async () => {
  await open('/lock/place/new');
  await press(/^Use where I am now/);
  expect(nameField().value).toBe('House 0');
  type(nameField(), ' Office ');
  type(searchField(), 'Main');
  await pass(350);
  await press(/^House 2/);
  // The typed name survives the new spot, spaces included: it is trimmed only on saving.
  expect(nameField().value).toBe(' Office ');

  // Spot and name are there, but no apps yet. Below, a name of one space fails too, as it trims to
  // nothing.
  expect(isOff('Save')).toBe(true);
  await press(/^Pick apps/);
  type(nameField(), ' ');
  expect(isOff('Save')).toBe(true);
  type(nameField(), ' Office ');
  await press('Save');
  // Index 1, because the gym comes first in the list and a new place is added at its end.
  expect(placeList.getState().places[1]).toMatchObject({
    name: 'Office',
    enabled: true,
    apps: 2,
    spot: { latitude: 2, label: 'House 2, Main Street' },
  });
});

test('a gym that can’t be turned on says why and stays open', async () => {
  phone.allowed.background = phone.answers.background = false;
  await open('/gym/gym-lock');
  await press(/^Use where I am now/);
  await press(/^Pick apps/);
  await press('Turn on');
  closeLocationAsk();
  await pass(0);
  expect(screen.getByRole('alertdialog', { name: /^Allow location Always/ })).toBeTruthy();
  // The gym is already saved, so only the outcome "ok" closes the page. The set-up button stays,
  // ready for another try, and no switch appears.
  expect([screen.queryByRole('switch'), isOff('Turn on')]).toEqual([null, false]);
});

test('typing runs one search after a pause, and a late answer to an older text is dropped', async () => {
  // Holds the resolver of each search, so that the test can answer them out of order.
  const answers: ((names: string[]) => void)[] = [];
  const asked = vi.fn((text: string) => {
    const hit = (name: string): PlaceSearchHit => ({
      name,
      address: text,
      spot: { latitude: 1, longitude: 1, label: name },
      miles: 0.04,
    });
    return new Promise<PlaceSearchHit[]>((answer) => answers.push((names) => answer(names.map(hit))));
  });
  usePlaces.setState({ search: asked });
  await open('/lock/place/new');
  for (const text of ['Ir', 'Iro', 'Iron']) {
    type(searchField(), text);
    await pass(300);
  }
  // "Iron" has now waited 300 + 50 = 350 ms. The shorter texts were replaced after 300 ms, before
  // their search began.
  await pass(50);
  type(searchField(), 'Iron Works');
  await pass(350);
  expect(asked.mock.calls).toEqual([['Iron'], ['Iron Works']]);
  answers[1]?.(['Iron Works']);
  await pass(0);
  answers[0]?.(['Ironbridge']);
  await pass(0);
  // 0.04 miles is shown as 0.1, not rounded down to 0.0.
  expect(screen.getByText('Iron Works · 0.1 mi')).toBeTruthy();
  expect(screen.queryByText('Ironbridge')).toBeNull();
  // Two letters clear the old hits without claiming that nothing was found.
  type(searchField(), 'Ir');
  await pass(350);
  expect([screen.queryByText('Iron Works'), screen.queryByText(/^Nothing found/)]).toEqual([null, null]);
});

/*
 * Runs the places store, the background task and the blocking hook together against a fake phone
 * that has a position, circles and blocked apps. A test puts places into storage with `start`,
 * changes them through the store's actions or moves the phone with `carryTo`, then checks what is
 * blocked, watched and kept. Account changes and returns to the foreground are set off as the app
 * would meet them, so their listeners run too. Their work isn't awaited by the caller, which is
 * why those tests wait for the result.
 */
import { fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { LocationAskHost } from '@/location/location-ask-host';
// The host loads it when it is first needed, which takes longer than a test waits.
import '@/location/location-explainer';

import { useStore } from '@/store';

import { blocker, carryTo, phone, resetPhone } from '../../../test/fake-phone';
import { SafeArea } from '../../../test/safe-area';
import type { Place } from './place';
import { placeList } from './place-list';
import { definePlaceTask } from './place-task';
import { usePlaces } from './places-store';
import { useBlockingPlaces } from './use-blocking-places';

vi.mock('@/native/app-blocker', () => import('../../../test/fake-phone'));
vi.mock('@/native/location', () => import('../../../test/fake-phone'));
vi.mock('@/native/geofences', () => import('../../../test/fake-phone'));

const home = { latitude: 51, longitude: 0 };
/**
 * Spots differ by whole degrees of latitude, about 111 km each, so no two of the 150 m circles
 * overlap.
 */
const spot = (latitude: number) => ({ latitude, longitude: 0, label: `Spot ${latitude}, Leeds` });
const gym: Place = { id: 'gym', name: 'Gym', enabled: false, apps: 3, spot: spot(52) };
const library: Place = { id: 'place-a', name: 'Library', enabled: false, apps: 1, spot: spot(53) };

/**
 * Used for its actions only. The list in this snapshot goes stale, so `place` reads the current
 * one.
 */
const store = usePlaces.getState();
const place = (id: string) => placeList.getState().places.find((one) => one.id === id);
const keep = (key: string, value: unknown) => localStorage.setItem(key, JSON.stringify(value));
/**
 * Loading alone writes nothing, so this is empty until a place is stored or changed.
 */
const kept = () => JSON.parse(localStorage.getItem('brovik.places') ?? '[]');

/** The app starts on a phone that keeps these places. */
async function start(...places: Place[]) {
  // Storage and the picked apps must be filled before `load`: reading takes each count from the
  // app blocker and prefers it to the stored one. With no places given, no list is kept and the
  // default gym is what loads.
  localStorage.clear();
  useStore.setState({ userId: 'ann' });
  if (places.length > 0) keep('brovik.places', places);
  for (const { id, apps } of places) phone.picked[id] = apps;
  placeList.setState({ loaded: false });
  definePlaceTask();
  await store.load();
}

beforeEach(() => {
  resetPhone();
  phone.at = home;
});

test('a place blocks its apps from arriving until leaving', async () => {
  await start(gym, library);
  const { result } = renderHook(useBlockingPlaces);
  expect(await store.setEnabled('gym', true)).toBe('ok');
  // The library is off, so its circle isn't watched and being there blocks nothing.
  await carryTo(spot(53));
  expect([...phone.blocked]).toEqual([]);

  await carryTo(spot(52));
  expect([...phone.blocked]).toEqual(['gym']);
  expect(localStorage.getItem('brovik.placeArrived.gym')).toMatch(/^\d+$/);
  // Arriving changes neither the list nor `loaded`, so the hook checks again only when the app
  // returns to the foreground.
  fireEvent(document, new Event('visibilitychange'));
  await waitFor(() => expect(result.current).toEqual(['Gym']));

  await carryTo(home);
  expect([...phone.blocked]).toEqual([]);
  expect(localStorage.getItem('brovik.placeArrived.gym')).toBeNull();
});

test('places turned on at the same time are both watched and both kept', async () => {
  await start(gym, library);
  // The second edit must build on the result of the first. Without the queue both would start from
  // the same list, and the later save would undo the earlier one.
  await Promise.all([store.setEnabled('gym', true), store.setEnabled('place-a', true)]);
  expect(phone.circles.map(({ id }) => id)).toEqual(['gym', 'place-a']);
  expect(kept()).toMatchObject([{ enabled: true }, { enabled: true }]);
});

test('without location a place can be turned off, which frees its apps, but not on', async () => {
  await start({ ...gym, enabled: true }, library);
  phone.blocked.add('gym');
  // Watching now fails. Turning off ignores that, while turning on needs the circle and rejects
  // before the list is changed.
  phone.refusesCircles = true;
  expect(await store.setEnabled('gym', false)).toBe('ok');
  expect([place('gym')?.enabled, phone.blocked.size]).toEqual([false, 0]);
  await expect(store.setEnabled('place-a', true)).rejects.toThrow();
  expect(place('place-a')?.enabled).toBe(false);
});

test('a place is off and its apps are free once the phone may no longer tell where it is', async () => {
  await start(gym, library);
  await store.setEnabled('gym', true);
  await carryTo(spot(52));
  phone.allowed.background = false;
  phone.refusesCircles = true;
  // Returning to the foreground is when the permission is checked again. The refused circles show
  // that turning off doesn't depend on them.
  fireEvent(document, new Event('visibilitychange'));
  await waitFor(() => expect([phone.blocked.size, place('gym')?.enabled]).toEqual([0, false]));
});

// A row holds the gym's changed fields, whether location is allowed, and the outcome. The first
// row lacks both spot and apps, and the spot is reported because it is checked first.
test.each<[string, Partial<Place>, boolean, string]>([
  ['without a spot', { spot: undefined, apps: 0 }, true, 'noSpot'],
  ['without apps', { apps: 0 }, true, 'noApps'],
  ['when location is refused', {}, false, 'denied'],
])('a place stays off %s', async (_, fields, allowed, outcome) => {
  await start({ ...gym, ...fields });
  phone.allowed.foreground = phone.answers.foreground = allowed;
  render(<LocationAskHost />, { wrapper: SafeArea });
  // Not awaited yet: when location is refused, it can't finish until the explanation has been
  // answered.
  const turning = store.setEnabled('gym', true);
  if (!allowed) fireEvent.click(await screen.findByRole('button', { name: 'Continue' }));
  expect(await turning).toBe(outcome);
  expect([place('gym')?.enabled, phone.circles]).toEqual([false, []]);
});

test('each of the system’s questions is explained first; a new place is kept though it can’t be on', async () => {
  await start();
  phone.allowed = { foreground: false, background: false };
  phone.answers.background = false;
  render(<LocationAskHost />, { wrapper: SafeArea });
  const adding = store.add(library);
  await screen.findByText('Notice when you arrive');
  // The explanation is on screen, but the system's own question hasn't been put yet.
  expect(phone.allowed.foreground).toBe(false);
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }));
  await screen.findByText('One more: Always');
  fireEvent.click(screen.getByRole('button', { name: 'Show the location prompt' }));
  expect(await adding).toBe('needsAlways');
  // The place is saved as off before it is turned on, so a refusal leaves it in the list. The gym
  // is kept with it, as the whole list is written.
  expect(kept()).toMatchObject([{ id: 'gym' }, { id: 'place-a', enabled: false }]);
});

test('a blocked place follows a new pick of apps at once, and is freed when it is deleted', async () => {
  await start(gym, { ...library, enabled: true });
  // Set by hand, as if the user had arrived before the test began.
  phone.blocked.add('place-a');
  const apply = vi.spyOn(blocker, 'applyPlaceBlock');
  expect(await store.pickApps('place-a')).toBe(2);
  expect(apply.mock.calls).toEqual([['place-a']]);
  await store.remove('place-a');
  // Removing the gym does nothing, so one place is left.
  await store.remove('gym');
  expect([phone.blocked.size, phone.circles, kept().length]).toEqual([0, [], 1]);
});

test('the single gym lock of before is taken over; what is no list counts as none', async () => {
  await start();
  keep('brovik.gymLock', { enabled: true, spot: spot(52) });
  await store.load();
  expect(place('gym')).toMatchObject({ name: 'Gym', enabled: true, spot: spot(52) });
  // A broken list still counts as a stored one, so the old gym record, which is on, isn't
  // consulted again and the gym comes back off.
  localStorage.setItem('brovik.places', '{"gym":');
  await store.load();
  expect(placeList.getState().places).toMatchObject([{ id: 'gym', enabled: false }]);
});

test('places that this phone can’t serve are not shown, and are kept through a save', async () => {
  const { applyPlaceBlock } = blocker;
  // Without this method the blocker counts as unable to serve places other than the gym. It is
  // shared by the tests, so it is put back even when this one fails.
  delete blocker.applyPlaceBlock;
  try {
    await start(gym, library);
    expect(placeList.getState().places.map(({ id }) => id)).toEqual(['gym']);
    await store.update('gym', { spot: spot(54) });
  } finally {
    blocker.applyPlaceBlock = applyPlaceBlock;
  }
  // The save wrote the shown gym and added the hidden library after it, unchanged.
  expect(kept()).toMatchObject([{ spot: spot(54) }, library]);
});

test('a search without the phone’s own map finds three addresses, the nearest first', async () => {
  phone.at = { latitude: 0, longitude: 4 };
  const hits = await store.search(' Main ');
  // The houses lie one, two and three degrees away, at about 69 miles a degree.
  expect(hits.map(({ name, spot: { label }, miles }) => [name, label, Math.round(miles ?? 0)])).toEqual([
    ['House 1', 'House 1, Main Street', 69],
    ['House 2', 'House 2, Main Street', 138],
    ['House 3', 'House 3, Main Street', 207],
  ]);
  // Without a position there is nothing to measure from, but the search still answers.
  phone.allowed.foreground = false;
  expect((await store.search('Main')).map(({ miles }) => miles)).toEqual([null, null, null]);
});

test('the next user of the phone has places of their own; the last one’s come back with their user', async () => {
  await start(gym, library);
  await store.setEnabled('gym', true);
  await carryTo(spot(52));
  useStore.setState({ userId: null });
  // Signing out frees what Ann's places block and leaves no circle watched, though her list stays
  // in storage.
  await vi.waitFor(() => expect([phone.blocked.size, phone.circles]).toEqual([0, []]));
  useStore.setState({ userId: 'ben' });
  await store.load();
  // Ben has nothing stored, so he gets the default gym, which has no spot.
  expect(placeList.getState().places).toEqual([expect.not.objectContaining({ spot: expect.anything() })]);
  useStore.setState({ userId: 'ann' });
  // Her circles are watched again from her stored list, before anything loads it into the store.
  await vi.waitFor(() => expect(phone.circles.map(({ id }) => id)).toEqual(['gym']));
  useStore.setState({ userId: null });
  await vi.waitFor(() => expect(phone.circles).toEqual([]));
  useStore.setState({ userId: 'ann' });
  await vi.waitFor(() => expect(phone.circles.map(({ id }) => id)).toEqual(['gym']));
  await store.load();
  expect(place('gym')).toMatchObject({ enabled: true, spot: spot(52) });
});

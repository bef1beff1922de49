import { makeQueue } from '@/api/queue';
import { AppBlocker } from '@/native/app-blocker';
import { geofences } from '@/native/geofences';
import { endCard } from '@/native/live-cards';
import { locationService } from '@/native/location';
import { createFor, sameUser, storedFor, storedTextFor, useStore } from '@/store';
import { parseJson, removeStored } from '@/store/device-storage';

import {
  arrivedKey,
  DEFAULT_GYM,
  GYM_ID,
  PLACE_RADIUS_M,
  PLACE_TASK,
  type Place,
  type PlaceSpot,
} from './place';

const placesRecord = storedTextFor('account', 'brovik.places');
/** From when the gym was the only place. */
const gymRecord = storedFor<{ enabled?: boolean; spot?: PlaceSpot }>('account', 'brovik.gymLock');
/** Whose circles this phone watches. */
const watchedFor = storedTextFor('device', 'brovik.placesWatchedFor');
const NOBODY = '-';

export const placesSupported = () =>
  AppBlocker.hasGymLock() && locationService !== null && geofences !== null;
export const customPlacesSupported = () => placesSupported() && AppBlocker.hasPlaceLock();

export type PlaceList = { places: Place[]; loaded: boolean };

export const placeList = createFor<PlaceList>('account', () => ({ places: [DEFAULT_GYM], loaded: false }));

/** Stored places that this phone's app blocker can't serve: not shown, but kept. */
let unserved: Place[] = [];

async function readPlaces(userId = useStore.getState().userId): Promise<Place[]> {
  const [stored, old] = await Promise.all([placesRecord.read(userId), gymRecord.read(userId)]);
  if (stored !== null) {
    const places = parseJson<Place[]>(stored);
    return Array.isArray(places) ? places.filter((place) => typeof place?.id === 'string') : [];
  }
  return [{ ...DEFAULT_GYM, enabled: old?.enabled === true, spot: old?.spot }];
}

async function read(): Promise<void> {
  const still = sameUser();
  const stored = await readPlaces();
  const gym = stored.find((place) => place.id === GYM_ID) ?? DEFAULT_GYM;
  const others = stored.filter((place) => place.id !== GYM_ID);
  const served = customPlacesSupported() ? others : [];
  unserved = customPlacesSupported() ? [] : others;
  const places = await Promise.all(
    [gym, ...served].map(async (place) => ({
      ...place,
      apps: await AppBlocker.getSelectionCount(place.id).catch(() => place.apps ?? 0),
    })),
  );
  if (!still()) return read();
  placeList.setState({ places, loaded: true });
}

let loading: Promise<void> | undefined;

/** Reads the places from the device. */
export function load(): Promise<void> {
  loading ??= read().finally(() => {
    loading = undefined;
  });
  return loading;
}

export const findPlace = (id: string) => placeList.getState().places.find((place) => place.id === id);

const inTurn = makeQueue();

type Change = {
  /** What the newest list becomes. */
  edit: (places: Place[]) => Place[];
  /** Whether the watched circles change with it, and whether the change stands only if they do. */
  circles?: 'try' | 'must';
};

/** Changes the list, one change after another. */
export function changePlaces({ edit, circles }: Change): Promise<void> {
  const still = sameUser();
  return inTurn(async () => {
    if (!placeList.getState().loaded) await load();
    if (!still()) return;
    const places = edit(placeList.getState().places);
    if (circles) {
      const watching = watchCircles(places);
      await (circles === 'must' ? watching : watching.catch(() => {}));
    }
    if (!still()) return;
    placeList.setState({ places });
    await placesRecord.write(JSON.stringify([...places, ...unserved]));
  });
}

export const withPlace = (places: Place[], id: string, change: Partial<Place>) =>
  places.map((place) => (place.id === id ? { ...place, ...change } : place));

async function watchCircles(places: Place[]) {
  const circles = places.flatMap(({ id, enabled, spot }) =>
    enabled && spot
      ? [{ id, latitude: spot.latitude, longitude: spot.longitude, radiusM: PLACE_RADIUS_M }]
      : [],
  );
  await geofences?.watch(PLACE_TASK, circles);
}

/** The user has left a place. */
export async function freePlace(placeId: string) {
  await AppBlocker.clearPlaceBlock(placeId);
  await removeStored(arrivedKey(placeId));
  await endCard('gym');
}

/**
 * The user may have taken back the leave to know the place at any time. No leaving would ever free a place's apps then,
 * so its lock is off.
 */
export async function followPermission(): Promise<void> {
  if (!placeList.getState().loaded) await load();
  const on = placeList.getState().places.filter(({ enabled }) => enabled);
  if (on.length === 0) return;
  const isAllowed = await locationService?.permission('background').catch(() => undefined);
  if (isAllowed?.granted !== false) return;
  await changePlaces({
    edit: (places) => places.map((place) => ({ ...place, enabled: false })),
    circles: 'try',
  });
  await Promise.all(on.map(({ id }) => freePlace(id).catch(() => {})));
}

/** The phone watches its user's places alone, and frees what those of the last user block. */
export const watchForUser = (userId: string | null, before: string | null): Promise<void> =>
  inTurn(async () => {
    const last = (await watchedFor.read()) ?? before;
    if (last === (userId ?? NOBODY)) return;
    await watchedFor.write(userId ?? NOBODY);
    // From before it was noted: the circles are of the places that this user finds here.
    if (last === null) return;
    const left = last === NOBODY ? [] : await readPlaces(last);
    await Promise.all(left.map(({ id }) => freePlace(id).catch(() => {})));
    await watchCircles(userId ? await readPlaces(userId) : []).catch(() => {});
  });

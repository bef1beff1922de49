import { create } from 'zustand';

import { makeQueue } from '@/api/queue';
import { AppBlocker } from '@/native/app-blocker';
import { geofences } from '@/native/geofences';
import { locationService } from '@/native/location';
import { readStored, readStoredJson, writeStoredJson } from '@/store/device-storage';

import { DEFAULT_GYM, GYM_ID, PLACE_RADIUS_M, PLACE_TASK, type Place, type PlaceSpot } from './place';

const PLACES = 'brovik.places';
/** From when the gym was the only place. */
const GYM_LOCK = 'brovik.gymLock';

export const placesSupported = () =>
  AppBlocker.hasGymLock() && locationService !== null && geofences !== null;
export const customPlacesSupported = () => placesSupported() && AppBlocker.hasPlaceLock();

export type PlaceList = { places: Place[]; loaded: boolean };

export const placeList = create<PlaceList>()(() => ({ places: [DEFAULT_GYM], loaded: false }));

/** Stored places that this phone's app blocker can't serve: not shown, but kept. */
let unserved: Place[] = [];

async function readPlaces(): Promise<Place[]> {
  if ((await readStored(PLACES)) !== null) {
    const stored = await readStoredJson<Place[]>(PLACES);
    return Array.isArray(stored) ? stored.filter((place) => typeof place?.id === 'string') : [];
  }
  const old = await readStoredJson<{ enabled?: boolean; spot?: PlaceSpot }>(GYM_LOCK);
  return [{ ...DEFAULT_GYM, enabled: old?.enabled === true, spot: old?.spot }];
}

async function read() {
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
export const changePlaces = ({ edit, circles }: Change): Promise<void> =>
  inTurn(async () => {
    if (!placeList.getState().loaded) await load();
    const places = edit(placeList.getState().places);
    if (circles) {
      const watching = watchCircles(places);
      await (circles === 'must' ? watching : watching.catch(() => {}));
    }
    placeList.setState({ places });
    await writeStoredJson(PLACES, [...places, ...unserved]);
  });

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

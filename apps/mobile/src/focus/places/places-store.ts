import { AppBlocker } from '@/native/app-blocker';
import { withActions } from '@/store';

import { search, useHere } from './find-places';
import { allowArrivals } from './location-permission';
import { GYM_ID, type Place, type PlaceOutcome } from './place';
import { refreshPlaceBlock } from './place-blocks';
import { changePlaces, findPlace, load, placeList, withPlace } from './place-list';

/** Lets the user pick the apps of a place, saved or not; answers how many it has then. */
async function pickApps(placeId: string): Promise<number> {
  const before = findPlace(placeId)?.apps ?? 0;
  const status = await AppBlocker.requestAuthorization().catch(() => 'denied');
  if (status !== 'approved') return before;
  const apps = await AppBlocker.presentAppPicker(placeId);
  await refreshPlaceBlock(placeId);
  if (findPlace(placeId)) await changePlaces({ edit: (places) => withPlace(places, placeId, { apps }) });
  return apps;
}

const update = (placeId: string, change: Partial<Pick<Place, 'spot' | 'name'>>): Promise<void> =>
  changePlaces({
    edit: (places) => withPlace(places, placeId, change),
    circles: change.spot && findPlace(placeId)?.enabled ? 'try' : undefined,
  });

/** Turning a place on only watches its circle: the block begins on arrival. */
async function setEnabled(placeId: string, on: boolean): Promise<PlaceOutcome> {
  const place = findPlace(placeId);
  if (!place) return 'noSpot';
  if (on) {
    if (!place.spot) return 'noSpot';
    if (!place.apps) return 'noApps';
    const allowed = await allowArrivals();
    if (allowed !== 'ok') return allowed;
  }
  // A place must always come off: without its circle no leaving would ever free its apps.
  await changePlaces({
    edit: (places) => withPlace(places, placeId, { enabled: on }),
    circles: on ? 'must' : 'try',
  });
  if (!on) await AppBlocker.clearPlaceBlock(placeId).catch(() => {});
  return 'ok';
}

/** Saves a new place, which stays saved when it can't be turned on. */
async function add(place: Omit<Place, 'enabled'>): Promise<PlaceOutcome> {
  await changePlaces({ edit: (places) => [...places, { ...place, enabled: false }] });
  return setEnabled(place.id, true);
}

async function remove(placeId: string): Promise<void> {
  if (placeId === GYM_ID) return;
  await changePlaces({ edit: (places) => places.filter(({ id }) => id !== placeId), circles: 'try' });
  await AppBlocker.clearPlaceBlock(placeId).catch(() => {});
}

/** The saved places and everything that changes them. They live on this phone alone. */
export const usePlaces = withActions(placeList, {
  load,
  useHere,
  search,
  pickApps,
  update,
  setEnabled,
  add,
  remove,
});

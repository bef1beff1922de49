/*
 * Finds the spot for a place, from where the phone is or from a text the user types. `useHere` may
 * ask for permission, while `search` only uses a position the phone may already give. The search
 * goes to the phone's own map search where there is one, and otherwise turns the text into
 * addresses. Both ways end in a labelled spot.
 */
import { type LocationService, locationService, type Point } from '@/native/location';
import { type FoundPlace, PlaceSearch } from '@/native/place-search';

import { allowHere } from './location-permission';
import type { PlaceSearchHit, PlaceSpot } from './place';
import { addressLabel, addressText, hitLabel, milesBetween, streetOf } from './place-labels';

const MAX_ADDRESSES = 3;

/** Where the phone is now; null without the service or the user's leave. */
export async function useHere(): Promise<PlaceSpot | null> {
  // Held in a constant so that the null check still counts for the calls after it.
  const service = locationService;
  if (!service || !(await allowHere(service))) return null;
  const { latitude, longitude } = await service.position('high');
  // A failed lookup costs only the label, which then reads "Where you are now". A failure to get
  // the position itself is passed on to the caller.
  const [address] = await service.addressesAt({ latitude, longitude }).catch(() => []);
  return { latitude, longitude, label: addressLabel(address, 'Where you are now') };
}

/** Places that fit the text, the nearest first where the phone may know its own position. */
export async function search(text: string): Promise<PlaceSearchHit[]> {
  const wanted = text.trim();
  if (!locationService || !wanted) return [];
  const near = await knownPosition(locationService);
  const found = PlaceSearch.available()
    ? await PlaceSearch.search(wanted, near).catch(() => [])
    : await findAddresses(locationService, wanted);
  const hits = found.map(({ name, address, latitude, longitude }) => ({
    name,
    address,
    spot: { latitude, longitude, label: hitLabel(name, address) },
    miles: near && milesBetween(near, { latitude, longitude }),
  }));
  // Without a known position `miles` is null for every hit, and the order of the search stays.
  return near ? hits.sort((a, b) => (a.miles ?? 0) - (b.miles ?? 0)) : hits;
}

/** Never asks for permission: a search is no reason to. */
async function knownPosition(service: LocationService): Promise<Point | null> {
  const { granted } = await service.permission('foreground').catch(() => ({ granted: false }));
  return granted ? service.lastPosition().catch(() => null) : null;
}

async function findAddresses(service: LocationService, text: string): Promise<FoundPlace[]> {
  const points = await service.pointsOf(text).catch(() => []);
  // Each point needs a lookup of its own, hence the limit.
  return Promise.all(
    points.slice(0, MAX_ADDRESSES).map(async ({ latitude, longitude }) => {
      // A point without an address is kept, and goes by the typed text.
      const [address = {}] = await service.addressesAt({ latitude, longitude }).catch(() => []);
      const name = address.name || streetOf(address) || text;
      return { name, address: addressText(address), latitude, longitude };
    }),
  );
}

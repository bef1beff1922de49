/// <reference path="./zipcodes.d.ts" />
import { storesNear } from '@brovik/shared';

/** Where an American zip code is, and which stores are there; nothing for a code that doesn't exist. */
export async function zipPlace(zip: string) {
  // Forty thousand places: read when somebody asks.
  const { default: codes } = await import('zipcodes');
  const place = codes.lookup(zip);
  if (place?.country !== 'US') return undefined;
  const { city, state } = place;
  return { zip, city, state, ...storesNear(state) };
}

/*
 * Turns addresses and search hits into short labels, and measures and words the distance between
 * two points. A label has at most two parts joined by ", ", and `shortLabel` relies on that
 * separator to get the first part back.
 */
import { fmtMiles } from '@brovik/shared';

import type { Address, Point } from '@/native/location';

import type { PlaceSpot } from './place';

const joined = (parts: (string | null | undefined)[], separator: string) =>
  parts.filter(Boolean).join(separator);

/**
 * Missing parts are dropped before the cut, so they don't use up one of the two places.
 */
const firstTwo = (parts: (string | null | undefined)[]) => joined(parts.filter(Boolean).slice(0, 2), ', ');

export const streetOf = ({ streetNumber, street }: Address) => joined([streetNumber, street], ' ');

/** A search result without the phone's own map search: a street and its city. */
export const addressText = (address: Address) => joined([streetOf(address), address.city], ', ');

export function addressLabel(address: Address | undefined, fallback: string): string {
  if (!address) return fallback;
  const street = streetOf(address);
  // Some addresses have the street as their name; dropping it leaves room for the city, as in "12
  // Main Street, Leeds".
  const name = address.name === street ? null : address.name;
  return firstTwo([name, street, address.city]) || fallback;
}

/**
 * The set drops a name that the address repeats: "Leeds" with "Leeds, England" gives "Leeds,
 * England".
 */
export const hitLabel = (name: string, address: string): string =>
  firstTwo([...new Set([name, ...address.split(', ')])]);

/** "Iron Works" of "Iron Works, 12 Main Street". */
export const shortLabel = ({ label }: Pick<PlaceSpot, 'label'>): string => label.split(', ', 1)[0] ?? label;

const EARTH_DIAMETER_M = 12_742_000;
const METRES_PER_MILE = 1609.344;

export function milesBetween(one: Point, other: Point): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const half = (a: number, b: number) => Math.sin(radians(b - a) / 2) ** 2;
  const haversine =
    half(one.latitude, other.latitude) +
    Math.cos(radians(one.latitude)) *
      Math.cos(radians(other.latitude)) *
      half(one.longitude, other.longitude);
  // Rounding can push the sum just above 1, for which `asin` gives NaN. The diameter already holds
  // the formula's factor of 2.
  return (EARTH_DIAMETER_M * Math.asin(Math.sqrt(Math.min(1, haversine)))) / METRES_PER_MILE;
}

export const milesLabel = (miles: number): string =>
  miles < 10 ? fmtMiles(Math.max(0.1, miles)) : `${Math.round(miles)} mi`;

/** Says which places block now, for the line under the mode. */
export function blockingLine(names: readonly string[]): string | null {
  const last = names.at(-1);
  if (last === undefined) return null;
  if (names.length === 1) return `${last} lock is on until you leave`;
  return `${names.slice(0, -1).join(', ')} and ${last} locks are on until you leave`;
}

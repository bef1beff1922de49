import type { Point } from '@/native/location';

export const GYM_ID = 'gym';
/** The one background task of all places; phones have it registered under this name. */
export const PLACE_TASK = 'brovik-gym-lock';
export const PLACE_RADIUS_M = 150;
/** Besides the gym. */
export const MAX_CUSTOM_PLACES = 10;

export type PlaceSpot = Point & { label: string };

/** A spot on the map where apps of its own are blocked. */
export type Place = {
  id: string;
  name: string;
  /** Its circle is watched. */
  enabled: boolean;
  /** How many apps and categories its selection holds; the selection itself stays in the app blocker. */
  apps: number;
  /** Only the gym can be without one. */
  spot?: PlaceSpot;
};

export type PlaceSearchHit = { name: string; address: string; spot: PlaceSpot; miles: number | null };

/** What came of turning a place on. "needsAlways": location is allowed only while the app is open. */
export type PlaceOutcome = 'ok' | 'noSpot' | 'noApps' | 'denied' | 'needsAlways';

export const DEFAULT_GYM: Place = { id: GYM_ID, name: 'Gym', enabled: false, apps: 0 };

export const newPlaceId = () => `place-${Date.now().toString(36)}`;

/** Where the device keeps since when the user is at a place. */
export const arrivedKey = (placeId: string) => `brovik.placeArrived.${placeId}`;

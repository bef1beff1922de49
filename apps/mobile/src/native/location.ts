/*
 * Puts expo-location behind a small interface of plain points, addresses and permissions. The
 * package is loaded once, when this module is first imported; if that throws, the exported service
 * is null, so callers must check it before each use. Failures of single calls are not caught here
 * and reach the caller.
 */
import type * as ExpoLocation from 'expo-location';

export type Point = { latitude: number; longitude: number };
export type Address = Partial<Record<'name' | 'streetNumber' | 'street' | 'city', string | null>>;
/** While the app is open, or at any time. */
export type LocationScope = 'foreground' | 'background';
export type LocationPermission = { granted: boolean; canAskAgain: boolean };

export type LocationService = {
  permission(scope: LocationScope): Promise<LocationPermission>;
  /** Opens the system's own question. */
  requestPermission(scope: LocationScope): Promise<LocationPermission>;
  position(accuracy: 'high' | 'balanced'): Promise<Point>;
  lastPosition(maxAgeMs?: number): Promise<Point | null>;
  pointsOf(address: string): Promise<Point[]>;
  addressesAt(point: Point): Promise<Address[]>;
};

function createService(location: typeof ExpoLocation): LocationService {
  return {
    permission: (scope) =>
      scope === 'foreground'
        ? location.getForegroundPermissionsAsync()
        : location.getBackgroundPermissionsAsync(),
    requestPermission: (scope) =>
      scope === 'foreground'
        ? location.requestForegroundPermissionsAsync()
        : location.requestBackgroundPermissionsAsync(),
    async position(accuracy) {
      const level = accuracy === 'high' ? location.Accuracy.High : location.Accuracy.Balanced;
      return (await location.getCurrentPositionAsync({ accuracy: level })).coords;
    },
    async lastPosition(maxAge) {
      // Null when the system has no last position, or none within `maxAge` milliseconds; without a
      // `maxAge` its age doesn't matter.
      return (await location.getLastKnownPositionAsync({ maxAge }))?.coords ?? null;
    },
    pointsOf: (address) => location.geocodeAsync(address),
    addressesAt: (point) => location.reverseGeocodeAsync(point),
  };
}

function load(): LocationService | null {
  try {
    // Required inside the `try` because a static import that throws would take this whole module
    // down with it. The import at the top is of types only and leaves nothing at run time.
    return createService(require('expo-location') as typeof ExpoLocation);
  } catch {
    return null;
  }
}

/** Where the phone is, and what stands there; null in a build without the service. */
export const locationService = load();

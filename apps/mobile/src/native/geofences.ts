import type * as ExpoLocation from 'expo-location';
import type * as ExpoTaskManager from 'expo-task-manager';

import type { Point } from './location';

export type Circle = Point & { id: string; radiusM: number };
export type CircleEvent = { entered: boolean; circleId?: string };

export type Geofences = {
  /** Says what happens at a circle's edge. Called as the app's code loads: an event may start the app for it. */
  define(task: string, onEvent: (event: CircleEvent) => Promise<void>): void;
  /** Watches these circles in place of the task's earlier ones. */
  watch(task: string, circles: Circle[]): Promise<void>;
};

type RegionEvent = {
  eventType: ExpoLocation.GeofencingEventType;
  region?: ExpoLocation.LocationRegion;
};

function createGeofences(location: typeof ExpoLocation, tasks: typeof ExpoTaskManager): Geofences {
  return {
    define(task, onEvent) {
      tasks.defineTask<RegionEvent>(task, async ({ data, error }) => {
        if (error) return;
        const entered = data.eventType === location.GeofencingEventType.Enter;
        await onEvent({ entered, circleId: data.region?.identifier });
      });
    },
    async watch(task, circles) {
      if (circles.length > 0) {
        const regions = circles.map(({ id, radiusM, latitude, longitude }) => ({
          identifier: id,
          latitude,
          longitude,
          radius: radiusM,
          notifyOnEnter: true,
          notifyOnExit: true,
        }));
        await location.startGeofencingAsync(task, regions);
        return;
      }
      // Android lets only who may know the place stop its own watch, which would go on once that is allowed again.
      const isWatching = await tasks.isTaskRegisteredAsync(task).catch(() => false);
      if (isWatching) await tasks.unregisterTaskAsync(task).catch(() => {});
    },
  };
}

function load(): Geofences | null {
  try {
    return createGeofences(
      require('expo-location') as typeof ExpoLocation,
      require('expo-task-manager') as typeof ExpoTaskManager,
    );
  } catch {
    return null;
  }
}

/** The phone's watch over circles on the map; null in a build without it. */
export const geofences = load();

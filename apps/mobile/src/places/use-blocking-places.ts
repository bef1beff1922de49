/*
 * Keeps the names of the enabled places that are blocking right now. It starts loading the place
 * list if that hasn't happened, then asks about each place, and asks again when the list changes
 * or the app comes back to the foreground.
 */
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { isPlaceBlocking } from './place-blocks';
import { load, placeList, placesSupported } from './place-list';

/** The names of the places whose apps are blocked now. */
export function useBlockingPlaces(): string[] {
  const { places, loaded } = placeList();
  const [names, setNames] = useState<string[]>([]);

  useEffect(() => {
    if (!placesSupported()) return;
    if (!loaded) {
      void load();
      return;
    }
    // A check can finish after its effect was cleaned up; its answer belongs to an older list then
    // and is dropped.
    let wanted = true;
    const check = async () => {
      const watched = places.filter(({ enabled, spot }) => enabled && spot);
      const blocking = await Promise.all(watched.map(({ id }) => isPlaceBlocking(id)));
      // `Promise.all` keeps the order, so an answer's index is its place's index in `watched`.
      if (wanted) setNames(watched.filter((_, index) => blocking[index]).map(({ name }) => name));
    };
    void check();
    const foreground = AppState.addEventListener('change', (state) => {
      if (state === 'active') void check();
    });
    return () => {
      wanted = false;
      foreground.remove();
    };
  }, [places, loaded]);

  return names;
}

/*
 * Asks the app blocker's state for the places that are on and have a spot, and gives the names of
 * those that block now. It asks when the list changes and when the app returns to the foreground,
 * since an arrival in the background doesn't touch the list.
 */
import { useEffect, useState } from 'react';

import { onForeground } from '@/native/on-foreground';

import { isPlaceBlocking } from './place-blocks';
import { load, placeList, placesSupported } from './place-list';

/** The names of the places whose apps are blocked now. */
export function useBlockingPlaces(): string[] {
  const { places, loaded } = placeList();
  const [names, setNames] = useState<string[]>([]);

  useEffect(() => {
    if (!placesSupported()) return;
    // Loading sets `loaded`, which runs this effect again to do the check.
    if (!loaded) {
      void load();
      return;
    }
    // Turns false when the list changes or the component goes, so a late answer can't overwrite
    // newer names.
    let wanted = true;
    const check = async () => {
      const watched = places.filter(({ enabled, spot }) => enabled && spot);
      const blocking = await Promise.all(watched.map(({ id }) => isPlaceBlocking(id)));
      // `blocking` is in the order of `watched`, so the index pairs an answer with its place.
      if (wanted) setNames(watched.filter((_, index) => blocking[index]).map(({ name }) => name));
    };
    void check();
    const stop = onForeground(check);
    return () => {
      wanted = false;
      stop();
    };
  }, [places, loaded]);

  return names;
}

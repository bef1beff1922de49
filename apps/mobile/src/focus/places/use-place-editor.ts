import { useEffect, useRef, useState } from 'react';

import { haptic, showAlert } from '@/ui';

import { turnPlace } from './explain-turn-on';
import { GYM_ID, newPlaceId, type Place, type PlaceSpot } from './place';
import { shortLabel } from './place-labels';
import { usePlaces } from './places-store';

/** Finding the current position, turning on or off, saving a new place. */
type Task = 'here' | 'switch' | 'save';

const blankPlace = (): Place => ({ id: newPlaceId(), name: '', enabled: false, apps: 0 });

export type PlaceEditor = ReturnType<typeof usePlaceEditor>;

/** Edits a saved place at once, and a new one until it is saved. An id that no place has makes a new one. */
export function usePlaceEditor(id: string) {
  const store = usePlaces();
  const { loaded, load } = store;
  const [draft, setDraft] = useState(blankPlace);
  const [typedName, setTypedName] = useState<string>();
  const hasTyped = useRef(false);
  const [busy, setBusy] = useState<Task | null>(null);

  useEffect(() => {
    if (!loaded) void load();
  }, [loaded, load]);

  const stored = store.places.find((place) => place.id === id);
  const place = stored ?? draft;
  const gym = place.id === GYM_ID;
  const changeDraft = (change: Partial<Place>) => setDraft((now) => ({ ...now, ...change }));

  const during = async <T>(task: Task, run: () => Promise<T>) => {
    setBusy(task);
    try {
      return await run();
    } finally {
      setBusy(null);
    }
  };

  const pickSpot = async (spot: PlaceSpot) => {
    haptic.success();
    if (stored) await store.update(place.id, { spot });
    else changeDraft({ spot, ...(!hasTyped.current && { name: shortLabel(spot) }) });
  };

  return {
    place,
    saved: stored !== undefined,
    gym,
    loaded,
    busy,
    nameValue: typedName ?? place.name,

    pickSpot,
    useHere: () =>
      during('here', async () => {
        // A position that can't be read leaves the place as it was.
        const spot = await store.useHere().catch(() => undefined);
        if (spot) await pickSpot(spot);
        if (spot !== null) return;
        haptic.warning();
        showAlert("Couldn't find where you are", 'Allow location for Brovik, then try again.');
      }),
    async pickApps() {
      const apps = await store.pickApps(place.id).catch(() => place.apps);
      if (!stored) changeDraft({ apps });
    },
    rename(text: string) {
      hasTyped.current = true;
      setTypedName(text);
      if (!stored) changeDraft({ name: text });
    },
    async commitName() {
      const name = typedName?.trim();
      if (stored && name) await store.update(place.id, { name });
      setTypedName(undefined);
    },
    setEnabled: (on: boolean) =>
      during('switch', () => turnPlace(gym, on, () => store.setEnabled(place.id, on))),
    saveNew: () =>
      during('save', () => {
        const { spot, apps, name } = place;
        return turnPlace(false, true, () => store.add({ id: place.id, name: name.trim(), spot, apps }));
      }),
    remove() {
      // Stays in sight while the page closes behind it.
      setDraft(place);
      return store.remove(place.id);
    },
  };
}

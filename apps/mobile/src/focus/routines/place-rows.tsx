/*
 * Lists the places as rows with a toggle, and loads them from their store if that has not happened
 * yet. A toggle goes through `turn`, which either opens the place's own screen or passes the
 * change on to `turnPlace`; tapping the row opens that screen as well.
 */
import { counted } from '@brovik/shared';
import { router } from 'expo-router';
import { useEffect } from 'react';

import { turnPlace } from '@/focus/places/explain-turn-on';
import { GYM_ID, type Place } from '@/focus/places/place';
import { shortLabel } from '@/focus/places/place-labels';
import { placesSupported } from '@/focus/places/place-list';
import { usePlaces } from '@/focus/places/places-store';
import { Group, Row } from '@/ui';

const openPlace = (id: string) => router.push({ pathname: '/lock/place/[id]', params: { id } });

/** The places that block apps, where the phone can tell that it is there. */
export function PlaceRows() {
  const { places, loaded, load } = usePlaces();
  const isSupported = placesSupported();
  // Hooks have to run before the early return below, so the effect checks for support itself.
  useEffect(() => {
    if (isSupported && !loaded) void load();
  }, [isSupported, loaded, load]);
  if (!isSupported) return null;
  return (
    <Group header="Places">
      {places.map((place) => (
        <Row
          key={place.id}
          icon={place.id === GYM_ID ? 'dumbbell' : 'map'}
          label={place.name}
          sub={
            place.spot
              ? `${shortLabel(place.spot)} · ${counted(place.apps, 'app')}`
              : 'Turn on to set where your gym is'
          }
          toggle={{ value: place.enabled, onChange: (on) => void turn(place, on) }}
          onPress={() => openPlace(place.id)}
        />
      ))}
    </Group>
  );
}

async function turn({ id, spot, apps }: Place, on: boolean) {
  // Turning on needs a spot and at least one app. With either lacking, the place's screen opens
  // and the store keeps its value. Turning off skips this check.
  if (on && !(spot && apps)) return openPlace(id);
  await turnPlace(id === GYM_ID, on, () => usePlaces.getState().setEnabled(id, on));
}

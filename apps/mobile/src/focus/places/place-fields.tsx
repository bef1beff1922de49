/*
 * Draws the parts of a place's page: its fields, its search, its switch and the note on privacy.
 * Apart from the search text the state belongs to the `PlaceEditor` passed in, so these parts show
 * its `place` and call its methods. `busy` names the step under way, and only the row of that step
 * shows a spinner and stops taking presses. A gym differs in its wording and has no name field.
 */
import { dotted } from '@brovik/shared';
import { ActivityIndicator, Keyboard, StyleSheet } from 'react-native';

import { LOCATION_NOTE } from '@/location/explainer-words';
import { Field, Group, light, Row, T, TextRow } from '@/ui';

import { PLACE_RADIUS_M, type PlaceSearchHit } from './place';
import { milesLabel, shortLabel } from './place-labels';
import type { PlaceEditor } from './use-place-editor';
import { usePlaceSearch } from './use-place-search';

/**
 * In characters; the input takes no more than this.
 */
const MAX_NAME = 24;

const Busy = () => <ActivityIndicator size={20} color={light.text2} />;

/** Where a place is, what it is called and which apps it blocks. */
export function PlaceFields({ editor }: { editor: PlaceEditor }) {
  // `place.spot` may be missing. The row with the address then stays out, and the one below offers
  // to use the current position instead of moving the place there.
  const { place, gym, busy } = editor;
  return (
    <>
      <Group header={gym ? 'Your gym' : 'Place'}>
        {place.spot && (
          <Row icon="map" label={place.spot.label} sub={`Within ${PLACE_RADIUS_M} m of this spot`} />
        )}
        <Row
          icon="map"
          label={place.spot ? 'Move it to where I am now' : 'Use where I am now'}
          sub={!place.spot && (gym ? "If you're at your gym" : "If you're there now")}
          trail={busy === 'here' && <Busy />}
          onPress={busy === 'here' ? undefined : editor.useHere}
        />
      </Group>
      <Search editor={editor} />
      {!gym && (
        <Group header="Name">
          <TextRow
            value={editor.nameValue}
            onChangeText={editor.rename}
            onBlur={editor.commitName}
            submitBehavior="blurAndSubmit"
            placeholder="Office, school, library"
            aria-label="Name"
            maxLength={MAX_NAME}
            returnKeyType="done"
          />
        </Group>
      )}
      <Group header="Apps to block there">
        <Row
          icon="verav"
          label={appsLabel(place.apps)}
          sub="Its own list, separate from your modes"
          onPress={editor.pickApps}
        />
      </Group>
    </>
  );
}

/**
 * The number covers apps and categories together, so the wording names both: 1 gives "1 app or
 * category", 3 gives "3 apps and categories".
 */
const appsLabel = (apps: number) =>
  apps === 0 ? 'Pick apps' : apps === 1 ? '1 app or category' : `${apps} apps and categories`;

function Search({ editor: { gym, pickSpot } }: { editor: PlaceEditor }) {
  const { text, setText, hits, pending, foundNothing } = usePlaceSearch();
  // Picking a hit puts the keyboard away and empties the field before the spot is handed to the
  // editor, whose work isn't waited for.
  const pick = ({ spot }: PlaceSearchHit) => {
    Keyboard.dismiss();
    setText('');
    void pickSpot(spot);
  };
  // Hits are keyed by position and name together, as two places in one building can share their
  // coordinates. The distance is left out where `miles` is null, which is when the phone's
  // position wasn't known to the search.
  return (
    <>
      <Field
        icon="search"
        busy={pending}
        value={text}
        onChangeText={setText}
        placeholder={gym ? 'Or search for your gym' : 'Or search for the place'}
        aria-label={gym ? 'Search for your gym' : 'Search for the place'}
        autoCorrect={false}
        returnKeyType="search"
      />
      {hits.length > 0 && (
        <Group>
          {hits.map((hit) => (
            <Row
              key={`${hit.spot.latitude},${hit.spot.longitude},${hit.name}`}
              icon="map"
              label={<T numberOfLines={1}>{hit.name}</T>}
              sub={dotted(hit.address, hit.miles !== null && milesLabel(hit.miles))}
              chevron={false}
              onPress={() => pick(hit)}
            />
          ))}
        </Group>
      )}
      {foundNothing && (
        <T v="cap" muted style={styles.note}>
          Nothing found. Try its street address.
        </T>
      )}
    </>
  );
}

/** The place's own lock. */
export function PlaceSwitch({ editor }: { editor: PlaceEditor }) {
  const { place, busy, setEnabled } = editor;
  // Uses the first part of the label alone: a spot labelled "Iron Works, 12 Main Street" gives "On
  // · Iron Works".
  const where = place.spot ? `On · ${shortLabel(place.spot)}` : 'On';
  // While the switch is being turned, a spinner takes the place of the toggle, so it can't be
  // pressed again before the first turn is done.
  const isBusy = busy === 'switch';
  return (
    <Group>
      <Row
        icon="lock"
        label={`${place.name} lock`}
        sub={place.enabled ? where : 'Off'}
        trail={isBusy && <Busy />}
        toggle={isBusy ? undefined : { value: place.enabled, onChange: setEnabled }}
      />
    </Group>
  );
}

export const PlacePrivacy = () => (
  <T v="cap" muted style={styles.note}>
    {LOCATION_NOTE}
  </T>
);

const styles = StyleSheet.create({
  note: { paddingHorizontal: 16 },
});

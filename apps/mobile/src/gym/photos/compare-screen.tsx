/*
 * Compares two photographed workouts: their cover photos next to each other, then the change in a
 * shared lift, in body weight and in time. The route carries the two ids, the photo list gives the
 * entries, and the workouts and body weights are looked up from those. Each source loads on its
 * own, so rows appear or fill in as their data arrives.
 */
import { counted, EXERCISE_BY_ID, type GymWorkout } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useScans } from '@/gym/body/scan-store';
import { weightOn } from '@/gym/body/scan-weights';
import { useGymData, useGymLoad, useLifts } from '@/gym/data';
import { liftIcon } from '@/gym/exercises/lift-icon';
import { shortDate } from '@/gym/session';
import { frameShape, PhotoTag, usePhotoShapes } from '@/photos';
import { fmtMass, wholeMass } from '@/store/mass';
import { useFeatures } from '@/store/settings';
import { useMassUnit, useUnitFor } from '@/store/units';
import { Empty, Group, light, Page, Photo, Row, Skeleton, T } from '@/ui';

import { gapText, sharedLift } from './compare';
import { useLiftPhotoList, useShotUris } from './lift-photo-hooks';
import type { LiftPhotoEntry } from './lift-photo-store';

/** Two photographed days side by side, `a` the older one, and what changed between them. */
export function LiftCompareScreen() {
  // A missing parameter becomes '', which leads to the same message as an id whose photos are
  // gone.
  const { a = '', b = '' } = useLocalSearchParams<{ a: string; b: string }>();
  const { photos, loaded } = useLiftPhotoList();
  // `Changes` looks for both workouts among the gym data, so its loading is started here, while
  // the photos may still be on their way.
  useGymLoad();
  const [before, after] = [photos[a], photos[b]];
  // An absent entry counts as removed only once the photo list has loaded; until then a skeleton
  // is shown.
  return (
    <Page title="Compare">
      {before && after ? (
        <>
          <Covers entries={[before, after]} />
          <Changes before={before} after={after} />
        </>
      ) : loaded ? (
        <Empty icon="camera" title="These photos aren't here" sub="They may have been removed." />
      ) : (
        <Skeleton height={240} />
      )}
    </Page>
  );
}

/** Each frame has its photo's shape and its share of the row, so that both are equally high. */
function Covers({ entries }: { entries: readonly LiftPhotoEntry[] }) {
  // Only the first photo of each day is compared.
  const covers = entries.flatMap(({ shots }) => shots.slice(0, 1));
  const uriOf = useShotUris(covers);
  // A photo reports its ratio through `onRatio`, and `learn` files it under the photo's id, from
  // which the frame gets its shape.
  const { shapes, learn } = usePhotoShapes(covers.map(({ id }) => id));
  return (
    <View style={styles.covers}>
      {covers.map((cover, place) => {
        // The shape is both the flex share and the width divided by the height. Shapes of 0.75 and
        // 1.5 get one and two thirds of the free width, and each width divided by its shape gives
        // the same height.
        const shape = frameShape([shapes[place]]);
        const day = shortDate(entries[place]?.date ?? '');
        return (
          <View key={cover.id} style={[styles.frame, { flex: shape, aspectRatio: shape }]}>
            <Photo
              source={{ uri: uriOf(cover) }}
              fit="contain"
              label={`Lift photo, ${day}`}
              onRatio={learn(cover.id)}
              style={styles.photo}
            />
            <PhotoTag label={day} style={styles.day} />
          </View>
        );
      })}
    </View>
  );
}

/**
 * Two workouts with the same title are named once, as in "Push, both days".
 */
const titles = (before: GymWorkout, after: GymWorkout) =>
  before.title === after.title ? `${after.title}, both days` : `${before.title} and ${after.title}`;

function Changes({ before, after }: { before: LiftPhotoEntry; after: LiftPhotoEntry }) {
  const lifts = useLifts();
  const loaded = useGymData((gym) => gym.loaded);
  const { features } = useFeatures();
  const unit = useMassUnit();
  const unitFor = useUnitFor();
  const { weights, refreshWeights } = useScans();
  // Body weights are fetched again when the rows first appear; the screen doesn't wait for them.
  useEffect(() => {
    void refreshWeights();
  }, [refreshWeights]);

  // Either workout may not be found, as before the gym data has loaded, and then the row for the
  // lift is left out.
  const [first, second] = [before, after].map(({ workoutId }) => lifts.find(({ id }) => id === workoutId));
  const lift = first && second && sharedLift(first, second);
  // A lift can have a unit of its own, while body weight stays in the general one.
  const liftUnit = lift ? unitFor(lift.name, lift.key) : unit;
  // Both days need a weight; with only one of them known the row shows a dash.
  const [from, to] = [weightOn(weights, before.date), weightOn(weights, after.date)];
  // Both ends are left out: between the 1st and the 14th, workouts on the 1st, 5th, 9th and 14th
  // count as 2. The number is shown only once the workouts have loaded, as an empty list would
  // read as none.
  const between = lifts.filter(({ date }) => date > before.date && date < after.date).length;
  return (
    <Group>
      {lift && (
        <Row
          icon={liftIcon(EXERCISE_BY_ID.get(lift.key))}
          label={lift.name}
          sub={titles(first, second)}
          value={`${fmtMass(lift.beforeLb, liftUnit)} → ${fmtMass(lift.afterLb, liftUnit)} ${liftUnit}`}
        />
      )}
      {features.weight && (
        <Row
          icon="weight"
          label="Weight"
          sub="From your Food log"
          value={from && to ? `${wholeMass(from, unit)} → ${wholeMass(to, unit)} ${unit}` : '—'}
        />
      )}
      <Row
        icon="calendar"
        label="Between them"
        value={
          <T v="sub" muted num>
            {gapText(before.date, after.date) + (loaded ? ` · ${counted(between, 'workout')}` : '')}
          </T>
        }
      />
    </Group>
  );
}

const styles = StyleSheet.create({
  covers: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  frame: { borderRadius: 14, borderCurve: 'continuous', overflow: 'hidden', backgroundColor: light.chipOn },
  photo: { width: '100%', height: '100%' },
  day: { top: 8, left: 8 },
});

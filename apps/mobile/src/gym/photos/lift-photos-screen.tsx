/*
 * Shows the photographed workouts as tiles grouped by month, newest first, and leads to a
 * workout's summary or to a comparison of two. One sorted list feeds the months, the line on top
 * and the order of the compared days. Whether a press opens or picks depends on `picked`:
 * undefined is plain browsing, while an array, even an empty one, means picking. Months are drawn
 * a few at a time as the end of the list comes near.
 */
import { toggled } from '@brovik/shared';
import { router } from 'expo-router';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { gymHref } from '@/gym/gym-href';
import { shortDate } from '@/gym/session';
import { THIS_DEVICE } from '@/native/this-device';
import { PhotoTag } from '@/photos';
import { BrovikIcon, Empty, ListEnd, light, Page, Photo, Press, Skeleton, T, useToday } from '@/ui';

import { galleryLine, newestFirst, photoCount, photoMonths } from './gallery';
import { useLiftPhotoList, useShotUris } from './lift-photo-hooks';
import type { LiftPhotoEntry } from './lift-photo-store';

/** So many months are drawn at once. */
const BIT = 2;

/** The photographed workouts, by month. Two of them can be picked to look at side by side. */
export function LiftPhotosScreen() {
  const { photos, loaded } = useLiftPhotoList();
  const today = useToday();
  /** The ids of the picked workouts; nothing outside picking. */
  const [picked, setPicked] = useState<string[]>();
  // The order matters beyond the grid: `galleryLine` takes the oldest day from the end, and
  // `press` tells the later workout from the earlier by it.
  const entries = useMemo(() => newestFirst(Object.values(photos)), [photos]);
  // Counts months, not workouts. With 5 months it goes 2, 4, 6; `slice` stops at the end, and 6 is
  // no longer below 5, so the list's end marker goes away.
  const [drawn, setDrawn] = useState(BIT);
  const months = useMemo(() => photoMonths(entries, today), [entries, today]);

  if (!loaded)
    return (
      <Page title="Lift photos">
        <Skeleton height={240} />
      </Page>
    );
  if (entries.length === 0)
    return (
      <Page title="Lift photos">
        <Empty
          icon="camera"
          title={`No lift photos on ${THIS_DEVICE}`}
          sub="Add some on Workout complete when you finish a workout. Only you see them here."
        />
      </Page>
    );

  // Outside picking a press opens the workout. While picking it toggles, so pressing a picked tile
  // again takes it back, and the second pick opens the comparison without a further button.
  const press = (id: string) => {
    if (!picked) return router.push(gymHref('/gym/summary', { id }));
    const next = toggled(picked, id);
    if (next.length < 2) return setPicked(next);
    // Ends the picking before leaving, so that the user comes back to plain tiles.
    setPicked(undefined);
    // Filters the sorted entries rather than using the order of the presses. With 7 and 9 March
    // picked either way round, `b` is the 9th and `a` the 7th.
    const [b = '', a = ''] = entries.map((entry) => entry.workoutId).filter((each) => next.includes(each));
    router.push(gymHref('/gym/lift-compare', { a, b }));
  };
  // Comparing needs two workouts, so the button is absent with one. The key on `ListEnd` makes
  // React mount a new one after each step instead of keeping the one that has already reported.
  return (
    <Page
      title="Lift photos"
      right={
        entries.length > 1
          ? picked
            ? { label: 'Cancel', onPress: () => setPicked(undefined) }
            : { label: 'Compare', bold: true, onPress: () => setPicked([]) }
          : undefined
      }
    >
      <T v="cap" muted aria-live="polite">
        {picked ? `Pick two days to compare${picked.length > 0 ? ': one more' : ''}.` : galleryLine(entries)}
      </T>
      {months.slice(0, drawn).map((month) => (
        <View key={month.title} style={styles.month}>
          <View style={styles.head}>
            <T v="h3" role="heading" aria-level={2} style={styles.title}>
              {month.title}
            </T>
            <T v="cap" muted num>
              {photoCount(month.items)}
            </T>
          </View>
          <View style={styles.grid}>
            {month.items.map((entry) => (
              <Tile
                key={entry.workoutId}
                entry={entry}
                picked={picked?.includes(entry.workoutId)}
                onPress={() => press(entry.workoutId)}
              />
            ))}
          </View>
        </View>
      ))}
      {drawn < months.length && <ListEnd key={drawn} onNear={() => setDrawn(drawn + BIT)} />}
    </Page>
  );
}

interface TileProps {
  entry: LiftPhotoEntry;
  /** Absent outside picking. */
  picked?: boolean;
  onPress: () => void;
}

/**
 * While picking, the tile acts as a checkbox, and its mark takes the corner where the number of
 * photos otherwise stands.
 */
function Tile({ entry: { shots, date }, picked, onPress }: TileProps) {
  const [cover] = shots;
  // Reads just the cover, however many photos the workout has. The new array on each render does
  // no harm: the hook's effect depends on the joined names, not on the array.
  const uriOf = useShotUris(shots.slice(0, 1));
  // False means not picked yet, undefined that nobody is picking, so a plain truth test would lose
  // the empty checkbox.
  const picking = picked !== undefined;
  const day = shortDate(date);
  const several = shots.length > 1;
  return (
    <Press
      {...(picking && { role: 'checkbox', 'aria-checked': picked })}
      feedback={picking ? 'tick' : 'light'}
      aria-label={`Lift photo${several ? `s, ${shots.length}` : ''}, ${day}`}
      onPress={onPress}
      style={[styles.tile, picked && styles.picked]}
      pressedStyle={styles.pressed}
    >
      <Photo source={{ uri: cover ? uriOf(cover) : '' }} style={styles.photo} />
      <PhotoTag label={day} style={styles.day} />
      {picking ? (
        <View style={[styles.mark, picked && styles.marked]}>
          {picked && <BrovikIcon name="check" size={14} color={light.onAccent} />}
        </View>
      ) : (
        several && (
          <View style={styles.count}>
            <BrovikIcon name="image" size={12} color={light.onAccent} />
            <T num style={styles.countText}>
              {shots.length}
            </T>
          </View>
        )
      )}
    </Press>
  );
}

/**
 * Three tiles of 32.4% and two gaps of 1.4% make exactly 100%. Widening either one would push the
 * third tile onto the next row.
 */
const styles = StyleSheet.create({
  month: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'baseline' },
  title: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '1.4%', rowGap: 6 },
  tile: {
    width: '32.4%',
    aspectRatio: 0.75,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.fill,
  },
  picked: { boxShadow: `0 0 0 3px ${light.accent}` },
  pressed: { transform: [{ scale: 0.97 }] },
  photo: { width: '100%', height: '100%', borderRadius: 12 },
  day: { left: 6, bottom: 6 },
  mark: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: light.onAccent,
    backgroundColor: 'rgba(0,0,0,0.25)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  marked: { backgroundColor: light.accent },
  count: {
    position: 'absolute',
    top: 6,
    right: 6,
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 7,
    borderRadius: 11,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  countText: { color: light.onAccent, fontSize: 12, lineHeight: 16, fontWeight: '700' },
});

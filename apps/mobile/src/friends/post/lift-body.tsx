/*
 * Picks what stands for a workout in a post. `LiftBody` hands `LiftPhotos` a fallback, the muscle
 * card or plain figures, which is drawn only when there are no photos. With photos, the strip
 * draws the figures itself, so they don't show twice. The line of top sets goes either into the
 * strip or below the plain figures.
 */
import { type FeedItem, type FeedPost, minutesLabel, nounFor } from '@brovik/shared';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { postedElsewhere } from '@/gym/photos';
import { wholeMass } from '@/store/mass';
import { useMassUnit, useUnitFor } from '@/store/units';
import { MONO, T } from '@/ui';

import { commas } from '../feed/labels';
import { summaryNum } from '../feed/post-summary';
import { topLine } from '../feed/post-texts';
import { InlineStats } from './inline-stats';
import { LiftPhotoStrip } from './lift-photo-strip';
import { hasMuscleCard, MuscleCard } from './muscle-card';
import { useOwnLiftPhotos } from './own-lift-photos';

/** A workout: its photos, else what it trained, else its figures. */
export const LiftBody = ({ item }: { item: FeedItem }) => (
  <LiftPhotos item={item}>
    {hasMuscleCard(item.post) ? <MuscleCard post={item.post} /> : <LiftFigures post={item.post} />}
  </LiftPhotos>
);

/**
 * Calls a hook, so components must call this on every render, before any early return.
 */
const useTopSets = (post: FeedPost) => topLine(post, useUnitFor());

/** The photos of a workout, which hold its figures; one without shows `children`. */
export function LiftPhotos({ item, children }: { item: FeedItem; children: ReactNode }) {
  const { post } = item;
  const own = useOwnLiftPhotos(item);
  const top = useTopSets(post);
  // The order here is the order of the pages: photos posted elsewhere first, then the user's own.
  const pages = [...postedElsewhere(post), ...own];
  return pages.length > 0 ? <LiftPhotoStrip post={post} top={top} pages={pages} /> : children;
}

function LiftFigures({ post }: { post: FeedPost }) {
  const unit = useMassUnit();
  // An empty line is left out. `TopSetLine` splits by a capturing pattern, which puts the matches
  // at odd indexes: "Bench 225 × 5" gives "Bench ", "225 × 5" and "", and the middle part is drawn
  // as 225×5.
  const top = useTopSets(post);
  const minutes = summaryNum(post, 'durationMin');
  // A missing volume counts as 0 and is dropped, whereas 0 minutes still shows, as that is only
  // checked for being there.
  const volume = summaryNum(post, 'volumeLb') ?? 0;
  const sets = summaryNum(post, 'sets');
  return (
    <View style={styles.column}>
      <InlineStats
        items={[
          minutes !== undefined && { value: minutesLabel(minutes), label: 'time' },
          volume > 0 && { value: `${commas(wholeMass(volume, unit))} ${unit}`, label: 'volume' },
          !!sets && { value: String(sets), label: nounFor(sets, 'set') },
        ]}
      />
      {top && <TopSetLine text={top} />}
    </View>
  );
}

/** A line of sets, with each "225 × 5" set close. */
const TopSetLine = ({ text }: { text: string }) => (
  <T muted style={styles.line}>
    {text.split(/(\d+ ?× ?\d+)/).map((part, index) =>
      index % 2 === 1 ? (
        <T key={`${index} ${part}`} muted style={styles.mono}>
          {part.replaceAll(' ', '')}
        </T>
      ) : (
        part
      ),
    )}
  </T>
);

const styles = StyleSheet.create({
  column: { gap: 10 },
  line: { fontSize: 14, lineHeight: 20 },
  mono: { fontFamily: MONO, fontSize: 13, lineHeight: 20 },
});

import { type FeedItem, minutesLabel, nounFor } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { wholeMass } from '@/store/mass';
import { useMassUnit, useUnitFor } from '@/store/units';
import { MONO, T } from '@/ui';

import { commas } from '../feed/labels';
import { summaryNum, summaryStr } from '../feed/post-summary';
import { prLine } from '../feed/post-texts';
import { InlineStats } from './inline-stats';
import { LiftPhotoStrip, postedPhotos } from './lift-photo-strip';
import { hasMuscleCard, MuscleCard } from './muscle-card';
import { useOwnLiftPhotos } from './own-lift-photos';

/** A workout: its photos, else what it trained, else its figures. */
export function LiftBody({ item }: { item: FeedItem }) {
  const { post } = item;
  const own = useOwnLiftPhotos(item);
  const unit = useMassUnit();
  const unitFor = useUnitFor();
  const top = summaryStr(post, 'top') ?? prLine(post, unitFor);
  if (own.length > 0) return <LiftPhotoStrip post={post} top={top} pages={own} />;
  if (post.summary.photo === true) return <LiftPhotoStrip post={post} top={top} pages={postedPhotos(post)} />;
  if (hasMuscleCard(post)) return <MuscleCard post={post} />;

  const minutes = summaryNum(post, 'durationMin');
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

/*
 * Draws the card for a workout without photos, from the fields of the post's summary. `MuscleCard`
 * stacks four parts: the trained muscles on two body figures with bars, the figures, the best sets
 * and the cardio. Each part reads what it needs and is left out when its data is missing, so a
 * workout of cardio alone still gets a card.
 */
import {
  CardioTypeSchema,
  counted,
  decodePostBest,
  decodePostMuscles,
  dotted,
  type FeedPost,
  fmtMiles,
  GYM_MUSCLE_LABEL,
  nounFor,
  type PostBestSet,
} from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { placementLabel } from '@/gym/cardio/cardio-done';
import { CARDIO_ICON } from '@/gym/cardio/cardio-icon';
import { fmtMass, wholeMass } from '@/store/mass';
import { useMassUnit, useUnitFor } from '@/store/units';
import { HAIRLINE, IconTile, light, MONO, T } from '@/ui';
import { BodyFigure } from '@/ui/figures';

import { commas } from '../feed/labels';
import { summaryNum, summaryStr } from '../feed/post-summary';
import { photoLook } from './photo-look';

/**
 * Limits both the muscle bars and the best sets. The body figures are shaded for all muscles.
 */
const SHOWN = 3;
/** Even a muscle that hardly worked shows that it did. */
const SHORTEST_BAR = 8;

/** Whether a workout's post says enough to draw the card. */
export const hasMuscleCard = ({ summary }: FeedPost) =>
  typeof summary.muscles === 'string' || typeof summary.cardio === 'string';

/** What a workout trained: the muscles, its figures, the best sets and the cardio. */
export function MuscleCard({ post }: { post: FeedPost }) {
  const best = decodePostBest(post.summary.best);
  return (
    <View style={[photoLook.edgeToEdge, styles.panel]}>
      <Muscles post={post} />
      <Figures post={post} />
      {best.length > 0 && <BestSets best={best} />}
      <Cardio post={post} />
    </View>
  );
}

function Muscles({ post }: { post: FeedPost }) {
  const muscles = decodePostMuscles(post.summary.muscles);
  const top = muscles.slice(0, SHOWN);
  // Takes the first muscle as the one with the most sets, so the list has to come in that order;
  // otherwise shares would go above 1. The 1 only stands in for an empty list, which returns on
  // the next line.
  const most = top[0]?.sets ?? 1;
  if (top.length === 0) return null;
  // Shares of the busiest muscle: with 12, 6 and 3 sets they are 1, 0.5 and 0.25. The bars use the
  // same share in percent but never go below `SHORTEST_BAR`: 1 set against 20 would be 5% and is
  // drawn as 8%.
  const intensity = Object.fromEntries(muscles.map(({ muscle, sets }) => [muscle, sets / most]));
  // The drawing is announced as one image, so this text has to carry the names and sets that the
  // bars show.
  const said = top.map(({ muscle, sets }) => `${GYM_MUSCLE_LABEL[muscle]}, ${counted(sets, 'set')}`);
  return (
    <View role="img" aria-label={`Trained ${said.join('; ')}`} style={styles.muscles}>
      <View style={styles.figures}>
        <BodyFigure view="front" intensity={intensity} height={156} />
        <BodyFigure view="back" intensity={intensity} height={156} />
      </View>
      <View style={styles.bars}>
        {top.map(({ muscle, sets }) => (
          <View key={muscle} style={styles.muscle}>
            <View style={styles.muscleWords}>
              <T style={[styles.small, styles.grows]}>{GYM_MUSCLE_LABEL[muscle]}</T>
              <T muted num style={styles.small}>
                {counted(sets, 'set')}
              </T>
            </View>
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${Math.max(SHORTEST_BAR, (sets / most) * 100)}%` }]} />
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

function Figures({ post }: { post: FeedPost }) {
  const unit = useMassUnit();
  const minutes = summaryNum(post, 'durationMin');
  const volume = summaryNum(post, 'volumeLb');
  const sets = summaryNum(post, 'sets');
  // Time shows even at 0 and is rounded to whole minutes, while a volume or set count of 0 is
  // dropped.
  const figures = [
    minutes !== undefined && { value: String(Math.round(minutes)), unit: 'min' },
    !!volume && { value: commas(wholeMass(volume, unit)), unit },
    !!sets && { value: String(sets), unit: nounFor(sets, 'set') },
  ].filter((figure) => !!figure);
  // An empty row would still take up one of the panel's gaps.
  if (figures.length === 0) return null;
  return (
    <View style={styles.stats}>
      {figures.map((figure) => (
        <T key={figure.unit} num style={styles.value}>
          {figure.value}
          <T muted style={styles.unit}>{` ${figure.unit}`}</T>
        </T>
      ))}
    </View>
  );
}

/**
 * A set without weight shows only its reps, as in "Pull-up ×12". The unit is looked up by the
 * exercise's name, so it can differ from set to set. The no-break space after each dot ties it to
 * the name that follows, so a line can break before the dot but not after it. With five sets,
 * three are shown and then "+2 more".
 */
function BestSets({ best }: { best: readonly PostBestSet[] }) {
  const unitFor = useUnitFor();
  return (
    <T style={[styles.small, styles.best]}>
      {best.slice(0, SHOWN).map(({ name, weightLb, reps }, index) => (
        <T key={index} style={styles.small}>
          {`${index > 0 ? ' ·\u00a0' : ''}${name} `}
          <T style={styles.mono}>{`${weightLb > 0 ? fmtMass(weightLb, unitFor(name)) : ''}×${reps}`}</T>
        </T>
      ))}
      {best.length > SHOWN && <T muted style={styles.small}>{` ·\u00a0+${best.length - SHOWN} more`}</T>}
    </T>
  );
}

function Cardio({ post }: { post: FeedPost }) {
  const name = summaryStr(post, 'cardio');
  if (!name) return null;
  // A type that is missing or unknown to the schema becomes "other", so there is an icon to look
  // up in any case.
  const type = CardioTypeSchema.safeParse(post.summary.cardioType).data ?? 'other';
  const placement = placementLabel(summaryStr(post, 'cardioWhen'));
  // Turns 0 into undefined. The values are used as `minutes && ...` in the markup, where a bare 0
  // would be rendered outside a text element, which React Native doesn't allow.
  const [minutes, miles, beats] = (['cardioMin', 'cardioMi', 'cardioHr'] as const).map(
    (key) => summaryNum(post, key) || undefined,
  );
  const details = dotted(miles && fmtMiles(miles), beats && `${beats} bpm`);
  // Spells the units out for screen readers, where the card itself has "min" and "bpm". Missing
  // parts are filtered out, so no stray commas are left.
  const said = [
    name,
    placement,
    minutes && counted(minutes, 'minute'),
    beats && `${beats} beats per minute`,
  ].filter(Boolean);
  return (
    <View role="img" aria-label={said.join(', ')} style={styles.cardio}>
      <IconTile name={CARDIO_ICON[type]} size={32} />
      <View style={styles.shrinks}>
        <T numberOfLines={1} style={styles.cardioName}>
          {name}
        </T>
        {placement && (
          <T v="cap" muted>
            {placement}
          </T>
        )}
      </View>
      <View style={styles.cardioFigures}>
        {minutes && <T num style={styles.cardioName}>{`${minutes} min`}</T>}
        {!!details && (
          <T v="cap" muted num>
            {details}
          </T>
        )}
      </View>
    </View>
  );
}

/**
 * The best sets belong to the figures above them: the margin of -6 halves the panel's gap of 12
 * there. `best` comes after `small` in the style list, so its line height of 20 wins over 18.
 */
const styles = StyleSheet.create({
  panel: {
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 14,
    paddingBottom: 16,
    backgroundColor: light.accentWash,
  },
  muscles: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  figures: { flexDirection: 'row', gap: 4 },
  bars: { flex: 1, minWidth: 0, gap: 10 },
  muscle: { gap: 5 },
  muscleWords: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  grows: { flexGrow: 1 },
  small: { fontSize: 14, lineHeight: 18 },
  shrinks: { flex: 1, minWidth: 0 },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: light.track },
  bar: { height: 4, borderRadius: 2, backgroundColor: light.accent },
  stats: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 16 },
  value: { fontSize: 22, lineHeight: 28, fontWeight: '700' },
  unit: { fontSize: 13, fontWeight: '600' },
  best: { marginTop: -6, lineHeight: 20 },
  mono: { fontFamily: MONO, fontSize: 13 },
  cardio: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 14,
    borderCurve: 'continuous',
    borderWidth: HAIRLINE,
    borderColor: light.hairline,
    backgroundColor: light.surface,
  },
  cardioName: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
  cardioFigures: { alignItems: 'flex-end' },
});

/*
 * Draws the sets of the last seven days for each target muscle, once as small tiles on a card that
 * can be pressed and once as a longer list. Both take sets, order, summary and goals from the same
 * hook, so they agree on the numbers. They differ in scale: a tile's bar is full at the goal,
 * while a bar of the list runs on past it and marks the goal on the way.
 */
import {
  clamp,
  type DayDate,
  type GymWorkout,
  nounFor,
  WEEKLY_SETS_MAX,
  WEEKLY_SETS_MIN,
} from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { SourcesInfo } from '@/sources/sources-info';
import { BrovikIcon, Card, light, MONO, PeakMark, T } from '@/ui';

import { fmtSets, labelOf, orUsualTarget, toGo } from './muscle-goals';
import { useRecentSets } from './use-recent-sets';
import { useWidth } from './use-width';

export interface RecentSetsProps {
  /**
   * May reach further back than a week, as the hook picks the days. Passing the same array again
   * spares a new count.
   */
  lifts: readonly GymWorkout[];
  today: DayDate;
}

/** From this width on, three names of muscles stand beside each other. */
const THREE_TILES = 335;

/**
 * Shares beyond the ends are cut off, so 12 of 10 sets fill the bar at 100% and 7.5 of 10 give
 * 75%. `as const` keeps the type a number with a percent sign, which React Native takes as a
 * width; a plain string would not fit.
 */
const percent = (share: number) => `${clamp(share, 0, 1) * 100}%` as const;

/** The last seven days in small tiles; the whole card leads on. */
export function RecentSets({ lifts, today, onPress }: RecentSetsProps & { onPress: () => void }) {
  const { sets, byMost, summary, goals } = useRecentSets(lifts, today);
  // `goal` is called apart from its object, so it must not rely on `this`.
  const { goal, planned } = goals;
  // The width is 0 before the first layout, and the tiles then stand three to a row. Only a known
  // width below `THREE_TILES` turns them to two.
  const { width, onLayout } = useWidth();
  return (
    <Card opens={`Last 7 days, ${summary}`} onPress={onPress} style={styles.card}>
      <View style={styles.body}>
        <View style={styles.top}>
          <T v="h3" style={styles.title}>
            Last 7 days
          </T>
          <T v="cap" muted num>
            {summary}
          </T>
          <BrovikIcon name="chev" size={14} color={light.text3} />
        </View>
        <View onLayout={onLayout} style={styles.tiles}>
          {byMost.map((muscle) => {
            // A muscle without sets may be missing from `sets`, hence the 0. The tile divides by
            // the goal, so that must be above zero even where a plan has a target of 0.
            const [name, done] = [labelOf(muscle), sets[muscle] ?? 0];
            return (
              <View
                key={muscle}
                role="img"
                aria-label={`${name}: ${fmtSets(done)} of ${goal(muscle)} sets`}
                style={[styles.tile, width > 0 && width < THREE_TILES && styles.half]}
              >
                <View style={styles.tileText}>
                  <T numberOfLines={1} style={styles.tileName}>
                    {name}
                  </T>
                  <T num style={styles.tileSets}>
                    {fmtSets(done)}
                  </T>
                </View>
                <View style={styles.thin}>
                  <View style={[styles.fill, { width: percent(done / goal(muscle)) }]} />
                </View>
              </View>
            );
          })}
        </View>
      </View>
      <View style={styles.foot}>
        <T v="cap" muted style={styles.footText}>
          {planned
            ? `A full bar is your plan's target for the week${orUsualTarget(goals)}.`
            : `A full bar is ${WEEKLY_SETS_MIN} sets, the weekly target.`}
        </T>
        <SourcesInfo topic="sets" />
      </View>
    </Card>
  );
}

/** The last seven days, a line for each muscle. */
export function RecentSetsList({ lifts, today }: RecentSetsProps) {
  const { sets, byMost, summary, goals } = useRecentSets(lifts, today);
  // `planned` picks the sentence below: the plan's own targets, or the one number that holds for
  // all muscles.
  const { goal, planned } = goals;
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <T v="h3" style={styles.title}>
          Sets per muscle
        </T>
        <T v="cap" muted num>
          {summary}
        </T>
      </View>
      <View style={styles.foot}>
        <T v="cap" muted>
          {planned
            ? `The mark is your plan's target${orUsualTarget(goals)}.`
            : `The mark is ${WEEKLY_SETS_MIN} a week.`}
        </T>
        <SourcesInfo topic="sets" />
      </View>
      <View>
        {byMost.map((muscle) => {
          const [name, done] = [labelOf(muscle), sets[muscle] ?? 0];
          // The bar ends at twice the goal or later, so the mark stands at the middle or left of
          // it. For a goal of 24 the end is at least 48 sets; with a fixed end, a high goal could
          // push its mark to the edge or beyond.
          const scale = Math.max(WEEKLY_SETS_MAX, 2 * goal(muscle));
          // Rounded for display, unlike the bar, which uses the exact sets.
          const left = toGo(done, goal(muscle));
          // Empty once the goal is reached. The spoken label then drops it, so no comma is left at
          // its end, but the column keeps its width and the bars of all rows stay equally long.
          const missing = left > 0 ? `${left} to go` : '';
          return (
            <View
              key={muscle}
              role="img"
              aria-label={[`${name}: ${fmtSets(done)} ${nounFor(done, 'set')}`, missing]
                .filter(Boolean)
                .join(', ')}
              style={styles.row}
            >
              <T numberOfLines={1} style={styles.rowName}>
                {name}
              </T>
              <View style={styles.rowBar}>
                <View style={styles.bar}>
                  <View style={[styles.fill, { width: percent(done / scale) }]} />
                </View>
                <PeakMark at={goal(muscle) / scale} barHeight={6} />
              </View>
              <T num style={styles.rowSets}>
                {fmtSets(done)}
              </T>
              <T num style={styles.rowLeft}>
                {missing}
              </T>
            </View>
          );
        })}
      </View>
    </Card>
  );
}

/**
 * The tiles' side margin of -7 takes back the padding of 7 in each tile, so the outer tiles line
 * up with the title. `rowName`, `rowSets` and `rowLeft` have fixed widths so that the bars start
 * and end at the same place in each row.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  body: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },

  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginHorizontal: -7 },
  tile: { width: '33.33%', paddingHorizontal: 7, gap: 5 },
  half: { width: '50%' },
  tileText: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  tileName: { flex: 1, minWidth: 0, fontSize: 13, lineHeight: 18, color: light.text2 },
  tileSets: { fontFamily: MONO, fontSize: 13, lineHeight: 18 },
  thin: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: light.track },
  fill: { height: '100%', borderRadius: 3, backgroundColor: light.text },

  foot: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  footText: { flexShrink: 1, pointerEvents: 'none' },

  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 36 },
  rowName: { width: 92, fontSize: 15, lineHeight: 20 },
  rowBar: { flex: 1 },
  bar: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: light.track },
  rowSets: { width: 36, fontFamily: MONO, fontSize: 13, lineHeight: 18, textAlign: 'right' },
  rowLeft: { width: 60, fontSize: 12, lineHeight: 16, color: light.text2 },
});

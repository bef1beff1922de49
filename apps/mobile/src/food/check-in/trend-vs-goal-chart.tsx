/*
 * Shows a card that compares the averaged weight with the goal over the days of one check-in. It
 * takes the days from the store and doesn't ask for them itself. trendShapes turns them into
 * lines, and without at least two days in the check-in's span there is no card at all.
 */
import { type FuelCheckin, fmtRate, isWeightSteady, shortDate } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/store';
import { useMassUnit } from '@/store/units';
import { Card, light, Skeleton, T } from '@/ui';

import { TrendChart } from '../fuel/trend-chart';
import { trendShapes } from './trend-line';

/** The weight as it went, against the pace of the goal. */
export function TrendVsGoalChart({ checkin }: { checkin: FuelCheckin }) {
  const days = useStore((state) => state.nutritionTrend?.days);
  const hasFailed = useStore((state) => state.nutritionError);
  const unit = useMassUnit();
  // The skeleton stands only while there are neither days nor an error. Days that are already
  // there are drawn even if nutritionError is set.
  if (!days && !hasFailed) return <Skeleton height={200} />;
  // After a failure without days, the empty list makes trendShapes return undefined, so the card
  // disappears instead of waiting for good.
  const shapes = trendShapes(checkin, days ?? []);
  if (!shapes) return null;
  const { trendLbPerWk: trend } = checkin;
  const rate = isWeightSteady(trend)
    ? 'steady'
    : `${trend > 0 ? '+' : '−'}${fmtRate(trend, unit)} ${unit} a week`;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <T v="sub" style={styles.title}>
          Weight, 7-day average
        </T>
        <T v="cap" muted aria-hidden>
          <T v="cap" accent>
            ━
          </T>
          {' you '}
          <T v="cap" style={styles.faint}>
            ┅
          </T>
          {' goal'}
        </T>
      </View>
      <TrendChart label="7-day average weight against the goal pace" shapes={shapes} />
      <View style={styles.row}>
        <T v="cap" muted>
          {shortDate(checkin.from)}
        </T>
        <T v="cap" muted num>
          {rate}
        </T>
        <T v="cap" muted>
          {shortDate(checkin.to)}
        </T>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  title: { fontWeight: '600' },
  faint: { color: light.text3 },
});

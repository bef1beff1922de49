/*
 * Shows two cards on progress over the check-ins, one for a score and one for body weight. Each
 * turns the scans into points, oldest first, and takes from them the latest value, the change
 * since the first and the chart. With no points, the figure and caption say so and the chart draws
 * nothing.
 */
import { type BodyScan, counted } from '@brovik/shared';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { shortDate } from '@/gym/session';
import { useMassUnit } from '@/store/units';
import { Card, light, Pill, T } from '@/ui';

import { DeltaPill } from '../delta-pill';
import type { WeighIn } from '../scan-weights';
import { signed } from '../scores';
import { ScanChart } from './scan-chart';
import { changeOf, type Measure, measureLabel, scorePoints, weightPoints } from './scan-points';

interface FigureProps {
  value: string;
  /**
   * Left out when there is no change to tell.
   */
  pill?: ReactNode;
  caption: string;
}

const Figure = ({ value, pill, caption }: FigureProps) => (
  <View>
    <View style={styles.line}>
      <T v="h1" num>
        {value}
      </T>
      <View>{pill}</View>
    </View>
    <T v="cap" muted>
      {caption}
    </T>
  </View>
);

/** How a score has moved over the check-ins. */
export function ScoreTrend({ scans, measure }: { scans: readonly BodyScan[]; measure: Measure }) {
  const points = scorePoints(scans, measure);
  const last = points.at(-1);
  // Undefined for fewer than two points, so a first scan shows no pill. Scores of 61.6 and then
  // 64.2 give a change of about 2.6 since the first date, worked out from the unrounded values,
  // while the card shows 64.
  const change = changeOf(points);
  const label = measureLabel(measure);
  return (
    <Card level={2} style={styles.card}>
      <Figure
        value={last ? String(Math.round(last.value)) : '—'}
        pill={change && <DeltaPill delta={change.by} suffix={` since ${shortDate(change.since)}`} />}
        caption={
          last
            ? `${label} development score · ${counted(points.length, 'scan')}`
            : `${label} hasn't been visible in a scan yet`
        }
      />
      <ScanChart points={points} color={light.accent} ring dates />
    </Card>
  );
}

/** The body weight beside them. */
export function WeightTrend({ scans, weights }: { scans: readonly BodyScan[]; weights: readonly WeighIn[] }) {
  const unit = useMassUnit();
  // The values are already converted to `unit`, so the change below is in that unit too and must
  // not be converted again.
  const points = weightPoints(scans, weights, unit);
  const last = points.at(-1);
  const change = changeOf(points);
  // Tells apart two reasons for an empty chart: weigh-ins exist but none could be matched to a
  // scan, or there are none at all.
  const none = weights.length > 0 ? 'No weigh-in near a scan' : 'No weight yet';
  return (
    <Card style={styles.card}>
      <Figure
        value={last ? `${last.value.toFixed(1)} ${unit}` : none}
        pill={
          change && (
            <Pill kind="muted" label={`${signed(change.by, 1)} ${unit} since ${shortDate(change.since)}`} />
          )
        }
        caption={
          last
            ? 'Latest weigh-in at each scan · from your Food log'
            : 'Log your weight in Food and it shows here on each scan day'
        }
      />
      <ScanChart points={points} color={light.text2} height={104} />
    </Card>
  );
}

/**
 * `line` wraps, so a long pill moves below the figure instead of being squeezed beside it.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10 },
});

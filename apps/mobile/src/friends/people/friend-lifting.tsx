/*
 * Shows a friend's training volume as bars, with the muscles they trained below, for weeks or for
 * months. One switch, `span`, picks the volumes, their labels and the set counts together, so that
 * they can't disagree. Volumes arrive in pounds and are turned into the reader's own unit just for
 * display. The count of workouts is for this week in both views.
 */
import { counted, type DayDate, type FriendWorkoutStats } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { fmtK, VOLUME_TITLE } from '@/gym/session/lines';
import { Bars, MuscleTargets, weekLabels } from '@/gym/widgets';
import { useMassUnit } from '@/store/units';
import { Card, Seg, T } from '@/ui';

import { shortMonth } from './friend-words';

type Span = 'week' | 'month';

/**
 * `as const` keeps the values as the literals "week" and "month", which is what lets them match
 * `Span`.
 */
const SPANS = [
  { value: 'week', label: 'Week' },
  { value: 'month', label: 'Month' },
] as const;

/** What a friend has lifted, by weeks or by months. */
export function FriendLifting({ stats }: { stats: FriendWorkoutStats }) {
  const [span, setSpan] = useState<Span>('week');
  const unit = useMassUnit();
  const isWeek = span === 'week';
  // Oldest first is assumed: the last entry is read as the current week or month, both for the
  // figure above the bars and for the bar drawn as partial. An empty list gives a figure of 0.
  const volumes = (isWeek ? stats.weeks : stats.months).map(({ volumeLb }) => volumeLb);
  // Built from the same list and in the same order as `volumes`, so that a label stands under its
  // own bar.
  const labels = isWeek
    ? weekLabels(
        stats.weeks.map(({ week }) => week as DayDate),
        stats.weekStart as DayDate,
      )
    : stats.months.map(({ month }) => shortMonth(month));
  // Takes pounds whatever the unit is. The figure above the bars and the bars themselves share it,
  // so the two are worded alike.
  const volume = (lb: number) => `${fmtK(lb, unit)} ${unit}`;
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <T v="h2" role="heading" aria-level={2} style={styles.title}>
          Lifting
        </T>
        <View style={styles.spans}>
          <Seg items={SPANS} value={span} onChange={setSpan} />
        </View>
      </View>
      <Card>
        <T v="h3">{VOLUME_TITLE[unit]}</T>
        <T v="cap" muted num>
          {`${volume(volumes.at(-1) ?? 0)} this ${span}`}
        </T>
        <Bars values={volumes} labels={labels} height={90} partialLast format={volume} />
        <T v="cap" muted num style={styles.count}>
          {`${counted(stats.workoutsThisWeek, 'lifting workout')} this week`}
        </T>
      </Card>
      <MuscleTargets
        standard
        span={span}
        sets={isWeek ? stats.setsLast7 : stats.setsAvg4w}
        sex={stats.figure ?? 'male'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 4 },
  title: { flex: 1 },
  spans: { width: 170 },
  count: { marginTop: 10 },
});

/*
 * Draws the lifted volume as bars, either for eight weeks or for five months, with the latest
 * total written beside the title. The shared functions do the sums in pounds, and the unit is
 * applied only when a value is written out. A change of unit therefore needs no new sums.
 */
import { type GymWorkout, localFormat, monthlyVolume, weeklyVolume } from '@brovik/shared';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { dayDate, fmtK, VOLUME_TITLE } from '@/gym/session';
import { Bars, weekLabels } from '@/gym/widgets';
import { useMassUnit } from '@/store/units';
import { Card, T } from '@/ui';

const shortMonth = localFormat({ month: 'short' });

interface VolumeCardProps {
  lifts: readonly GymWorkout[];
  today: string;
  span: 'week' | 'month';
}

/** What was lifted in the last weeks or months. */
export function VolumeCard({ lifts, today, span }: VolumeCardProps) {
  const unit = useMassUnit();
  // Both spans are brought to the same shape, so the drawing below needn't know which one is
  // shown. Values and labels must stay in the same order, as they are matched by place.
  const { volumes, labels } = useMemo(() => {
    if (span === 'week') {
      const weeks = weeklyVolume(lifts, today, 8);
      const starts = weeks.map(({ week }) => week);
      // The last start is the week under way and is handed over as the current one for the labels.
      return { volumes: weeks.map(({ volume }) => volume), labels: weekLabels(starts, starts.at(-1) ?? '') };
    }
    // A month comes as year and month only. The first day is added to make a full date that can be
    // formatted, so 2026-03 becomes 2026-03-01.
    const months = monthlyVolume(lifts, today, 5);
    return {
      volumes: months.map(({ volume }) => volume),
      labels: months.map(({ month }) => shortMonth(dayDate(`${month}-01`))),
    };
  }, [lifts, today, span]);
  // Used for the total and for the bars alike, so both round and name the unit in the same way.
  const volume = (lb: number) => `${fmtK(lb, unit)} ${unit}`;
  return (
    <Card>
      <View style={styles.head}>
        <T v="h3" style={styles.title}>
          {VOLUME_TITLE[unit]}
        </T>
        <T v="cap" muted num>
          {`${volume(volumes.at(-1) ?? 0)} this ${span}`}
        </T>
      </View>
      <Bars values={volumes} labels={labels} height={90} partialLast format={volume} />
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  title: { flex: 1 },
});

/*
 * Heads a lift's history with its estimated maximum, the recent gain, the best set and a line of
 * the trend. The best set comes from the entries, while the trend is worked out from all the
 * workouts and the lift's key. A lift with no usable best set gets a word for its kind and a count
 * of sessions instead, and one with no entries gets an invitation or a placeholder.
 */
import {
  counted,
  EXERCISE_BY_ID,
  type Exercise,
  type GymWorkout,
  isAssisted,
  localDay,
  type MassUnit,
  needsLoad,
} from '@brovik/shared';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGymKnown } from '@/gym/data';
import { shortDate } from '@/gym/session';
import { GymUnread, LineChart } from '@/gym/widgets';
import { fmtMass, wholeMass } from '@/store/mass';
import { Card, Empty, Pill, T } from '@/ui';

import { bestSet, type LiftEntry, maximumBasis, maximumTrend } from './lift-history';

export interface MaximumCardProps {
  /** The lift's entries with sets, newest first. */
  entries: readonly LiftEntry[];
  lifts: readonly GymWorkout[];
  liftKey: string;
  unit: MassUnit;
}

/** What a lift without a weight was done with. */
function unloaded(lift?: Exercise): string {
  // Assistance is asked about first, so an assisted lift reads "Assisted" whatever its category. A
  // key the library doesn't have gives no lift and ends as "Bodyweight".
  if (lift && isAssisted(lift.id)) return 'Assisted';
  return lift?.category === 'cardio' ? 'Cardio' : 'Bodyweight';
}

/** The lift's estimated maximum, and where it is going. */
export function MaximumCard({ entries, lifts, liftKey, unit }: MaximumCardProps) {
  const isKnown = useGymKnown();
  const best = useMemo(() => bestSet(entries), [entries]);
  const { values, gain, weeks } = useMemo(
    () => maximumTrend(lifts, liftKey, localDay(), unit),
    [lifts, liftKey, unit],
  );
  // Entries are counted by their workout object, so two entries from the same workout make one
  // session.
  const sessions = new Set(entries.map(({ workout }) => workout)).size;
  const lift = EXERCISE_BY_ID.get(liftKey);
  // The hooks above must run on every render, so this return stays below them. Having no entries
  // means "No sessions yet" only once the gym data is known; until then a placeholder is shown.
  if (sessions === 0)
    return isKnown ? (
      <Empty
        icon="trend"
        title="No sessions yet"
        sub={`Log it once and your ${lift && needsLoad(lift) && !isAssisted(liftKey) ? 'estimated max' : 'history'} starts here.`}
      />
    ) : (
      <GymUnread height={216} />
    );
  // The large figure is the trend's last value, with the best set's own estimate used when the
  // trend is empty. The chart needs at least two values to draw a line.
  return (
    <Card>
      <View style={styles.top}>
        <T v="h1" num>
          {best ? `${wholeMass(values.at(-1) ?? best.estimate, unit)} ${unit}` : unloaded(lift)}
        </T>
        {gain > 0 && <Pill kind="ok" icon="trend" label={`+${gain} in ${weeks} wk`} />}
      </View>
      <T v="cap" muted num>
        {best
          ? `Est. max${maximumBasis(liftKey)} · best set ${fmtMass(best.set.weightLb, unit)}\u00a0×\u00a0${best.set.reps} on ${shortDate(best.date)}`
          : `${counted(sessions, 'session')} logged`}
      </T>
      {values.length > 1 && <LineChart values={values} height={120} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});

/*
 * Shows the muscle view of the workout under way, with a switch between the last 7 days, today and
 * the lift at hand. The workout and the weekly goals go into `liveMuscles`, and the chosen span
 * picks the view to draw from its result.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Seg, T } from '@/ui';

import { useGymData } from '../data';
import { type LiveSpan, type LiveWork, liveMuscles } from './live-muscles-view';
import { MuscleViewBody } from './muscle-card';
import { useVolumeGoal } from './use-volume-goal';

const SPANS = [
  { value: 'recent', label: 'Last 7 days' },
  { value: 'today', label: 'Today' },
  { value: 'lift', label: 'This lift' },
] as const;

/** What the workout under way does for each muscle. */
export function LiveMuscles({ sex, ...work }: LiveWork & { sex: 'female' | 'male' }) {
  const { date, exercises, ex, lifts } = work;
  const goals = useVolumeGoal();
  const failed = useGymData((gym) => gym.error);
  const [span, setSpan] = useState<LiveSpan>('recent');
  // Depends on the single fields because `work` is a new object on every render; switching the
  // span then reuses the totals.
  const viewOf = useMemo(
    () => liveMuscles({ date, exercises, ex, lifts }, goals),
    [date, exercises, ex, lifts, goals],
  );
  const view = viewOf(span);
  return (
    <View style={styles.column}>
      <Seg items={SPANS} value={span} onChange={setSpan} />
      <T v="cap" muted>
        {view.lead}
      </T>
      {failed && lifts.length === 0 && (
        <T v="cap" accent>
          Past workouts didn't load, so this only counts this workout.
        </T>
      )}
      <MuscleViewBody view={view} sex={sex} planned={goals.planned} />
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 12 } });

/*
 * Draws the card for a workout's muscle volume, with a switch between the workout, the week and
 * the month. workoutMuscles turns the workout, the lifts, the goals and today into a function from
 * span to view, or into nothing, and then there is no card. The card keeps the chosen span as its
 * state and hands the view for it to MuscleViewBody.
 */
import type { GymWorkout } from '@brovik/shared';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card, Seg, T, useToday } from '@/ui';

import { useGrowOnce } from './growing';
import { MuscleViewBody } from './muscle-card';
import { useVolumeGoal } from './use-volume-goal';
import { type WorkoutSpan, workoutMuscles } from './workout-muscles-view';

const SPANS = [
  { value: 'workout', label: 'Workout' },
  { value: 'week', label: 'Week' },
  { value: 'month', label: 'Month' },
] as const;

export interface WorkoutMusclesProps {
  w: GymWorkout;
  lifts: readonly GymWorkout[];
  sex: 'female' | 'male';
  /** The workout was saved just now. */
  fresh?: boolean;
}

/** What a workout did for each muscle. */
export function WorkoutMuscles({ w, lifts, sex, fresh = false }: WorkoutMusclesProps) {
  const goals = useVolumeGoal();
  const today = useToday();
  const [span, setSpan] = useState<WorkoutSpan>('week');
  // The span isn't among the dependencies: a switch calls viewOf again but doesn't run
  // workoutMuscles anew.
  const viewOf = useMemo(
    () => workoutMuscles(w, lifts, goals, fresh, today),
    [w, lifts, goals, fresh, today],
  );
  // This hook stands before the early return, as React needs the same hooks in the same order on
  // each render. Below, the growth is passed on for the week alone, the span the card opens with.
  const grows = useGrowOnce(fresh && viewOf !== undefined);
  if (!viewOf) return null;
  const view = viewOf(span);
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <T v="h3" style={styles.title}>
          Muscle volume
        </T>
        <View style={styles.spans}>
          <Seg items={SPANS} value={span} onChange={setSpan} />
        </View>
      </View>
      <T v="cap" muted>
        {view.lead}
      </T>
      <MuscleViewBody view={view} sex={sex} planned={goals.planned} grows={grows && span === 'week'} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  title: { flexGrow: 1 },
  spans: { width: 200 },
});

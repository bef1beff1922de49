/*
 * Turns the exercises of the running workout into logs and shows them, with the past workouts, as
 * muscle volume for the open one.
 */
import { useMemo } from 'react';

import { useGymData, useGymLoad, useLifts } from '@/gym/data';
import { LiveMuscles } from '@/gym/widgets';
import { Title } from '@/ui';

import { Gone } from './gone';
import { TallSheet } from './tall-sheet';
import { useLiveExercise } from './use-live-exercise';
import { exerciseLog } from './workout-input';

/** What the lift works, and where its muscles stand this week. */
export function MusclesScreen() {
  const open = useLiveExercise();
  const lifts = useLifts();
  const sex = useGymData((gym) => gym.sex);
  useGymLoad();
  // Made anew only when the session object is another one, not on each drawing.
  const exercises = useMemo(
    () => open?.session.exercises.map((exercise) => exerciseLog(exercise, open.session)) ?? [],
    [open?.session],
  );
  // The logs keep the order of the exercises, so the same place finds the open one.
  const ex = open && exercises[open.ei];
  if (!open || !ex) return <Gone />;
  return (
    <TallSheet>
      <Title v="h2">Muscle volume</Title>
      <LiveMuscles date={open.session.date} exercises={exercises} ex={ex} lifts={lifts} sex={sex} />
    </TallSheet>
  );
}

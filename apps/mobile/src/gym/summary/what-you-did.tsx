/*
 * Lists the exercises of a workout as one group of rows, and nothing at all when it has none.
 * exerciseBlocks settles the order and which exercises stand together, but it hands back places in
 * the exercises array, so each row looks up its own exercise by place. The row then reads the sets
 * in the unit of that lift and leads to the lift's own page.
 */
import {
  exerciseKey,
  type GymExerciseLog,
  type GymWorkout,
  matchExercise,
  topEstimate,
} from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { liftIcon } from '@/gym/exercises/lift-icon';
import { openGym } from '@/gym/gym-href';
import { setsLine } from '@/gym/session';
import { SubNote } from '@/gym/widgets';
import { wholeMass } from '@/store/mass';
import { unitMark, useUnitFor } from '@/store/units';
import { Group, Row, T } from '@/ui';

import { exerciseBlocks } from './workout-facts';

/** Every exercise with its sets, its note and its best estimated maximum. */
export function WhatYouDid({ workout: { exercises } }: { workout: GymWorkout }) {
  if (exercises.length === 0) return null;
  return (
    <Group header="What you did">
      {exerciseBlocks(exercises).map(({ letter, places }) => (
        <View key={places.join()}>
          {letter && (
            <T accent style={styles.superset}>
              SUPERSET
            </T>
          )}
          {places.map((place, member) => {
            // place points into the whole workout while member counts within the block: places [1,
            // 3] under letter A are marked "A1 · " and "A2 · ".
            const exercise = exercises[place];
            return (
              exercise && (
                <ExerciseRow key={place} exercise={exercise} mark={letter && `${letter}${member + 1} · `} />
              )
            );
          })}
        </View>
      ))}
    </Group>
  );
}

function ExerciseRow({ exercise, mark = '' }: { exercise: GymExerciseLog; mark?: string }) {
  const { name, exerciseId, sets, notes, durationSec } = exercise;
  const unit = useUnitFor()(name, exerciseId);
  // Zero stands for no estimate here, and the row then goes without a value.
  const best = topEstimate(exercise);
  const line = sets.length > 0 ? setsLine(sets, unit) + unitMark(sets, unit) : 'Skipped';
  // A known duration shows at least one minute: 20 s would round to 0 and is raised to 1, 100 s
  // gives 2. Zero or undefined adds nothing.
  const minutes = durationSec ? ` · ${Math.max(1, Math.round(durationSec / 60))} min` : '';
  return (
    <Row
      icon={liftIcon(matchExercise(name, exerciseId))}
      label={mark + exercise.name}
      sub={<SubNote sub={line + minutes} note={notes} />}
      value={best > 0 ? `${wholeMass(best, unit)}` : undefined}
      onPress={openGym('/gym/exercise/[id]', { id: exerciseKey(name, exerciseId) })}
    />
  );
}

const styles = StyleSheet.create({
  superset: {
    paddingTop: 12,
    paddingHorizontal: 16,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '700',
    letterSpacing: 0.5,
  },
});

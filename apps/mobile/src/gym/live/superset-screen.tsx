/*
 * Offers the other exercises of the workout that are still free to be paired with the open one, or
 * a new one from the picker. The exercise comes from the route by its place, and a choice is
 * passed on as places too, so the order of the session's exercises links the list to the store.
 */
import { matchExercise } from '@brovik/shared';
import { router } from 'expo-router';
import { View } from 'react-native';

import { liftIcon } from '@/gym/exercises/lift-icon';
import { gymHref } from '@/gym/gym-href';
import { liveLine, supersetGroups } from '@/gym/session';
import { Group, haptic, Row, T, Title, useCloseTo } from '@/ui';

import { Gone } from './gone';
import { useLive } from './live-store';
import { typedIn } from './session-reading';
import { TallSheet } from './tall-sheet';
import { useLiveExercise } from './use-live-exercise';

/** Pairs a lift with another one. */
export function SupersetScreen() {
  const open = useLiveExercise();
  const close = useCloseTo('/gym/live');
  if (!open) return <Gone />;
  const { ei, session, exercise } = open;
  const groups = supersetGroups(session.exercises);
  // Keeps places instead of exercises, since linking needs them. With the lift at 0 open and the
  // one at 2 already in a group, this gives [1].
  const free = session.exercises.flatMap((other, place) =>
    place !== ei && !groups.has(other.superset ?? '') ? [place] : [],
  );
  const link = (place: number) => {
    haptic.success();
    useLive.getState().linkSuperset(ei, place);
    close();
  };
  // The sheet is closed before the picker opens. The place travels along as text in the route,
  // which tells the picker what to pair the new lift with.
  const pickNew = () => {
    close();
    router.push(gymHref('/gym/add-exercise', { superset: String(ei) }));
  };
  return (
    <TallSheet>
      <View>
        <Title v="h2">{`Superset ${exercise.name} with`}</Title>
        <T v="sub" muted>
          One set of each, back to back, then rest.
        </T>
      </View>
      {free.length > 0 && (
        <Group header="In this workout">
          {free.map((place) => {
            // Looked up again by place, so an index without an exercise shows no row.
            const other = session.exercises[place];
            return (
              other && (
                <Row
                  key={place}
                  icon={liftIcon(matchExercise(other.name, other.exerciseId))}
                  label={other.name}
                  sub={liveLine(other, typedIn(other, session))}
                  chevron={false}
                  onPress={() => link(place)}
                />
              )
            );
          })}
        </Group>
      )}
      <Group>
        <Row icon="plus" label="A new exercise" onPress={pickNew} />
      </Group>
    </TallSheet>
  );
}

import { matchExercise } from '@brovik/shared';
import { router } from 'expo-router';

import { liftIcon } from '@/gym/exercises/lift-icon';
import { gymHref } from '@/gym/gym-href';
import { type LiveSession, liveLine } from '@/gym/session';
import { Group, Row, showActionSheet } from '@/ui';

import { useLive } from './live-store';
import { nextOpen, typedIn } from './session-reading';

const pickCardio = (target: 'warmup' | 'finisher') => router.push(gymHref('/gym/cardio', { target }));

const addCardio = () =>
  showActionSheet({
    title: 'Add cardio',
    options: [
      { label: 'Warm-up, before lifting', onPress: () => pickCardio('warmup') },
      { label: 'After lifting', onPress: () => pickCardio('finisher') },
    ],
  });

/** The lift that comes next, and what can be added. */
export function WhatElse({ session }: { session: LiveSession }) {
  const place = nextOpen(session, session.current);
  const next = place === undefined ? undefined : session.exercises[place];
  return (
    <Group>
      {place !== undefined && next && (
        <Row
          icon={liftIcon(matchExercise(next.name, next.exerciseId))}
          label="Up next"
          sub={`${next.name} · ${liveLine(next, typedIn(next, session))}`}
          onPress={() => useLive.getState().setCurrent(place)}
        />
      )}
      <Row icon="plus" label="Add exercise" onPress={() => router.push(gymHref('/gym/add-exercise'))} />
      <Row
        icon="activity"
        label="Add cardio"
        sub="A warm-up before lifting, or cardio after"
        onPress={addCardio}
      />
    </Group>
  );
}

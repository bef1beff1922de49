/*
 * Offers the lift that comes next, if there is one, and below it the ways to add an exercise or
 * cardio. Pressing the lift makes its place the current one in the live store, while the other
 * rows lead to other screens, cardio by way of a sheet that asks when it is done.
 */
import { type MassUnit, matchExercise } from '@brovik/shared';
import { router } from 'expo-router';
import { memo } from 'react';

import { liftIcon } from '@/gym/exercises/lift-icon';
import { gymHref, openGym } from '@/gym/gym-href';
import { type LiveExercise, liveLine } from '@/gym/session';
import { Group, Row, showActionSheet } from '@/ui';

import { useLive } from './live-store';

const pickCardio = (target: 'warmup' | 'finisher') => router.push(gymHref('/gym/cardio', { target }));

/**
 * The sheet's answer travels as the `target` parameter of the cardio screen.
 */
const addCardio = () =>
  showActionSheet({
    title: 'Add cardio',
    options: [
      { label: 'Warm-up, before lifting', onPress: () => pickCardio('warmup') },
      { label: 'After lifting', onPress: () => pickCardio('finisher') },
    ],
  });

export interface WhatElseProps {
  /** The lift that comes next, and its place. */
  next?: LiveExercise;
  /**
   * The first place is 0, so the row checks for undefined and not for a truthy value.
   */
  place?: number;
  unit: MassUnit;
}

/** The lift that comes next, and what can be added. */
export const WhatElse = memo(function WhatElse({ next, place, unit }: WhatElseProps) {
  return (
    <Group>
      {place !== undefined && next && (
        <Row
          icon={liftIcon(matchExercise(next.name, next.exerciseId))}
          label="Up next"
          sub={`${next.name} · ${liveLine(next, unit)}`}
          onPress={() => useLive.getState().setCurrent(place)}
        />
      )}
      <Row icon="plus" label="Add exercise" onPress={openGym('/gym/add-exercise')} />
      <Row
        icon="activity"
        label="Add cardio"
        sub="A warm-up before lifting, or cardio after"
        onPress={addCardio}
      />
    </Group>
  );
});

import { workoutName } from '@brovik/shared';

import { Group, Row } from '@/ui';

import { useLifts } from '../data';
import { openGym } from '../gym-href';
import { useLive } from '../live/live-store';

/** For those who follow no program. While a workout is under way no other one can be started, but cardio can. */
export function OtherWays() {
  // A watch records no exercises that could be done again.
  const latest = useLifts().find(({ exercises }) => exercises.length > 0);
  const isLive = useLive((live) => live.session !== null);
  return (
    <Group header="Start a workout">
      {latest && !isLive && (
        <Row
          icon="repeat"
          label={`Repeat ${workoutName(latest) || 'last workout'}`}
          sub="The same exercises again"
          onPress={openGym('/gym/live', { repeat: latest.id })}
        />
      )}
      {!isLive && <EmptyWorkoutRow onPress={openGym('/gym/live', { empty: '1' })} />}
      <CardioRow onPress={openGym('/gym/cardio', { target: 'start' })} />
    </Group>
  );
}

type Way = { onPress: () => void };

export const EmptyWorkoutRow = ({ onPress }: Way) => (
  <Row icon="plus" label="Empty workout" sub="Add exercises as you go" onPress={onPress} />
);

export const CardioRow = ({ onPress }: Way) => (
  <Row icon="activity" label="Cardio" sub="Norwegian 4×4, Zone 2, yoga or your own" onPress={onPress} />
);

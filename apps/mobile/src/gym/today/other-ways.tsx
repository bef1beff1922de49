import { router } from 'expo-router';

import { Group, Row } from '@/ui';

import { useLifts } from '../data';
import { gymHref } from '../gym-href';
import { useLive } from '../live/live-store';

const open = (path: string, params?: Record<string, string>) => () => router.push(gymHref(path, params));

/** For those who follow no program. */
export function OtherWays() {
  const [latest] = useLifts();
  const isLive = useLive((live) => live.session !== null);
  return (
    <Group header="Start a workout">
      {latest && (
        <Row
          icon="repeat"
          label={`Repeat ${latest.title || 'last workout'}`}
          sub="Same exercises, last time's numbers"
          onPress={open('/gym/live', { repeat: latest.id })}
        />
      )}
      <EmptyWorkoutRow onPress={open('/gym/live', isLive ? undefined : { empty: '1' })} />
      <CardioRow onPress={open('/gym/cardio', { target: 'start' })} />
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

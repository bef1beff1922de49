import type { GymWorkout } from '@brovik/shared';
import { useRef } from 'react';

import { makeRequestQueue } from '@/api/queue';
import { GymEditUnavailable, gymApi, isPrivate, useGymData } from '@/gym/data';
import { repostLiftPhotos, useLiftPhotos } from '@/gym/photos';
import { LiftPhotoShareRow } from '@/gym/photos/lift-photo-share-row';
import { sameSession } from '@/store';
import { inThisSession } from '@/store/account-change';
import { Group, haptic, Row, showAlert, showFailure } from '@/ui';

export interface SharingGroupProps {
  workout: GymWorkout;
  /** What says so when the privacy settings keep it to the user. */
  keptToMe?: string;
}

const inTurn = makeRequestQueue();

/** Whether friends see the workout, and its photos. */
export function SharingGroup({ workout, keptToMe }: SharingGroupProps) {
  const entry = useLiftPhotos((state) => state.photos[workout.id]);
  /** The last press on its way, which alone says how it stays; until then, `told` is as the backend has it. */
  const last = useRef<{ told: GymWorkout }>(undefined);
  const hidden = isPrivate(workout);
  const photos = entry?.share === 'post' ? entry.shots.filter((shot) => !shot.hidden).length : 0;

  const share = async (on: boolean) => {
    const press = { told: last.current?.told ?? workout };
    last.current = press;
    const still = sameSession();
    const { upsertLocal } = useGymData.getState();
    upsertLocal({ ...workout, private: !on });
    try {
      const answer = await inTurn(inThisSession(() => gymApi.update(workout.id, { private: !on })));
      if (last.current !== press) {
        if (last.current) last.current.told = answer;
        return;
      }
      last.current = undefined;
      upsertLocal(answer);
      if (on) void repostLiftPhotos(workout.id);
    } catch (error) {
      if (!still() || last.current !== press) return;
      last.current = undefined;
      upsertLocal(press.told);
      // It may only be the answer that was lost: then friends see what stands here as private, and want its photos.
      void useGymData
        .getState()
        .refresh()
        .then(() => (on && still() ? repostLiftPhotos(workout.id) : undefined));
      haptic.warning();
      if (error instanceof GymEditUnavailable)
        showAlert('Not available yet', 'Try again after the next update.');
      else showFailure("Couldn't change it", error);
    }
  };

  return (
    <Group>
      <Row
        icon={hidden ? 'lock' : 'users'}
        label={hidden ? 'Private' : 'Shared with friends'}
        sub={hidden ? 'Only you can see it' : (keptToMe ?? sharedLine(photos))}
        toggle={{ value: !hidden, onChange: (on) => void share(on) }}
      />
      {!hidden && !keptToMe && entry && <LiftPhotoShareRow workoutId={workout.id} />}
    </Group>
  );
}

function sharedLine(photos: number): string {
  const along = photos === 0 ? 'On' : photos === 1 ? 'With your photo, on' : 'With your photos, on';
  return `${along} your friends' feed. Notes stay private.`;
}

import type { GymWorkout } from '@brovik/shared';
import { useState } from 'react';

import { GymEditUnavailable, gymApi, isPrivate, useGymData } from '@/gym/data';
import { repostLiftPhotos, useLiftPhotos } from '@/gym/photos';
import { LiftPhotoShareRow } from '@/gym/photos/lift-photo-share-row';
import { sameSession } from '@/store';
import { Group, haptic, Row, showAlert, showFailure } from '@/ui';

export interface SharingGroupProps {
  workout: GymWorkout;
  /** What says so when the privacy settings keep it to the user. */
  keptToMe?: string;
}

/** Whether friends see the workout, and its photos. */
export function SharingGroup({ workout, keptToMe }: SharingGroupProps) {
  const entry = useLiftPhotos((state) => state.photos[workout.id]);
  const [busy, setBusy] = useState(false);
  const hidden = isPrivate(workout);
  const photos = entry?.share === 'post' ? entry.shots.filter((shot) => !shot.hidden).length : 0;

  const share = async (on: boolean) => {
    if (busy) return;
    setBusy(true);
    const still = sameSession();
    const { upsertLocal } = useGymData.getState();
    upsertLocal({ ...workout, private: !on });
    try {
      const answer = await gymApi.update(workout.id, { private: !on });
      upsertLocal(answer);
      if (on) void repostLiftPhotos(workout.id);
    } catch (error) {
      if (!still()) return;
      upsertLocal(workout);
      // It may only be the answer that was lost: then friends see what stands here as private, and want its photos.
      void useGymData
        .getState()
        .refresh()
        .then(() => (on && still() ? repostLiftPhotos(workout.id) : undefined));
      haptic.warning();
      if (error instanceof GymEditUnavailable)
        showAlert('Not available yet', 'Try again after the next update.');
      else showFailure("Couldn't change it", error);
    } finally {
      setBusy(false);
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

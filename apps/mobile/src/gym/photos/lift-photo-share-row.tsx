/*
 * Lets the user switch whether a workout's photos go with its post. It follows the workout's entry
 * in the store and doesn't start reading the store itself, so it stays empty until the entry is
 * there.
 */
import { View } from 'react-native';

import { Row, Seg } from '@/ui';

import { type LiftPhotoShare, useLiftPhotos } from './lift-photo-store';
import { syncLiftPhotos } from './sync-lift-photos';

const CHOICES = [
  { value: 'post', label: 'With the post' },
  { value: 'me', label: 'Only me' },
] as const;

/** Whether a shared workout's photos go along. */
export function LiftPhotoShareRow({ workoutId }: { workoutId: string }) {
  const entry = useLiftPhotos((state) => state.photos[workoutId]);
  if (!entry) return null;
  // The store comes first, as the sync has to find the new choice. For "me" it also notes the
  // photos as taken back.
  const change = async (share: LiftPhotoShare) => {
    await useLiftPhotos.getState().setShare(workoutId, share);
    await syncLiftPhotos(workoutId);
  };
  return (
    <Row
      icon="image"
      label={entry.shots.length > 1 ? 'Photos' : 'Photo'}
      value={
        <View style={{ width: 190 }}>
          <Seg items={CHOICES} value={entry.share} onChange={(share) => void change(share)} />
        </View>
      }
    />
  );
}

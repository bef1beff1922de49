/*
 * Shows a compact button for adding photos under a post of the user's own workout, and nothing
 * once the workout has shots on hand or the post already says it has a photo.
 */
import { type FeedItem, localDay } from '@brovik/shared';

import { AddLiftPhotos, useLiftShots } from '@/gym/photos';

import { postTitle } from '../feed/post-texts';
import { ownWorkoutId } from './own-lift-photos';

/** Offers to add photos to the user's own workout while it has none. */
export function AddPhotosPrompt({ item }: { item: FeedItem }) {
  const workoutId = ownWorkoutId(item) ?? '';
  // A hook has to run on every render, so this comes before the early return, even without a
  // workout.
  const shots = useLiftShots(workoutId);
  const { post } = item;
  if (!workoutId || shots.length > 0 || post.summary.photo === true) return null;
  return (
    <AddLiftPhotos
      compact
      shared
      workoutId={workoutId}
      date={localDay(new Date(post.createdAt))}
      title={postTitle(post)}
    />
  );
}

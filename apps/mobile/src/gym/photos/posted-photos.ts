import { type FeedPost, liftPhotoIds, photoShapes } from '@brovik/shared';

import { liftPhotoPath, liftShotPath, mediaSource } from '@/api/media';
import { squadApi } from '@/api/squad';
import type { PhotoPage } from '@/photos';
import { useStore } from '@/store';
import { useSquad } from '@/store/squad';

import { useLiftPhotos } from './lift-photo-store';

export interface PostedPhoto extends PhotoPage {
  /** Its media path. */
  src: string;
}

/** The photos on a workout's post; one without a list has a cover. */
function postedPhotos(post: FeedPost): PostedPhoto[] {
  const shapes = photoShapes(post.summary);
  const ids = liftPhotoIds(post.summary);
  const paths =
    ids.length > 0
      ? ids.map((id) => [id, liftShotPath(post.authorId, post.id, id)] as const)
      : [['cover', liftPhotoPath(post.authorId, post.id)] as const];
  return paths.map(([key, src], index) => ({ key, src, source: mediaSource(src), shape: shapes[index] }));
}

/**
 * The photos on a workout's post that this device doesn't have: a friend's, and the user's own that were added on
 * another device or before a sign-out, which takes a browser's photos along.
 */
export function postedElsewhere(
  post: FeedPost,
  { photos, takenBack } = useLiftPhotos.getState(),
): PostedPhoto[] {
  if (post.summary.photo !== true) return [];
  const shots = photos[post.id]?.shots.map(({ id }) => id) ?? [];
  if (shots.length > 0 && liftPhotoIds(post.summary).length === 0) return [];
  const known = [...shots, ...(takenBack[post.id] ?? [])];
  return postedPhotos(post).filter(({ key }) => !known.includes(key));
}

/** The same for a workout of the user's own, while friends see it. */
export function usePostedElsewhere(workoutId: string, shared: boolean): PostedPhoto[] {
  const userId = useStore((state) => state.userId);
  const { data } = useSquad(async () => {
    if (!shared || !userId) return [];
    await useLiftPhotos.getState().load();
    return postedElsewhere((await squadApi.post(userId, workoutId)).item.post);
  }, [shared, userId, workoutId]);
  return (shared && data) || [];
}

import { type FeedItem, isWorkoutPost } from '@brovik/shared';

import { liftShotPath } from '@/api/media';
import { useLiftPhotoList, useShotUris } from '@/gym/photos';

import type { LiftPhoto } from './lift-photo-strip';

/** The workout behind a post of the user's own. */
export const ownWorkoutId = ({ author, post }: FeedItem): string | undefined =>
  author.me && isWorkoutPost(post) ? post.refId : undefined;

/** The photos that go with the user's own workout, as this device has them: no upload to wait for. */
export function useOwnLiftPhotos(item: FeedItem): LiftPhoto[] {
  const { photos } = useLiftPhotoList();
  const entry = photos[ownWorkoutId(item) ?? ''];
  const shots = entry?.share === 'post' ? entry.shots.filter(({ hidden }) => !hidden) : [];
  const uriOf = useShotUris(shots);
  return shots.map((shot) => {
    const uri = uriOf(shot);
    const isPosted = entry?.posted?.includes(shot.id);
    // A browser has the whole photo for an address, too long for the viewer's: that waits until the photo is posted.
    const src = isPosted
      ? liftShotPath(item.post.authorId, item.post.id, shot.id)
      : uri.startsWith('data:')
        ? undefined
        : uri;
    return { key: shot.id, source: { uri }, src };
  });
}

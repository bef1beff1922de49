import { type FeedPost, liftPhotoIds, SCAN_POSES, shapesText } from '@brovik/shared';
import type { FileName } from '../store/files';
import { photoRatio } from '../store/photo';

// Where the photos of posts are kept. A check-in's post has the id of its scan, a workout's that of the workout.
export const mealPhoto = (postId: string) => ({ kind: 'meal', id: postId, type: 'jpg' }) as const;
export const taskPhoto = (postId: string) => ({ kind: 'task', id: postId, type: 'jpg' }) as const;
export const liftPhoto = (postId: string, shot: string) =>
  ({ kind: 'lift', id: `${postId}-${shot}`, type: 'jpg' }) as const;
export const checkinPhoto = (scanId: string, pose: string) =>
  ({ kind: 'checkin', id: `${scanId}-${pose}`, type: 'jpg' }) as const;

/** The files that this post shows, and nothing else does. */
export function photosOf({ id, kind, summary }: FeedPost): FileName[] {
  if (kind === 'checkin')
    return summary.photos === true ? SCAN_POSES.map((pose) => checkinPhoto(id, pose)) : [];
  if (kind === 'task') return summary.photo === true ? [taskPhoto(id)] : [];
  if (kind === 'meal') return summary.photo === true ? [mealPhoto(id)] : [];
  return liftPhotoIds(summary).map((shot) => liftPhoto(id, shot));
}

/** What a post says of its photos' shapes, so that their frames have them before the photos are there. */
export const shapesOf = (...jpegs: Uint8Array[]) => shapesText(jpegs.map(photoRatio));

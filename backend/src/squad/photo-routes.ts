import { type FeedPost, liftPhotoIds, SCAN_POSES } from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { PostParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { mealPhoto } from '../nutrition/meal-posts';
import type { FileName } from '../store/files';
import { taskPhoto } from './tasks';

const LiftParams = PostParams.extend({ shot: z.string().optional() });
const CheckinParams = PostParams.extend({ pose: z.string() });

/** Where the photos of posts are kept. A check-in's post has the id of its scan, a workout's that of the workout. */
export const liftPhoto = (postId: string, shot: string) =>
  ({ kind: 'lift', id: `${postId}-${shot}`, type: 'jpg' }) as const;
export const checkinPhoto = (scanId: string, pose: string) =>
  ({ kind: 'checkin', id: `${scanId}-${pose}`, type: 'jpg' }) as const;

/** The files that only this post shows. */
export function photosOf({ id, kind, summary }: FeedPost): FileName[] {
  if (kind === 'checkin') return SCAN_POSES.map((pose) => checkinPhoto(id, pose));
  if (kind === 'task') return [taskPhoto(id)];
  if (kind === 'meal') return [mealPhoto(id)];
  return liftPhotoIds(summary).map((shot) => liftPhoto(id, shot));
}

/** The photos of workouts and check-ins, for whoever may see their post. */
export const postPhotos: Feature = ({ app, files, posts }) => {
  function summaryFor(userId: string, author: string, id: string) {
    const post = posts.find(userId, author, id);
    if (!post) throw new Refusal(404, "This photo isn't shared with you.");
    return post.summary;
  }

  for (const path of ['/v2/media/lifts/:author/:id', '/v2/media/lifts/:author/:id/:shot']) {
    app.get(path, { schema: { params: LiftParams } }, ({ userId, params }, reply) => {
      const shots = liftPhotoIds(summaryFor(userId, params.author, params.id));
      // Without a name it is the cover.
      const shot = shots.find((each) => !params.shot || each === params.shot);
      if (!shot) throw new Refusal(404, 'This photo is gone.');
      return files.send(reply, params.author, liftPhoto(params.id, shot));
    });
  }

  app.get(
    '/v2/media/checkins/:author/:id/:pose',
    { schema: { params: CheckinParams } },
    ({ userId, params: { author, id, pose } }, reply) => {
      const { photos, poses } = summaryFor(userId, author, id);
      if (photos !== true || !String(poses).split('|').includes(pose)) {
        throw new Refusal(404, "This photo isn't shared with you.");
      }
      return files.send(reply, author, checkinPhoto(id, pose), 'no-store');
    },
  );
};

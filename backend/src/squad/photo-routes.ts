/*
 * Serves the photos of posts and, while being set up, tells the file store which files each
 * account's posts still show. Every photo route first goes through `summaryFor`, so a photo is
 * visible exactly when `posts.find` yields its post. File names come from the same helpers that
 * `photosOf` uses, which keeps served and retained names in step.
 */
import { liftPhotoIds } from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { PostParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { checkinPhoto, liftPhoto, mealPhoto, photosOf, taskPhoto } from './post-photos';
import { POST } from './stored-posts';

const LiftParams = PostParams.extend({ shot: z.string().optional() });
const CheckinParams = PostParams.extend({ pose: z.string() });

/** The photos of posts, for whoever may see the post. */
export const postPhotos: Feature = ({ app, files, posts, records }) => {
  // `photosOf` picks by the post's own kind, so the list given for one kind may name files of the
  // others too.
  for (const kind of ['meal', 'task', 'lift', 'checkin'])
    files.removeStrays(kind, (userId) => records.of(userId).list(POST).flatMap(photosOf));

  // A post that doesn't exist and one the viewer may not see get the same answer.
  function summaryFor(userId: string, author: string, id: string) {
    const post = posts.find(userId, author, id);
    if (!post) throw new Refusal(404, "This photo isn't shared with you.");
    return post.summary;
  }

  for (const [path, photoOf] of [
    ['/v2/media/meals/:author/:id', mealPhoto],
    ['/v2/media/tasks/:author/:id', taskPhoto],
  ] as const) {
    app.get(path, { schema: { params: PostParams } }, ({ userId, params: { author, id } }, reply) => {
      // Called for its refusal alone; the summary isn't needed.
      summaryFor(userId, author, id);
      return files.send(reply, author, photoOf(id));
    });
  }

  for (const path of ['/v2/media/lifts/:author/:id', '/v2/media/lifts/:author/:id/:shot']) {
    app.get(path, { schema: { params: LiftParams } }, ({ userId, params }, reply) => {
      // The requested shot is looked up among the post's own, so a made-up name never reaches the
      // file store.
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
      // Split at "|" and compared whole, so that part of a pose's name doesn't match.
      if (photos !== true || !String(poses).split('|').includes(pose)) {
        throw new Refusal(404, "This photo isn't shared with you.");
      }
      return files.send(reply, author, checkinPhoto(id, pose));
    },
  );
};

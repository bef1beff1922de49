/*
 * Serves the routes by which a user starts, edits and finishes a task, which is a post of kind
 * `task`. Creating and editing take the same path: the picture is stored, a task reported as done
 * is closed with its lock-ins and its audience, and the result is saved and read back for the
 * answer.
 */
import {
  CreateTaskRequestSchema,
  type CurrentTaskResult,
  isDoingTask,
  type SaveTaskResult,
  UpdateTaskRequestSchema,
} from '@brovik/shared';
import type { Feature } from '../context';
import { withPhotos } from '../http/app';
import { IdParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { jpegFrom } from '../store/photo';
import { iso } from '../time';
import { PRIVACY } from '../you/settings';
import { shapesOf, taskPhoto } from './post-photos';
import { isPrivate, type StoredPost, withoutGaps } from './stored-posts';
import { doneTask } from './tasks';

/** What somebody works on, shared as a post until it is done. */
export const squadTasks: Feature = ({ app, files, now, posts, records }) => {
  /** Keeps the picture and gives what the post says of it. */
  function withPhoto(task: StoredPost, photo: string | undefined): StoredPost {
    // Without a new picture the summary is left alone, so an edit keeps the one from before.
    if (!photo) return task;
    const jpeg = jpegFrom(photo);
    const shapes = shapesOf(jpeg);
    files.save(task.authorId, taskPhoto(task.id), jpeg);
    return { ...task, summary: { ...task.summary, photo: true, photoAt: iso(now()), shapes } };
  }

  function finish(task: StoredPost): StoredPost {
    // A second time changes nothing.
    if (!isDoingTask(task)) return task;
    // The privacy setting is read now, not at the start, so a change made during the task counts.
    // A task already marked for its author alone stays so.
    const onlyMe = isPrivate(task, records.of(task.authorId).get(PRIVACY)) || undefined;
    return { ...doneTask(task, posts.locksSince(task.authorId, task.summary.startedAt), now()), onlyMe };
  }

  function save(task: StoredPost): SaveTaskResult {
    posts.change(task);
    const post = posts.find(task.authorId, task.authorId, task.id);
    if (!post) throw new Refusal(404, 'This task is gone.');
    return { post };
  }

  app.get(
    '/v2/squad/tasks/current',
    ({ userId }): CurrentTaskResult => ({ task: posts.currentTask(userId) }),
  );

  app.post(
    '/v2/squad/tasks',
    { ...withPhotos, schema: { body: CreateTaskRequestSchema } },
    ({ userId, body }): SaveTaskResult => {
      const startedAt = iso(now());
      const { title, lockSessionId, onlyMe } = body;
      const summary = withoutGaps({ title, status: 'doing', startedAt, lockSessionId });
      return records.together(() => {
        // The post is added before the picture, which is filed under the new post's id.
        const task = withPhoto(posts.add(userId, { kind: 'task', summary, onlyMe }), body.photo);
        return save(body.status === 'done' ? finish(task) : task);
      });
    },
  );

  app.patch(
    '/v2/squad/tasks/:id',
    { ...withPhotos, schema: { params: IdParams, body: UpdateTaskRequestSchema } },
    ({ userId, params, body }): SaveTaskResult => {
      const before = posts.stored(userId, params.id);
      if (before?.kind !== 'task') throw new Refusal(404, 'This task is gone.');
      const { title = String(before.summary.title), lockSessionId, onlyMe = before.onlyMe } = body;
      // Fields that the request leaves out keep their stored values. `withoutGaps` drops an absent
      // `lockSessionId`, which would otherwise overwrite the stored one with undefined.
      const summary = { ...before.summary, ...withoutGaps({ title, lockSessionId }) };
      const task = withPhoto({ ...before, summary, onlyMe }, body.photo);
      // A task that was done stays done under a later edit, since its status comes along with the
      // old summary.
      return save(body.status === 'done' ? finish(task) : task);
    },
  );
};

import type { CreateTaskRequest, CurrentTaskResult, SaveTaskResult, UpdateTaskRequest } from '@brovik/shared';

import { get, patch } from './calls';
import { postOnce } from './post-once';

const base = '/v2/squad/tasks';

/** What the user works on, shared with friends as a post. */
export const tasksApi = {
  create: async (task: CreateTaskRequest) => (await postOnce<SaveTaskResult>(base, task)).post,
  update: async (id: string, change: UpdateTaskRequest) =>
    (await patch<SaveTaskResult>(`${base}/${encodeURIComponent(id)}`, change)).post,
  /** The task that the user is doing, if any. */
  current: async () => (await get<CurrentTaskResult>(`${base}/current`)).task,
};

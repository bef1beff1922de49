import type { FeedPost } from '@brovik/shared';

import { photoCheckText } from '@/api/media';
import { tasksApi } from '@/api/tasks';
import { haptic, showActionSheet, showAlert, showFailure } from '@/ui';

/** Tells why a task was not saved: the photo check's own reason, else `title`. */
export function showTaskFailure(error: unknown, title: string) {
  haptic.warning();
  const refused = photoCheckText(error);
  if (refused) showAlert(refused);
  else showFailure(title, error);
}

/** Answers the finished task, or null when that failed, which the user has then been told. */
export async function markTaskDone(taskId: string, photo?: string): Promise<FeedPost | null> {
  try {
    const task = await tasksApi.update(taskId, { status: 'done', photo });
    haptic.success();
    return task;
  } catch (error) {
    showTaskFailure(error, "Couldn't mark it done");
    return null;
  }
}

/** What can be done with a task in progress. It shows as done at once, and no longer when that fails. */
export const openTaskMenu = (task: FeedPost, show: (task: FeedPost) => void) =>
  showActionSheet({
    options: [
      {
        label: 'Mark done',
        onPress: async () => {
          show({ ...task, summary: { ...task.summary, status: 'done' } });
          show((await markTaskDone(task.id)) ?? task);
        },
      },
    ],
  });

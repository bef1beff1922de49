/*
 * Keeps the current task in memory for the tray and marks it done on the backend. A refresh
 * replaces the task with what the backend answers, while marking hides it at once, sends the
 * PATCH, reads again and then notifies. The title is null while the task's id equals the one being
 * marked, so the tray can be drawn before the request settles.
 */
import type { CurrentTaskResult, PrivacyResult } from '@brovik/shared';
import type { Companion } from '../companion';

const SIGNED_OUT = ['not linked', 'Server error 401', 'Server error 403'];

/** The task that the user is working on. */
export function setupTask(app: Companion) {
  const { apiAuthed } = app.requests;
  const tell = (body: string) => app.shell.notify({ title: 'Brovik', body });
  let task: CurrentTaskResult['task'];
  /** Being marked done: what is read meanwhile may not know it yet. */
  let done: string | undefined;

  async function refresh() {
    const answer = await apiAuthed<CurrentTaskResult>('GET', '/v2/squad/tasks/current');
    // Any error outside SIGNED_OUT, such as "fetch failed", keeps the last known task, so a lost
    // connection doesn't empty the tray.
    if (!answer.error) task = answer.task;
    else if (SIGNED_OUT.includes(answer.error)) task = undefined;
    app.tray.render();
  }

  async function markDone() {
    if (!task) return;
    const { id } = task;
    done = id;
    app.tray.render();
    const answer = await apiAuthed('PATCH', `/v2/squad/tasks/${encodeURIComponent(id)}`, { status: 'done' });
    if (!answer.error) {
      task = undefined;
      // The id is still in done here, so an answer that still names this task stays hidden in the
      // render of this read.
      await refresh();
    }
    // After a failed PATCH the task was left in place, so clearing this brings its title back.
    done = undefined;
    app.tray.render();
    if (answer.error) return tell("Couldn't mark it done. Try again.");
    const { privacy } = await apiAuthed<PrivacyResult>('GET', '/v2/you/privacy');
    // A failed read leaves privacy undefined, and then the notification claims no post.
    const posted = privacy && privacy.tasks !== 'me';
    tell(posted ? 'Marked done. Posted to Friends.' : 'Marked done.');
  }

  const title = () => (task?.summary?.title && task.id !== done ? String(task.summary.title) : null);
  return { title, refresh, markDone };
}

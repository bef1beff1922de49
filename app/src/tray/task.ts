import type { CurrentTaskResult, PrivacyResult } from '@brovik/shared';
import type { Companion } from '../companion';

const SIGNED_OUT = ['not linked', 'Server error 401', 'Server error 403'];

/** The task that the user is working on. */
export function setupTask(app: Companion) {
  const { apiAuthed } = app.requests;
  const tell = (body: string) => app.shell.notify({ title: 'Brovik', body });
  let task: CurrentTaskResult['task'];

  async function refresh() {
    const answer = await apiAuthed<CurrentTaskResult>('GET', '/v2/squad/tasks/current');
    if (!answer.error) task = answer.task;
    else if (SIGNED_OUT.includes(answer.error)) task = undefined;
    app.tray.render();
  }

  async function markDone() {
    if (!task) return;
    const done = await apiAuthed('PATCH', `/v2/squad/tasks/${encodeURIComponent(task.id)}`, {
      status: 'done',
    });
    if (done.error) return tell("Couldn't mark it done. Try again.");
    await refresh();
    const { privacy } = await apiAuthed<PrivacyResult>('GET', '/v2/you/privacy');
    const posted = privacy && privacy.tasks !== 'me';
    tell(posted ? 'Marked done. Posted to Friends.' : 'Marked done.');
  }

  return { title: () => (task?.summary?.title ? String(task.summary.title) : null), refresh, markDone };
}

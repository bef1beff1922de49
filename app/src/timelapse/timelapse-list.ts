import type { Timelapse } from '@brovik/shared';
import type { Companion } from '../companion';
import type { Failure, TimelapseListItem } from '../pages/tarnwick';

const path = (tl: string) => `/v2/lock/timelapse/${encodeURIComponent(tl)}`;

/** The user's recent timelapses on the dashboard: list, post, discard. */
export function setupTimelapseList(app: Companion) {
  const { shell, store } = app;
  const { apiAuthed, fetchAuthed } = app.requests;

  async function accountId() {
    const { userId } = store.load();
    if (userId) return userId;
    return (await apiAuthed<{ profile: { id: string } }>('GET', '/me')).profile?.id;
  }

  async function withPoster(item: Timelapse, userId: string | undefined): Promise<TimelapseListItem> {
    if (!item.poster || !userId) return item;
    const names = [userId, item.tl].map(encodeURIComponent).join('/');
    try {
      const answer = await fetchAuthed(`/v2/media/timelapse/${names}.jpg`);
      if (!answer.ok) return item;
      const picture = Buffer.from(await answer.arrayBuffer()).toString('base64');
      return { ...item, posterUrl: `data:image/jpeg;base64,${picture}` };
    } catch {
      return item;
    }
  }

  async function timelapses(): Promise<{ items: TimelapseListItem[] } | Failure> {
    const { items, error } = await apiAuthed<{ items: Timelapse[] }>('GET', '/v2/lock/timelapse/recent');
    if (!Array.isArray(items)) return { error: error || "Couldn't load your timelapses." };
    const userId = await accountId();
    return { items: await Promise.all(items.map((item) => withPoster(item, userId))) };
  }

  const outcome = ({ error }: Partial<Failure>) => (error ? { error } : { ok: true as const });

  async function discardTimelapse(tl: string, posted: boolean) {
    const choice = await shell.messageBox(
      {
        type: 'warning',
        message: 'Discard this timelapse?',
        detail: posted
          ? "It comes off your lock-in card for everyone. You can't undo this."
          : 'The video is deleted and never posts. Your lock-in still counts.',
        buttons: ['Discard', 'Keep'],
        defaultId: 1,
        cancelId: 1,
      },
      app.windows.dashboard,
    );
    if (choice !== 0) return { cancelled: true as const };
    return outcome(await apiAuthed('DELETE', path(tl)));
  }

  Object.assign(app.actions, {
    timelapses,
    postTimelapse: async (tl) => outcome(await apiAuthed('PUT', `${path(tl)}/caption`, { caption: '' })),
    discardTimelapse,
  } satisfies Partial<Companion['actions']>);
}

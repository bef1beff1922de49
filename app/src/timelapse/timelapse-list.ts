/*
 * Reads the account's recent timelapses for the dashboard, attaches their posters as data URLs,
 * and posts or discards one on request. A read goes from the list to the account id, then to all
 * posters at once, and ends by checking that the same token is still stored. The posters of the
 * latest read stay in memory, so that the next read can ask the server whether they have changed.
 */
import type { MeResult, Timelapse, TimelapsesResponse } from '@brovik/shared';
import type { Companion } from '../companion';
import type { Actions, Failure, TimelapseListItem } from '../pages/tarnwick';
import { LEFT_ACCOUNT } from '../requests';

const path = (tl: string) => `/v2/lock/timelapse/${encodeURIComponent(tl)}`;

interface Poster {
  etag: string | null;
  url: string;
}

/** The user's recent timelapses on the dashboard: list, post, discard. */
export function setupTimelapseList(app: Companion) {
  const { shell, store } = app;
  const { apiAuthed, fetchAuthed } = app.requests;

  // A stored id saves the request to `/me`. If neither has one, the list is shown without posters.
  async function accountId() {
    const { userId } = store.load();
    if (userId) return userId;
    return (await apiAuthed<MeResult>('GET', '/me')).profile?.id;
  }

  /** Those of the last list, by address. The list is read every minute, but a poster travels only once. */
  let posters = new Map<string, Poster>();

  // A lost connection gives back the poster already known, if there is one, while an error status
  // such as 404 drops it.
  async function readPoster(address: string): Promise<Poster | undefined> {
    const known = posters.get(address);
    try {
      const answer = await fetchAuthed(address, {
        headers: known?.etag ? { 'if-none-match': known.etag } : {},
      });
      // Must come before the `ok` check: a 304 doesn't count as ok, and the kept poster would be
      // lost.
      if (answer.status === 304) return known;
      if (!answer.ok) return undefined;
      const picture = Buffer.from(await answer.arrayBuffer()).toString('base64');
      return { etag: answer.headers.get('etag'), url: `data:image/jpeg;base64,${picture}` };
    } catch {
      return known;
    }
  }

  async function withPosters(items: Timelapse[], userId = ''): Promise<TimelapseListItem[]> {
    const read = new Map<string, Poster>();
    const listed = items.map(async (item) => {
      if (!item.poster || !userId) return item;
      // Each part is encoded by itself, so that a slash within an id can't add a step to the path.
      const address = `/v2/media/timelapse/${[userId, item.tl].map(encodeURIComponent).join('/')}.jpg`;
      const poster = await readPoster(address);
      if (!poster) return item;
      read.set(address, poster);
      return { ...item, posterUrl: poster.url };
    });
    const answer = await Promise.all(listed);
    // Replaced as a whole once all reads are done: until then `readPoster` still needs the old
    // map, and afterwards posters of timelapses that left the list are let go.
    posters = read;
    return answer;
  }

  async function timelapses(): Promise<{ items: TimelapseListItem[] } | Failure> {
    // Kept for the comparison at the end. The account may be unlinked or changed while the
    // requests run, and its list must not appear under another.
    const { token } = store.load();
    const { items, error } = await apiAuthed<TimelapsesResponse>('GET', '/v2/lock/timelapse/recent');
    if (!Array.isArray(items)) return { error: error || "Couldn't load your timelapses." };
    const listed = await withPosters(items, await accountId());
    return store.load().token === token ? { items: listed } : { error: LEFT_ACCOUNT };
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
    // 0 is the place of 'Discard' among the buttons. 'Keep' is both the default and the cancel
    // answer, so dismissing the question deletes nothing.
    if (choice !== 0) return { cancelled: true as const };
    const answer = outcome(await apiAuthed('DELETE', path(tl)));
    // Only after the server has agreed, so that a refused request leaves the recorder as it was.
    if ('ok' in answer) app.recorder.discard(tl);
    return answer;
  }

  return {
    timelapses,
    postTimelapse: async (tl) => outcome(await apiAuthed('PUT', `${path(tl)}/caption`, { caption: '' })),
    discardTimelapse,
  } satisfies Partial<Actions>;
}

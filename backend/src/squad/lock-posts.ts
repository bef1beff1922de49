import { TIMELAPSE_SOON_MS, type Timelapse, tlKeyOf } from '@brovik/shared';
import type { FinishedLock } from '../lock/lock';
import { iso } from '../time';
import { isTooShortToFilm } from '../timelapse/timelapses';
import { type StoredPost, withoutGaps } from './stored-posts';

/** The id of the post about the lock with this timelapse key. */
export const lockPostId = (tl: string) => `ls-${tl}`;

/** The start of the lock that a post is about. */
export function startOfLockPost(id: string): string | undefined {
  const [, tl] = /^ls-(\d{1,15})$/.exec(id) ?? [];
  return tl && iso(Number(tl));
}

interface Seen {
  timelapse?: Timelapse;
  /** The author looks at the own post. */
  own: boolean;
  paused: boolean;
  now: number;
}

/** A lock as a post: running, it stands at its start; over, at its end. */
export function lockPost(lock: FinishedLock, { timelapse, own, paused, now }: Seen): StoredPost {
  const { startedAt, endedAt, minutes, modeName, title, endedBy, onlyMe } = lock;
  const film = timelapse?.state === 'ready' || !isTooShortToFilm(lock) ? timelapse : undefined;
  return {
    id: lockPostId(tlKeyOf(startedAt)),
    authorId: lock.userId,
    kind: lock.verifiedEnd ? 'verified_lockin' : 'lock_session',
    createdAt: endedAt ?? startedAt,
    refId: lock.id,
    onlyMe,
    // The words that its film was posted with.
    caption: timelapse?.posted ? timelapse.caption : undefined,
    summary: withoutGaps({
      minutes,
      startedAt,
      modeName,
      title,
      endedBy,
      live: endedAt ? undefined : true,
      paused: paused || undefined,
      ...(film && filmOf(film, own, endedAt ? now - Date.parse(endedAt) : 0)),
    }),
  };
}

/** A film that its owner hasn't posted is announced to friends for a while, and shown to the owner. */
function filmOf({ tl, state, posted, poster, discarded }: Timelapse, own: boolean, sinceEnd: number) {
  const ready = state === 'ready' && (own || posted);
  if (discarded || (!ready && sinceEnd >= TIMELAPSE_SOON_MS)) return {};
  if (!ready) return { timelapse: 'soon', tl };
  return { timelapse: 'ready', tl, tlPoster: poster, tlUnposted: !posted || undefined };
}

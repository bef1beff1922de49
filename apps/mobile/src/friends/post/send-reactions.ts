import type { FeedItem, FeedPost, SquadComment } from '@brovik/shared';

import { makeRequestQueue } from '@/api/queue';
import { failureText } from '@/api/req';
import { squadApi } from '@/api/squad';
import { inThisSession } from '@/store/account-change';
import { showToast } from '@/ui';

/** One after another: what is taken back at once would else stay, where the two arrive the other way round. */
const inTurn = makeRequestQueue();

/** What was shown though the backend never heard of it, with what it has in its place. */
const unheard = new WeakMap<object, object>();

/** When it doesn't arrive, this says so and answers what is to be shown again. */
function send<T extends object>(
  before: T,
  after: T,
  reaction: () => Promise<unknown>,
): Promise<T | undefined> {
  return inTurn(inThisSession(reaction)).then(
    () => undefined,
    (error) => {
      showToast({ text: failureText(error, "Couldn't send it.") });
      const held = (unheard.get(before) as T | undefined) ?? before;
      unheard.set(after, held);
      return held;
    },
  );
}

/** Tells the backend of the viewer's reaction as the item has it after a press. */
export function sendReaction(before: FeedItem, after: FeedItem) {
  const { mine, post } = after;
  return send(before, after, () =>
    mine ? squadApi.react(post.authorId, post.id, mine) : squadApi.unreact(post.authorId, post.id),
  );
}

/** Tells the backend whether the viewer has bumped the comment after a press. */
export function sendCommentBump({ authorId, id }: FeedPost, before: SquadComment, after: SquadComment) {
  const change = after.bumped ? squadApi.bumpComment : squadApi.unbumpComment;
  return send(before, after, () => change(authorId, id, after.id));
}

/** What is read from now on waits until the backend has heard of this. */
export function readAfter<T>(sent: Promise<T>): Promise<T> {
  void inTurn(() => sent.catch(() => {}));
  return sent;
}

/** Reads once the backend has heard of all that was pressed: an earlier answer would take it off the screen. */
export const readWithReactions = async <T>(read: () => Promise<T>): Promise<T> => {
  await inTurn(async () => {});
  return read();
};

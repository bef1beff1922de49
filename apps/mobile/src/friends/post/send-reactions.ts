import type { FeedItem, FeedPost, SquadComment } from '@brovik/shared';

import { makeRequestQueue } from '@/api/queue';
import { failureText } from '@/api/req';
import { squadApi } from '@/api/squad';
import { inThisSession } from '@/store/account-change';
import { showToast } from '@/ui';

/** One after another: what is taken back at once would else stay, where the two arrive the other way round. */
const inTurn = makeRequestQueue();

/** Says when it didn't arrive: the screen takes it back then. */
function send(reaction: () => Promise<unknown>) {
  const sent = inTurn(inThisSession(reaction));
  sent.catch((error) => showToast({ text: failureText(error, "Couldn't send it.") }));
  return sent;
}

/** Tells the backend of the viewer's reaction as the item has it. */
export const sendReaction = ({ mine, post: { authorId, id } }: FeedItem) =>
  send(() => (mine ? squadApi.react(authorId, id, mine) : squadApi.unreact(authorId, id)));

/** Tells the backend whether the viewer has bumped the comment. */
export const sendCommentBump = ({ authorId, id }: FeedPost, { id: commentId, bumped }: SquadComment) => {
  const change = bumped ? squadApi.bumpComment : squadApi.unbumpComment;
  return send(() => change(authorId, id, commentId));
};

/** Reads once the backend has heard of all that was pressed: an earlier answer would take it off the screen. */
export const readWithReactions = async <T>(read: () => Promise<T>): Promise<T> => {
  await inTurn(async () => {});
  return read();
};

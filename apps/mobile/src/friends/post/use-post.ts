import {
  FEED_COMMENT_PREVIEW,
  type FeedItem,
  type PostDetail,
  type ReactionKind,
  type SquadComment,
} from '@brovik/shared';

import { apiErrorMessage, isGone, retryHint } from '@/api/req';
import { squadApi } from '@/api/squad';
import { useStore } from '@/store';
import { useSquad } from '@/store/squad';
import { haptic, showAlert, showFailure } from '@/ui';

import { ownUser } from '../people/names';
import { takeOut } from '../take-out';
import { useCheckinWatch } from './checkin-watch';
import { applyReaction } from './feed-items';
import { showInLists, takeOffLists } from './kept-posts';
import { readAfter, readWithReactions, sendCommentBump, sendReaction } from './send-reactions';
import { goesWith, sentComment, toggleCommentBump, withPosted } from './thread';

/** The post as its card has it. */
const onCard = ({ item, comments }: PostDetail): FeedItem => ({
  ...item,
  comments: comments.length,
  latestComments: comments.slice(-FEED_COMMENT_PREVIEW),
});

/** A post with its thread. What the user does shows at once, and the backend hears of it after. */
export function usePost(author: string, id: string) {
  const { data, error, setData, refresh } = useSquad(
    () => readWithReactions(() => squadApi.post(author, id)),
    [author, id],
  );
  useCheckinWatch(data ? [data.item] : [], refresh);

  const change = (next: (held: PostDetail) => Partial<PostDetail>) =>
    setData((held) => {
      if (!held) return null;
      const changed = { ...held, ...next(held) };
      showInLists(onCard(changed));
      return changed;
    });
  const setItem = (next: (item: FeedItem) => FeedItem) => change(({ item }) => ({ item: next(item) }));
  const setComments = (next: (comments: SquadComment[]) => SquadComment[]) =>
    change(({ comments }) => ({ comments: next(comments) }));
  const swap = (old: SquadComment, next: SquadComment) =>
    setComments((comments) => comments.map((comment) => (comment.id === old.id ? next : comment)));

  async function react(kind: ReactionKind) {
    if (!data) return;
    const { item } = data;
    const next = applyReaction(item, kind);
    setItem(() => next);
    const held = await sendReaction(item, next);
    if (held) setItem(() => held);
    // Who bumped it is the backend's to say.
    void refresh();
  }

  /** Answers whether the comment was posted, at once or when the user tried again. */
  async function send(text: string, answered?: SquadComment): Promise<boolean> {
    haptic.success();
    const sent = sentComment(ownUser(useStore.getState().profile), text, answered, Date.now());
    setComments((comments) => [...comments, sent]);
    try {
      const { comment } = await readAfter(squadApi.comment(author, id, text, answered?.id));
      setComments((comments) => withPosted(comments, sent, comment));
      return true;
    } catch (failure) {
      setComments((comments) => comments.filter((comment) => comment.id !== sent.id));
      const title = answered ? "Couldn't post your reply" : "Couldn't post your comment";
      // The comment was deleted, or the post is no longer for the user: to try again would change nothing.
      if (isGone(failure)) {
        showAlert(title, apiErrorMessage(failure, 'That comment was deleted.'));
        void refresh();
        return false;
      }
      return new Promise((resolve) => {
        showAlert(title, retryHint(failure), [
          { text: 'Cancel', style: 'cancel', onPress: () => resolve(false) },
          { text: 'Try again', onPress: () => resolve(send(text, answered)) },
        ]);
      });
    }
  }

  async function bumpComment(comment: SquadComment) {
    if (!data) return;
    const next = toggleCommentBump(comment);
    swap(comment, next);
    const held = await sendCommentBump(data.item.post, comment, next);
    if (!held) return;
    swap(next, held);
    void refresh();
  }

  /** A deleted comment takes its replies along. Answers how to put back what went. */
  const hideComment = (about: SquadComment, deleted: boolean) =>
    takeOut(
      setComments,
      (comment) => goesWith(comment, about, deleted),
      (a, b) => a.at.localeCompare(b.at),
    );

  /** Gone at once, and back when it couldn't be deleted. */
  async function remove(): Promise<void> {
    const putBack = takeOffLists(author, ({ post }) => post.id === id);
    try {
      await readAfter(squadApi.deletePost(id));
    } catch (failure) {
      if (isGone(failure)) return;
      putBack();
      haptic.warning();
      showFailure("Couldn't delete it", failure);
    }
  }

  return { detail: data, error, refresh, setItem, hideComment, react, send, bumpComment, remove };
}

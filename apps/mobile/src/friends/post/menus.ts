/*
 * Builds the menus for other people's posts and for comments, and carries out what is chosen. Each
 * choice comes down to `settle`, which gets a call to the server and a `Hide`. The `Hide` runs
 * before the answer is there and returns its own undo, which is used only if the call fails.
 * Reports first ask for a reason and blocks for a confirmation, so backing out there changes
 * nothing.
 */
import type { FeedItem, FeedPost, ReportRequest, SquadComment, SquadUser } from '@brovik/shared';

import { squadApi } from '@/api/squad';
import { useBell } from '@/store/squad';
import { haptic, showActionSheet, showConfirm, showFailure, showToast } from '@/ui';

import { firstWord } from '../people/names';
import { isHidden, type PostOutcome } from './feed-items';
import { takeOffLists, takeOutFriend } from './kept-posts';
import { readAfter } from './send-reactions';

export type CommentOutcome = 'delete' | 'report' | 'block';

/**
 * `as const` keeps each reason as a literal type, and `satisfies` checks it against what a report
 * accepts.
 */
const REPORT_REASONS = [
  { reason: 'nudity', label: 'Nudity' },
  { reason: 'harassment', label: 'Harassment' },
  { reason: 'spam', label: 'Spam' },
  { reason: 'other', label: 'Something else' },
] as const satisfies { reason: ReportRequest['reason']; label: string }[];

/** Takes something off the screen. Answers how to put it back. */
type Hide = () => () => void;

/** Hides at once what goes by a call. When that fails it is back, and told by what it was about. */
async function settle(call: Promise<unknown>, what: string, hide: Hide, then: () => unknown = () => {}) {
  const sent = readAfter(call);
  // Runs before the first await, so the screen changes without waiting for the server.
  const putBack = hide();
  try {
    await sent;
  } catch (error) {
    putBack();
    showFailure(`Couldn't ${what}`, error);
    // Leaves `then` out after a failure, so no success message follows the error.
    return;
  }
  then();
}

/**
 * `hide` is only passed along here; it runs once a reason is picked.
 */
function askReason(about: Omit<ReportRequest, 'reason'>, hide: Hide) {
  haptic.warning();
  showActionSheet({
    title: 'Why are you reporting it?',
    options: REPORT_REASONS.map(({ reason, label }) => ({
      label,
      onPress: () =>
        settle(squadApi.report({ ...about, reason }), 'report it', hide, () =>
          showToast({ text: "Reported. It's hidden for you." }),
        ),
    })),
  });
}

function askBlock({ userId, name }: SquadUser, hide: Hide) {
  const called = firstWord(name);
  haptic.warning();
  showConfirm(`Block ${called}?`, "You'll stop seeing each other and won't be friends.", {
    text: 'Block',
    style: 'destructive',
    onPress: () =>
      // Their news goes with them.
      settle(squadApi.block(userId), `block ${called}`, hide, useBell.getState().refresh),
  });
}

/** What can be done about somebody else's post. What goes by it goes at once, and is back when it fails. */
export function openPostMenu(item: FeedItem, onHidden: (outcome: PostOutcome) => void) {
  const { post, author } = item;
  const name = firstWord(author.name);
  // Takes the outcome first and gives back a `Hide`, so building the menu hides nothing yet.
  const hide =
    (outcome: PostOutcome): Hide =>
    () => {
      // A block takes out all of the author's posts and their entry in the week's stats. Other
      // outcomes take out only those posts of theirs that `isHidden` matches against this one.
      const putBack =
        outcome === 'block'
          ? takeOutFriend(author.userId)
          : takeOffLists(author.userId, (other) => isHidden(other, item, outcome));
      onHidden(outcome);
      return putBack;
    };
  // Goes ahead without asking, unlike a report or a block.
  const hideCheckins = () => {
    haptic.light();
    return settle(squadApi.muteCheckins(author.userId), `hide ${name}'s check-ins`, hide('mute'), () =>
      showToast({ text: `${name}'s check-ins are hidden.` }),
    );
  };
  showActionSheet({
    options: [
      {
        label: 'Report this post',
        destructive: true,
        onPress: () => askReason({ authorId: post.authorId, postId: post.id }, hide('report')),
      },
      {
        label: `Block ${name}`,
        destructive: true,
        onPress: () => askBlock(author, hide('block')),
      },
      ...(post.kind === 'checkin' ? [{ label: `Hide ${name}'s check-ins`, onPress: hideCheckins }] : []),
    ],
  });
}

/**
 * Here `hide` does the hiding itself and returns the undo, so each use below is wrapped in a
 * function. Passing `hide('delete')` directly would hide the comment as soon as the menu is built.
 */
export function openCommentMenu(
  { authorId, id: postId }: FeedPost,
  { id: commentId, user, canDelete }: SquadComment,
  hide: (outcome: CommentOutcome) => ReturnType<Hide>,
) {
  const remove = () => {
    haptic.light();
    return settle(squadApi.deleteComment(authorId, postId, commentId), 'delete it', () => hide('delete'));
  };
  // Deleting depends on `canDelete` alone, so it can also be offered on somebody else's comment,
  // beside report and block. The user's own comments get neither of those two.
  showActionSheet({
    options: [
      ...(canDelete ? [{ label: 'Delete comment', destructive: true, onPress: remove }] : []),
      ...(user.me
        ? []
        : [
            {
              label: 'Report comment',
              destructive: true,
              onPress: () => askReason({ authorId, postId, commentId }, () => hide('report')),
            },
            {
              label: `Block ${firstWord(user.name)}`,
              destructive: true,
              onPress: () => askBlock(user, () => hide('block')),
            },
          ]),
    ],
  });
}

import type { FeedItem, FeedPost, ReportRequest, SquadComment, SquadUser } from '@brovik/shared';

import { squadApi } from '@/api/squad';
import { useBell } from '@/store/squad';
import { haptic, showActionSheet, showConfirm, showFailure, showToast } from '@/ui';

import { firstWord } from '../people/names';
import type { PostOutcome } from './feed-items';

export type CommentOutcome = 'delete' | 'report' | 'block';

const REPORT_REASONS = [
  { reason: 'nudity', label: 'Nudity' },
  { reason: 'harassment', label: 'Harassment' },
  { reason: 'spam', label: 'Spam' },
  { reason: 'other', label: 'Something else' },
] as const satisfies { reason: ReportRequest['reason']; label: string }[];

/** Does something that the backend has to take first; a failure is told by what it was about. */
async function settle(call: Promise<unknown>, what: string, then: () => void) {
  try {
    await call;
  } catch (error) {
    showFailure(`Couldn't ${what}`, error);
    return;
  }
  then();
}

function askReason(about: Omit<ReportRequest, 'reason'>, onReported: () => void) {
  haptic.warning();
  showActionSheet({
    title: 'Why are you reporting it?',
    options: REPORT_REASONS.map(({ reason, label }) => ({
      label,
      onPress: () =>
        settle(squadApi.report({ ...about, reason }), 'report it', () => {
          showToast({ text: "Reported. It's hidden for you." });
          onReported();
        }),
    })),
  });
}

function askBlock({ userId, name }: SquadUser, onBlocked: () => void) {
  const called = firstWord(name);
  haptic.warning();
  showConfirm(`Block ${called}?`, "You'll stop seeing each other and won't be friends.", {
    text: 'Block',
    style: 'destructive',
    onPress: () =>
      settle(squadApi.block(userId), `block ${called}`, () => {
        // Their news has gone with them.
        void useBell.getState().refresh();
        onBlocked();
      }),
  });
}

/** What can be done about somebody else's post. The outcome comes once the backend has taken it. */
export function openPostMenu({ post, author }: FeedItem, onOutcome: (outcome: PostOutcome) => void) {
  const name = firstWord(author.name);
  const hideCheckins = () => {
    haptic.light();
    return settle(squadApi.muteCheckins(author.userId), `hide ${name}'s check-ins`, () => {
      showToast({ text: `${name}'s check-ins are hidden.` });
      onOutcome('mute');
    });
  };
  showActionSheet({
    options: [
      {
        label: 'Report this post',
        destructive: true,
        onPress: () => askReason({ authorId: post.authorId, postId: post.id }, () => onOutcome('report')),
      },
      {
        label: `Block ${name}`,
        destructive: true,
        onPress: () => askBlock(author, () => onOutcome('block')),
      },
      ...(post.kind === 'checkin' ? [{ label: `Hide ${name}'s check-ins`, onPress: hideCheckins }] : []),
    ],
  });
}

export function openCommentMenu(
  { authorId, id: postId }: FeedPost,
  { id: commentId, user, canDelete }: SquadComment,
  onOutcome: (outcome: CommentOutcome) => void,
) {
  const remove = () => {
    haptic.light();
    return settle(squadApi.deleteComment(authorId, postId, commentId), 'delete it', () =>
      onOutcome('delete'),
    );
  };
  showActionSheet({
    options: [
      ...(canDelete ? [{ label: 'Delete comment', destructive: true, onPress: remove }] : []),
      ...(user.me
        ? []
        : [
            {
              label: 'Report comment',
              destructive: true,
              onPress: () => askReason({ authorId, postId, commentId }, () => onOutcome('report')),
            },
            {
              label: `Block ${firstWord(user.name)}`,
              destructive: true,
              onPress: () => askBlock(user, () => onOutcome('block')),
            },
          ]),
    ],
  });
}

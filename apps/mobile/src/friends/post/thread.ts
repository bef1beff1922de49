import type { SquadComment, SquadUser } from '@brovik/shared';

const SENDING = 'sending-';

/** It has been written, but the backend hasn't it yet. */
export const isSending = ({ id }: SquadComment) => id.startsWith(SENDING);

export interface Row {
  comment: SquadComment;
  isReply: boolean;
}

/** Each comment once: a reply under what it answers, or by itself when that is gone. */
export function threadComments(comments: readonly SquadComment[]): Row[] {
  const tops = new Set(comments.filter(({ replyTo }) => !replyTo).map(({ id }) => id));
  const replies: SquadComment[] = [];
  for (const comment of comments) {
    if (tops.has(comment.id)) continue;
    if (comment.replyTo && tops.has(comment.replyTo)) replies.push(comment);
    else tops.add(comment.id);
  }
  return comments
    .filter(({ id }) => tops.has(id))
    .flatMap((comment) => [
      { comment, isReply: false },
      ...replies
        .filter(({ replyTo }) => replyTo === comment.id)
        .map((reply) => ({ comment: reply, isReply: true })),
    ]);
}

/** The comment that heads the thread in which this one is answered. */
const threadOf = ({ id, replyTo }: SquadComment) => replyTo ?? id;

/** The comment as it shows until the backend has it. */
export const sentComment = (
  user: SquadUser,
  text: string,
  answered: SquadComment | undefined,
  now: number,
): SquadComment => ({
  id: SENDING + now,
  user,
  text,
  at: new Date(now).toISOString(),
  canDelete: true,
  ...(answered && { replyTo: threadOf(answered) }),
});

/** The thread once the backend has taken a comment. Where it was read anew meanwhile, it may have the comment already. */
export function withPosted(comments: readonly SquadComment[], sent: SquadComment, posted: SquadComment) {
  const others = comments.filter(({ id }) => id !== sent.id);
  if (others.some(({ id }) => id === posted.id)) return others;
  return others.length < comments.length
    ? comments.map((comment) => (comment.id === sent.id ? posted : comment))
    : [...comments, posted];
}

export function toggleCommentBump(comment: SquadComment): SquadComment {
  const bumped = !comment.bumped;
  return { ...comment, bumped, bumps: Math.max(0, (comment.bumps ?? 0) + (bumped ? 1 : -1)) };
}

/** Whether a comment goes with another one; one that is deleted takes its replies along. */
export const goesWith = (comment: SquadComment, { id }: SquadComment, deleted: boolean) =>
  comment.id === id || (deleted && comment.replyTo === id);

/** The text once it answers a comment: a reply to a reply says whose it answers. */
export function mentioning(text: string, { user, replyTo }: SquadComment): string {
  const rest = withoutMention(text);
  return replyTo && !user.me && user.handle ? `@${user.handle} ${rest}` : rest;
}

export const withoutMention = (text: string) => text.replace(/^@\w+\s*/i, '');

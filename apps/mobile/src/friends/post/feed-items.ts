import { type FeedItem, isDoingTask, type ReactionKind } from '@brovik/shared';

/** What somebody did about a post that they don't want to see. */
export type PostOutcome = 'report' | 'block' | 'mute';

const COUNT = { bump: 'bumps', nice: 'nices' } as const;

/** The item once its viewer has pressed a reaction: the same one again takes it back. */
export function applyReaction(item: FeedItem, kind: ReactionKind): FeedItem {
  const { mine, ...next } = item;
  if (mine) next[COUNT[mine]] -= 1;
  if (mine === kind) return next;
  next[COUNT[kind]] += 1;
  return { ...next, mine: kind };
}

/** What stands beside the reactions. */
export function reactionLine({ mine, bumps, nices, author, post }: FeedItem): string | undefined {
  if (!mine) return !author.me && isDoingTask(post) ? 'Cheer them on' : undefined;
  const others = bumps + nices - 1;
  return others > 0 ? `You and ${others} other${others === 1 ? '' : 's'}` : undefined;
}

export const isSamePost = ({ post: a }: FeedItem, { post: b }: FeedItem) =>
  a.id === b.id && a.authorId === b.authorId;

/** Whether an item goes once something was done about one. */
export function isHidden(item: FeedItem, about: FeedItem, outcome: PostOutcome): boolean {
  if (outcome === 'report') return isSamePost(item, about);
  return item.post.authorId === about.post.authorId && (outcome === 'block' || item.post.kind === 'checkin');
}

/** Done by friends of the viewer's alone, so that the card is headed by all of them. */
export const isTogether = ({ with: others = [] }: FeedItem) =>
  others.length > 0 && others.every(({ me, friend }) => me || friend);

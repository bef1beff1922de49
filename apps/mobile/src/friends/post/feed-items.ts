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

const isSamePost = (a: FeedItem, b: FeedItem) =>
  a.post.id === b.post.id && a.post.authorId === b.post.authorId;

export const replacePost = (items: readonly FeedItem[], next: FeedItem) =>
  items.map((item) => (isSamePost(item, next) ? next : item));

/** The items that stay once something was done about one of them. */
export const withoutHidden = (items: readonly FeedItem[], about: FeedItem, outcome: PostOutcome) =>
  items.filter((item) => {
    if (item.post.authorId !== about.post.authorId) return true;
    if (outcome === 'block') return false;
    return outcome === 'mute' ? item.post.kind !== 'checkin' : item.post.id !== about.post.id;
  });

/** Done by friends of the viewer's alone, so that the card is headed by all of them. */
export const isTogether = ({ with: others = [] }: FeedItem) =>
  others.length > 0 && others.every(({ me, friend }) => me || friend);

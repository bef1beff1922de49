import type { FeedItem } from '@brovik/shared';

import { isSamePost } from './feed-items';
import { takeOut } from './take-out';

type Change = (next: (items: readonly FeedItem[]) => FeedItem[]) => void;

/** The lists of posts that are open, also below the page of a post: what is done there shows in them at once. */
const lists = new Set<Change>();

/** Answers how to close it. */
export function openList(change: Change) {
  lists.add(change);
  return () => void lists.delete(change);
}

export function showInLists(next: FeedItem) {
  for (const change of lists) change((items) => items.map((item) => (isSamePost(item, next) ? next : item)));
}

const newestFirst = (a: FeedItem, b: FeedItem) => b.post.createdAt.localeCompare(a.post.createdAt);

/** Answers how to put them back. */
export function takeOffLists(isOut: (item: FeedItem) => boolean) {
  const ways = [...lists].map((change) => takeOut(change, isOut, newestFirst));
  return () => {
    for (const putBack of ways) putBack();
  };
}

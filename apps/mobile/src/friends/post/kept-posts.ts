import type { FeedItem, FeedPost, FeedResult, FriendPosts, WeekStats } from '@brovik/shared';

import { useStore } from '@/store';
import { changeKept } from '@/store/squad';

import { ownUser } from '../people/names';
import { takeOut } from '../take-out';
import { isSamePost } from './feed-items';

/** Under these names the lists are kept that have somebody's posts: what is done on a post's page shows there, too. */
export const postsOf = (author: string) => `posts:${author}`;
const listsOf = (author: string) => ['feed', postsOf(author)];

const changeList = (name: string, next: (items: readonly FeedItem[]) => FeedItem[]) =>
  changeKept<FeedResult | FriendPosts>(name, (list) => ({ ...list, items: next(list.items) }));

export function showInLists(next: FeedItem) {
  for (const name of listsOf(next.post.authorId)) {
    changeList(name, (items) => items.map((item) => (isSamePost(item, next) ? next : item)));
  }
}

/** Puts a new post of the user's own on top. */
export function addToFeed(post: FeedPost) {
  const author = ownUser(useStore.getState().profile);
  changeList('feed', (items) => [{ post, author, bumps: 0, nices: 0 }, ...items]);
}

const newestFirst = (a: FeedItem, b: FeedItem) => b.post.createdAt.localeCompare(a.post.createdAt);

/** Takes some of somebody's posts off the lists. Answers how to put them back. */
export function takeOffLists(author: string, isOut: (item: FeedItem) => boolean = () => true) {
  const isTheirs = (item: FeedItem) => item.post.authorId === author && isOut(item);
  const ways = listsOf(author).map((name) =>
    takeOut((next) => changeList(name, next), isTheirs, newestFirst),
  );
  return () => {
    for (const putBack of ways) putBack();
  };
}

/** Who is blocked or no friend any more goes with all their posts. Answers how to put them back. */
export function takeOutFriend(id: string) {
  const showPosts = takeOffLists(id);
  const showWeek = takeOut<WeekStats['entries'][number]>(
    (next) => changeKept<WeekStats>('stats', (week) => ({ ...week, entries: next(week.entries) })),
    ({ user }) => user.userId === id,
  );
  return () => {
    showPosts();
    showWeek();
  };
}

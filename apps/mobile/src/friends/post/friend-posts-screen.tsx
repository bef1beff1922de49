/*
 * Lists a friend's shared posts and adds a page each time the user asks for more. The number of
 * posts on screen is kept in a ref, and a refresh reads pages until it has at least as many, so
 * the list doesn't shrink under the user. Reading on and refreshing may overlap; a page is added
 * only if the list still ends where that page was asked for.
 */
import type { FriendPosts } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';

import { squadApi } from '@/api/squad';
import { useSquad } from '@/store/squad';
import { Btn, Empty, LoadError, Page, Skeleton, useCloseTo } from '@/ui';

import { firstName } from '../people/names';
import { useCheckinWatch } from './checkin-watch';
import { postsOf } from './kept-posts';
import { PostList } from './post-list';
import { readWithReactions } from './send-reactions';

/** So many at least, as far as there are. */
async function readPosts(friend: string, count: number): Promise<FriendPosts> {
  let list = await squadApi.friendPosts(friend);
  // With 30 posts on screen and pages of 20, two pages are read and 40 come back. A count of 0, as
  // on the first load, reads one page. A missing `next` ends the loop when posts have since been
  // removed.
  while (list.items.length < count && list.next) {
    const more = await squadApi.friendPosts(friend, list.next);
    // The newest page supplies `next`, so the list always carries the cursor of its own end;
    // `items` must come after the spread, or the earlier pages would be lost.
    list = { ...more, items: [...list.items, ...more.items] };
  }
  return list;
}

/** All that a friend has shared, page by page. */
export function FriendPostsScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  /** A list that is read again stays as long as the user has made it. */
  const shown = useRef(0);
  // The ref is read when the loader runs, so a later refresh uses the current count and not the
  // one from the render that made it.
  const { data, error, setData, refresh } = useSquad(
    () => readWithReactions(() => readPosts(id, shown.current)),
    [id],
    { cache: postsOf(id) },
  );
  shown.current = data?.items.length ?? 0;
  useCheckinWatch(data?.items, refresh);
  const [paging, setPaging] = useState<'idle' | 'loading' | 'failed'>('idle');
  const close = useCloseTo('/squad');

  // Stands after all hooks, whose order must not change between renders. While there is data,
  // `error` isn't shown here.
  if (!data) return <Without error={error} onRetry={refresh} />;

  const showMore = async () => {
    if (paging === 'loading') return;
    setPaging('loading');
    try {
      const page = await squadApi.friendPosts(id, data.next);
      // A list that was read again meanwhile has another end.
      setData((held) =>
        held && held.next === data.next
          ? { ...held, items: [...held.items, ...page.items], next: page.next }
          : held,
      );
      // Also reached if the page was dropped; the next press then goes on from the new end.
      setPaging('idle');
    } catch {
      // The list and its cursor stay as they were, so pressing again asks for the same page.
      setPaging('failed');
    }
  };
  return (
    <Page title="All posts" gap={12}>
      {data.items.length === 0 && (
        <Empty
          icon="history"
          title="No shared posts"
          sub={`Workouts and lock-ins ${firstName(data.user.name)} shares show up here.`}
        />
      )}
      <PostList items={data.items} refresh={refresh} onHidden={(outcome) => outcome === 'block' && close()} />
      {data.next && (
        <Btn
          kind="secondary"
          label={paging === 'failed' ? "Couldn't load. Try again" : 'Show more'}
          loading={paging === 'loading'}
          onPress={showMore}
        />
      )}
    </Page>
  );
}

/**
 * Shown while there is no list: null as the error means still loading, 404 that the friendship has
 * ended, and other codes offer a retry. The skeleton heights double as keys, so they have to
 * differ, hence 140 and 141.
 */
const Without = ({ error, onRetry }: { error: number | null; onRetry: () => void }) => (
  <Page title="All posts" gap={12}>
    {error === 404 ? (
      <Empty icon="users" title="Not friends anymore" sub="You two aren't friends anymore." />
    ) : error !== null ? (
      <LoadError what="their posts" onRetry={onRetry} />
    ) : (
      [140, 260, 141].map((height) => <Skeleton key={height} height={height} />)
    )}
  </Page>
);

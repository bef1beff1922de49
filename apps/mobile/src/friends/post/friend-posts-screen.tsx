import type { FeedItem, FriendPosts } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';

import { squadApi } from '@/api/squad';
import { useSquad } from '@/store/squad';
import { Btn, Empty, LoadError, Page, Skeleton, useCloseTo } from '@/ui';

import { firstName } from '../people/names';
import { useCheckinWatch } from './checkin-watch';
import { PostList } from './post-list';
import { readWithReactions } from './send-reactions';

async function readPages(friend: string, count: number): Promise<FriendPosts> {
  let list = await squadApi.friendPosts(friend);
  for (let page = 1; page < count && list.next; page++) {
    const more = await squadApi.friendPosts(friend, list.next);
    list = { ...more, items: [...list.items, ...more.items] };
  }
  return list;
}

/** All that a friend has shared, page by page. */
export function FriendPostsScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  /** A list that is read again stays as long as the user has made it. */
  const pages = useRef(1);
  const { data, error, setData, refresh } = useSquad(
    () => readWithReactions(() => readPages(id, pages.current)),
    [id],
  );
  useCheckinWatch(data?.items, refresh);
  const [paging, setPaging] = useState<'idle' | 'loading' | 'failed'>('idle');
  const close = useCloseTo('/squad');

  if (!data) return <Without error={error} onRetry={refresh} />;
  const setItems = (next: (items: readonly FeedItem[]) => FeedItem[]) =>
    setData((held) => held && { ...held, items: next(held.items) });

  const showMore = async () => {
    if (paging === 'loading') return;
    setPaging('loading');
    try {
      const page = await squadApi.friendPosts(id, data.next);
      pages.current += 1;
      // A list that was read again meanwhile has another end.
      setData((held) =>
        held && held.next === data.next
          ? { ...held, items: [...held.items, ...page.items], next: page.next }
          : held,
      );
      setPaging('idle');
    } catch {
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
      <PostList
        items={data.items}
        change={setItems}
        refresh={refresh}
        onHidden={(outcome) => outcome === 'block' && close()}
      />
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

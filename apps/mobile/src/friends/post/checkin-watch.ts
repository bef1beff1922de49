import type { FeedItem } from '@brovik/shared';
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect } from 'react';

import { isGone } from '@/api/req';
import { squadApi } from '@/api/squad';

const LOOK_MS = 10_000;

const showsPhotos = ({ post }: FeedItem) => post.kind === 'checkin' && post.summary.photos === true;

function useLooks(isOn: boolean, look: () => unknown) {
  useFocusEffect(
    useCallback(() => {
      if (!isOn) return;
      const looks = setInterval(look, LOOK_MS);
      return () => clearInterval(looks);
    }, [isOn, look]),
  );
}

/** Photos of a body may be taken back at any time: a screen that shows some of others reads its posts again and again. */
export function useCheckinWatch(items: readonly FeedItem[] = [], refresh: () => Promise<void>) {
  useLooks(
    items.some((item) => !item.author.me && showsPhotos(item)),
    refresh,
  );
}

/** The same for a check-in's photos alone: `close` runs when they aren't shared any more. */
export function useCheckinClose(author: string | undefined, scan: string | undefined, close: () => void) {
  const look = useCallback(async () => {
    if (!author || !scan) return;
    const isShared = await squadApi.post(author, scan).then(
      ({ item }) => showsPhotos(item),
      (error) => !isGone(error),
    );
    if (!isShared) close();
  }, [author, scan, close]);
  // A link may be older than that, and the photos still held from before.
  useEffect(() => void look(), [look]);
  useLooks(!!author && !!scan, look);
}

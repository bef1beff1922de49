import type { LinkFriendResult } from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';

import { useStore } from '@/store';
import { Page, T } from '@/ui';

import { linkFriend, rememberInvite, tellRequested } from './invite';

/** Takes up a friend's invitation link. */
export function JoinScreen() {
  const { ref } = useLocalSearchParams<{ ref?: string | string[] }>();
  const code = typeof ref === 'string' ? ref.trim() : '';
  const ready = useStore((state) => state.ready);
  const userId = useStore((state) => state.userId);

  useEffect(() => {
    if (!ready) return;
    let shown = true;
    const leaveFor = (href: string) => shown && router.replace(href);
    if (userId) {
      const linked = code ? linkFriend(code) : Promise.resolve<LinkFriendResult>({ ok: false });
      void linked.then(({ ok, requested }) => {
        leaveFor(ok || requested ? '/squad' : '/lock');
        if (requested) tellRequested();
      });
    } else {
      const kept = code ? rememberInvite(code) : Promise.resolve();
      void kept.then(() => leaveFor('/start'));
    }
    return () => {
      shown = false;
    };
  }, [ready, userId, code]);

  return (
    <Page headerShown={false}>
      <T v="h3" center style={{ paddingTop: 64 }}>
        Joining…
      </T>
    </Page>
  );
}

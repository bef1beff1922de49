/*
 * Shows a waiting page while the code from the link's `ref` parameter is stored and redeemed, then
 * replaces itself with the route that fits the outcome.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';

import { useStore } from '@/store';
import { Page, showAlert, T } from '@/ui';

import { redeemInvite, rememberInvite } from './invite';

/** Takes up a friend's invitation link. */
export function JoinScreen() {
  const { ref } = useLocalSearchParams<{ ref?: string | string[] }>();
  // A repeated `ref` arrives as an array and counts as no code, like a missing one.
  const code = typeof ref === 'string' ? ref.trim() : '';
  const ready = useStore((state) => state.ready);
  const userId = useStore((state) => state.userId);

  useEffect(() => {
    if (!ready) return;
    let shown = true;
    const leaveFor = (href: string) => shown && router.replace(href);
    const join = async () => {
      // Storing comes before the user check, so a person sent to /start without an account keeps
      // the invitation. redeemInvite gets no code passed in.
      if (code) await rememberInvite(code);
      if (!userId) return leaveFor('/start');
      const answer = code ? await redeemInvite() : { ok: false };
      leaveFor(answer?.ok || answer?.requested ? '/squad' : '/lock');
      if (!answer) showAlert("Couldn't add your friend yet", 'Brovik tries again when you open it next.');
    };
    void join();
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

import type { LinkFriendResult } from '@brovik/shared';

import { squadApi } from '@/api/squad';
import { storedTextFor, useStore } from '@/store';
import { showAlert } from '@/ui';

/** A friend's code from a link that was opened signed out. */
const invite = storedTextFor('guest', 'brovik.pendingInvite');

/** Makes the signed-in user and the code's owner friends, or asks the owner when they parted once. */
export const linkFriend = (ref: string): Promise<LinkFriendResult> =>
  squadApi.linkFriend(ref).catch(() => ({ ok: false }));

export const tellRequested = () => showAlert('Friend request sent', "You'll be friends once it's accepted.");

export const rememberInvite = (ref: string) => invite.write(ref);

/** Keeps the promise of an invitation as soon as somebody has signed in. */
export function redeemInvites(): () => void {
  const redeem = async () => {
    const ref = await invite.read();
    if (!ref) return;
    // Without an answer it is kept for the next start.
    const answer = await squadApi.linkFriend(ref).catch(() => undefined);
    if (answer) await invite.remove();
    if (answer?.requested) tellRequested();
  };
  return useStore.subscribe((now, before) => {
    if (now.userId && now.userId !== before.userId) void redeem();
  });
}

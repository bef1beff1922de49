import type { LinkFriendResult } from '@brovik/shared';

import { isRefusal } from '@/api/req';
import { squadApi } from '@/api/squad';
import { storedTextFor, useStore } from '@/store';
import { showAlert } from '@/ui';

/** A friend's code from an invitation link, until the backend has answered to it. */
const invite = storedTextFor('guest', 'brovik.pendingInvite');

export const rememberInvite = (ref: string) => invite.write(ref);

/**
 * Makes the signed-in user and the code's owner friends, or asks the owner when they parted once. Without an answer
 * the code is kept for the next start.
 */
export async function redeemInvite(): Promise<LinkFriendResult | undefined> {
  const ref = await invite.read();
  if (!ref) return undefined;
  const answer: LinkFriendResult | undefined = await squadApi
    .linkFriend(ref)
    .catch((error) => (isRefusal(error) ? { ok: false } : undefined));
  if (!answer) return undefined;
  await invite.remove();
  if (answer.requested) showAlert('Friend request sent', "You'll be friends once it's accepted.");
  else if (!answer.ok) showAlert("That invite link didn't add anybody", 'Ask your friend to send it again.');
  return answer;
}

/** Keeps the promise of an invitation as soon as somebody has signed in. */
export const redeemInvites = (): (() => void) =>
  useStore.subscribe((now, before) => {
    if (now.userId && now.userId !== before.userId) void redeemInvite();
  });

import type { FriendActionResult, SquadUser } from '@brovik/shared';

import { api } from '@/api/account';
import { failureText } from '@/api/req';
import { squadApi } from '@/api/squad';
import { showFailure, showPrompt, showToast } from '@/ui';

type Person = Pick<SquadUser, 'userId' | 'name'>;

async function orTell<Answer>(title: string, asked: Promise<Answer>): Promise<Answer | undefined> {
  try {
    return await asked;
  } catch (error) {
    showFailure(title, error);
    return undefined;
  }
}

// Each tells when it didn't work, and answers nothing then.

export const requestFriend = ({ userId, name }: Person): Promise<FriendActionResult | undefined> =>
  orTell(`Couldn't add ${name}`, api.requestFriend(userId));

export const answerRequest = ({ userId, name }: Person, accept: boolean) =>
  orTell(`Couldn't ${accept ? 'accept' : 'decline'} ${name}`, api.respondFriend(userId, accept));

/** Takes the code that a friend reads out from their "Invite" page. One that didn't work stays to be corrected. */
export async function enterInviteCode(refused?: { code: string; wrong: string }) {
  const typed = await showPrompt('Invite code', {
    message: 'Your friend finds it under “Invite friends”.',
    value: refused?.code,
    wrong: refused?.wrong,
    confirmLabel: 'Add',
  });
  const code = typed?.trim();
  if (!code) return;
  try {
    const { ok, requested } = await squadApi.linkFriend(code);
    if (ok) showToast({ text: "You're friends now" });
    else if (requested) showToast({ text: 'Friend request sent' });
    else await enterInviteCode({ code, wrong: 'No friend has this code. Check it with them.' });
  } catch (error) {
    await enterInviteCode({
      code,
      wrong: failureText(error, "Couldn't add your friend."),
    });
  }
}

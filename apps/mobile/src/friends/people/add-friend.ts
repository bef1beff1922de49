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

/** Answers why it didn't work, if so. */
async function linkFriend(code: string): Promise<string | undefined> {
  try {
    const { ok, requested } = await squadApi.linkFriend(code);
    if (!ok && !requested) return 'No friend has this code. Check it with them.';
    showToast({ text: ok ? "You're friends now" : 'Friend request sent' });
    return undefined;
  } catch (error) {
    return failureText(error, "Couldn't add your friend.");
  }
}

/**
 * Takes the code that a friend reads out from their "Invite" page. One that didn't work stays to be corrected. `onBusy`
 * hears when the backend is asked, and when it has answered.
 */
export async function enterInviteCode(
  onBusy: (busy: boolean) => void,
  refused?: { code: string; wrong: string },
) {
  const typed = await showPrompt('Invite code', {
    message: 'Your friend finds it under “Invite friends”.',
    value: refused?.code,
    wrong: refused?.wrong,
    confirmLabel: 'Add',
  });
  const code = typed?.trim();
  if (!code) return;
  onBusy(true);
  const wrong = await linkFriend(code);
  onBusy(false);
  if (wrong) await enterInviteCode(onBusy, { code, wrong });
}

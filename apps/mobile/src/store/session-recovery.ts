import type { AccountDeleted, AuthSession } from '@brovik/shared';

import { api } from '@/api/account';
import { track } from '@/api/analytics';
import { ApiError } from '@/api/req';
import { storeToken } from '@/api/session';
import { AlarmNative } from '@/native/alarm-native';
import { getPushToken, hasNotificationPermission } from '@/native/notifications';

import { LAST_USER, RECOVERY_LINKED, SIGNED_OUT } from './account-keys';
import { hasTicket, keepTicket } from './deleted-accounts';
import { makeRecoveryId, readRecoveryId } from './device-id';
import { readStored, writeStored } from './device-storage';

type Way = { via: string; session: AuthSession };

/** The account of a refused session, if it isn't the session that has ended but the account. */
export function deletedAccount(error: unknown): string | undefined {
  const { deletedAccount: userId } = (
    error instanceof ApiError && error.status === 401 ? error.answer : {}
  ) as Partial<AccountDeleted>;
  return userId;
}

const answered = (call: Promise<AuthSession>) =>
  call.catch((error) => {
    if (deletedAccount(error)) throw error;
    return undefined;
  });

async function findSession(oldToken?: string): Promise<Way | undefined> {
  const renewed = oldToken && (await answered(api.renewSession(oldToken)));
  if (renewed) return { via: 'token', session: renewed };

  // Neither a device nor a push token may bring back another user than the last one.
  const lastUser = await readStored(LAST_USER);
  const sameUser = (session?: AuthSession): session is AuthSession =>
    session !== undefined && (!lastUser || lastUser === session.userId);

  const recoveryId = await readRecoveryId();
  const byDevice = recoveryId ? await answered(api.recoverDevice(recoveryId)) : undefined;
  if (sameUser(byDevice)) return { via: 'device', session: byDevice };

  const pushToken = (await hasNotificationPermission()) ? await getPushToken() : null;
  const byPush = pushToken ? await answered(api.recoverPush(pushToken)) : undefined;
  return sameUser(byPush) ? { via: 'push', session: byPush } : undefined;
}

/** Gets a new session for the user who was signed in last; not after an explicit sign-out. Fails for a deleted account. */
export async function recoverSession(oldToken?: string): Promise<string | undefined> {
  try {
    if ((await readStored(SIGNED_OUT)) === '1') return undefined;
    const found = await findSession(oldToken);
    if (!found) return undefined;
    const { token } = found.session;
    await storeToken(token);
    track('session_recovered', { via: found.via });
    return token;
  } catch (error) {
    if (deletedAccount(error)) throw error;
    return undefined;
  }
}

/** Lets this device recover the user's session later, and hear of the account's end; once for each user. */
export async function ensureRecoveryLink(userId: string) {
  try {
    // A phone that was set up from another one's backup has the note, but not the id.
    const isLinked = (await readStored(RECOVERY_LINKED)) === userId && (await readRecoveryId());
    if (isLinked && (await hasTicket(userId))) return;
    const { ticket } = await makeRecoveryId((id) => api.linkRecoveryDevice(id, AlarmNative.isSupported()));
    await keepTicket(userId, ticket);
    await writeStored(RECOVERY_LINKED, userId);
  } catch {
    // The next start tries again.
  }
}

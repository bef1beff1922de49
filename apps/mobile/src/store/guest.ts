import type { AuthSession } from '@brovik/shared';

import { api } from '@/api/account';

import { eraseDeleted } from './deleted-accounts';
import { getOrCreateDeviceId } from './device-id';
import { storedKeys, writeStored } from './device-storage';

/** Under this key and the user's id is noted whose account this device alone can sign in to. */
export const GUEST = 'brovik.guest.';

/** Signs in with nothing but this device: to the account that its last guest left, or to a new one. */
export async function guestSession(): Promise<AuthSession> {
  const session = await api.authDevice(await getOrCreateDeviceId());
  await writeStored(GUEST + session.userId, '1');
  return session;
}

/**
 * Whether a guest has left an account here that can be gone on with. The notes alone don't tell: the account may have
 * got a number elsewhere since, and a computer that was unlinked has another id.
 */
export async function hasGuestLeft(): Promise<boolean> {
  // Asked for one that was deleted elsewhere, the backend would make an empty one.
  await eraseDeleted();
  const notes = (await storedKeys()).filter((key) => key.startsWith(GUEST));
  if (notes.length === 0) return false;
  const left = await guestSession().catch(() => undefined);
  return left?.profile.onboardingComplete === true;
}

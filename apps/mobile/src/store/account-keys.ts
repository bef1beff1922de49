import type { Profile } from '@brovik/shared';

import { avatarUri } from '@/native/avatar-file';
import { deleteFile } from '@/native/delete-file';

import { alarmTagRecord } from './alarm-records';
import { alarmStopsRecord } from './alarm-stops';
import { readStored, readStoredJson, removeStored, writeStored, writeStoredJson } from './device-storage';
import { removeCopies } from './owner';

export const SIGNED_OUT = 'brovik.signedOut';
export const LAST_USER = 'brovik.lastUserId';
export const RECOVERY_LINKED = 'brovik.recoveryLinked';
export const COACH_NAME = 'brovik.coachName';
export const COACH_AVATAR = 'brovik.coachAvatarUri';
const SESSION_CACHE = 'brovik.sessionCache';
export const REINSTALLED = 'brovik.reinstalled';

export async function readAvatar(): Promise<string | null> {
  const kept = await readStored(COACH_AVATAR);
  return kept && avatarUri(kept);
}

type SessionCache = { userId: string; profile: Profile };

/** The account as last read, shown when a start finds no connection. */
export const readSessionCache = () => readStoredJson<SessionCache>(SESSION_CACHE);
export const writeSessionCache = (profile: Profile) =>
  writeStoredJson(SESSION_CACHE, { userId: profile.id, profile } satisfies SessionCache);
/** Nothing that the backend holds stays on the device of somebody who has left. */
export const removeSessionCache = () => Promise.all([removeStored(SESSION_CACHE), removeCopies()]);

/** Removes what the device keeps of the account besides its token. */
export async function removeAccountRecords(userId: string | null) {
  const avatar = await readAvatar();
  await Promise.all([
    removeStored(COACH_NAME, COACH_AVATAR, REINSTALLED),
    removeSessionCache(),
    alarmTagRecord.remove(userId),
    alarmStopsRecord.remove(userId),
  ]);
  if (avatar) await deleteFile(avatar).catch(() => {});
}

/** Notes who is signed in; answers whether the records on the device are another user's, and drops those. */
export async function claimDevice(userId: string): Promise<boolean> {
  const last = await readStored(LAST_USER);
  const foreign = last !== null && last !== userId;
  if (foreign) await removeAccountRecords(last);
  if (last !== userId) await writeStored(LAST_USER, userId);
  return foreign;
}

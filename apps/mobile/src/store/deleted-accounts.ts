import { api } from '@/api/account';
import { dropAllPhotos, dropPhotos, keptPhotoNames } from '@/native/kept-photos';
import { timelapse } from '@/native/timelapse';

import { LAST_USER, removeAccountRecords } from './account-keys';
import { forgetRecoveryId } from './device-id';
import { readStored, removeStored, storedKeys, writeStored } from './device-storage';
import { forgetGoodbye } from './goodbye';
import { removeRecordsOf } from './owner';
import { freePhone } from './phone-block';
import { appState } from './state';

/** Under this key and the user's id lies what asks after deletions. It opens nothing. */
const TICKET = 'brovik.accountTicket.';

export const hasTicket = async (userId: string) => (await readStored(TICKET + userId)) !== null;
export const keepTicket = (userId: string, ticket: string) => writeStored(TICKET + userId, ticket);

/** The films of lock-ins that never reached the account. */
async function discardFilms() {
  const keys = await timelapse.pending();
  await Promise.all(keys.map((key) => timelapse.discard(key)));
}

/** Leaves nothing on this device of an account that is no more. It isn't signed in any longer. */
export async function eraseAccount(userId: string) {
  // Nobody has signed in after them.
  if ((await readStored(LAST_USER)) === userId) {
    await Promise.all([
      removeAccountRecords(userId),
      forgetRecoveryId().catch(() => {}),
      freePhone(),
      discardFilms().catch(() => {}),
    ]);
    await removeStored(LAST_USER);
  }
  await Promise.all([dropAllPhotos(userId).catch(() => {}), forgetGoodbye(userId)]);
  // The ticket is one of them: should the app end before, the next start does it all again.
  await removeRecordsOf(userId);
}

/** The check-in or workout of a kept photo: "scan.<id>.front", "lift.<id>-<photo>.jpg". */
function recordOf(photo: string): string | undefined {
  const [, scan, workout] = /^(?:scan\.(.+)\.\w+|lift\.(.+)-\w+\.jpg)$/.exec(photo) ?? [];
  const id = scan ?? workout;
  return id && decodeURIComponent(id);
}

/** What waits here for users who have signed out goes once they have deleted it on another device. */
export async function eraseDeleted() {
  const keys = (await storedKeys()).filter((key) => key.startsWith(TICKET));
  for (const key of keys) {
    const userId = key.slice(TICKET.length);
    const ticket = await readStored(key);
    // A session hears of it by itself.
    if (!ticket || userId === appState.getState().userId) continue;
    const photos = await keptPhotoNames(userId, '').catch(() => []);
    const photosOf = new Set(photos.flatMap((photo) => recordOf(photo) ?? []));
    // Without a connection the next start asks again.
    const answer = await api.findDeleted(ticket, [...photosOf]).catch(() => undefined);
    if (answer?.deletedAccount === userId) await eraseAccount(userId);
    const gone = photos.filter((photo) => answer?.deleted?.includes(recordOf(photo) ?? ''));
    await dropPhotos(userId, gone).catch(() => {});
  }
}

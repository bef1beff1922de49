import AsyncStorage from '@react-native-async-storage/async-storage';
import { create, type StateCreator } from 'zustand';

import { onAccountChange } from './account-change';
import { parseJson, readStored, removeStored, storedKeys, writeStored } from './device-storage';
import { appState } from './state';

/**
 * Whose a store or a stored record is.
 * - `account`: the signed-in user's. Nobody else ever sees it.
 * - `guest`: may begin before anyone has signed in. The first account takes it over; from then on it is that one's.
 * - `device`: shared by all who use this device.
 */
export type Owner = 'account' | 'guest' | 'device';

/** A store that says whose its state is: with another user it begins afresh. */
export function createFor<T>(owner: Owner, init: StateCreator<T>) {
  const store = create<T>()(init);
  onAccountChange((_now, before) => {
    const stays = owner === 'device' || (owner === 'guest' && before === null);
    if (!stays) store.setState(store.getInitialState(), true);
  });
  return store;
}

/** Tells later whether the user of now is still the one: for what reads a stored record and then shows it. */
export function sameUser(): () => boolean {
  const { userId } = appState.getState();
  return () => appState.getState().userId === userId;
}

/** Runs now and again for each next user, as a store does that shows a stored record. */
export function forEachUser(run: (still: () => boolean) => unknown) {
  const begin = () => void run(sameUser());
  begin();
  onAccountChange(begin);
}

export type StoredRecord<T> = {
  /** Nothing when there is none, or when it is another user's. `as`: a user who is about to be signed in. */
  read: (as?: string | null) => Promise<T | null>;
  write: (value: T) => Promise<void>;
  /** Leaves another user's. `as`: a user who has just left. */
  remove: (as?: string | null) => Promise<void>;
};

const OWNER = '.owner';
const COPY_OF = '.copyOf';

/** Where a user's record waits while another user's has taken its place: it may be the only one there is. */
const asideOf = (key: string, userId: string) => `${key}.${userId}`;

async function makeRoom(key: string, userId: string | null) {
  const of = await readStored(key + OWNER);
  if (!of || of === userId) return;
  const text = await readStored(key);
  if (text !== null) await writeStored(asideOf(key, of), text);
  if (userId !== null) await removeStored(asideOf(key, userId));
}

function textFor(owner: Owner, key: string): StoredRecord<string> {
  if (owner === 'device')
    return {
      read: () => readStored(key),
      write: (text) => writeStored(key, text),
      remove: () => removeStored(key),
    };
  return {
    async remove(as = appState.getState().userId) {
      const of = await readStored(key + OWNER);
      const isOthers = of && of !== as;
      await removeStored(...(isOthers ? [] : [key, key + OWNER]), ...(as === null ? [] : [asideOf(key, as)]));
    },
    async read(as = appState.getState().userId) {
      const [text, of] = await Promise.all([readStored(key), readStored(key + OWNER)]);
      const isOwn = of ? of === as : as !== null || owner === 'guest';
      if (text === null || !isOwn) return as && readStored(asideOf(key, as));
      // A guest's, or from before records said whose they are.
      if (as !== null && !of) await writeStored(key + OWNER, as);
      return text;
    },
    async write(text) {
      const { userId } = appState.getState();
      if (userId === null && owner === 'account') return;
      await makeRoom(key, userId);
      await AsyncStorage.multiSet([
        [key, text],
        [key + OWNER, userId ?? ''],
      ]).catch(() => {});
    },
  };
}

/** A plain text in the device's storage that says whose it is, such as the "1" of a switch. */
export const storedTextFor = textFor;

/** A record in the device's storage that says whose it is. Like the storage it is best effort. */
export function storedFor<T>(owner: Owner, key: string): StoredRecord<T> {
  const text = textFor(owner, key);
  return {
    read: async (as) => parseJson<T>(await text.read(as)),
    write: (value) => text.write(JSON.stringify(value)),
    remove: text.remove,
  };
}

export type Copy<T> = StoredRecord<T> & {
  /** Shows it, unless something newer is known by then. */
  showUnless: (isKnown: () => boolean, show: (kept: T) => void) => Promise<void>;
};

/**
 * A copy of what the backend holds, for a start without a connection. Unlike a record, of which there may be no other,
 * it leaves the device with its user.
 */
export function copyFor<T>(key: string): Copy<T> {
  const copy: Copy<T> = {
    async read(as = appState.getState().userId) {
      const [text, of] = await Promise.all([readStored(key), readStored(key + COPY_OF)]);
      return as !== null && of === as ? parseJson<T>(text) : null;
    },
    async write(value) {
      const { userId } = appState.getState();
      if (userId === null) return;
      await AsyncStorage.multiSet([
        [key, JSON.stringify(value)],
        [key + COPY_OF, userId],
      ]).catch(() => {});
    },
    remove: () => removeStored(key, key + COPY_OF),
    async showUnless(isKnown, show) {
      if (isKnown()) return;
      const still = sameUser();
      const kept = await copy.read();
      if (kept && still() && !isKnown()) show(kept);
    },
  };
  return copy;
}

const withMark = (key: string, mark: string) => [key, key.slice(0, -mark.length)];

/** Removes all copies, whatever part of the app keeps them. */
export async function removeCopies(): Promise<void> {
  const marks = (await storedKeys()).filter((key) => key.endsWith(COPY_OF));
  await removeStored(...marks.flatMap((key) => withMark(key, COPY_OF)));
}

/** Removes every stored record of a user, whatever part of the app keeps it. */
export async function removeRecordsOf(userId: string): Promise<void> {
  const owned = await Promise.all(
    (await storedKeys()).map(async (key) => {
      if (key.endsWith(`.${userId}`)) return [key];
      const isOwner = key.endsWith(OWNER) && (await readStored(key)) === userId;
      return isOwner ? withMark(key, OWNER) : [];
    }),
  );
  await removeStored(...owned.flat());
}

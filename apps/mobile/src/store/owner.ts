import AsyncStorage from '@react-native-async-storage/async-storage';
import { create, type StateCreator } from 'zustand';

import { onAccountChange } from './account-change';
import { parseJson, readStored, removeStored, writeStored } from './device-storage';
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
  remove: () => Promise<void>;
};

const OWNER = '.owner';

function textFor(owner: Owner, key: string): StoredRecord<string> {
  const remove = () => removeStored(key, key + OWNER);
  if (owner === 'device')
    return { read: () => readStored(key), write: (text) => writeStored(key, text), remove };
  return {
    remove,
    async read(as = appState.getState().userId) {
      const [text, of] = await Promise.all([readStored(key), readStored(key + OWNER)]);
      if (text === null || (as === null && owner === 'account')) return null;
      if (of) return of === as ? text : null;
      // A guest's, or from before records said whose they are.
      if (as !== null) await writeStored(key + OWNER, as);
      return text;
    },
    async write(text) {
      const { userId } = appState.getState();
      if (userId === null && owner === 'account') return;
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

/** Removes every stored record of a user, whatever part of the app keeps it. */
export async function removeRecordsOf(userId: string): Promise<void> {
  const keys = await AsyncStorage.getAllKeys().catch(() => []);
  const owned = await Promise.all(
    keys.map(async (key) => {
      if (key.endsWith(`.${userId}`)) return [key];
      const isOwner = key.endsWith(OWNER) && (await readStored(key)) === userId;
      return isOwner ? [key, key.slice(0, -OWNER.length)] : [];
    }),
  );
  await removeStored(...owned.flat());
}

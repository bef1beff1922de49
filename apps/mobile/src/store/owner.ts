import AsyncStorage from '@react-native-async-storage/async-storage';
import { create, type StateCreator } from 'zustand';

import { onAccountChange } from './account-change';
import { readStored, readStoredJson, removeStored, writeStoredJson } from './device-storage';
import { appState } from './state';

/**
 * Whose a store or a stored record is.
 * - `account`: the signed-in user's. Nobody else ever sees it.
 * - `guest`: may begin before anyone has signed in. The first account takes it over; from then on it is that one's.
 * - `device`: shared by all who use this device.
 */
export type Owner = 'account' | 'guest' | 'device';

/** Whether what `before` left may stay for `now`. */
const staysFor = (owner: Owner, before: string | null, now: string | null) =>
  owner === 'device' || before === now || (owner === 'guest' && before === null);

/** A store that says whose its state is: with another user it begins afresh. */
export function createFor<T>(owner: Owner, init: StateCreator<T>) {
  const store = create<T>()(init);
  onAccountChange((now, before) => {
    if (!staysFor(owner, before, now)) store.setState(store.getInitialState(), true);
  });
  return store;
}

const ownerKey = (key: string) => `${key}.owner`;

export type StoredRecord<T> = {
  /** Nothing when there is none, or when it is another user's. */
  read: () => Promise<T | null>;
  write: (value: T) => Promise<void>;
  remove: () => Promise<void>;
};

/** A record in the device's storage that says whose it is. Like the storage it is best effort. */
export function storedFor<T>(owner: Owner, key: string): StoredRecord<T> {
  const remove = () => removeStored(key, ownerKey(key));
  if (owner === 'device')
    return { read: () => readStoredJson<T>(key), write: (value) => writeStoredJson(key, value), remove };
  return {
    remove,
    async read() {
      const user = appState.getState().userId;
      const [value, of] = await Promise.all([readStoredJson<T>(key), readStored(ownerKey(key))]);
      if (user === null && owner === 'account') return null;
      return staysFor(owner, of || null, user) ? value : null;
    },
    async write(value) {
      const user = appState.getState().userId;
      if (user === null && owner === 'account') return;
      await AsyncStorage.multiSet([
        [key, JSON.stringify(value)],
        [ownerKey(key), user ?? ''],
      ]).catch(() => {});
    },
  };
}

/** Removes every stored record of a user, whatever part of the app keeps it. */
export async function removeRecordsOf(userId: string): Promise<void> {
  const owners = (await AsyncStorage.getAllKeys().catch(() => [])).filter((key) => key.endsWith('.owner'));
  for (const key of owners) {
    if ((await readStored(key)) === userId) await removeStored(key, key.slice(0, -'.owner'.length));
  }
}

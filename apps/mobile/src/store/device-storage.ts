import AsyncStorage from '@react-native-async-storage/async-storage';

/*
 * The device's plain key-value store, best effort: a failed read counts as nothing stored, a failed write is lost.
 * Here lies what the device itself notes, such as who is signed in. What a user's record is, `storedFor` keeps.
 */

/** An empty text counts as nothing stored: a phone's store can't tell the two apart. */
export const readStored = (key: string): Promise<string | null> =>
  AsyncStorage.getItem(key).then(
    (text) => text || null,
    () => null,
  );

export const writeStored = (key: string, text: string): Promise<void> =>
  AsyncStorage.setItem(key, text).catch(() => {});

export const removeStored = (...keys: string[]): Promise<void> =>
  AsyncStorage.multiRemove(keys).catch(() => {});

export const storedKeys = (): Promise<readonly string[]> => AsyncStorage.getAllKeys().catch(() => []);

/** Nothing for a text that is no JSON. */
export function parseJson<T>(text: string | null): T | null {
  if (text === null) return null;
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

export const readStoredJson = async <T>(key: string) => parseJson<T>(await readStored(key));

export const writeStoredJson = (key: string, value: unknown) => writeStored(key, JSON.stringify(value));

import AsyncStorage from '@react-native-async-storage/async-storage';

/*
 * The device's plain key-value store, best effort: a failed read counts as nothing stored, a failed write is lost.
 * Where a failure must reach the caller, use AsyncStorage itself.
 */

export const readStored = (key: string): Promise<string | null> =>
  AsyncStorage.getItem(key).catch(() => null);

export const writeStored = (key: string, text: string): Promise<void> =>
  AsyncStorage.setItem(key, text).catch(() => {});

export const removeStored = (...keys: string[]): Promise<void> =>
  AsyncStorage.multiRemove(keys).catch(() => {});

export async function readStoredJson<T>(key: string): Promise<T | null> {
  const text = await readStored(key);
  if (text === null) return null;
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

export const writeStoredJson = (key: string, value: unknown) => writeStored(key, JSON.stringify(value));

const ownerKey = (key: string) => `${key}.owner`;

/** Reads a record that only its own user may see again; another user's counts as none. */
export async function readOwnedJson<T>(key: string, userId: string | null): Promise<T | null> {
  const [value, owner] = await Promise.all([readStoredJson<T>(key), readStored(ownerKey(key))]);
  return userId !== null && owner === userId ? value : null;
}

export async function writeOwnedJson(key: string, userId: string | null, value: unknown): Promise<void> {
  if (userId === null) return;
  await AsyncStorage.multiSet([
    [key, JSON.stringify(value)],
    [ownerKey(key), userId],
  ]).catch(() => {});
}

import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** The phone's protected store, for secrets that must not lie in the app's plain settings. */
export const secureGet = async (key: string) => (await getItemAsync(key)) ?? undefined;

export const secureSet = (key: string, value: string) => setItemAsync(key, value);

export const secureDelete = (key: string) => deleteItemAsync(key);

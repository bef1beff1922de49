import { answer, makeDatabase } from './indexed-db';
import type * as Phone from './kept-photos';

const PHOTOS = 'photos';
const photos = makeDatabase('brovik-photos', [PHOTOS]);

const key = (userId: string, name: string) => [userId, name];
/** All keys of an account whose name begins with `start`. */
const range = (userId: string, start: string) =>
  IDBKeyRange.bound([userId, start], [userId, `${start}\uffff`]);

const JPEG = 'image/jpeg';

/** A file of its own goes with its record: a short text can be read in the database long after it was deleted. */
const fileOf = (jpeg: string) =>
  new Blob([Uint8Array.from(atob(jpeg), (character) => character.charCodeAt(0))], { type: JPEG });

const addressOf = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });

export const keepPhoto: typeof Phone.keepPhoto = async (userId, name, jpeg) => {
  const file = fileOf(jpeg);
  await answer((await photos(PHOTOS, 'readwrite')).put(file, key(userId, name)));
};

/** A page has no camera that would keep a file: the address holds the picture. */
export const takeOverPhoto: typeof Phone.takeOverPhoto = async (userId, name, uri) => {
  await keepPhoto(userId, name, uri.slice(uri.indexOf(',') + 1));
  return uri;
};

export const keptPhotoUri: typeof Phone.keptPhotoUri = async (userId, name) => {
  const kept: Blob | string | undefined = await answer(
    (await photos(PHOTOS, 'readonly')).get(key(userId, name)),
  );
  // Earlier versions kept the text.
  return typeof kept === 'string' ? `data:${JPEG};base64,${kept}` : kept && addressOf(kept);
};

export const keptPhotoBase64: typeof Phone.keptPhotoBase64 = async (userId, name) =>
  (await keptPhotoUri(userId, name))?.split(',')[1];

export const keptPhotoNames: typeof Phone.keptPhotoNames = async (userId, start) => {
  const keys = await answer((await photos(PHOTOS, 'readonly')).getAllKeys(range(userId, start)));
  return keys.map((one) => (one as [string, string])[1]);
};

export const dropPhotos: typeof Phone.dropPhotos = async (userId, names) => {
  const store = await photos(PHOTOS, 'readwrite');
  await Promise.all(names.map((name) => answer(store.delete(key(userId, name)))));
};

export const dropAllPhotos: typeof Phone.dropAllPhotos = async (userId) => {
  await answer((await photos(PHOTOS, 'readwrite')).delete(range(userId, '')));
};

/** Anybody may use a browser next, and see what lies in its database. */
export const PHOTOS_WAIT: typeof Phone.PHOTOS_WAIT = false;

export const keepPhotosOnlyOf: typeof Phone.keepPhotosOnlyOf = async (userId) => {
  const store = await photos(PHOTOS, 'readwrite');
  const all = await answer(store.getAllKeys());
  const others = all.filter((one) => (one as [string, string])[0] !== userId);
  await Promise.all(others.map((one) => answer(store.delete(one))));
};

import type * as Phone from '../src/native/kept-photos';

/*
 * The pictures that a device keeps, which outlive the app's own memory:
 * `vi.mock('@/native/kept-photos', () => import('../../../test/fake-kept-photos'))`
 */

const START = 'kept-photo/';
const keyOf = (userId: string, name: string) => `${START}${userId}/${name}`;
const read = async (userId: string, name: string) => localStorage.getItem(keyOf(userId, name)) ?? undefined;
const namesFrom = (start: string) => Object.keys(localStorage).filter((key) => key.startsWith(start));

/** All that the device holds: "ann/scan.s1.front". */
export const allKept = () =>
  namesFrom(START)
    .map((key) => key.slice(START.length))
    .sort();

/** Lets the device run out of room. */
export const room = { isFull: false };

export const keepPhoto: typeof Phone.keepPhoto = async (userId, name, jpeg) => {
  if (room.isFull) throw new Error('No room is left.');
  localStorage.setItem(keyOf(userId, name), jpeg);
};
export const takeOverPhoto: typeof Phone.takeOverPhoto = async (userId, name, uri) => {
  await keepPhoto(userId, name, uri);
  return uri;
};
export const keptPhotoUri: typeof Phone.keptPhotoUri = read;
export const keptPhotoBase64: typeof Phone.keptPhotoBase64 = read;
export const keptPhotoNames: typeof Phone.keptPhotoNames = async (userId, start) =>
  namesFrom(keyOf(userId, start)).map((key) => key.slice(keyOf(userId, '').length));
export const dropPhotos: typeof Phone.dropPhotos = async (userId, names) => {
  for (const name of names) localStorage.removeItem(keyOf(userId, name));
};
export const dropAllPhotos: typeof Phone.dropAllPhotos = async (userId) => {
  for (const key of namesFrom(keyOf(userId, ''))) localStorage.removeItem(key);
};

/** As on a phone, unless a test says otherwise. */
export const PHOTOS_WAIT: typeof Phone.PHOTOS_WAIT = true;
export const keepPhotosOnlyOf: typeof Phone.keepPhotosOnlyOf = async () => {};

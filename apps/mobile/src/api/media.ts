import type { AvatarResult } from '@brovik/shared';

import { deleteFile } from '@/native/delete-file';
import { dropPickedCopy } from '@/native/picked-copies';

import { ApiError, OwnRefusal } from './api-error';
import { del, get, put } from './calls';
import { sessionToken } from './req';
import { API_URL } from './settings';

export type MediaSource = { uri: string; headers?: { Authorization: string } };

const id = encodeURIComponent;

export const checkinPhotoPath = (authorId: string, scanId: string, pose: string) =>
  `/v2/media/checkins/${id(authorId)}/${id(scanId)}/${pose}`;
/** A photo that comes with "done" takes the place of the first: `photoAt` keeps the two apart. */
export const taskPhotoPath = (authorId: string, postId: string, photoAt?: string) =>
  `/v2/media/tasks/${id(authorId)}/${id(postId)}${photoAt ? `?at=${id(photoAt)}` : ''}`;
export const mealPhotoPath = (authorId: string, postId: string) =>
  `/v2/media/meals/${id(authorId)}/${id(postId)}`;
/** The cover photo of a workout post. */
export const liftPhotoPath = (authorId: string, postId: string) =>
  `/v2/media/lifts/${id(authorId)}/${id(postId)}`;
export const liftShotPath = (authorId: string, postId: string, shotId: string) =>
  `${liftPhotoPath(authorId, postId)}/${id(shotId)}`;

const sources = new Map<string, MediaSource>();
let sourcesOf: string | undefined;

/**
 * What an image or video view needs to show one of the backend's pictures. The same path gives the same object
 * while the session lasts: a view fetches again for each new one. Any other address gets no token.
 */
export function mediaSource(path: string): MediaSource {
  const token = sessionToken();
  if (token !== sourcesOf) {
    sources.clear();
    sourcesOf = token;
  }
  let source = sources.get(path);
  if (!source) {
    const own = path.startsWith('/');
    source = {
      uri: own ? API_URL + path : path,
      ...(own && token && { headers: { Authorization: `Bearer ${token}` } }),
    };
    sources.set(path, source);
  }
  return source;
}

/** The user's profile photo. */
export const avatarApi = {
  get: async () => (await get<AvatarResult>('/v2/you/avatar')).avatar,
  set: async (image: string) => (await put<AvatarResult>('/v2/you/avatar', { image })).avatar,
  remove: () => del('/v2/you/avatar'),
};

/** Resizes a picked photo and gives it as a Base64 JPEG. */
async function prepare(uri: string, width: number, compress: number): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const image = await ImageManipulator.manipulate(uri)
    .resize({ width })
    .renderAsync()
    .catch(() => {
      // Damaged, or of a kind that this browser doesn't know.
      throw new OwnRefusal("That photo can't be opened here. Pick another one.");
    });
  const { base64, uri: copy } = await image.saveAsync({ format: SaveFormat.JPEG, compress, base64: true });
  // A phone keeps it as a file too, which nobody would ever look for.
  void deleteFile(copy).catch(() => {});
  if (!base64) throw new Error("The photo couldn't be prepared.");
  return base64.replace(/^data:[^,]*,/, '');
}

/** The same for a photo that isn't needed any more in its own size. */
async function prepareAndDrop(uri: string, width: number, compress: number): Promise<string> {
  const photo = await prepare(uri, width, compress);
  void dropPickedCopy(uri).catch(() => {});
  return photo;
}

export const prepareAvatar = (uri: string) => prepareAndDrop(uri, 512, 0.8);
/** For what an AI model is to read. The screen goes on showing the photo itself. */
export const preparePhoto = (uri: string) => prepare(uri, 1024, 0.7);
export const prepareTaskPhoto = (uri: string) => prepareAndDrop(uri, 1080, 0.7);

/** The backend's own sentence on a refusal; nothing for any other failure. */
export const apiErrorText = (error: unknown) => (error instanceof ApiError ? error.sentence : undefined);

/** Why the photo check refused a photo, or that the check itself failed. */
export const photoCheckText = (error: unknown) =>
  error instanceof ApiError && (error.status === 422 || error.status === 502)
    ? apiErrorText(error)
    : undefined;

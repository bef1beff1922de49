import { Directory, File, Paths } from 'expo-file-system';

/*
 * Pictures that stay on this device: an account's folder in the app's own files, or in the browser's database.
 * A name is made of letters, digits, "-", "_" and ".", and says by its beginning which feature keeps it.
 */

const folderOf = (userId: string) => new Directory(Paths.document, 'kept-photos', encodeURIComponent(userId));

/** Keeps a JPEG, given as Base64. It fails when the device has no room. */
export async function keepPhoto(userId: string, name: string, jpeg: string): Promise<void> {
  const folder = folderOf(userId);
  folder.create({ intermediates: true, idempotent: true });
  const file = new File(folder, name);
  file.create({ overwrite: true });
  file.write(jpeg, { encoding: 'base64' });
}

/** Takes a picture over from the camera, which keeps none. Answers its new address. */
export async function takeOverPhoto(userId: string, name: string, uri: string): Promise<string> {
  const folder = folderOf(userId);
  folder.create({ intermediates: true, idempotent: true });
  const kept = new File(folder, name);
  if (kept.exists) kept.delete();
  await new File(uri).move(kept);
  return kept.uri;
}

/** An address that an image view can show; nothing when the picture isn't here. */
export async function keptPhotoUri(userId: string, name: string): Promise<string | undefined> {
  const file = new File(folderOf(userId), name);
  return file.exists ? file.uri : undefined;
}

export async function keptPhotoBase64(userId: string, name: string): Promise<string | undefined> {
  const file = new File(folderOf(userId), name);
  return file.exists ? file.base64() : undefined;
}

/** The names of an account's pictures that begin with `start`. */
export async function keptPhotoNames(userId: string, start: string): Promise<string[]> {
  const folder = folderOf(userId);
  return folder.exists
    ? folder
        .list()
        .map(({ name }) => name)
        .filter((name) => name.startsWith(start))
    : [];
}

export async function dropPhotos(userId: string, names: string[]): Promise<void> {
  for (const name of names) {
    const file = new File(folderOf(userId), name);
    if (file.exists) file.delete();
  }
}

export async function dropAllPhotos(userId: string): Promise<void> {
  const folder = folderOf(userId);
  if (folder.exists) folder.delete();
}

/** A phone is its user's: photos wait there for who signs in again. */
export const PHOTOS_WAIT: boolean = true;

/** Drops the photos of everybody else, where they don't wait for their user. */
export async function keepPhotosOnlyOf(_userId: string | null): Promise<void> {}

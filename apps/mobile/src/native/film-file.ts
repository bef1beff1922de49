import { Directory, File, Paths } from 'expo-file-system';
import type * as ExpoMediaLibrary from 'expo-media-library';
import type * as ExpoSharing from 'expo-sharing';

import type { MediaSource } from '@/api/media';

import { FILMS } from './picked-copies';

export type PhotoLibrary = {
  /** Asks whether the app may add to it. */
  allow(): Promise<boolean>;
  add(uri: string): Promise<void>;
};

/** Fetches a film to this phone for as long as it takes to save or share it. `tl` must be digits only. */
export async function fetchFilm(tl: string, { uri, headers }: MediaSource): Promise<string> {
  const folder = new Directory(Paths.cache, FILMS);
  folder.create({ idempotent: true });
  const film = new File(folder, `timelapse-${tl}.mp4`);
  if (film.exists) return film.uri;
  // Under a name of its own until it is whole: the app may be closed meanwhile.
  const arriving = new File(folder, `timelapse-${tl}.part`);
  try {
    await File.downloadFileAsync(uri, arriving, { headers, idempotent: true });
    await arriving.move(film);
  } finally {
    if (!film.exists && arriving.exists) arriving.delete();
  }
  return film.uri;
}

export function deleteFilm(uri: string) {
  const film = new File(uri);
  if (film.exists) film.delete();
}

function optional<T>(load: () => T): T | null {
  try {
    return load();
  } catch {
    return null;
  }
}

export const photoLibrary: PhotoLibrary | null = optional(() => {
  const { requestPermissionsAsync, Asset } = require('expo-media-library') as typeof ExpoMediaLibrary;
  return {
    allow: async () => (await requestPermissionsAsync(true)).granted,
    add: async (uri) => void (await Asset.create(uri)),
  };
});

/** Opens the system's share sheet for a film on this phone. */
export const shareFilm: ((uri: string) => Promise<void>) | null = optional(() => {
  const { shareAsync } = require('expo-sharing') as typeof ExpoSharing;
  return (uri) => shareAsync(uri, { mimeType: 'video/mp4', UTI: 'public.mpeg-4' });
});

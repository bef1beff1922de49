import type { ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';

const load = () => import('expo-image-picker');

/** What the photo is for: a portrait is taken with the front camera and cut to a square. */
export type PhotoUse = 'any' | 'portrait';

async function optionsFor(use: PhotoUse): Promise<ImagePickerOptions> {
  const still: ImagePickerOptions = { mediaTypes: ['images'], quality: 1 };
  if (use === 'any') return still;
  const { CameraType } = await load();
  return { ...still, allowsEditing: true, aspect: [1, 1], cameraType: CameraType.front };
}

/** The photos' addresses; none when the user chose none. */
const chosen = ({ assets }: ImagePickerResult): string[] => (assets ?? []).map(({ uri }) => uri);

export const allowCamera = async () => (await (await load()).requestCameraPermissionsAsync()).granted;
export const takePhoto = async (use: PhotoUse = 'any') =>
  chosen(await (await load()).launchCameraAsync(await optionsFor(use)))[0];
export const pickPhoto = async (use: PhotoUse = 'any') =>
  chosen(await (await load()).launchImageLibraryAsync(await optionsFor(use)))[0];
/** So many at most, in the order in which they were chosen. */
export async function pickPhotos(limit: number): Promise<string[]> {
  const several = { allowsMultipleSelection: true, orderedSelection: true, selectionLimit: limit };
  const options = { ...(await optionsFor('any')), ...several };
  return chosen(await (await load()).launchImageLibraryAsync(options)).slice(0, limit);
}

export interface PickedPhoto {
  uri: string;
  width: number;
  height: number;
}

/** A photo of the library with its size; nothing when the user chose none. */
export const pickSizedPhoto = async (): Promise<PickedPhoto | undefined> =>
  (await (await load()).launchImageLibraryAsync(await optionsFor('any'))).assets?.[0];

import type { ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';

const load = () => import('expo-image-picker');
const still: ImagePickerOptions = { mediaTypes: ['images'], quality: 1 };

/** The photo's address; nothing when the user chose none. */
const chosen = ({ assets }: ImagePickerResult): string | undefined => assets?.[0]?.uri;

export const allowCamera = async () => (await (await load()).requestCameraPermissionsAsync()).granted;
export const takePhoto = async () => chosen(await (await load()).launchCameraAsync(still));
export const pickPhoto = async () => chosen(await (await load()).launchImageLibraryAsync(still));

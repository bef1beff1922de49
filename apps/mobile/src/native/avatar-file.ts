import { File, Paths } from 'expo-file-system';

/** Where the picture lies now that was kept there: an update moves the app's folder. */
export const avatarUri = (kept: string): string => new File(Paths.document, kept.split('/').pop() ?? '').uri;

/** Keeps a picture, given as Base64 PNG, and tells where it lies. */
export async function writeAvatarFile(png: string): Promise<string> {
  const file = new File(Paths.document, `coach-avatar-${Date.now()}.png`);
  file.create({ overwrite: true });
  file.write(png, { encoding: 'base64' });
  return file.uri;
}

import { File, Paths } from 'expo-file-system';

/** Keeps a picture, given as Base64 PNG, and tells where it lies. */
export async function writeAvatarFile(png: string): Promise<string> {
  const file = new File(Paths.document, `coach-avatar-${Date.now()}.png`);
  file.create({ overwrite: true });
  file.write(png, { encoding: 'base64' });
  return file.uri;
}

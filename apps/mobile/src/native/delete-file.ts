import { File } from 'expo-file-system';

/** Deletes a file of the app's own, if it is still there. */
export async function deleteFile(uri: string): Promise<void> {
  const file = new File(uri);
  if (file.exists) file.delete();
}

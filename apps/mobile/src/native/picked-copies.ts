import { Directory, File, Paths } from 'expo-file-system';

/** Here lie films while they are shared: see `fetchFilm`. */
export const FILMS = 'Films';
/** What is picked, taken, resized or shared is copied for the app first. Nobody else deletes the copies. */
const FOLDERS = ['ImagePicker', 'Camera', 'ImageManipulator', FILMS];
const folders = () => FOLDERS.map((name) => new Directory(Paths.cache, name));

/** Deletes the copy once it is used. A picture of any other place stays. */
export async function dropPickedCopy(uri: string): Promise<void> {
  const isCopy = folders().some((folder) => uri.startsWith(folder.uri));
  const file = new File(uri);
  if (isCopy && file.exists) file.delete();
}

/** Deletes all copies, whatever became of them. Not while one is shown. */
export async function dropPickedCopies(): Promise<void> {
  for (const folder of folders()) if (folder.exists) folder.delete();
}

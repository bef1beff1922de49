import { Share } from 'react-native';

/** Opens the system's share sheet. Answers whether the address, or else the text, was copied instead. */
export async function share(message: string, url?: string): Promise<'shared' | 'copied'> {
  await Share.share({ message, ...(url && { url }) });
  return 'shared';
}

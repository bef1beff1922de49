import { mediaSource } from '@/api/media';
import { primeSquad } from '@/store/squad';
import { loadPhotos } from '@/ui';

import { readOwnScreenTime } from '../week/own-screen-time';
import { homeReads } from './home-data';

/** Of so many posts the faces are loaded ahead. */
const FIRST_POSTS = 10;

/** Reads ahead what the Friends tab opens with, and the faces on it. */
export async function warmFriends(): Promise<void> {
  const [feed, stats, avatar] = await Promise.all([
    primeSquad('feed', homeReads.feed),
    primeSquad('stats', homeReads.stats),
    primeSquad('avatar', homeReads.avatar),
    primeSquad('handle', homeReads.handle),
    readOwnScreenTime(),
  ]);
  const faces = [
    avatar?.photo,
    ...(stats?.entries.map(({ user }) => user.avatar) ?? []),
    ...(feed?.items.slice(0, FIRST_POSTS).map(({ author }) => author.avatar) ?? []),
  ].filter((path) => !!path);
  await loadPhotos([...new Set(faces as string[])].map(mediaSource));
}

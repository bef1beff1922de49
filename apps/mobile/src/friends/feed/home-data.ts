import { avatarApi } from '@/api/media';
import { squadApi } from '@/api/squad';

import { readWithReactions } from '../post/send-reactions';

/** What the tab's home reads, by the name under which its last answer is kept. */
export const homeReads = {
  handle: squadApi.myHandle,
  feed: () => readWithReactions(squadApi.feed),
  stats: () => squadApi.stats(),
  avatar: async () => ({ photo: await avatarApi.get() }),
};

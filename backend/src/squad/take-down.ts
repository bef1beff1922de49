import type { Context } from '../context';
import { photosOf } from './post-photos';

/** Takes a post away from everybody, with its photos. What was said about it stays, for when it is shared again. */
export function withdrawPost({ files, posts }: Pick<Context, 'files' | 'posts'>, userId: string, id: string) {
  const post = posts.stored(userId, id);
  posts.remove(userId, id);
  for (const photo of post ? photosOf(post) : []) files.remove(userId, photo);
}

/** Takes a post down for good. */
export function takeDown(context: Pick<Context, 'files' | 'posts' | 'talk'>, userId: string, id: string) {
  withdrawPost(context, userId, id);
  context.talk.removePost({ authorId: userId, id });
}

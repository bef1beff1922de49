/*
 * Keeps a list of news per account and the time at which it was last seen. The id of a piece of
 * news is made from its content, so telling the same again overwrites the entry and takeBack can
 * find it without a stored reference.
 */
import { SquadNotificationKindSchema } from '@brovik/shared';
import { z } from 'zod';
import { kind, kindAboutAnother, type Records } from '../store/records';
import { iso } from '../time';

/**
 * For each account; tell removes the oldest beyond this.
 */
const KEPT = 100;

const NewsSchema = z.object({
  kind: SquadNotificationKindSchema,
  at: z.string(),
  /** Absent when somebody wants to stay unknown. */
  actorId: z.string().optional(),
  post: z.object({ authorId: z.string(), postId: z.string() }).optional(),
  commentId: z.string().optional(),
  groupId: z.string().optional(),
});
export type News = z.infer<typeof NewsSchema> & { id: string };

/**
 * The id is stored inside the record as well as being its key, so that tell can remove old entries
 * from a list.
 */
const NEWS = kindAboutAnother('squad-news', NewsSchema.extend({ id: z.string() }));
const SEEN = kind('squad-news-seen', z.object({ at: z.string() }));

export type Notifications = ReturnType<typeof createNotifications>;

/** What others did that an account should hear of. The same deed done twice is told once. */
export function createNotifications(records: Records, now: () => number) {
  // Joins the parts that are present, such as comment:u1:p9:c3. Without an actor the current time
  // takes that place, so anonymous news from different milliseconds stays separate.
  const idOf = ({ kind, actorId = now().toString(36), post, commentId, groupId }: Omit<News, 'id' | 'at'>) =>
    [kind, actorId, post?.postId, commentId, groupId].filter(Boolean).join(':');

  const list = (userId: string): News[] =>
    records
      .of(userId)
      .list(NEWS)
      .sort((a, b) => b.at.localeCompare(a.at));

  return {
    /** Newest first. */
    list,

    tell(userId: string, news: Omit<News, 'id' | 'at'>) {
      // Nobody is told of their own deeds.
      if (news.actorId === userId) return;
      const account = records.of(userId);
      const id = idOf(news);
      // A repeated deed gets a new time under the same id, so it moves to the front and can be
      // unread again.
      account.put(NEWS, { ...news, id, at: iso(now()) }, id);
      for (const old of list(userId).slice(KEPT)) account.remove(NEWS, old.id);
    },

    // Needs the same kind, actor, post, comment and squad as were told, since a difference in one
    // gives another id.
    takeBack: (userId: string, news: Omit<News, 'id' | 'at'>) => records.of(userId).remove(NEWS, idOf(news)),

    seenAt: (userId: string) => records.of(userId).get(SEEN)?.at ?? '',
    markSeen: (userId: string) => records.of(userId).put(SEEN, { at: iso(now()) }),
  };
}

/*
 * Registers the squad's routes for handles, user search, blocks, mutes and reports, each acting
 * for the signed-in `userId`. Handles are claims in `names`, and setting one also refreshes the
 * search listing through `people`. Blocks belong to `friends`. Mutes and reports both end in
 * `posts.hide`, under keys with a prefix such as `checkins:` or `post:`, which the code that shows
 * posts looks up in the same form.
 */
import {
  type BlockedResult,
  type Done,
  type HandleCheck,
  type HandleResult,
  HandleSchema,
  MuteRequestSchema,
  normalizeHandle,
  ReportRequestSchema,
  type SearchUsersResult,
  SetHandleRequestSchema,
  type SetHandleResult,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { IdParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { kindAboutAnother } from '../store/records';
import { iso } from '../time';

const REPORT = kindAboutAnother('report', ReportRequestSchema.extend({ at: z.string() }));

/** How people are found, and how they keep each other away. */
export const squadPeople: Feature = ({ app, friends, names, now, people, posts, records }) => {
  app.get('/v2/squad/handle', ({ userId }): HandleResult => ({ handle: people.handleOf(userId) }));

  app.get(
    '/v2/squad/handle/check',
    { schema: { querystring: z.object({ handle: z.string() }) } },
    ({ userId, query }): HandleCheck => {
      const handle = normalizeHandle(query.handle);
      const { error } = HandleSchema.safeParse(handle);
      if (error) return { handle, available: false, reason: error.issues[0]?.message };
      const holder = names.holder('handle', handle);
      // The caller's own current handle counts as available.
      if (!holder || holder === userId) return { handle, available: true };
      return { handle, available: false, reason: `@${handle} is taken.` };
    },
  );

  app.put(
    '/v2/squad/handle',
    { schema: { body: SetHandleRequestSchema } },
    ({ userId, body: { handle } }): SetHandleResult =>
      records.together(() => {
        // Claimed before the old handle is released: a refusal then leaves the caller with the
        // handle they had.
        if (!names.claim(userId, 'handle', handle)) throw new Refusal(409, `@${handle} is taken.`);
        for (const old of names.of(userId, 'handle')) {
          // `names.of` lists the new handle too by now, so it has to be skipped.
          if (old !== handle) names.release(userId, 'handle', old);
        }
        // Comes after the claim, because `updateListing` lists nobody without a handle. A first
        // handle is what makes somebody findable by name.
        people.updateListing(userId);
        return { handle };
      }),
  );

  app.get(
    '/v2/squad/users/search',
    { schema: { querystring: z.object({ q: z.string().default('') }) } },
    ({ userId, query }): SearchUsersResult => ({
      users: people.find(query.q).flatMap((id) => {
        // Accounts that are gone or blocked drop out here, after `find` has cut its list to 20, so
        // fewer may come back.
        const user = people.see(userId, id);
        return user ? { ...user, relation: friends.relation(userId, id) } : [];
      }),
    }),
  );

  app.get(
    '/v2/squad/blocks',
    ({ userId }): BlockedResult => ({
      users: friends.blockedBy(userId).flatMap(({ userId: id }) => {
        // `people.see` wouldn't do here: it returns nothing for two people who are apart.
        const user = friends.publicUser(id);
        return user ? { userId: id, name: user.name || 'Friend', avatar: user.avatarImageUrl } : [];
      }),
    }),
  );
  app.post('/v2/squad/blocks/:id', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    if (params.id === userId) throw new Refusal(400, "You can't block yourself.");
    friends.block(userId, params.id);
    return {};
  });
  app.delete('/v2/squad/blocks/:id', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    friends.unblock(userId, params.id);
    return {};
  });

  app.post(
    '/v2/squad/mutes/:id',
    { schema: { params: IdParams, body: MuteRequestSchema } },
    ({ userId, params }): Done => {
      // The key names the author, not a post, so it covers check-ins they share later as well.
      posts.hide(userId, `checkins:${params.id}`);
      return {};
    },
  );
  app.delete('/v2/squad/mutes/:id', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    posts.unhide(userId, `checkins:${params.id}`);
    return {};
  });

  // What is reported disappears for who reported it; somebody has to look at the rest.
  app.post('/v2/squad/reports', { schema: { body: ReportRequestSchema } }, ({ userId, body }): Done => {
    // A `commentId` wins over a `postId`: a report with both hides the comment and leaves the post
    // visible.
    const what = body.commentId ? `comment:${body.commentId}` : `post:${body.postId}`;
    records.of(userId).put(REPORT, { ...body, at: iso(now()) }, what);
    posts.hide(userId, what);
    return {};
  });
};

/*
 * Answers the routes by which people become friends, part, find each other and compare their days.
 * Who is related to whom is decided by the `friends` service, who holds a phone number or referral
 * code by `names`, and the minutes come from the day records in `records`. The handlers join these
 * and apply the privacy settings when reading, so a changed setting shows in the next answer while
 * the stored minutes stay as they are. Days are counted in UTC throughout.
 */
import {
  type ContactMatch,
  DayDateSchema,
  type Done,
  FriendActionRequestSchema,
  type FriendActionResult,
  type FriendSummaryResponse,
  type FriendsResult,
  type LeaderboardEntry,
  LeaderboardQuerySchema,
  type LeaderboardResult,
  LinkFriendRequestSchema,
  type LinkFriendResult,
  MatchContactsRequestSchema,
  type MatchContactsResult,
  plainLinkCode,
  type ReferralResult,
  ReportScreenTimeRequestSchema,
  RespondFriendRequestSchema,
} from '@brovik/shared';
import { z } from 'zod';
import type { Feature } from '../context';
import { IdParams } from '../http/params';
import { Refusal } from '../http/refusal';
import { typedCode } from '../session/link-codes';
import { phoneDigits } from '../session/phone-codes';
import { utcDay } from '../time';
import { sharesWithFriends } from '../you/settings';
import { focusMinutes, reportScreenTime, screenTimeOn } from './screen-time';

/** Friends, the days that they compare, and how people find each other. */
export const friends: Feature = ({ app, friends, names, now, nutrition, records }) => {
  const showsLockIns = (userId: string) => sharesWithFriends(records, userId, 'lockIns');
  // Whoever has no public user is dropped, so a list can be shorter than the stored relations.
  const friendsOf = (userId: string) =>
    friends.of(userId).flatMap(({ friendUserId }) => friends.publicUser(friendUserId) ?? []);

  app.get(
    '/friends',
    ({ userId }): FriendsResult => ({
      friends: friendsOf(userId).map((friend) => {
        // The two numbers of the day have separate settings: `lockIns` covers focus, `screenTime`
        // covers distraction. Hidden and unreported both come out as 0, so a friend can't tell
        // them apart.
        const today = screenTimeOn(records, friend.userId, utcDay(now()));
        const showsScreenTime = sharesWithFriends(records, friend.userId, 'screenTime');
        return {
          ...friend,
          focusMinutes: (showsLockIns(friend.userId) && today?.focusMinutes) || 0,
          distractionMinutes: (showsScreenTime && today?.distractionMinutes) || 0,
        };
      }),
      requests: friends.requests(userId).flatMap(({ fromUserId }) => friends.publicUser(fromUserId) ?? []),
    }),
  );

  app.post(
    '/friends/request',
    { schema: { body: FriendActionRequestSchema } },
    ({ userId, body }): FriendActionResult => {
      // `ask` gives `friend` when this request completes a friendship; any other relation it
      // returns is reported as pending.
      const relation = friends.ask(userId, body.friendUserId);
      return { ok: true, status: relation === 'friend' ? 'accepted' : 'pending' };
    },
  );

  app.post('/friends/respond', { schema: { body: RespondFriendRequestSchema } }, ({ userId, body }): Done => {
    friends.answer(userId, body.fromUserId, body.accept);
    return {};
  });

  app.delete('/friends/:id', { schema: { params: IdParams } }, ({ userId, params }): Done => {
    friends.part(userId, params.id);
    return {};
  });

  app.get(
    '/friends/:id/summary',
    { schema: { params: IdParams, querystring: z.object({ date: DayDateSchema.optional() }) } },
    ({ userId, params, query }): FriendSummaryResponse => {
      const friend = friends.publicUser(params.id);
      // The relation is checked at each call, so a summary stops being readable as soon as either
      // side has left.
      if (!friend || friends.relation(userId, params.id) !== 'friend') {
        throw new Refusal(404, "You aren't friends any more.");
      }
      const date = query.date ?? utcDay(now());
      // The setting for lock-ins governs only the minutes; `fuel` is asked of `nutrition` whatever
      // it says.
      const day = showsLockIns(params.id) ? screenTimeOn(records, params.id, date) : undefined;
      return {
        friend,
        date,
        focusMinutes: day?.focusMinutes ?? 0,
        fuel: nutrition.forFriends(params.id, date),
      };
    },
  );

  app.post(
    '/friends/match',
    { schema: { body: MatchContactsRequestSchema } },
    ({ userId, body }): MatchContactsResult => {
      // The set folds several numbers of one person into a single match, and numbers without a
      // holder fall away. One's own number, common in one's own contacts, is taken out next.
      const found = new Set(body.phones.flatMap((phone) => names.holder('phone', phoneDigits(phone)) ?? []));
      found.delete(userId);
      const matches: ContactMatch[] = [...found].flatMap((id) => {
        const user = friends.publicUser(id);
        const relation = friends.relation(userId, id);
        return user && !friends.areApart(userId, id)
          ? { ...user, pending: relation === 'requested', friend: relation === 'friend' }
          : [];
      });
      return { matches };
    },
  );

  app.get('/referral', ({ userId, host }): ReferralResult => {
    // The code is made at the first request and claimed, so later calls give the same one and
    // links already shared keep working.
    const [known] = names.of(userId, 'referral');
    const code = known ?? typedCode(10);
    if (!known) names.claim(userId, 'referral', code);
    return { code, shareUrl: `https://${host}/join?ref=${code}` };
  });

  app.post(
    '/v2/squad/friends/link',
    { schema: { body: LinkFriendRequestSchema } },
    ({ userId, body }): LinkFriendResult => {
      // Older codes count as they were written.
      const inviter =
        names.holder('referral', body.ref.trim()) ?? names.holder('referral', plainLinkCode(body.ref));
      // An unknown code, one's own code and somebody kept apart get the same answer, so the caller
      // can't tell which it was.
      if (!inviter || inviter === userId || friends.areApart(userId, inviter)) return { ok: false };
      const relation = friends.relation(userId, inviter);
      // `join` runs only for those who aren't friends yet. When it gives anything but `friend`,
      // the caller is told that the inviter has been asked instead.
      const isFriend = relation === 'friend' || friends.join(userId, inviter) === 'friend';
      return isFriend ? { ok: true } : { ok: false, requested: true };
    },
  );

  app.post('/screentime', { schema: { body: ReportScreenTimeRequestSchema } }, ({ userId, body }): Done => {
    reportScreenTime(records, userId, body, now());
    return {};
  });

  app.get(
    '/leaderboard',
    { schema: { querystring: LeaderboardQuerySchema } },
    ({ userId, query }): LeaderboardResult => {
      const me = friends.publicUser(userId);
      // The caller is listed whatever their own setting says; friends who keep lock-ins to
      // themselves are left out, not shown with 0.
      const players = [
        ...(me ? [me] : []),
        ...friendsOf(userId).filter((friend) => showsLockIns(friend.userId)),
      ];
      const board = players
        .map((player) => ({
          ...player,
          isMe: player.userId === userId,
          focusMinutes: focusMinutes(records, player.userId, query.period, now()),
        }))
        .sort((a, b) => b.focusMinutes - a.focusMinutes);
      // The rank is the place of the first entry with the same minutes: 40, 40, 0 gives 1, 1, 3.
      // This relies on the board being sorted already.
      const entries: LeaderboardEntry[] = board.map((entry) => ({
        ...entry,
        // Equal minutes share a place.
        rank: board.findIndex((other) => other.focusMinutes === entry.focusMinutes) + 1,
      }));
      return { entries };
    },
  );
};

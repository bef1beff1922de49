import {
  FriendRequestSchema,
  type Friendship,
  FriendshipSchema,
  type PublicUser,
  type UserRelation,
} from '@brovik/shared';
import { z } from 'zod';
import { Refusal } from '../http/refusal';
import type { Accounts } from '../session/accounts';
import type { Notifications } from '../squad/notifications';
import { kind, kindAboutAnother, type Records } from '../store/records';
import { iso } from '../time';

/** Kept on both sides once accepted; before that only on the side of who asked, as "pending". */
const FRIENDSHIP = kindAboutAnother('friendship', FriendshipSchema);
/** Kept by who was asked. */
const REQUEST = kindAboutAnother('friend-request', FriendRequestSchema);

/** Kept by who blocked. */
const BLOCK = kindAboutAnother('block', z.object({ userId: z.string(), createdAt: z.string() }));

/** Kept by both, from the first time that one of them ended the friendship or declined it, and by who blocked. */
const PARTED = kindAboutAnother('parted', z.object({ userId: z.string() }));

/** Kept by who befriends everybody that asks, and joins every squad. */
const OPEN_DOOR = kind('open-door', z.object({}));

/** Both accounts, each with the other one. */
const sides = (one: string, other: string) =>
  [
    [one, other],
    [other, one],
  ] as const;

export type Friends = ReturnType<typeof createFriends>;

/** Who is whose friend. */
export function createFriends(
  records: Records,
  accounts: Accounts,
  notifications: Notifications,
  now: () => number,
) {
  const time = () => iso(now());

  function relation(userId: string, otherId: string): UserRelation {
    if (userId === otherId) return 'me';
    const friendship = records.of(userId).get(FRIENDSHIP, otherId);
    if (friendship) return friendship.status === 'accepted' ? 'friend' : 'requested';
    return records.of(userId).has(REQUEST, otherId) ? 'incoming' : 'none';
  }

  const hasBlocked = (userId: string, otherId: string) => records.of(userId).has(BLOCK, otherId);
  /** Whether one of two people has blocked the other: then neither exists for the other. */
  const areApart = (userId: string, otherId: string) =>
    hasBlocked(userId, otherId) || hasBlocked(otherId, userId);

  function befriend(userId: string, otherId: string) {
    records.together(() => {
      for (const [one, friendUserId] of sides(userId, otherId)) {
        const friendship = { userId: one, friendUserId, status: 'accepted', createdAt: time() } as const;
        records.of(one).put(FRIENDSHIP, friendship, friendUserId);
        records.of(one).remove(REQUEST, friendUserId);
      }
    });
  }

  function accept(userId: string, fromId: string) {
    befriend(userId, fromId);
    notifications.tell(fromId, { kind: 'friend_accept', actorId: userId });
  }

  /** Ends a friendship, and a request in either direction. */
  function part(userId: string, otherId: string) {
    records.together(() => {
      const isParting = ['friend', 'incoming'].includes(relation(userId, otherId));
      for (const [one, other] of sides(userId, otherId)) {
        records.of(one).remove(FRIENDSHIP, other);
        records.of(one).remove(REQUEST, other);
        if (isParting) records.of(one).put(PARTED, { userId: other }, other);
      }
    });
  }

  function ask(userId: string, otherId: string): UserRelation {
    if (userId === otherId || !accounts.profile(otherId) || areApart(userId, otherId)) {
      throw new Refusal(404, "That account can't be added.");
    }
    const before = relation(userId, otherId);
    if (before === 'incoming') accept(userId, otherId);
    if (before === 'none') {
      records.together(() => {
        const asked = { userId, friendUserId: otherId, status: 'pending', createdAt: time() } as const;
        records.of(userId).put(FRIENDSHIP, asked, otherId);
        const request = { toUserId: otherId, fromUserId: userId, createdAt: time() };
        records.of(otherId).put(REQUEST, request, userId);
      });
      notifications.tell(otherId, { kind: 'friend_request', actorId: userId });
      if (records.of(otherId).has(OPEN_DOOR)) accept(otherId, userId);
    }
    return relation(userId, otherId);
  }

  return {
    relation,
    befriend,
    part,
    areApart,

    /**
     * Takes up an invitation. It makes friends at once, but only the first time: who was sent away has the link still.
     */
    join(userId: string, inviterId: string): UserRelation {
      if (records.of(inviterId).has(PARTED, userId)) return ask(userId, inviterId);
      befriend(userId, inviterId);
      return 'friend';
    },

    block(userId: string, otherId: string) {
      part(userId, otherId);
      records.of(userId).put(PARTED, { userId: otherId }, otherId);
      records.of(userId).put(BLOCK, { userId: otherId, createdAt: time() }, otherId);
    },
    unblock: (userId: string, otherId: string) => records.of(userId).remove(BLOCK, otherId),
    blockedBy: (userId: string) => records.of(userId).list(BLOCK),

    /** The friendships, oldest first. */
    of: (userId: string): Friendship[] =>
      records
        .of(userId)
        .list(FRIENDSHIP)
        .filter(({ status }) => status === 'accepted')
        .sort((a, b) => a.createdAt.localeCompare(b.createdAt)),

    /** Who asked to be a friend and waits for an answer. */
    requests: (userId: string) => records.of(userId).list(REQUEST),

    /** What others may see of a user. */
    publicUser(userId: string): PublicUser | undefined {
      const profile = accounts.profile(userId);
      return profile && { userId, name: profile.name, avatarImageUrl: profile.avatarImageUrl };
    },

    openDoor: (userId: string) => records.of(userId).put(OPEN_DOOR, {}),
    hasOpenDoor: (userId: string) => records.of(userId).has(OPEN_DOOR),

    ask,

    answer(userId: string, fromId: string, accepts: boolean) {
      const before = relation(userId, fromId);
      // It may have been answered on another device. The same answer again changes nothing.
      if (before !== 'incoming') {
        if (!accepts && before === 'friend') throw new Refusal(409, "You're friends already.");
        if (!accepts || before === 'friend') return;
        throw new Refusal(404, 'The request is gone: it was declined or taken back.');
      }
      if (accepts) accept(userId, fromId);
      else part(userId, fromId);
    },
  };
}

import { normalizeHandle, type SquadUser } from '@brovik/shared';
import type { Friends } from '../friends/friends';
import type { Accounts } from '../session/accounts';
import type { Names } from '../store/names';

const FOUND = 20;
const LONGEST_NAME = 60;

const plain = (text: string) => text.trim().toLowerCase().replace(/\s+/g, ' ');

export type People = ReturnType<typeof createPeople>;

/** People as the squad sees them. */
export function createPeople(accounts: Accounts, names: Names, friends: Friends) {
  const handleOf = (userId: string): string | undefined => names.of(userId, 'handle')[0];

  return {
    handleOf,
    areApart: friends.areApart,

    /**
     * Lists an account under its first and its last name, after either its name or its handle changed. Who
     * hasn't chosen a handle doesn't want to be found.
     */
    updateListing(userId: string) {
      for (const old of names.of(userId, 'listed-name')) names.release(userId, 'listed-name', old);
      if (!handleOf(userId)) return;
      const words = plain(accounts.profile(userId)?.name ?? '')
        .slice(0, LONGEST_NAME)
        .split(' ');
      for (const [index, word] of words.entries()) {
        if (word) names.take(userId, 'listed-name', `${words.slice(index).join(' ')} ${userId}`);
      }
    },

    /** Accounts whose handle begins so or, without an "@", one of whose names does. */
    find(text: string): string[] {
      const handle = normalizeHandle(text);
      if (!handle) return [];
      const byName = text.includes('@') ? [] : names.startingWith('listed-name', plain(text), FOUND);
      return [...new Set([...names.startingWith('handle', handle, FOUND), ...byName])].slice(0, FOUND);
    },

    /** Nobody when the account is gone, or when one of the two has blocked the other. */
    see(viewerId: string, userId: string): SquadUser | undefined {
      const profile = accounts.profile(userId);
      if (!profile || friends.areApart(viewerId, userId)) return undefined;
      const handle = handleOf(userId);
      const relation = friends.relation(viewerId, userId);
      return {
        userId,
        name: profile.name.trim() || (handle ? `@${handle}` : 'Friend'),
        avatar: profile.avatarImageUrl,
        handle,
        ...(relation === 'me' && { me: true }),
        ...(relation === 'friend' && { friend: true }),
      };
    },
  };
}

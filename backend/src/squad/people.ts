import type { SquadUser } from '@brovik/shared';
import type { Friends } from '../friends/friends';
import type { Accounts } from '../session/accounts';
import type { Names } from '../store/names';

export type People = ReturnType<typeof createPeople>;

/** People as the squad sees them. */
export function createPeople(accounts: Accounts, names: Names, friends: Friends) {
  const handleOf = (userId: string): string | undefined => names.of(userId, 'handle')[0];

  return {
    handleOf,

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

import { useEffect } from 'react';

import { createFor, storedTextFor, useStore } from '@/store';

/** Noted while the sign-in is under way, so the key names the user. */
const appleRecord = (userId: string) => storedTextFor('device', `brovik.signedInWithApple.${userId}`);

/** Who signed in with Apple on this device, as far as it has been read. Apple supplies the full name. */
const useAppleUsers = createFor<Record<string, boolean>>('device', () => ({}));

export function markSignedInWithApple(userId: string) {
  useAppleUsers.setState({ [userId]: true });
  void appleRecord(userId).write('1');
}

export const hasFullName = (name = '') => name.trim().split(/\s+/).length >= 2;

/** Whether the signed-in user has to tell a first and a last name. */
export function useNeedsFullName(): boolean {
  const userId = useStore((state) => state.userId);
  const withApple = useAppleUsers((users) => (userId ? users[userId] : undefined));
  useEffect(() => {
    if (!userId || withApple !== undefined) return;
    void appleRecord(userId)
      .read()
      .then((flag) => useAppleUsers.setState({ [userId]: flag === '1' }));
  }, [userId, withApple]);
  return withApple === false;
}

/** Whether that is still to be done. */
export function useNameDue(): boolean {
  const profile = useStore((state) => state.profile);
  return useNeedsFullName() && profile !== null && !hasFullName(profile.name);
}

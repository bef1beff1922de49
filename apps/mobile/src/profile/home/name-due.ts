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

const hasFullName = (name = '') => name.trim().split(/\s+/).length >= 2;

/** Whether the signed-in user still has to tell a first and a last name. */
export function useNameDue(): boolean {
  const userId = useStore((state) => state.userId);
  const profile = useStore((state) => state.profile);
  const withApple = useAppleUsers((users) => (userId ? users[userId] : undefined));
  useEffect(() => {
    if (!userId || withApple !== undefined) return;
    void appleRecord(userId)
      .read()
      .then((flag) => useAppleUsers.setState({ [userId]: flag === '1' }));
  }, [userId, withApple]);
  return profile !== null && withApple === false && !hasFullName(profile.name);
}

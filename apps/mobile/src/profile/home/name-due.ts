import { useEffect } from 'react';
import { create } from 'zustand';

import { useStore } from '@/store';
import { readStored, writeStored } from '@/store/device-storage';

const appleKey = (userId: string) => `brovik.signedInWithApple.${userId}`;

/** Who signed in with Apple on this device, as far as it has been read. Apple supplies the full name. */
const useAppleUsers = create<Record<string, boolean>>(() => ({}));

export function markSignedInWithApple(userId: string) {
  useAppleUsers.setState({ [userId]: true });
  void writeStored(appleKey(userId), '1');
}

export const hasFullName = (name = '') => name.trim().split(/\s+/).length >= 2;

/** Whether the signed-in user still has to tell a first and a last name. */
export function useNameDue(): boolean {
  const userId = useStore((state) => state.userId);
  const profile = useStore((state) => state.profile);
  const withApple = useAppleUsers((users) => (userId ? users[userId] : undefined));
  useEffect(() => {
    if (!userId || withApple !== undefined) return;
    void readStored(appleKey(userId)).then((flag) => useAppleUsers.setState({ [userId]: flag === '1' }));
  }, [userId, withApple]);
  return profile !== null && withApple === false && !hasFullName(profile.name);
}

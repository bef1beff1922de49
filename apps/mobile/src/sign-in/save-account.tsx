import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { isAccountSaved, useStore } from '@/store';
import { Group, Row } from '@/ui';

/** Whether another device can get back into the account; nothing until this one has told. */
export function useAccountSaved() {
  const phone = useStore((state) => state.channel?.phone);
  const [saved, setSaved] = useState<boolean>();
  useFocusEffect(
    useCallback(() => {
      void isAccountSaved().then(setSaved);
    }, [phone]),
  );
  return saved;
}

/** A guest's account is on this device alone: here is the way to keep it. A linked computer may not give it a number. */
export const SaveAccount = ({ sub }: { sub: string }) => (
  <Group>
    <Row icon="shield" label="Save your account" sub={sub} onPress={() => router.push('/phone?mode=link')} />
  </Group>
);

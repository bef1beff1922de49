/*
 * Draws the profile page from the local store and leads to phone linking, to another login or to
 * signing out. The offer to save the account depends on a check that is made again when the phone
 * changes. Wording differs in a window that holds a computer's token, since a sign-in or sign-out
 * there lasts only until the window closes.
 */
import { router } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { desktopWindow } from '@/native/desktop-window';
import { isAccountSaved, useStore } from '@/store';
import { Avatar, Card, Group, Page, Row, showAlert, T } from '@/ui';

/** Who is signed in, and the ways in and out of the account. */
export function ProfileScreen() {
  // The `||` also catches a name of nothing but spaces, which trims to an empty string.
  const name = useStore((state) => state.profile?.name?.trim()) || 'You';
  const phone = useStore((state) => state.channel?.phone);
  const saved = useAccountSaved(phone);
  return (
    <Page title="Profile">
      <Card level={2} style={styles.user}>
        <Avatar me name={name} size={64} />
        <View style={styles.name}>
          <T v="h2" numberOfLines={2}>
            {name}
          </T>
        </View>
      </Card>
      {!saved && (
        <Group>
          <Row
            icon="shield"
            label="Save your account"
            sub="Add your phone number so a new phone gets everything back"
            onPress={() => router.push('/phone?mode=link')}
          />
        </Group>
      )}
      <Group>
        <Row
          icon="user"
          label="Switch account"
          sub={isOfComputer() ? 'Only until this window closes' : 'Sign in to another account'}
          onPress={() => router.push('/login')}
        />
        <Row icon="logout" label="Sign out" destructive onPress={askToSignOut} />
      </Group>
    </Page>
  );
}

/** True until the device knows better, so that the offer doesn't flash up. */
function useAccountSaved(phone?: string) {
  const [saved, setSaved] = useState(true);
  // `void` keeps the promise from being returned to React, which takes an effect's result for its
  // cleanup. The phone is a dependency so that linking one asks again and can take the offer away.
  useEffect(() => void isAccountSaved().then(setSaved), [phone]);
  return saved;
}

/** The companion's window opens with the account that the computer is linked to, whoever signed in or out here. */
const isOfComputer = () => Boolean(desktopWindow()?.token);

function askToSignOut() {
  const message = isOfComputer()
    ? 'This window signs in again when it opens next. To stay signed out, unlink this computer in its Brovik settings.'
    : 'Your data stays on your account. Sign back in to pick up where you left off.';
  showAlert('Sign out?', message, [
    { text: 'Cancel', style: 'cancel' },
    {
      text: 'Sign out',
      style: 'destructive',
      onPress: async () => {
        // The session ends before the route changes. `replace` takes this screen's place in the
        // history, so going back doesn't return to it.
        await useStore.getState().signOut();
        router.replace('/start');
      },
    },
  ]);
}

const styles = StyleSheet.create({
  user: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  name: { flex: 1 },
});

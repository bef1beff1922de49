/*
 * Lets the user choose how a ping is signed, and shows each choice as the sentence the friend will
 * get. The friend comes from the ping store, where openPing puts the target before it opens this
 * route. A choice starts the ping and closes the sheet at once; what becomes of the ping shows on
 * the board and, if it fails, in a toast.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { squadApi } from '@/api/squad';
import { useStore } from '@/store';
import { useSquad } from '@/store/squad';
import { light, Press, SheetBody, T, Title, useCloseTo } from '@/ui';

import { firstName } from '../people/names';
import { UserAvatar } from '../squad-look';
import { sendPing, usePings } from './pings';

/** By what name a friend gets a ping from the user. */
function useSenderName(): string {
  const name = useStore(({ profile }) => profile?.name?.trim());
  const handle = useSquad(async () => (name ? null : squadApi.myHandle()), [name]).data?.handle;
  return name || (handle ? `@${handle}` : 'Friend');
}

/** Pushes a friend to lock in, with the user's name or without. */
export function PingSheet() {
  const friend = usePings((pings) => pings.target);
  const sender = useSenderName();
  const close = useCloseTo('/squad');
  // The target lives in memory, so the route can be opened without one, and then there is nobody
  // to ping. Closing is navigation and has to wait for an effect; the render returns null until
  // then.
  useEffect(() => {
    if (!friend) close();
  }, [friend, close]);
  if (!friend) return null;

  const first = firstName(friend.name);
  // Not awaited, because sendPing marks the friend as pinged before its first wait and deals with
  // a failed call itself.
  const send = (anonymous: boolean) => {
    void sendPing(friend, anonymous);
    close();
  };
  return (
    <SheetBody>
      <View style={styles.friend}>
        <UserAvatar user={friend} size={56} />
        <Title v="h2" center style={styles.title}>{`Ping ${first} to lock in`}</Title>
        <T v="sub" muted center>{`You can ping ${first} once a day.`}</T>
      </View>
      <Choice strong verb="Send with my name" who={sender} onPress={() => send(false)} />
      <Choice verb="Send anonymously" who="A friend" onPress={() => send(true)} />
    </SheetBody>
  );
}

interface ChoiceProps {
  verb: string;
  who: string;
  strong?: boolean;
  onPress: () => void;
}

/** Shows what the friend will read. */
function Choice({ verb, who, strong = false, onPress }: ChoiceProps) {
  // The same sentence is drawn and put in the spoken label, so both kinds of reader know what will
  // be sent.
  const text = `“${who} is pushing you to lock in.”`;
  const color = strong ? light.onAccent : light.accent;
  return (
    <Press
      aria-label={`${verb}. They'll get: ${text}`}
      feedback="success"
      onPress={onPress}
      style={[styles.choice, strong && styles.strong]}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <Text style={[styles.verb, { color }]}>{verb}</Text>
      <Text style={[styles.text, { color }]}>{text}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  friend: { alignItems: 'center', gap: 4, marginBottom: 4 },
  title: { marginTop: 8 },
  choice: {
    alignSelf: 'stretch',
    gap: 2,
    paddingVertical: 14,
    paddingHorizontal: 18,
    borderRadius: 16,
    borderCurve: 'continuous',
    backgroundColor: light.accentSoft,
  },
  strong: { backgroundColor: light.accent },
  hovered: { opacity: 0.9 },
  pressed: { transform: [{ scale: 0.98 }] },
  verb: { fontSize: 17, lineHeight: 22, fontWeight: '600', textAlign: 'center' },
  text: { fontSize: 14, lineHeight: 19, textAlign: 'center' },
});

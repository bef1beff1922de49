import type { FeedItem, SquadUser } from '@brovik/shared';
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';

import { light, Press, showActionSheet, T } from '@/ui';

import { squadHref } from '../squad-href';
import { AvatarStack } from './avatar-stack';
import { liftedWithNames, openable } from './people-words';

const openPerson = ({ friend, userId, handle = '' }: SquadUser) =>
  router.push(
    friend ? squadHref('/squad/friend/[id]', { id: userId }) : squadHref('/squad/find', { q: handle }),
  );

/** Who a workout was done with, and the way to them. */
export function LiftedWith({ item: { with: people = [] } }: { item: FeedItem }) {
  if (people.length === 0) return null;
  const names = liftedWithNames(people);
  const others = openable(people);
  const [first] = others;
  const open = () => {
    if (first && others.length === 1) return openPerson(first);
    showActionSheet({
      title: 'Lifted with',
      options: others.map((person) => ({ label: person.name, onPress: () => openPerson(person) })),
    });
  };
  return (
    <Press
      role={first ? 'button' : 'group'}
      disabled={!first}
      aria-label={`Lifted with ${names}`}
      onPress={open}
      style={styles.pill}
      pressedStyle={styles.dimmed}
    >
      <AvatarStack users={people.slice(0, 3)} size={26} step={18} ring={light.sunken} />
      <T v="sub" muted numberOfLines={1} style={styles.words}>
        {'Lifted with '}
        <T v="sub" style={styles.names}>
          {names}
        </T>
      </T>
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '100%',
    paddingVertical: 5,
    paddingLeft: 5,
    paddingRight: 14,
    borderRadius: 18,
    backgroundColor: light.sunken,
  },
  words: { flexShrink: 1, minWidth: 0 },
  names: { fontWeight: '700' },
  dimmed: { opacity: 0.6 },
});

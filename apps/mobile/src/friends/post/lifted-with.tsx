/*
 * Draws a pill with up to three avatars and the names of the people a workout was done with. A tap
 * goes straight to the person when only one can be opened, and otherwise asks which one.
 */
import type { FeedItem } from '@brovik/shared';
import { StyleSheet } from 'react-native';

import { light, Press, showActionSheet, T } from '@/ui';

import { openPerson } from '../squad-href';
import { AvatarStack } from './avatar-stack';
import { liftedWithNames } from './people-words';

/** Who a workout was done with, and the way to them. */
export function LiftedWith({ item: { with: people = [] } }: { item: FeedItem }) {
  if (people.length === 0) return null;
  const names = liftedWithNames(people);
  // Someone `openPerson` gives no way to is still named in the pill but is no choice in the sheet.
  const others = people.flatMap((person) => {
    const open = openPerson(person);
    return open ? { label: person.name, onPress: open } : [];
  });
  // With nobody to open, `first` is undefined, and the pill turns into a disabled group rather
  // than a button.
  const [first] = others;
  const open = () => {
    // This counts who can be opened, not who was there: with three people and one of them
    // openable, the tap skips the sheet.
    if (first && others.length === 1) return first.onPress();
    showActionSheet({ title: 'Lifted with', options: others });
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

/*
 * Lays out a choice as a row: an icon, then the title with its sub below, then the trail. It keeps
 * no state, and leaves both the press and the selected look to the card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '../card';
import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { T } from '../text';
import { light } from '../theme';

export interface OptionProps {
  icon?: IconName;
  title: string;
  sub?: string;
  /**
   * Changes nothing in the content itself: a mark for the chosen one has to come in as `trail`.
   */
  on?: boolean;
  onPress?: () => void;
  /** Beside the title, so that the sub keeps its width. */
  badge?: ReactNode;
  /** Often a `Check`. */
  trail?: ReactNode;
}

/** A choice on a card of its own. */
export const Option = ({ icon, title, sub, on, onPress, badge, trail }: OptionProps) => (
  <Card selected={on} onPress={onPress} padded={false} style={styles.option}>
    {icon && <BrovikIcon name={icon} size={28} color={light.tileInk} />}
    <View style={styles.text}>
      <View style={styles.title}>
        <T v="h3" style={styles.grow}>
          {title}
        </T>
        {badge}
      </View>
      {sub && (
        <T v="cap" muted>
          {sub}
        </T>
      )}
    </View>
    {trail}
  </Card>
);

/**
 * The text column takes the spare width, which pushes the trail to the far edge. `minHeight` lets
 * a long sub make the card higher.
 */
const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 72,
    paddingVertical: 14,
    paddingHorizontal: 16,
  },
  text: { flex: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

import { Card } from './card';
import { Press } from './press';
import { light } from './theme';

export interface LinkCardProps {
  /** Names the card's button for screen readers. */
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * A card that leads on and holds buttons of its own, which a card that is a button itself can't. What in it is not
 * pressed for itself stands in a `Through`.
 */
export const LinkCard = ({ label, onPress, style, children }: LinkCardProps) => (
  <Card style={style}>
    <Press
      aria-label={label}
      onPress={onPress}
      style={styles.cover}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    />
    {children}
  </Card>
);

/** Lets presses through to the card beneath. */
export const Through = ({ style, ...rest }: ViewProps) => <View {...rest} style={[styles.through, style]} />;

const styles = StyleSheet.create({
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, borderRadius: 14 },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.fill },
  through: { pointerEvents: 'none' },
});

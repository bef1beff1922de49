import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Press } from './press';
import { PressAround } from './press-around';
import { light } from './theme';

export interface CardProps {
  /** 2 for the raised shadow. */
  level?: 1 | 2;
  selected?: boolean;
  /** Makes the whole card a button. */
  onPress?: () => void;
  /**
   * For a card that holds buttons of its own: names what a press beside them opens. The keyboard and screen readers
   * get a button of that name.
   */
  opens?: string;
  padded?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
  children?: ReactNode;
}

export function Card({
  level = 1,
  selected,
  onPress,
  opens,
  padded = true,
  style,
  ref,
  children,
}: CardProps) {
  const look = [
    styles.card,
    { boxShadow: level === 2 ? light.l2 : light.l1 },
    padded && styles.padded,
    selected && styles.selected,
    style,
  ];
  if (!onPress)
    return (
      <View ref={ref} style={look}>
        {children}
      </View>
    );
  const press = { ref, onPress, style: look, hoveredStyle: styles.hovered, pressedStyle: styles.pressed };
  return opens ? (
    <PressAround {...press} named={opens}>
      {children}
    </PressAround>
  ) : (
    <Press {...press} selected={selected}>
      {children}
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: light.surface,
    borderRadius: 16,
    borderCurve: 'continuous',
    // Always there, so that selecting a card does not move its content.
    borderWidth: 2,
    borderColor: 'transparent',
  },
  padded: { padding: 16 },
  selected: { borderColor: light.accent },
  hovered: { boxShadow: light.l2 },
  pressed: { transform: [{ scale: 0.98 }] },
});

/*
 * Draws a button and a note in the translucent look used over pictures, with colours and blur from
 * filmColors. The button passes its props on to Press: a caller can replace hitSlop, and its style
 * comes last and wins over the base, while the hovered and pressed looks are set after the spread
 * and stay fixed.
 */
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, filmColors, type IconName, Press, type PressProps, T } from '@/ui';

/** A button that lies on a picture. */
export const GlassButton = ({ style, ...rest }: PressProps) => (
  <Press
    hitSlop={6}
    {...rest}
    style={[styles.button, rest.disabled && styles.disabled, style]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  />
);

/** Words that lie on a picture. Touches go through them. */
export const GlassNote = ({ icon, text }: { icon?: IconName; text: string }) => (
  <View aria-live="polite" style={styles.note}>
    {icon && <BrovikIcon name={icon} size={18} color={filmColors.ink} />}
    <T v="sub" style={styles.text}>
      {text}
    </T>
  </View>
);

/**
 * The button's minWidth equals its height and the radius is half of that, so a lone icon sits in a
 * circle of 40 and longer content widens it to a pill.
 */
const styles = StyleSheet.create({
  button: {
    height: 40,
    minWidth: 40,
    borderRadius: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    backgroundColor: filmColors.glass,
    backdropFilter: filmColors.blur,
    boxShadow: `inset 0 0 0 1px ${filmColors.edge}`,
    outlineColor: filmColors.ink,
  },
  disabled: { opacity: 0.5 },
  hovered: { backgroundColor: filmColors.glassHovered },
  pressed: { transform: [{ scale: 0.95 }] },
  note: {
    pointerEvents: 'none',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: 480,
    paddingHorizontal: 16,
    paddingVertical: 11,
    borderRadius: 16,
    borderCurve: 'continuous',
    backgroundColor: filmColors.glass,
    backdropFilter: filmColors.blur,
  },
  text: { flexShrink: 1, color: filmColors.ink },
});

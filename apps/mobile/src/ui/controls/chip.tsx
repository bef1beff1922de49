/*
 * Draws a pill that is a button when it has an `onPress` and a plain label otherwise, and a
 * container that wraps such pills or puts them on one sliding line. The chip keeps no state:
 * whoever renders it passes `on` and changes it in answer to the press. Both forms share the same
 * look and content, so they measure alike.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { Press } from '../press';
import { SideScroll } from '../side-scroll/side-scroll';
import { light } from '../theme';

export interface ChipProps {
  label: string;
  /** Whether it is chosen. Without it, it is a plain button. */
  on?: boolean;
  onPress?: () => void;
  /**
   * Has no effect without `onPress`, since the chip is then a plain view.
   */
  onLongPress?: () => void;
  small?: boolean;
  icon?: IconName;
  /** Names it for screen readers where the label alone says too little. */
  'aria-label'?: string;
}

/**
 * `on` gets no default, so `Press` can tell a chip that is not chosen from one that cannot be.
 */
export function Chip({ label, on, onPress, onLongPress, small = false, icon, ...spoken }: ChipProps) {
  const ink = on ? light.onAccent : light.text;
  // Later styles win, so the accent of `on` replaces the surface colour of the base.
  const look = [styles.chip, small ? styles.small : styles.normal, on && styles.on];
  const content = (
    <>
      {icon && <BrovikIcon name={icon} size={16} color={on ? light.onAccent : light.accent} />}
      <Text style={[styles.label, { color: ink, fontSize: small ? 13 : 14 }]}>{label}</Text>
    </>
  );
  if (!onPress) return <View style={look}>{content}</View>;
  return (
    <Press
      {...spoken}
      onPress={onPress}
      onLongPress={onLongPress}
      feedback="tick"
      selected={on}
      style={look}
      hoveredStyle={!on && styles.hovered}
      pressedStyle={styles.pressed}
    >
      {content}
    </Press>
  );
}

export interface ChipsProps {
  /**
   * Counts for wrapped chips only; a scrolling line ignores it.
   */
  center?: boolean;
  /** Keeps the chips on one line that scrolls sideways, from edge to edge of the screen. */
  scroll?: boolean;
  children?: ReactNode;
}

export function Chips({ center, scroll, children }: ChipsProps) {
  if (!scroll) return <View style={[styles.chips, center && styles.center]}>{children}</View>;
  return (
    <SideScroll reach={16} contentContainerStyle={styles.line}>
      {children}
    </SideScroll>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 11,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  normal: { height: 36, paddingHorizontal: 13 },
  small: { height: 30, paddingHorizontal: 11 },
  on: { backgroundColor: light.accent },
  hovered: { boxShadow: light.l2 },
  pressed: { transform: [{ scale: 0.97 }] },
  label: { fontWeight: '600' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  center: { justifyContent: 'center' },
  line: { gap: 8 },
});

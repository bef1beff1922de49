/*
 * Draws the top row of a sheet, with its texts at the left and a round close button at the right;
 * closing itself is left to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Press, T, Title } from '@/ui';

interface SheetHeadProps {
  title: string;
  sub?: string;
  /**
   * Stands between the texts and the close button, and takes its width from them.
   */
  trail?: ReactNode;
  onClose: () => void;
}

/** The top of a sheet about the week. */
export const SheetHead = ({ title, sub, trail, onClose }: SheetHeadProps) => (
  <View style={styles.head}>
    <View style={styles.texts}>
      <Title v="h2">{title}</Title>
      {sub && (
        <T v="cap" muted>
          {sub}
        </T>
      )}
    </View>
    {trail}
    <Press
      aria-label="Close"
      hitSlop={8}
      onPress={onClose}
      style={styles.close}
      hoveredStyle={styles.pressed}
      pressedStyle={styles.pressed}
    >
      <BrovikIcon name="x" size={15} color={light.text2} />
    </Press>
  </View>
);

/**
 * The texts take the free width and may shrink below their content, so a long title doesn't push
 * the close button out.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 18 },
  texts: { flex: 1, minWidth: 0 },
  close: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.fill,
  },
  pressed: { opacity: 0.6 },
});

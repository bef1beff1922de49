import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { T } from '../text';

/**
 * A screen reader says what comes into it, wherever the focus is. For that it must be there before, and stay: while it
 * is empty it takes no room.
 */
export const Heard = ({ children }: { children: ReactNode }) => (
  <View aria-live="polite" style={!children && styles.empty}>
    {children}
  </View>
);

/** Says to a screen reader what others see without words. It must be there before, too. */
export const Said = ({ text }: { text: string | false | null | undefined }) => (
  <T aria-live="polite" style={styles.unseen}>
    {text}
  </T>
);

const styles = StyleSheet.create({
  empty: { position: 'absolute' },
  unseen: { position: 'absolute', opacity: 0, pointerEvents: 'none' },
});

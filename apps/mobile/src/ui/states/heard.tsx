import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * A screen reader says what comes into it, wherever the focus is. For that it must be there before, and stay: while it
 * is empty it takes no room.
 */
export const Heard = ({ children }: { children: ReactNode }) => (
  <View aria-live="polite" style={!children && styles.empty}>
    {children}
  </View>
);

const styles = StyleSheet.create({ empty: { position: 'absolute' } });

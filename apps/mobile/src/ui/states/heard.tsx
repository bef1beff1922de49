import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { T, type TProps } from '../text';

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

/** A screen opens with what failed at its last visit: that is no news when it loads the next moment. */
const FAILURE_STAYS_MS = 1500;

/** Names what couldn't be loaded. A screen reader says so, if that stays. */
export function FailureText(text: TProps) {
  const [stays, setStays] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setStays(true), FAILURE_STAYS_MS);
    return () => clearTimeout(timer);
  }, []);
  // An alert is heard as it comes.
  return <T key={String(stays)} role={stays ? 'alert' : undefined} {...text} />;
}

const styles = StyleSheet.create({
  empty: { position: 'absolute' },
  unseen: { position: 'absolute', opacity: 0, pointerEvents: 'none' },
});

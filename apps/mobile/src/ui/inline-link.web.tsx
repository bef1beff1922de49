import { useRef } from 'react';
import { StyleSheet, Text } from 'react-native';

import type * as Phone from './inline-link';
import { Press } from './press';

const HOLD_MS = 500;

// The web's texts can't be held, nor reached by the keyboard.
export const InlineLink: typeof Phone.InlineLink = ({ children, hint, style, onPress, onLongPress }) => {
  const key = useKeyHold(onLongPress);
  return (
    <Press
      role="link"
      feedback={null}
      accessibilityHint={hint}
      onPressIn={key.begin}
      onKeyDown={(event) => event.key === 'Enter' && key.down()}
      onBlur={key.up}
      onPress={() => key.up() || onPress()}
      onLongPress={onLongPress}
      style={styles.link}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <Text style={style}>{children}</Text>
    </Press>
  );
};

/** Enter held down does what the held mouse does. `up` answers whether that has been done. */
function useKeyHold(onHeld?: () => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isHeld = useRef(false);
  return {
    begin() {
      isHeld.current = false;
    },
    down() {
      if (!onHeld) return;
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        isHeld.current = true;
        onHeld();
      }, HOLD_MS);
    },
    up() {
      clearTimeout(timer.current);
      return isHeld.current;
    },
  };
}

const styles = StyleSheet.create({
  link: { borderRadius: 4 },
  hovered: { opacity: 0.75 },
  pressed: { opacity: 0.5 },
});

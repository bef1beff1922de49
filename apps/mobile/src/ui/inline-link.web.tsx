/*
 * Builds the link from a `Press` around a `Text`. The caller's `style` goes to the words, while
 * the handlers, the rounded corners and the dimming on hover and press belong to the `Press`.
 */
import { StyleSheet, Text } from 'react-native';

import type * as Phone from './inline-link';
import { Press } from './press';

// The web's texts can't be held, nor reached by the keyboard.
export const InlineLink: typeof Phone.InlineLink = ({ children, hint, style, ...presses }) => (
  <Press
    role="link"
    feedback={null}
    accessibilityHint={hint}
    {...presses}
    style={styles.link}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <Text style={style}>{children}</Text>
  </Press>
);

const styles = StyleSheet.create({
  link: { borderRadius: 4 },
  hovered: { opacity: 0.75 },
  pressed: { opacity: 0.5 },
});

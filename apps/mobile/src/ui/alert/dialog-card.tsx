/*
 * Lays out the card that alerts and prompts share, and the buttons that go in it. The card keeps
 * no state and closes nothing itself: it passes on a request to close from the overlay and a press
 * on the dimmed background, and its parent decides what either one means. The buttons come in as
 * children, so a prompt can put its field in the same row container.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { enter } from '../entrance';
import { useMotion } from '../motion';
import { MovingView } from '../moving';
import { Overlay } from '../overlay/overlay';
import { Press } from '../press';
import { T } from '../text';
import { light } from '../theme';

type DialogCardProps = {
  role: 'dialog' | 'alertdialog';
  title: string;
  message?: string;
  /** Puts the buttons one under the other. */
  stacked?: boolean;
  /**
   * Passed to the overlay, separately from presses outside, because a dialog may accept one way of
   * closing and refuse the other.
   */
  onRequestClose: () => void;
  onPressOutside: () => void;
  /** The buttons, after a field if there is one. */
  children: ReactNode;
};

/**
 * The dimmed layer is a sibling drawn before the card, not its parent, so a press on the card does
 * not count as one outside. The layer has to claim the touch when it starts, or it would get no
 * release to report.
 */
export function DialogCard(props: DialogCardProps) {
  const { role, title, message, stacked, onRequestClose, onPressOutside, children } = props;
  const { reduce } = useMotion();
  // Joins title and message into one spoken label. "Delete?" and "It is gone then." need only a
  // space between them, while "Saved" gets a full stop first. Without a message the label is the
  // title alone.
  const label = [title, message].filter(Boolean).join(/[.?!]$/.test(title) ? ' ' : '. ');
  return (
    <Overlay role={role} label={label} onRequestClose={onRequestClose}>
      <View style={styles.layer}>
        <MovingView
          aria-hidden
          onStartShouldSetResponder={() => true}
          onResponderRelease={onPressOutside}
          style={styles.dim}
        />
        <MovingView style={[styles.card, reduce ? styles.fadeIn : styles.growIn]}>
          <ScrollView style={styles.texts} contentContainerStyle={styles.textsInner}>
            <T role="heading" v="h3" center>
              {title}
            </T>
            {message ? (
              <T v="sub" muted center>
                {message}
              </T>
            ) : null}
          </ScrollView>
          <View style={[styles.buttons, stacked && styles.stacked]}>{children}</View>
        </MovingView>
      </View>
    </Overlay>
  );
}

type DialogButtonProps = {
  ref?: Ref<View>;
  label: string;
  /**
   * Also the name of the style that colours the button, so a new kind needs an entry of the same
   * name in `styles`.
   */
  kind: 'primary' | 'plain' | 'destructive';
  onPress: () => void;
};

/**
 * Passes `ref` on to the pressable itself, which lets an alert put the focus on its preferred
 * button.
 */
export const DialogButton = ({ ref, label, kind, onPress }: DialogButtonProps) => (
  <Press
    ref={ref}
    onPress={onPress}
    style={[styles.button, styles[kind]]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <T center style={[styles.label, { color: kind === 'plain' ? light.accent : light.onAccent }]}>
      {label}
    </T>
  </Press>
);

/**
 * The card is never higher than the space inside the layer's padding. When the text is too long,
 * the scroll view shrinks and scrolls, and the buttons stay in view. Buttons in a row start from a
 * basis of 0 and grow alike, which gives them equal widths. The row may wrap, so a child with a
 * basis of 100% gets a line to itself.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: light.dim, ...enter({ opacity: 0 }) },
  card: {
    width: '100%',
    maxWidth: 320,
    maxHeight: '100%',
    padding: 16,
    gap: 18,
    borderRadius: 20,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l3,
  },
  fadeIn: enter({ opacity: 0 }),
  growIn: enter({ opacity: 0, transform: [{ scale: 0.96 }] }),
  texts: { flexGrow: 0 },
  textsInner: { gap: 6, paddingTop: 6, paddingHorizontal: 4 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  stacked: { flexDirection: 'column', flexWrap: 'nowrap' },
  button: {
    flexGrow: 1,
    flexBasis: 0,
    minHeight: 46,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  primary: { backgroundColor: light.accent },
  plain: { backgroundColor: light.fill },
  destructive: { backgroundColor: light.danger },
  hovered: { opacity: 0.9 },
  pressed: { opacity: 0.7 },
  label: { fontSize: 16, fontWeight: '600' },
});

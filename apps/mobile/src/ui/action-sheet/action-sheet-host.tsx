/*
 * Draws the current request as a list of choices at the bottom of the window, over a dimmed page.
 * The request and whether it is open come from useActionSheet(), and every way out goes back
 * through choose(): an option with its onPress, and the cancel row, a tap on the dimmed page or
 * the overlay's own request to close with onCancel. A request that is shown but no longer open is
 * still drawn, in the styles that take it out of sight.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { enter, leaving } from '../entrance';
import { useMotion } from '../motion';
import { MovingView } from '../moving';
import { Overlay } from '../overlay/overlay';
import { Press } from '../press';
import { T } from '../text';
import { HAIRLINE, light } from '../theme';
import { makeTopHost } from '../top-host';
import { type ActionSheetRequest, choose, useActionSheet } from './requests';

/**
 * Made once for the module: the hosts can tell which of them was mounted last only through
 * something that they share.
 */
const useIsTopHost = makeTopHost();

/** Draws the open action sheet while it is the host mounted last: the root layout's, or that of a modal over it. */
export function ActionSheetHost() {
  const { shown, open, serial } = useActionSheet();
  // The hook stands before the && so that it runs at each render, as React demands, also when
  // nothing is shown. A new serial mounts a new Sheet, so one request that follows another
  // directly comes in afresh and doesn't take over the old one's views.
  return useIsTopHost() && shown ? <Sheet key={serial} request={shown} open={open} /> : null;
}

function Sheet({ request, open }: { request: ActionSheetRequest; open: boolean }) {
  const { title, message, options, cancelLabel = 'Cancel', onCancel } = request;
  const { reduce } = useMotion();
  const insets = useSafeAreaInsets();
  const cancel = () => choose(onCancel);
  // An empty text counts as none. The header also decides on the first divider: three options have
  // three dividers below a header, but two without one.
  const hasHeader = !!(title || message);

  // The dimmed page lies below the sheet, which lets touches through wherever it has no child of
  // its own. So a tap beside the column, or in the gap between its two cards, cancels as well.
  // With reduced motion the column fades and doesn't slide.
  return (
    <Overlay label={title ?? message ?? 'Choose'} onRequestClose={cancel}>
      <MovingView
        aria-hidden
        onStartShouldSetResponder={() => true}
        onResponderRelease={cancel}
        style={[styles.dim, open ? styles.fadeIn : styles.faded]}
      />
      <View style={[styles.sheet, { paddingTop: insets.top + 8 }]}>
        <MovingView
          style={[
            styles.column,
            { paddingBottom: insets.bottom + 8 },
            open && (reduce ? styles.fadeIn : styles.slideIn),
            !open && (reduce ? styles.faded : styles.lowered),
          ]}
        >
          <View style={[styles.card, styles.choices]}>
            <ScrollView bounces={false}>
              {hasHeader && (
                <View style={styles.header}>
                  {title ? (
                    <T role="heading" v="sub" muted center style={styles.title}>
                      {title}
                    </T>
                  ) : null}
                  {message ? (
                    <T v="sub" muted center>
                      {message}
                    </T>
                  ) : null}
                </View>
              )}
              {options.map(({ label, destructive, disabled, onPress }, index) => (
                <View key={index}>
                  {(hasHeader || index > 0) && <View style={styles.divider} />}
                  <OptionRow
                    label={label}
                    color={disabled ? light.text3 : destructive ? light.danger : light.accent}
                    disabled={disabled}
                    onPress={() => choose(onPress)}
                  />
                </View>
              ))}
            </ScrollView>
          </View>
          <View style={styles.card}>
            <OptionRow label={cancelLabel} color={light.accent} bold onPress={cancel} />
          </View>
        </MovingView>
      </View>
    </Overlay>
  );
}

/**
 * The caller picks the colour, and there disabled goes before destructive: an option that is both
 * is drawn in text3, not in danger.
 */
type OptionRowProps = {
  label: string;
  color: string;
  bold?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/**
 * One row for the options and for cancel, so that both have the same height and the same look when
 * hovered or pressed.
 */
const OptionRow = ({ label, color, bold, disabled, onPress }: OptionRowProps) => (
  <Press
    onPress={onPress}
    disabled={disabled}
    style={styles.row}
    hoveredStyle={styles.pressed}
    pressedStyle={styles.pressed}
  >
    <T center style={[{ color }, bold && styles.bold]}>
      {label}
    </T>
  </Press>
);

/**
 * The column and the card of choices may shrink, the cancel card may not: when there are more
 * options than fit, they scroll and cancel stays in view. In a window 800 wide the column takes
 * 520, and the rest belongs to the dimmed page.
 */
const styles = StyleSheet.create({
  dim: {
    ...StyleSheet.absoluteFill,
    backgroundColor: light.dim,
    ...leaving,
  },
  sheet: {
    flex: 1,
    justifyContent: 'flex-end',
    alignItems: 'center',
    paddingHorizontal: 8,
    pointerEvents: 'box-none',
  },
  /** Moved by its own height, with the room below it, it is just out of sight. */
  slideIn: enter({ transform: [{ translateY: '100%' }] }),
  fadeIn: enter({ opacity: 0 }),
  faded: { opacity: 0 },
  lowered: { transform: [{ translateY: '100%' }] },
  column: { width: '100%', maxWidth: 520, flexShrink: 1, gap: 8, pointerEvents: 'box-none', ...leaving },
  card: { backgroundColor: light.surface, borderRadius: 16, borderCurve: 'continuous', overflow: 'hidden' },
  choices: { flexShrink: 1 },
  header: { paddingHorizontal: 20, paddingVertical: 14, gap: 2 },
  title: { fontWeight: '600' },
  divider: { height: HAIRLINE, backgroundColor: light.hairline },
  row: {
    minHeight: 56,
    paddingHorizontal: 20,
    paddingVertical: 12,
    justifyContent: 'center',
    // The card clips what reaches over its edge.
    outlineOffset: -5,
    borderRadius: 16,
  },
  pressed: { backgroundColor: light.bg },
  bold: { fontWeight: '600' },
});

/*
 * Draws the product mark in a rounded block that works as a hold control, a plain button or a
 * picture, depending on which callbacks it gets. In hold mode, press-in starts `useHold` and
 * press-out cancels it, and the phase it returns drives both the rising fill and the shrinking of
 * the block. The two share one transition, so they start and end together.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { VeravMark } from '../brand/verav-mark';
import { palette } from '../first-kit/tokens';
import { curve, MovingPressable, MovingView } from '../moving';
import { useHint } from '../use-hint';
import { useHold } from '../use-hold';

export type BrovikBlockProps = {
  size?: number;
  active?: boolean;
  /**
   * Ignored when `onHoldComplete` is given, so a tap and a hold never compete.
   */
  onPress?: () => void;
  /** Makes it a press-and-hold control. */
  onHoldComplete?: () => void;
  holdMs?: number;
  holdFillColor?: string;
  style?: StyleProp<ViewStyle>;
};

const DRAIN_MS = 200;

/** The Block of the first-generation screens: held, pressed or just shown. */
export function BrovikBlock({
  size = 160,
  active = false,
  onPress,
  onHoldComplete,
  holdMs = 500,
  holdFillColor = palette.accentSoft,
  style,
}: BrovikBlockProps) {
  // Called in plain-button and picture use as well, where `begin` is not wired up and the hold
  // never starts.
  const { phase, begin, cancel } = useHold({ ms: holdMs, onDone: () => onHoldComplete?.() });
  const hint = onHoldComplete && 'Press and hold to start a Brovik session';
  const hinted = useHint(hint);
  const held = phase === 'holding';
  // With the defaults the fill climbs for 500 ms, evenly, so its height shows the time held. Let
  // go early, it drains in 200 ms; once done, the duration is 0 and it empties at once.
  const run: ViewStyle = {
    transitionDuration: `${held ? holdMs : phase === 'done' ? 0 : DRAIN_MS}ms`,
    transitionTimingFunction: held ? 'linear' : easeOutQuad,
  };
  return (
    <MovingPressable
      ref={hinted}
      role={onHoldComplete || onPress ? 'button' : undefined}
      aria-label="Brovik"
      accessibilityHint={hint}
      disabled={!onHoldComplete && !onPress}
      onPressIn={onHoldComplete && begin}
      onPressOut={onHoldComplete && cancel}
      onPress={onHoldComplete ? undefined : onPress}
      style={({ pressed }) => [
        styles.block,
        { width: size, height: size, borderRadius: 0.3 * size },
        active && styles.active,
        onHoldComplete && [styles.shrinking, run, held && styles.shrunk],
        !onHoldComplete && pressed && styles.pressed,
        style,
      ]}
    >
      {onHoldComplete && (
        <MovingView
          style={[styles.fill, run, { backgroundColor: holdFillColor, height: held ? '100%' : '0%' }]}
        />
      )}
      <VeravMark size={0.46 * size} />
    </MovingPressable>
  );
}

const easeOutQuad = curve(0.25, 0.46, 0.45, 0.94);

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: palette.border,
    backgroundColor: palette.surface,
    userSelect: 'none',
  },
  active: { borderColor: palette.accent, backgroundColor: palette.accentSoft },
  shrinking: { transitionProperty: 'transform' },
  shrunk: { transform: [{ scale: 0.95 }] },
  pressed: { transform: [{ scale: 0.96 }] },
  fill: { position: 'absolute', left: 0, right: 0, bottom: 0, transitionProperty: 'height' },
});

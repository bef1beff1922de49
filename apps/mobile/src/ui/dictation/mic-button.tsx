/*
 * A round button that starts and stops dictation. It holds no recording state: the parent's
 * `active` picks the icon, the label, the colours and the pulse, and a press only calls `onPress`.
 * The pulse loops for as long as `active` is set, unless `useMotion` reports `reduce`.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '../first-kit/icon';
import { palette } from '../first-kit/tokens';
import { useMotion } from '../motion';
import { keyframes, MovingView } from '../moving';
import { Press } from '../press';

export type MicButtonProps = {
  /** Whether it is listening. */
  active: boolean;
  onPress: () => void;
  /**
   * Sets the circle only; the icon keeps its own 16 or 20.
   */
  size?: number;
  disabled?: boolean;
};

/**
 * The pulse comes before the button, so it is drawn beneath it, and its absolute position keeps it
 * from taking up room. The disabled opacity sits on the outer view and so dims both together.
 */
export function MicButton({ active, onPress, size = 44, disabled = false }: MicButtonProps) {
  const { reduce } = useMotion();
  // Shared by the button and the pulse, so the pulse starts exactly at the button's edge: at size
  // 44 it grows to about 70.
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={disabled && styles.disabled}>
      {active && !reduce && <MovingView style={[styles.pulse, round]} />}
      <Press
        aria-label={active ? 'Stop dictation' : 'Start voice dictation'}
        onPress={onPress}
        disabled={disabled}
        feedback={null}
        hitSlop={8}
        style={[styles.button, round, active && styles.active]}
        pressedStyle={styles.pressed}
      >
        <Icon
          name={active ? 'square' : 'mic'}
          size={active ? 16 : 20}
          color={active ? palette.onAccent : palette.accent}
        />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: palette.accentBorder,
    backgroundColor: palette.accentSoft,
  },
  active: { borderColor: palette.danger, backgroundColor: palette.danger },
  pressed: { opacity: 0.8 },
  disabled: { opacity: 0.4 },
  pulse: {
    position: 'absolute',
    pointerEvents: 'none',
    backgroundColor: palette.danger,
    ...keyframes({
      from: { opacity: 0.4, transform: [{ scale: 1 }] },
      to: { opacity: 0, transform: [{ scale: 1.6 }] },
    }),
    animationDuration: '900ms',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
});

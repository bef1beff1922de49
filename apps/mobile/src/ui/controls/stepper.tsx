/*
 * Draws a number between a minus and a plus button. The component keeps no copy of the number: a
 * press works out the neighbouring value, clamps it to the range and hands it to `onChange`, and
 * the display moves only when the parent passes the new `value` back. The round button is exported
 * as well and knows nothing of numbers, only its sign, its label and its handler.
 */
import { clamp } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Press } from '../press';
import { T } from '../text';
import { light } from '../theme';

export interface StepperProps {
  value: number;
  onChange: (value: number) => void;
  min: number;
  max: number;
  step?: number;
  /**
   * Changes only the text that is shown; `onChange` still gets the plain number.
   */
  format?: (value: number) => string;
  /** What is counted, as it is read aloud after "Less" and "More". */
  label: string;
  /** "Fewer" of what is counted one by one. */
  less?: string;
}

/** A small number between the buttons that change it. */
export function Stepper({
  value,
  onChange,
  min,
  max,
  step = 1,
  format = String,
  label,
  less = 'Less',
}: StepperProps) {
  const button = (sign: StepButtonProps['sign'], name: string) => {
    // The clamp shortens the last step: with value 9, step 2 and max 10, plus leads to 10. At 10
    // the clamped result equals the value, and that equality is what disables the button.
    const next = clamp(sign === '+' ? value + step : value - step, min, max);
    return (
      <StepButton
        sign={sign}
        label={`${name} ${label}`}
        disabled={next === value}
        onPress={() => onChange(next)}
      />
    );
  };
  return (
    <View style={styles.row}>
      {button('−', less)}
      <T num aria-live="polite" style={styles.value}>
        {format(value)}
      </T>
      {button('+', 'More')}
    </View>
  );
}

export interface StepButtonProps {
  /**
   * The minus is the typographic sign, not the keyboard's hyphen, which the type rejects.
   */
  sign: '−' | '+';
  /** Names it for screen readers. */
  label: string;
  disabled?: boolean;
  /** Its diameter. */
  size?: number;
  onPress: () => void;
}

/** One of the two buttons beside a number. */
export const StepButton = ({ sign, label, disabled, size = 32, onPress }: StepButtonProps) => (
  <Press
    aria-label={label}
    feedback="tick"
    disabled={disabled}
    onPress={onPress}
    hitSlop={6}
    style={[
      styles.button,
      { width: size, height: size, borderRadius: size / 2 },
      disabled && styles.disabled,
    ]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <T accent style={[styles.sign, size > 40 && styles.largeSign]}>
      {sign}
    </T>
  </Press>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accentSoft,
  },
  disabled: { opacity: 0.4 },
  hovered: { opacity: 0.85 },
  pressed: { transform: [{ scale: 0.94 }] },
  sign: { fontSize: 20, lineHeight: 24, fontWeight: '600' },
  largeSign: { fontSize: 24, lineHeight: 28 },
  value: { minWidth: 44, fontSize: 15, lineHeight: 20, fontWeight: '600', textAlign: 'center' },
});

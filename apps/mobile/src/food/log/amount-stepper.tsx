/*
 * Offers an amount to change in two ways: by the signs of a stepper, or by typing into a pill that
 * the caller puts between them. Neither keeps the number. The stepper reports only the direction
 * of a press and the pill only the typed text, and the caller works out the new value and passes
 * it back. What is local is whether a sign has the focus, which decides if the amount is read
 * aloud.
 */
import type { ReactNode } from 'react';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { light, NumberInput, Press, type PressProps, Said, T } from '@/ui';

import { canStep, countText, MAX_AMOUNT } from './servings';

type AmountStepperProps = {
  value: number;
  disabled?: boolean;
  /**
   * True for more, false for less. The size of the step is up to the caller, for example by
   * `stepFrom`.
   */
  onStep: (up: boolean) => void;
  /** Between the two buttons: usually a `NumberPill`. */
  field: ReactNode;
};

/** The factor of a whole meal. */
export function AmountStepper({ value, disabled, onStep, field }: AmountStepperProps) {
  // What is typed is heard as it is typed.
  const [isStepping, setStepping] = useState(false);
  // Both signs share these handlers, so the live text is there only while one of them has the
  // focus. In the number field it would repeat each typed digit.
  const sign = { onFocus: () => setStepping(true), onBlur: () => setStepping(false) };
  // The lower end depends on whether a step down is possible, the upper end on `MAX_AMOUNT`.
  const isLeast = !canStep(value, false);
  return (
    <View role="group" aria-label="Amount" style={[styles.stepper, disabled && styles.dim]}>
      <Sign {...sign} label="Less" sign="−" disabled={disabled || isLeast} onPress={() => onStep(false)} />
      {field}
      <Sign
        {...sign}
        label="More"
        sign="+"
        disabled={disabled || value >= MAX_AMOUNT}
        onPress={() => onStep(true)}
      />
      <Said text={isStepping && countText(value)} />
    </View>
  );
}

/** The stepper with its caption before it. */
export const Amount = (props: AmountStepperProps) => (
  <View style={styles.captioned}>
    <T v="sub" muted aria-hidden style={props.disabled && styles.dim}>
      Amount
    </T>
    <AmountStepper {...props} />
  </View>
);

type SignProps = Pick<PressProps, 'onFocus' | 'onBlur' | 'onPress'> & {
  label: string;
  sign: string;
  disabled?: boolean;
};

/**
 * The focus handlers arrive in `act` along with `onPress`. The label names the button, since the
 * sign itself is only a character.
 */
const Sign = ({ label, sign, disabled, ...act }: SignProps) => (
  <Press
    {...act}
    aria-label={label}
    feedback={null}
    disabled={disabled}
    hitSlop={4}
    style={[styles.sign, disabled && styles.disabled]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <T accent style={styles.signText}>
      {sign}
    </T>
  </Press>
);

type NumberPillProps = {
  label: string;
  /**
   * The text as it is typed, so that it may be empty or half a number; an empty one shows the
   * placeholder "0".
   */
  value: string;
  /** After the number: its unit. */
  suffix?: string;
  decimal?: boolean;
  /**
   * Larger type and pill, and room for 6 characters instead of 5.
   */
  big?: boolean;
  onFocus?: () => void;
  /**
   * Gets the raw text; reading a number from it is left to the caller.
   */
  onChange: (text: string) => void;
  /** On leaving the field, and on "done". */
  onDone?: () => void;
};

/** A number to type, on a pill that is as wide as its text. */
export function NumberPill({
  label,
  value,
  suffix,
  decimal,
  big,
  onFocus,
  onChange,
  onDone,
}: NumberPillProps) {
  // Lets a press anywhere on the pill, its padding and suffix included, put the cursor into the
  // input.
  const input = useRef<TextInput>(null);
  // The hidden text and the input must share this style, or the pill's width wouldn't fit what is
  // typed.
  const look = big ? styles.bigText : styles.text;
  // An invisible copy of the value gives the pill its width, and the input lies over it with
  // absolute positioning. The copy falls back to "0" to leave room for the placeholder. The pill
  // itself is out of the tab order and has no role, so the keyboard and screen readers meet only
  // the input. `onDone` hangs on both submit and blur, so it has to bear being called twice for
  // one entry.
  return (
    <Press
      tabIndex={-1}
      role="none"
      feedback={null}
      dataSet={{ ring: '' }}
      onPress={() => input.current?.focus()}
      style={[styles.pill, big && styles.bigPill]}
    >
      <View>
        <T num aria-hidden style={[look, styles.hidden]}>
          {value || '0'}
        </T>
        <NumberInput
          ref={input}
          aria-label={label}
          value={value}
          placeholder="0"
          placeholderTextColor={light.text3}
          onFocus={onFocus}
          onChangeText={onChange}
          onBlur={onDone}
          onSubmitEditing={onDone}
          keyboardType={decimal ? 'decimal-pad' : 'number-pad'}
          keyboardAppearance="light"
          returnKeyType="done"
          selectTextOnFocus
          maxLength={big ? 6 : 5}
          style={[StyleSheet.absoluteFill, look, styles.input, suffix ? styles.right : styles.center]}
        />
      </View>
      {suffix && <T style={look}>{` ${suffix}`}</T>}
    </Press>
  );
}

/**
 * The opacities multiply: in a disabled stepper a sign is at 0.4 × 0.3 = 0.12, while at the end of
 * the range only that one sign is at 0.3.
 */
const styles = StyleSheet.create({
  captioned: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 36,
    paddingHorizontal: 4,
    borderRadius: 18,
    backgroundColor: light.fill,
  },
  dim: { opacity: 0.4 },
  sign: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center', borderRadius: 15 },
  signText: { fontSize: 20, lineHeight: 24, fontWeight: '600' },
  disabled: { opacity: 0.3 },
  hovered: { backgroundColor: light.accentSoft },
  pressed: { opacity: 0.5 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 28,
    paddingHorizontal: 9,
    borderRadius: 9,
    backgroundColor: light.accentSoft,
    cursor: 'text',
  },
  bigPill: { height: 52, paddingHorizontal: 14, borderRadius: 14 },
  text: {
    fontSize: 15,
    lineHeight: 20,
    fontWeight: '600',
    color: light.accent,
    fontVariant: ['tabular-nums'],
  },
  bigText: {
    fontSize: 40,
    lineHeight: 48,
    fontWeight: '700',
    color: light.text,
    fontVariant: ['tabular-nums'],
  },
  hidden: { opacity: 0, minWidth: 12 },
  input: { width: '100%', minWidth: 0, padding: 0 },
  right: { textAlign: 'right' },
  center: { textAlign: 'center' },
});

/*
 * Renders a text input in a box that carries the focus ring, with a label that names the input and
 * hands it the focus when pressed. The component keeps its own ref and focus state, yet passes the
 * ref and both focus events on to the caller. An icon or spinner lies over the input's left side,
 * and the input's padding makes room for it.
 */
import { type ReactNode, type Ref, useId, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { dur } from '../motion';
import { glide, MovingView } from '../moving';
import { T } from '../text';
import { light } from '../theme';
import { NumberInput } from './number-input';
import { blurOnSubmit } from './submit-behavior';

/**
 * Props of the text input override the defaults set here, such as the placeholder colour, because
 * they are spread after them. The ref and the focus handlers come later still and can't be
 * replaced, only joined.
 */
export interface FieldProps extends TextInputProps {
  icon?: IconName;
  label?: string;
  big?: boolean;
  /** Shows a spinner in the icon's place. */
  busy?: boolean;
  /** After the text: a button of the field's own. */
  trail?: ReactNode;
  ref?: Ref<TextInput>;
}

/** A text field with its label above and its icon inside; everything else goes to the text input. */
export function Field({ icon, label, big, busy, trail, style, onFocus, onBlur, ref, ...rest }: FieldProps) {
  const labelId = useId();
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  // Any `keyboardType` or `inputMode` picks the number input, even one that isn't for numbers.
  // Changing between having one and having none swaps the component, which mounts a new input.
  const Input = rest.keyboardType || rest.inputMode ? NumberInput : TextInput;
  // The label needs a ref of its own to focus the input, so the caller's ref is pointed at the
  // same element.
  useImperativeHandle(ref, () => input.current as TextInput);
  return (
    <View style={styles.column}>
      {label && (
        <T v="cap" muted nativeID={labelId} onPress={() => input.current?.focus()} style={styles.label}>
          {label}
        </T>
      )}
      <MovingView style={[styles.box, big && styles.big, focused && styles.focused]}>
        <Input
          keyboardAppearance="light"
          placeholderTextColor={light.text3}
          aria-labelledby={label ? labelId : undefined}
          blurOnSubmit={blurOnSubmit(rest)}
          {...rest}
          ref={input}
          onFocus={(event) => {
            // `onFocus` and `onBlur` are taken out of `rest`, so the caller's handlers run only
            // because they are called here.
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[styles.input, big && styles.bigInput, (busy || icon) && styles.besideMark, style]}
        />
        <View style={styles.mark}>
          {busy ? (
            <ActivityIndicator size={18} color={light.text2} />
          ) : (
            icon && <BrovikIcon name={icon} size={18} color={light.text2} />
          )}
        </View>
        {trail && <View style={styles.trail}>{trail}</View>}
      </MovingView>
    </View>
  );
}

const PADDING = 12;
/**
 * Has to match the size given to the icon and the spinner: text beside them starts at 12 + 18 + 8
 * = 38.
 */
const MARK = 18;

const styles = StyleSheet.create({
  column: { gap: 4 },
  label: { alignSelf: 'flex-start', cursor: 'auto' },
  box: {
    flexDirection: 'row',
    height: 46,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l1,
    ...glide(dur.press, 'boxShadow'),
  },
  big: { height: 58 },
  focused: { boxShadow: `${light.l1}, 0 0 0 2px ${light.accent}` },
  // The input fills its box, so that a click anywhere in it begins to write.
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 0,
    paddingHorizontal: PADDING,
    borderRadius: 12,
    fontSize: 17,
    color: light.text,
    outlineWidth: 0,
  },
  bigInput: { fontSize: 22 },
  besideMark: { paddingLeft: PADDING + MARK + 8 },
  trail: { justifyContent: 'center', paddingRight: PADDING },
  mark: {
    position: 'absolute',
    left: PADDING,
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});

import { type ReactNode, type Ref, useId, useState } from 'react';
import { ActivityIndicator, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { T } from '../text';
import { light } from '../theme';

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
export function Field({ icon, label, big, busy, trail, style, onFocus, onBlur, ref, ...input }: FieldProps) {
  const labelId = useId();
  const [focused, setFocused] = useState(false);
  return (
    <View style={styles.column}>
      {label && (
        <T v="cap" muted nativeID={labelId}>
          {label}
        </T>
      )}
      <View style={[styles.box, big && styles.big, focused && styles.focused]}>
        {busy ? (
          <ActivityIndicator size={18} color={light.text2} style={styles.spinner} />
        ) : (
          icon && <BrovikIcon name={icon} size={18} color={light.text2} />
        )}
        <TextInput
          keyboardAppearance="light"
          placeholderTextColor={light.text3}
          aria-labelledby={label ? labelId : undefined}
          {...input}
          ref={ref}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[styles.input, big && styles.bigInput, style]}
        />
        {trail}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 4 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 46,
    paddingHorizontal: 12,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  big: { height: 58 },
  focused: { boxShadow: `${light.l1}, 0 0 0 2px ${light.accent}` },
  spinner: { width: 18, height: 18 },
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', paddingVertical: 0, fontSize: 17, color: light.text },
  bigInput: { fontSize: 22 },
});

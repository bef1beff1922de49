import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import { light, NumberInput, T, type Theme } from '@/ui';

/** The outline of a field at rest. */
export const fieldShadow = (theme: Theme) => `0 0 0 0.5px ${theme.hairline}, 0 1px 2px rgba(0,0,0,0.06)`;

export interface LabeledFieldProps extends Omit<TextInputProps, 'style'> {
  label: string;
  /** After what is typed. */
  unit?: string;
  value: string;
  focused: boolean;
  ref?: Ref<TextInput>;
}

/** A field with its label inside, small above the value. */
export function LabeledField({ label, unit, value, focused, ref, ...rest }: LabeledFieldProps) {
  const input = useRef<TextInput>(null);
  const Input = rest.keyboardType ? NumberInput : TextInput;
  useImperativeHandle(ref, () => input.current as TextInput);
  return (
    <View style={[styles.field, focused && styles.focused]}>
      <T v="cap" aria-hidden numberOfLines={1} accent={focused} muted={!focused} style={styles.label}>
        {label}
      </T>
      {unit && value !== '' && (
        // An unseen copy of the value carries the unit along.
        <T aria-hidden num numberOfLines={1} style={[styles.value, styles.unit]}>
          <T num style={styles.unseen}>
            {value}
          </T>
          {unit}
        </T>
      )}
      <Input
        ref={input}
        aria-label={label}
        selectTextOnFocus
        keyboardAppearance="light"
        {...rest}
        value={value}
        style={[styles.value, styles.input]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    minWidth: 0,
    height: 46,
    borderRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: fieldShadow(light),
  },
  focused: { boxShadow: `0 0 0 2px ${light.accent}` },
  label: { position: 'absolute', top: 4, left: 10, right: 4, lineHeight: 16, pointerEvents: 'none' },
  value: { fontSize: 17, lineHeight: 22, fontVariant: ['tabular-nums'] },
  unit: { position: 'absolute', left: 10, right: 4, bottom: 3, color: light.text2, pointerEvents: 'none' },
  unseen: { fontSize: 17, lineHeight: 22, opacity: 0, color: 'transparent' },
  // As large as the whole field, so that a press anywhere in it begins to write.
  input: {
    flex: 1,
    minWidth: 0,
    paddingTop: 18,
    paddingBottom: 2,
    paddingHorizontal: 10,
    borderRadius: 12,
    color: light.text,
    outlineWidth: 0,
  },
});

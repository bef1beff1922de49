import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

/** Reads "٨٠٫٥", as Arabic and Persian keyboards write it, as "80.5". */
export const plainDigits = (text: string): string =>
  text.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) & 15)).replace('٫', '.');

/** A text input for numbers, on any keyboard. */
export const NumberInput = ({ onChangeText, ...rest }: TextInputProps & { ref?: Ref<TextInput> }) => (
  <TextInput {...rest} onChangeText={(text) => onChangeText?.(plainDigits(text))} />
);

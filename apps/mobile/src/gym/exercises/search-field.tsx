/*
 * A search field with a button that clears it, shown only while there is text. The text belongs to
 * the parent, and each change, clearing included, goes out through `onChangeText`.
 */
import { type RefObject, useRef } from 'react';
import type { TextInput } from 'react-native';

import { BrovikIcon, Field, light, Press } from '@/ui';

export interface SearchFieldProps {
  value: string;
  onChangeText: (text: string) => void;
  ref?: RefObject<TextInput | null>;
}

export function SearchField({ value, onChangeText, ref }: SearchFieldProps) {
  // Clearing needs a ref to focus the field, so this one serves when the parent passes none. Hooks
  // can't be conditional, so it is created either way.
  const own = useRef<TextInput>(null);
  const field = ref ?? own;
  const clear = () => {
    onChangeText('');
    // Pressing the button can take the focus from the field; this returns it so that typing goes
    // on.
    field.current?.focus();
  };
  return (
    <Field
      ref={field}
      icon="search"
      placeholder="Search exercises"
      aria-label="Search exercises"
      autoCorrect={false}
      returnKeyType="search"
      value={value}
      onChangeText={onChangeText}
      trail={
        value !== '' && (
          <Press onPress={clear} aria-label="Clear search" hitSlop={10}>
            <BrovikIcon name="x" size={18} color={light.text2} />
          </Press>
        )
      }
    />
  );
}

import type { Ref } from 'react';
import type { TextInput } from 'react-native';

import { BrovikIcon, Field, light, Press } from '@/ui';

export interface SearchFieldProps {
  value: string;
  onChangeText: (text: string) => void;
  autoFocus?: boolean;
  ref?: Ref<TextInput>;
}

export const SearchField = ({ value, onChangeText, autoFocus, ref }: SearchFieldProps) => (
  <Field
    ref={ref}
    icon="search"
    placeholder="Search exercises"
    aria-label="Search exercises"
    autoCorrect={false}
    autoFocus={autoFocus}
    returnKeyType="search"
    value={value}
    onChangeText={onChangeText}
    trail={
      value !== '' && (
        <Press onPress={() => onChangeText('')} aria-label="Clear search" hitSlop={10}>
          <BrovikIcon name="x" size={18} color={light.text2} />
        </Press>
      )
    }
  />
);

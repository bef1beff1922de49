import type { TextInputProps } from 'react-native';

/** A field's `submitBehavior` in the older property, the only one that the web's text input knows. */
export const blurOnSubmit = ({ submitBehavior }: TextInputProps) =>
  submitBehavior && submitBehavior === 'blurAndSubmit';

import type { TextInputProps } from 'react-native';

/** A phone knows `submitBehavior` itself. */
export const blurOnSubmit = (_field: TextInputProps): boolean | undefined => undefined;

import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { light } from '../theme';
import { blurOnSubmit } from './submit-behavior';

/** A line of text to fill in, as a row of a `Group`. */
export const TextRow = ({ style, ...input }: TextInputProps) => (
  <TextInput
    keyboardAppearance="light"
    placeholderTextColor={light.text3}
    blurOnSubmit={blurOnSubmit(input)}
    {...input}
    dataSet={{ row: '' }}
    style={[styles.row, style]}
  />
);

const styles = StyleSheet.create({
  row: { height: 52, paddingHorizontal: 16, fontSize: 17, color: light.text },
});

import { StyleSheet } from 'react-native';

import { T } from '../text';
import { light } from '../theme';

/** Says below a field why what was typed there wasn't taken. */
export const FieldError = ({ text, center }: { text?: string; center?: boolean }) =>
  text && (
    <T v="cap" role="alert" center={center} style={styles.text}>
      {text}
    </T>
  );

const styles = StyleSheet.create({ text: { color: light.danger } });

/*
 * Draws a horizontal line one unit thick, with a margin of 16 above and below.
 */
import { StyleSheet, View } from 'react-native';

import { palette, space } from './tokens';

export const Divider = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  line: { height: 1, marginVertical: space.base, backgroundColor: palette.border },
});

/*
 * Draws a pink rounded square with a red heart in its middle. Corners and icon grow with `size`:
 * at the default 30 they are 9 and 17.1 points.
 */
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, HAIRLINE } from '@/ui';

const RED = '#E5194B';

/** The small mark of Apple Health. */
export const HeartTile = ({ size = 30 }: { size?: number }) => (
  <View style={[styles.tile, { width: size, height: size, borderRadius: 0.3 * size }]}>
    <BrovikIcon name="heart" size={0.57 * size} color={RED} />
  </View>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderCurve: 'continuous',
    borderWidth: HAIRLINE,
    borderColor: 'rgba(229,25,75,0.16)',
    backgroundColor: '#FFE9EE',
  },
});

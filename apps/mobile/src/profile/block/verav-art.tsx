/*
 * Draws the Block as a rounded square on a tray, with every measure a fraction of `size`. At the
 * default 176 the tray adds 15.84 on each side, so about 208 across, which the skeleton of the
 * Block screen matches.
 */
import { StyleSheet, View } from 'react-native';

import { light } from '@/ui';
import { VeravMark } from '@/ui/brand/verav-mark';

/** The Block in its tray. */
export const VeravArt = ({ size = 176 }: { size?: number }) => (
  <View aria-hidden style={[styles.tray, { padding: 0.09 * size, borderRadius: 0.42 * size }]}>
    <View style={[styles.block, { width: size, height: size, borderRadius: 0.34 * size }]}>
      <VeravMark size={0.44 * size} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  tray: { alignSelf: 'center', borderCurve: 'continuous', backgroundColor: light.track },
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    borderCurve: 'continuous',
    backgroundColor: light.verav,
    boxShadow: light.shadowVerav,
  },
});

import { StyleSheet, View } from 'react-native';

import { VeravMark } from '../brand/verav-mark';
import { light } from '../theme';

/** A still drawing of the Block, with the ring that fills while it is held. */
export function StaticVerav({ size = 176, ring = true }: { size?: number; ring?: boolean }) {
  const box = ring ? (size * 212) / 176 : size;
  const unit = box / 212;
  return (
    <View style={[styles.box, { width: box, height: box }]} aria-hidden>
      {ring && (
        <View
          style={[
            styles.ring,
            // The line's middle runs along the ring, so half of it lies outside.
            { inset: 3.5 * unit, borderRadius: 68.5 * unit, borderWidth: 5 * unit },
          ]}
        />
      )}
      <View
        style={[
          styles.block,
          {
            width: size,
            height: size,
            borderRadius: (size * 54) / 176,
            boxShadow: size > 80 ? light.shadowVerav : light.l1,
          },
        ]}
      >
        <VeravMark size={(size * 104) / 176} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', borderCurve: 'continuous', borderColor: light.track },
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    borderCurve: 'continuous',
    backgroundColor: light.verav,
  },
});

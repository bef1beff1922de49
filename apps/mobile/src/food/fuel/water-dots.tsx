/*
 * Shows water as a row of small bottles that fill up one after another, and reports which one was
 * tapped. It keeps no count itself: the fill moves once the caller passes a new `filled`.
 */
import { clamp } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { dur, light, Press } from '@/ui';
import { glide, MovingView } from '@/ui/moving';

type WaterDotsProps = {
  bottles: number;
  /** How many of them are full; the last one may be full in part. */
  filled: number;
  /** Counted from 0. */
  onTap: (bottle: number) => void;
};

/**
 * With `filled` at 2.5, bottles 0 and 1 stand at 100%, bottle 2 at 50% and later ones at 0%.
 * Bottle 2 is not marked as selected until it is full.
 */
export const WaterDots = ({ bottles, filled, onTap }: WaterDotsProps) => (
  <View style={styles.row}>
    {Array.from({ length: bottles }, (_, bottle) => (
      <Press
        key={bottle}
        aria-label={`Bottle ${bottle + 1}`}
        selected={bottle + 1 <= filled}
        feedback="tick"
        hitSlop={8}
        onPress={() => onTap(bottle)}
        style={styles.bottle}
        hoveredStyle={styles.hovered}
      >
        <MovingView style={[styles.water, { height: `${clamp(filled - bottle, 0, 1) * 100}%` }]} />
      </Press>
    ))}
  </View>
);

/**
 * The maximum width is exactly eight bottles of 10 and seven gaps of 6: 80 + 42 = 122. Change one
 * and the others must follow.
 */
const styles = StyleSheet.create({
  // Eight side by side: small bottles make many.
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 6, maxWidth: 122 },
  bottle: {
    width: 10,
    height: 20,
    borderRadius: 4,
    overflow: 'hidden',
    justifyContent: 'flex-end',
    backgroundColor: light.track,
  },
  hovered: { opacity: 0.8 },
  water: { backgroundColor: light.water, ...glide(dur.ease, 'height') },
});

/*
 * Draws the goat mark in a ring as a one-colour SVG, either alone or centred on a round, softly
 * coloured disc. The mark has its own coordinates, so it is scaled to 0.8 and moved to stand
 * inside the ring.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';

import { light } from '../theme';
import { MARK_BEARD, MARK_FIGURE } from './mark';

/** The goat in a ring, in one colour. */
export const GoatGlyph = ({ size = 104, color = '#000' }: { size?: number; color?: string }) => (
  <View aria-hidden>
    <Svg width={size} height={size} viewBox="0 0 1024 1024">
      <Circle cx={510} cy={510} r={312} fill="none" stroke={color} strokeWidth={26} />
      <G transform="translate(308 280) scale(0.8)" fill={color}>
        <Path d={MARK_FIGURE} fillRule="evenodd" />
        <Path d={MARK_BEARD} />
      </G>
    </Svg>
  </View>
);

/**
 * The glyph's box is 62% of the disc, and the ring fills only about 63% of that box. On a disc of
 * 64 the box is about 40 and the ring about 25 across.
 */
export const GoatDisc = ({ size = 64 }: { size?: number }) => (
  <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
    <GoatGlyph size={0.62 * size} color={light.tileInk} />
  </View>
);

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accentSoft,
    boxShadow: light.l1,
  },
});

/*
 * Frames a pictogram in a rounded, tinted square, which keeps its size while a spinner stands in
 * for the icon.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { HAIRLINE, light } from '../theme';

export interface IconTileProps {
  name: IconName;
  size?: number;
  /** Shows a spinner in the icon's place. */
  busy?: boolean;
}

/**
 * Corner and content scale with the side: 30 gives a radius of 9 and an icon of 17.1. Icon and
 * spinner share one factor, so swapping them doesn't change the size.
 */
export const IconTile = ({ name, size = 30, busy }: IconTileProps) => (
  <View style={[styles.tile, { width: size, height: size, borderRadius: size * 0.3 }]}>
    {busy ? (
      <ActivityIndicator size={size * 0.57} color={light.tileInk} />
    ) : (
      <BrovikIcon name={name} size={size * 0.57} color={light.tileInk} />
    )}
  </View>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderCurve: 'continuous',
    borderWidth: HAIRLINE,
    borderColor: light.tileEdge,
    backgroundColor: light.tileBg,
  },
});

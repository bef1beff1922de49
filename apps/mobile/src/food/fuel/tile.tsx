/*
 * Draws a large pressable choice with an icon, a title and an optional line below. The layout is
 * picked in order: sideways first, then the taller upright form when there is a second line, then
 * the plain upright one. A tile marked as coming soon is faded, carries a pill and can't be
 * pressed.
 */
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, type IconName, light, Pill, Press, T } from '@/ui';

type TileProps = {
  icon: IconName;
  title: string;
  sub?: string;
  /**
   * Without a handler the tile is disabled but not faded; only `soon` changes its look.
   */
  onPress?: () => void;
  /** Not available yet. */
  soon?: boolean;
  /** The icon beside the texts, on a low tile. */
  sideways?: boolean;
};

/** A large choice. Those in one row share it equally. */
export const Tile = ({ icon, title, sub, onPress, soon, sideways }: TileProps) => (
  <Press
    onPress={onPress}
    disabled={soon || !onPress}
    style={[
      styles.tile,
      sideways ? styles.sideways : sub ? styles.tall : styles.upright,
      soon && styles.soon,
    ]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <View style={styles.top}>
      <BrovikIcon name={icon} size={28} color={light.accent} />
      {soon && <Pill label="Coming soon" />}
    </View>
    <View style={styles.texts}>
      <T v="h3" numberOfLines={2}>
        {title}
      </T>
      {sub && (
        <T v="cap" muted>
          {sub}
        </T>
      )}
    </View>
  </Press>
);

/**
 * `flex: 1` with `minWidth: 0` lets tiles in a row take equal widths even when a long title would
 * otherwise push its own tile wider.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    minWidth: 0,
    padding: 12,
    borderRadius: 16,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  sideways: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 10 },
  upright: { minHeight: 84, justifyContent: 'space-between', gap: 8 },
  tall: { minHeight: 104, justifyContent: 'space-between', gap: 8 },
  soon: { opacity: 0.55 },
  hovered: { boxShadow: light.l2 },
  pressed: { transform: [{ scale: 0.97 }] },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flexShrink: 1, minWidth: 0 },
});

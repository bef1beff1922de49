/*
 * Draws one pressable tile with an icon and a one-line label, made to share a flex row with
 * others. Flags choose its colours, while the share of the row and the least height go in after
 * the fixed styles. All of its state comes from the caller.
 */
import { StyleSheet } from 'react-native';

import { BrovikIcon, type IconName, light, Press, T } from '@/ui';

interface WeekActionProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  tinted?: boolean;
  /** It lies on a card. */
  onCard?: boolean;
  /** Its share of the row. */
  grow?: number;
  height?: number;
}

/** A way on from the week. */
export function WeekAction({ icon, label, onPress, tinted, onCard, grow = 1, height = 46 }: WeekActionProps) {
  const ink = tinted ? light.tileInk : light.text;
  // Tinted wins over onCard, so a tile with both flags gets the accent background. Only a tile
  // with neither gets the surface colour and the shadow.
  const look = tinted ? styles.tinted : onCard ? styles.onCard : styles.plain;
  return (
    <Press
      onPress={onPress}
      style={[styles.tile, look, { flexGrow: grow, minHeight: height }]}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <BrovikIcon name={icon} size={18} color={ink} />
      <T v="sub" numberOfLines={1} style={[styles.label, { color: ink }]}>
        {label}
      </T>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    paddingHorizontal: 6,
    borderRadius: 13,
    borderCurve: 'continuous',
  },
  tinted: { backgroundColor: light.accentSoft },
  onCard: { backgroundColor: light.fill },
  plain: { backgroundColor: light.surface, boxShadow: light.l1 },
  hovered: { opacity: 0.8 },
  pressed: { transform: [{ scale: 0.97 }] },
  label: { flexShrink: 1, fontWeight: '600' },
});

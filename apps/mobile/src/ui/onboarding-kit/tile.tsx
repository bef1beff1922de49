/*
 * Lays out answers as cards in two columns, each with an icon and a mark above its title and
 * remark. The tiles keep no state: the caller says through `on` which are chosen and changes that
 * in `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '../card';
import { Check } from '../controls/check';
import type { IconName } from '../icons/drawings';
import { BrovikIcon } from '../icons/icon';
import { Pill } from '../indicators/pill';
import { T } from '../text';
import { light } from '../theme';

/** Answer tiles, two to a row. */
export const Tiles = ({ children }: { children: ReactNode }) => <View style={styles.tiles}>{children}</View>;

export type TileProps = {
  icon: IconName;
  title: string;
  sub?: string;
  /**
   * Drawn as the card's selection and as the check; a tile marked `soon` shows neither.
   */
  on?: boolean;
  onPress?: () => void;
  tall?: boolean;
  /** Not available yet: it says so and takes no press. */
  soon?: boolean;
};

/**
 * `soon` overrides the rest: the card gets no `onPress`, a pill takes the check's place, and the
 * whole tile is faded and marked as disabled.
 */
export const Tile = ({ icon, title, sub, on = false, onPress, tall, soon }: TileProps) => (
  <View style={[styles.tile, soon && styles.soon]} aria-disabled={soon}>
    <Card
      selected={on && !soon}
      onPress={soon ? undefined : onPress}
      style={[styles.card, tall && styles.tall]}
    >
      <View style={styles.top}>
        <BrovikIcon name={icon} size={26} color={soon ? light.text2 : light.tileInk} />
        {soon ? <Pill label="Coming soon" /> : <Check on={on} />}
      </View>
      <View>
        <T v="h3">{title}</T>
        {sub && (
          <T v="cap" muted>
            {sub}
          </T>
        )}
      </View>
    </Card>
  </View>
);

/**
 * Two tiles of 48.5% leave 3% of the row, which `space-between` puts between them: at 360 wide,
 * two of 174.6 and a gap of 10.8. A third tile wraps to the next row and stands at its left. Tiles
 * in a row stretch to the same height, and `flexGrow` lets the card fill its tile, so a short
 * answer matches a long neighbour.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  tile: { width: '48.5%' },
  soon: { opacity: 0.55 },
  card: { flexGrow: 1, minHeight: 116, gap: 10, justifyContent: 'space-between' },
  tall: { minHeight: 96 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});

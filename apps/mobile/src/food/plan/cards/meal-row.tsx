/*
 * Lists meals as pressable rows that share one card. The group only supplies the background and
 * the rounded corners; each row draws its own divider, and the caller says which rows get one.
 * What stands at the end of a row is up to the caller, who also passes its words for the spoken
 * label.
 */
import type { Meal } from '@brovik/shared';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HAIRLINE, light, Press, T } from '@/ui';

import { MealTile } from './meal-tile';

/** Holds meal rows on one card. */
export const MealGroup = ({ children }: { children?: ReactNode }) => (
  <View style={styles.group}>{children}</View>
);

interface MealRowProps {
  meal: Meal;
  overline?: string;
  /**
   * The line for it is rendered even when it is missing.
   */
  sub?: string;
  trail?: ReactNode;
  /** What the trail says, for those who hear the row. */
  trailText?: string;
  /** On every row of a group but the first. */
  divider?: boolean;
  onPress: () => void;
}

/**
 * The label skips parts that are missing, so no stray commas are spoken. A `trail` without
 * `trailText` adds nothing to it.
 */
export const MealRow = ({ meal, overline, sub, trail, trailText, divider, onPress }: MealRowProps) => (
  <Press
    dataSet={{ row: '' }}
    onPress={onPress}
    aria-label={[overline, meal.name, sub, trailText].filter(Boolean).join(', ')}
    style={styles.row}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    {divider && <View style={styles.divider} />}
    <MealTile meal={meal} size={56} style={styles.tile} />
    <View style={styles.texts}>
      {overline && <Overline text={overline} />}
      <T numberOfLines={1} style={styles.name}>
        {meal.name}
      </T>
      <T v="cap" muted numberOfLines={1}>
        {sub}
      </T>
    </View>
    {trail}
  </Press>
);

/**
 * Accented by default, muted when `quiet`.
 */
export const Overline = ({ text, quiet }: { text: string; quiet?: boolean }) => (
  <T accent={!quiet} muted={quiet} numberOfLines={1} style={styles.overline}>
    {text}
  </T>
);

const PADDING = 12;
/**
 * Must equal the size given to `MealTile` above, or the divider no longer starts where the text
 * does: 2 × 12 + 56 = 80 covers padding, tile and gap.
 */
const TILE = 56;

/**
 * The group clips its rows, as their hover and press colours would otherwise fill its round
 * corners.
 */
const styles = StyleSheet.create({
  group: {
    backgroundColor: light.surface,
    borderRadius: 16,
    borderCurve: 'continuous',
    boxShadow: light.l1,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: PADDING, padding: PADDING, minHeight: 80 },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.bg },
  divider: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 2 * PADDING + TILE,
    height: HAIRLINE,
    backgroundColor: light.hairline,
  },
  tile: { borderRadius: 13 },
  texts: { flex: 1, minWidth: 0, gap: 1 },
  overline: {
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '700',
    letterSpacing: 0.4,
    textTransform: 'uppercase',
  },
  name: { fontSize: 16, lineHeight: 21, fontWeight: '600' },
});

/*
 * Shows how the numbers of a meal came about: what was seen on the photo, then one pressable row
 * per food with the sum behind its calories. Exact foods and their rounded twins arrive as
 * parallel lists; the sum is written from the exact one and the calories from the rounded one. The
 * tile and button exported here are plain pieces for other views too.
 */
import { type FuelPhotoItem, type FuelPhotoReadResponse, fmt } from '@brovik/shared';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, Card, Heard, light, Press, Skeleton, T } from '@/ui';

import { isCounted, keepTogether, per100Of, SEPARATOR, tenths } from '../../log/item-amounts';
import { RowsCard } from './rows-card';

/**
 * A field wins over a value, and with neither the tile shows a skeleton. An empty string as value
 * is still a value.
 */
interface MacroTileProps {
  label: string;
  /** Absent while it loads. */
  value?: string;
  compact?: boolean;
  /** Stands in the value's place. */
  field?: ReactNode;
}

/** One of the totals. Those in a row share it equally. */
export const MacroTile = ({ label, value, compact, field }: MacroTileProps) => (
  <View style={[styles.tile, compact && styles.compactTile]}>
    <T v="cap" muted numberOfLines={1}>
      {label}
    </T>
    {field ??
      (value === undefined ? (
        <Skeleton height={20} radius={6} />
      ) : (
        <T v="h3" num numberOfLines={1} adjustsFontSizeToFit>
          {value}
        </T>
      ))}
  </View>
);

interface OutlineBtnProps {
  label: string;
  /**
   * Without a width the button takes its size from its label and side padding, or from its
   * parent's layout.
   */
  width?: number;
  disabled?: boolean;
  onPress: () => void;
}

/** The quiet one of two buttons. */
export const OutlineBtn = ({ label, width, disabled, onPress }: OutlineBtnProps) => (
  <Press
    feedback={null}
    disabled={disabled}
    onPress={onPress}
    style={[styles.outline, width === undefined ? styles.grown : { width }, disabled && styles.disabled]}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.held}
  >
    <T v="h3" numberOfLines={1}>
      {label}
    </T>
  </Press>
);

type Told = Pick<FuelPhotoReadResponse, 'seen' | 'scale' | 'leftOut'>;

interface PhotoWorkingProps extends Told {
  /** Stands first. */
  totals: ReactNode;
  /**
   * Must run parallel to rows: position ties the two together, and that index is also what onOpen
   * reports. Where an item is missing, the rounded row stands in for it.
   */
  items: readonly FuelPhotoItem[];
  /** The same foods, rounded. */
  rows: readonly FuelPhotoItem[];
  onOpen: (index: number) => void;
}

/** How the reading came about: what was seen, and how each food's calories were worked out. */
export const PhotoWorking = ({ totals, items, rows, onOpen, ...told }: PhotoWorkingProps) => (
  <View style={styles.column}>
    {totals}
    <WhatItSaw {...told} />
    {rows.length > 0 && (
      <RowsCard
        rows={rows.map((row, index) => (
          <FoodMathRow key={index} item={items[index] ?? row} kcal={row.kcal} onPress={() => onOpen(index)} />
        ))}
      />
    )}
  </View>
);

/** "2 × 62.5 g = 125 g · 140 kcal per 100 g" */
function mathLine(item: FuelPhotoItem): string {
  // Either part can be missing: no grams drops the weight, no per-100 figure drops the density.
  // The filter runs before keepTogether so that it gets strings alone. With neither part the
  // result is an empty string, which FoodMathRow leaves out of both the row and its spoken label.
  const per100g = per100Of(item);
  const weight = item.grams !== undefined && `${fmt(item.grams)} g`;
  // The multiplication needs a counted food; any other shows its bare weight, such as "200 g".
  return [
    weight && (isCounted(item) ? `${item.count} × ${tenths(item.each)} g = ${weight}` : weight),
    per100g && `${fmt(per100g.kcal)} kcal per 100 g`,
  ]
    .filter((part) => part !== false && part !== undefined)
    .map(keepTogether)
    .join(SEPARATOR);
}

function FoodMathRow({ item, kcal, onPress }: { item: FuelPhotoItem; kcal: number; onPress: () => void }) {
  // Built once for the eye and the ear: the row's label joins name, calories and this line with
  // commas.
  const detail = mathLine(item);
  return (
    <Press
      aria-label={[item.name, `${fmt(kcal)} kcal`, detail].filter(Boolean).join(', ')}
      dataSet={{ row: '' }}
      onPress={onPress}
      style={styles.row}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <View style={styles.texts}>
        <View style={styles.first}>
          <T v="sub" numberOfLines={2} style={styles.name}>
            {item.name}
          </T>
          <T v="sub" muted num>{`${fmt(kcal)} kcal`}</T>
        </View>
        {detail !== '' && (
          <T v="cap" muted num>
            {detail}
          </T>
        )}
      </View>
      <BrovikIcon name="chev" size={16} color={light.text3} />
    </Press>
  );
}

/** Keeps an amount on one line: "250 g", "27 cm". */
const amountsTogether = (text: string) => text.replace(/(\d) (?=[a-z]{1,3}\b)/gi, '$1\u00a0');

function WhatItSaw({ seen, scale, leftOut = [] }: Told) {
  // Width of the widest caption so far, given to all captions as a minimum so that the texts
  // beside them line up. Captions measuring 35.2 and 51.4 settle at 52. Rounding up avoids
  // clipping by a fraction, and the maximum makes the order of the layout events irrelevant. The
  // caption's flex-start alignment matters: stretched, it would report the column's width and not
  // its own.
  const [captions, setCaptions] = useState(0);
  // Captions serve as keys below, so they have to stay distinct.
  const lines = [
    ...(scale ? [{ caption: 'Scale', text: amountsTogether(scale) }] : []),
    ...(leftOut.length > 0 ? [{ caption: 'Left out', text: leftOut.join(', ') }] : []),
  ];
  // Has to stay below the useState call, since hooks must run in the same order on every render.
  // With just a scale or something left out the card still appears, its live region empty.
  if (!seen && lines.length === 0) return null;
  return (
    <Card padded={false} style={styles.saw}>
      <T v="h3">What it saw</T>
      <Heard>{seen && <T v="sub">{seen}</T>}</Heard>
      {lines.length > 0 && (
        <View style={[styles.lines, seen && styles.below]}>
          {lines.map(({ caption, text }) => (
            <View key={caption} style={styles.told}>
              <View style={{ minWidth: captions }}>
                <T
                  v="sub"
                  muted
                  onLayout={({ nativeEvent }) =>
                    setCaptions((widest) => Math.max(widest, Math.ceil(nativeEvent.layout.width)))
                  }
                  style={styles.caption}
                >
                  {caption}
                </T>
              </View>
              <T v="sub" style={styles.toldText}>
                {text}
              </T>
            </View>
          ))}
        </View>
      )}
    </Card>
  );
}

/**
 * The zero minWidth on tiles and text columns lets them shrink below their content on the web,
 * where a long text would otherwise push its neighbours out.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    minWidth: 0,
    gap: 2,
    paddingVertical: 9,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: light.surface,
    boxShadow: light.l1,
  },
  compactTile: { gap: 0, paddingVertical: 7, paddingHorizontal: 10 },
  outline: {
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderCurve: 'continuous',
    borderWidth: 1,
    borderColor: light.text3,
  },
  grown: { paddingHorizontal: 18 },
  disabled: { opacity: 0.4 },
  held: { transform: [{ scale: 0.97 }] },
  column: { gap: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 52,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  texts: { flex: 1, minWidth: 0, gap: 1 },
  first: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { flexShrink: 1 },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.bg },
  saw: {
    gap: 4,
    paddingVertical: 14,
    paddingHorizontal: 16,
  },
  lines: { gap: 4 },
  below: { marginTop: 6 },
  told: { flexDirection: 'row', gap: 12 },
  caption: { alignSelf: 'flex-start' },
  toldText: { flex: 1, minWidth: 0 },
});

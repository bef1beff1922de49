/*
 * Lays out a card of rows with a hairline between neighbours, and the row that begins with a time.
 * In a row that can be pressed, the press area is a layer of its own behind the content, which
 * lets touches through to it; the trailing control sits beside the content and takes its own.
 */
import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { HAIRLINE, light, Press, T } from '@/ui';

/**
 * Shared by the row's sides and the separator's left margin, so that the line begins where the
 * row's content does.
 */
const PADDING = 16;
/**
 * The width at normal text size. It grows with the font scale but never shrinks: a scale of 1.5
 * gives 108, one of 0.8 still 72.
 */
const TIME_WIDTH = 72;

/** Rows that each begin with a time, on one card. */
export const TimeCard = ({ children }: { children?: ReactNode }) => (
  <View style={styles.card}>
    {Children.toArray(children)
      .filter(isValidElement)
      .map((row, index) => (
        <Fragment key={row.key}>
          {index > 0 && <View style={styles.separator} />}
          {row}
        </Fragment>
      ))}
  </View>
);

export interface TimeRowProps {
  time: string;
  title: string;
  sub?: string;
  lead?: ReactNode;
  /** Its own control: pressing it does not press the row. */
  trail?: ReactNode;
  /**
   * With it, the content is hidden from screen readers, because the press layer's label already
   * reads time, title and sub. Without it there is no such layer and the content is read itself.
   */
  onPress?: () => void;
}

export function TimeRow({ time, title, sub, lead, trail, onPress }: TimeRowProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.row}>
      {onPress && (
        <Press
          aria-label={[time, title, sub].filter(Boolean).join(', ')}
          onPress={onPress}
          dataSet={{ row: '' }}
          style={StyleSheet.absoluteFill}
          hoveredStyle={styles.hovered}
          pressedStyle={styles.pressed}
        />
      )}
      <View aria-hidden={!!onPress} style={styles.content}>
        {lead}
        <T v="sub" num numberOfLines={1} style={{ width: TIME_WIDTH * Math.max(1, fontScale) }}>
          {time}
        </T>
        <View style={styles.texts}>
          <T>{title}</T>
          {sub && (
            <T v="cap" muted>
              {sub}
            </T>
          )}
        </View>
      </View>
      {trail}
    </View>
  );
}

/**
 * `pointerEvents: 'none'` on the content is what lets a press reach the layer behind it, and the
 * card's hidden overflow clips the hover and press colours to its round corners.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: light.surface,
    borderRadius: 16,
    borderCurve: 'continuous',
    boxShadow: light.l1,
    overflow: 'hidden',
  },
  separator: { height: HAIRLINE, marginLeft: PADDING, backgroundColor: light.hairline },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: PADDING,
    paddingVertical: 10,
  },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.bg },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, pointerEvents: 'none' },
  texts: { flex: 1, minWidth: 0 },
});

import { fmt } from '@brovik/shared';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, HAIRLINE, light, MacroBar, Ring, T } from '@/ui';

type Macro = { value: number; target: number };

type DayRingProps = {
  eaten: number;
  target: number;
  protein: Macro;
  carbs: Macro;
  fat: Macro;
  caption: string;
  /** What a press of the card around it opens. */
  action?: string;
  /** The ring alone with its caption. */
  compact?: boolean;
  /** Nothing is left of a past day, and its target may have been another. */
  isPast?: boolean;
  /** Beside the caption: an info button. */
  info?: ReactNode;
};

/** What is left of the day's calories, and how far its macros are. Of it only `info` takes a press. */
export function DayRing({
  eaten,
  target,
  protein,
  carbs,
  fat,
  caption,
  action,
  compact,
  isPast,
  info,
}: DayRingProps) {
  const left = Math.round(target - eaten);
  const [kcal, label] = isPast
    ? [Math.round(eaten), 'kcal eaten']
    : [Math.abs(left), left >= 0 ? 'kcal left' : 'kcal over'];
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <Ring aria-label="Calories eaten" size={118} stroke={10} value={target > 0 ? eaten / target : 0}>
          <T num style={styles.left}>
            {fmt(kcal)}
          </T>
          <T v="cap" muted>
            {label}
          </T>
        </Ring>
        <View style={[styles.beside, !compact && styles.macros]}>
          {!compact && (
            <>
              <MacroBar label="Protein" {...protein} />
              <MacroBar label="Carbs" {...carbs} />
              <MacroBar label="Fat" {...fat} />
            </>
          )}
          {!action && (
            <T v="cap" muted num>
              {caption}
            </T>
          )}
        </View>
      </View>
      {action && (
        <View style={styles.footer}>
          <T v="cap" muted num style={styles.caption}>
            {caption}
          </T>
          {info}
          <View style={styles.action}>
            <T v="cap" accent style={styles.actionLabel}>
              {action}
            </T>
            <BrovikIcon name="chev" size={14} color={light.accent} />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 14, pointerEvents: 'box-none' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 18,
    pointerEvents: 'none',
  },
  left: { fontSize: 30, lineHeight: 34, fontWeight: '700' },
  beside: { flex: 1, minWidth: 0, gap: 10 },
  // On the narrowest phones they go below the ring.
  macros: { minWidth: 150 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingTop: 12,
    borderTopWidth: HAIRLINE,
    borderTopColor: light.hairline,
    pointerEvents: 'box-none',
  },
  caption: { flexShrink: 1, pointerEvents: 'none' },
  action: { flexDirection: 'row', alignItems: 'center', gap: 2, marginLeft: 'auto', pointerEvents: 'none' },
  actionLabel: { fontWeight: '600' },
});

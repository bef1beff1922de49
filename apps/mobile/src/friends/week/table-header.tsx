/*
 * Draws the head of the week table: an optional invite button over the names, then a head for each
 * column of figures, with the two for screen time under a shared caption. A press hands the
 * column's key up through onSort; the order itself is kept by the parent, which passes it back as
 * sort. The widths come from the parent too, so that heads and figures line up.
 */
import { StyleSheet, Text, View } from 'react-native';

import { BrovikIcon, FitText, HAIRLINE, light, Press } from '@/ui';

import { type ColumnKey, columnOf, inColumn, type WeekColumn } from './week-view';

/**
 * The widths must be the ones the rows below use. The right padding of 14 is the same in both row
 * styles, and a change to one alone would shift the heads off their figures.
 */
interface HeaderRowProps {
  widths: Record<ColumnKey, number>;
  sort: ColumnKey;
  /** Absent while there is nothing to sort yet. */
  onSort?: (key: ColumnKey) => void;
  onInvite?: () => void;
}

export function HeaderRow({ widths, sort, onSort, onInvite }: HeaderRowProps) {
  // Without onSort the head gets no onPress at all, which is how Head knows to draw plain content
  // instead of a button.
  const head = (key: ColumnKey) => (
    <Head
      key={key}
      column={columnOf(key)}
      width={widths[key]}
      on={key === sort}
      onPress={onSort && (() => onSort(key))}
    />
  );
  // The slot is there even without an invite button: it takes the free width and so pushes the
  // columns to the right edge.
  return (
    <View style={styles.row}>
      <View style={styles.slot}>
        {onInvite && (
          <Press
            aria-label="Invite people to this squad, and see who's pending"
            hitSlop={8}
            onPress={onInvite}
            style={styles.invite}
            hoveredStyle={styles.dimmed}
            pressedStyle={styles.dimmed}
          >
            <BrovikIcon name="userPlus" size={17} color={light.accent} />
          </Press>
        )}
      </View>
      {head('lockIns')}
      {head('workouts')}
      <View style={styles.screen}>
        <Text style={styles.caption}>Screen time</Text>
        <View style={styles.line} />
        <View style={styles.pair}>
          {head('screenToday')}
          {head('screenWeek')}
        </View>
      </View>
    </View>
  );
}

interface HeadProps {
  column: WeekColumn;
  width: number;
  on: boolean;
  onPress?: () => void;
}

/**
 * An icon wins over the label where a column has one. The spoken text uses the column's name,
 * since an icon or a short label says too little by itself. A column that already ranks the table
 * gives no tick, because pressing it again changes nothing.
 */
function Head({ column: { icon, label, name }, width, on, onPress }: HeadProps) {
  const content = icon ? (
    <BrovikIcon name={icon} size={16} color={on ? light.accent : light.text2} />
  ) : (
    <FitText minimumFontScale={0.6} style={[styles.label, on && styles.on]}>
      {label}
    </FitText>
  );
  if (!onPress) return <View style={[styles.head, inColumn(width)]}>{content}</View>;
  return (
    <Press
      aria-label={`Sort by ${name.toLowerCase()}`}
      selected={on}
      feedback={on ? null : 'tick'}
      hitSlop={6}
      onPress={onPress}
      style={[styles.head, inColumn(width)]}
      hoveredStyle={styles.dimmed}
      pressedStyle={styles.dimmed}
    >
      {content}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', paddingLeft: 8, paddingRight: 14, paddingVertical: 8 },
  slot: { flex: 1, alignSelf: 'center', paddingLeft: 8 },
  invite: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accentSoft,
  },
  screen: { gap: 3 },
  caption: { fontSize: 11, lineHeight: 14, textAlign: 'right', color: light.text2 },
  line: { alignSelf: 'flex-end', width: '84%', height: HAIRLINE, backgroundColor: light.hairline },
  pair: { flexDirection: 'row' },
  head: { height: 20, alignItems: 'flex-end', justifyContent: 'center' },
  label: { fontSize: 13, lineHeight: 18, color: light.text2 },
  on: { fontWeight: '700', color: light.accent },
  dimmed: { opacity: 0.6 },
});

/*
 * Lays out a meal above its list of foods, and stands in skeletons for whatever hasn't been read
 * yet. The component holds no meal state: the name, the number pills and the amount control come
 * in as props, and a picked slot goes back through onSlot. Because each missing piece has its own
 * placeholder, the same tree serves before and after the reading. The row for sharing with friends
 * is exported apart, so the caller places it among the children.
 */
import {
  clockLabel,
  type DayDate,
  FUEL_SLOT_LABEL,
  FUEL_SLOTS,
  type FuelSlot,
  shortDate,
} from '@brovik/shared';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useKeptToMe } from '@/store/settings';
import { BrovikIcon, Group, Heard, light, Press, Row, Skeleton, showActionSheet, T, Title } from '@/ui';

import { possessive } from '../../fuel/texts';
import { MacroTile } from './photo-working';

/**
 * The optional name, kcal and macros double as the loading state: while one is undefined its
 * skeleton shows. An empty name counts as read and gives an empty title.
 */
export interface MealSummaryProps {
  /** Absent until the photo is read. */
  name?: string;
  restaurant?: string;
  slot: FuelSlot;
  onSlot: (slot: FuelSlot) => void;
  /** When the photo was taken. */
  at: number;
  /** The day that it is logged to, when that isn't today. */
  date?: DayDate;
  /** The number pills of the totals, and the control of the whole amount. */
  kcal?: ReactNode;
  macros?: Record<'proteinG' | 'carbsG' | 'fatG', ReactNode>;
  amount: ReactNode;
  children: ReactNode;
}

/** The meal at a glance. */
export const MealSummary = (props: MealSummaryProps) => {
  // The name's skeleton and title swap inside one Heard that stays mounted, so the name's arrival
  // is a change within an existing live region. Moving Heard into the branches would lose the
  // announcement.
  const { name, restaurant, slot, onSlot, at, date, kcal, macros, amount, children } = props;
  return (
    <>
      <View style={styles.head}>
        <View style={styles.chips}>
          <MealChip slot={slot} at={at} date={date} onSlot={onSlot} />
          {restaurant && (
            <T v="cap" muted style={styles.shrink}>{`From ${possessive(restaurant, "'")} menu`}</T>
          )}
        </View>
        <Heard>
          {name === undefined ? (
            <Skeleton height={26} width="70%" radius={8} slot={34} />
          ) : (
            <Title>{name}</Title>
          )}
        </Heard>
      </View>
      <View style={styles.energy}>
        <View style={styles.kcal}>
          {kcal ?? <Skeleton height={52} width={104} radius={14} />}
          <T muted>kcal</T>
        </View>
        {amount}
      </View>
      <View style={styles.tiles}>
        <MacroTile label="Protein" field={macros?.proteinG} />
        <MacroTile label="Carbs" field={macros?.carbsG} />
        <MacroTile label="Fat" field={macros?.fatG} />
      </View>
      {children}
    </>
  );
};

/**
 * A given date wins over the clock: with date 2026-03-03 the chip reads "Dinner · Mar 3", whatever
 * hour is in at. Each slot in the action sheet calls onSlot itself; the chip's text changes once
 * the parent passes the new slot back.
 */
const MealChip = ({ slot, at, date, onSlot }: Pick<MealSummaryProps, 'slot' | 'at' | 'date' | 'onSlot'>) => (
  <Press
    accessibilityHint="Pick the meal"
    onPress={() =>
      showActionSheet({
        options: FUEL_SLOTS.map((each) => ({ label: FUEL_SLOT_LABEL[each], onPress: () => onSlot(each) })),
      })
    }
    hitSlop={6}
    style={styles.chip}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <T v="cap" accent num style={styles.chipText}>
      {`${FUEL_SLOT_LABEL[slot]} · ${date ? shortDate(date) : clockLabel(at)}`}
    </T>
    <BrovikIcon name="chevUpDown" size={12} color={light.accent} />
  </Press>
);

export interface FriendsSeeItProps {
  value: boolean;
  onChange: (value: boolean) => void;
}

export function FriendsSeeIt({ value, onChange }: FriendsSeeItProps) {
  // Read on every render, as a hook must be, but shown under the label just while the switch is
  // on.
  const keptToMe = useKeptToMe('meals');
  return (
    <Group>
      <Row
        icon="users"
        label="Friends see it"
        sub={value ? keptToMe : undefined}
        toggle={{ value, onChange }}
      />
    </Group>
  );
}

const styles = StyleSheet.create({
  head: { gap: 6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 28,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: light.accentSoft,
  },
  chipText: { fontWeight: '600' },
  hovered: { opacity: 0.85 },
  pressed: { opacity: 0.6 },
  shrink: { flexShrink: 1 },
  energy: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  },
  kcal: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tiles: { flexDirection: 'row', gap: 10 },
});

/*
 * Draws a week of meals as one row of seven day cells per meal slot and reports taps on them. The
 * grid keeps no state: the planned days come in as meals, a tap goes out through onToggle, and the
 * caller is expected to hand back a new MealSlotDays. toggleMeal computes that value without
 * changing its input, so the setup step can store the result directly. The slot texts and the day
 * presets are shared with the cooking steps.
 */
import {
  MEAL_DAY_LABEL,
  MEAL_SLOT_IDS,
  MEAL_SLOT_LABEL,
  type MealSlot,
  type MealSlotDays,
  sortedDays,
} from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, Card, HAIRLINE, type IconName, IconTile, light, Press, T } from '@/ui';

/**
 * Typed as a Record over MealSlot, so a new slot fails to compile until it has an icon and a label
 * here.
 */
export const SLOT_ROW: Record<MealSlot, { icon: IconName; label: string }> = {
  breakfast: { icon: 'coffee', label: 'Breakfast' },
  lunch: { icon: 'sun', label: 'Lunch' },
  dinner: { icon: 'moon', label: 'Dinner' },
  snack: { icon: 'apple', label: 'Snacks' },
};

/**
 * Day numbers index MEAL_DAY_LABEL, with 0 to 4 as the weekdays. The "Every day" and "Weekdays"
 * pills put the same array into several slots at once, so code that edits a slot's days must build
 * a new array, as toggleMeal does.
 */
export const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];
export const WEEKDAYS = [0, 1, 2, 3, 4];

/** Plans the slot on that day, or no longer. */
export const toggleMeal = (slots: MealSlotDays, slot: MealSlot, day: number): MealSlotDays => ({
  ...slots,
  [slot]: slots[slot].includes(day)
    ? slots[slot].filter((one) => one !== day)
    : sortedDays([...slots[slot], day]),
});

interface MealsGridProps {
  meals: MealSlotDays;
  /**
   * Called for planned and unplanned cells alike; the receiver works out the direction of the
   * change.
   */
  onToggle: (slot: MealSlot, day: number) => void;
}

/** Which meals are planned on which days. */
export const MealsGrid = ({ meals, onToggle }: MealsGridProps) => (
  <Card style={styles.card}>
    <View aria-hidden style={styles.days}>
      {MEAL_DAY_LABEL.map((name) => (
        <T key={name} v="cap" muted center style={styles.initial}>
          {name[0]}
        </T>
      ))}
    </View>
    {MEAL_SLOT_IDS.map((slot, index) => (
      <View key={slot} style={[styles.slot, index > 0 && styles.divided]}>
        <View style={styles.head}>
          <IconTile name={SLOT_ROW[slot].icon} size={26} />
          <T v="h3" style={styles.label}>
            {SLOT_ROW[slot].label}
          </T>
          <T v="cap" muted num>
            {meals[slot].length} a week
          </T>
        </View>
        <View style={styles.days}>
          {EVERY_DAY.map((day) => {
            // Decides the check mark, the selected state and the hover style, which is left off
            // for planned cells so that it can't cover their accent colour.
            const isOn = meals[slot].includes(day);
            return (
              <Press
                key={day}
                aria-label={`${MEAL_SLOT_LABEL[slot]}, ${MEAL_DAY_LABEL[day]}`}
                selected={isOn}
                feedback="tick"
                hitSlop={{ top: 4, bottom: 4 }}
                onPress={() => onToggle(slot, day)}
                style={[styles.cell, isOn && styles.on]}
                hoveredStyle={!isOn && styles.hovered}
                pressedStyle={styles.pressed}
              >
                {isOn && <BrovikIcon name="check" size={14} color={light.onAccent} />}
              </Press>
            );
          })}
        </View>
      </View>
    ))}
  </Card>
);

/**
 * The initials and the cells share the days row and both use flex: 1, which keeps each letter
 * above its column. A cell is 32 high, and the hitSlop of 4 above and below makes 40 of it
 * touchable.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  days: { flexDirection: 'row', gap: 6 },
  initial: { flex: 1, fontWeight: '600' },
  slot: { gap: 9 },
  divided: { borderTopWidth: HAIRLINE, borderColor: light.hairline, paddingTop: 11 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 9 },
  label: { flex: 1 },
  cell: {
    flex: 1,
    height: 32,
    borderRadius: 10,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.sunken,
  },
  on: { backgroundColor: light.accent },
  hovered: { backgroundColor: light.track },
  pressed: { transform: [{ scale: 0.94 }] },
});

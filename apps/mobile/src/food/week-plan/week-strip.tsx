/*
 * Draws the days of one week in a row between two arrows, which lead to the current week and the
 * next. It keeps no state of its own: the week and the picked day come in as props, and presses go
 * back through onWeek and onPick. The meals decide which days can be pressed.
 */
import {
  type DayDate,
  localDay,
  MEAL_DAY_LABEL,
  type Meal,
  mealWeekday,
  mealWeekOrder,
} from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Press } from '@/ui';

import { mealsOn } from '../plan/meals';
import { useMealPlan } from '../plan/plan-store';
import { useThisWeek } from '../plan/use-this-week';
import { mealDate, monthDay, nextWeek } from '../plan/weeks';
import { DayFace } from './day-face';

interface WeekStripProps {
  week: DayDate;
  meals: readonly Meal[];
  /**
   * The weekday number to outline; undefined outlines no day.
   */
  picked: number | undefined;
  onWeek: (week: DayDate) => void;
  onPick: (weekday: number) => void;
}

/** Moves between this week and the next, and between the days of one. */
export function WeekStrip({ week, meals, picked, onWeek, onPick }: WeekStripProps) {
  const today = localDay();
  // Weeks are compared as date strings, which sort in time order because the year comes first. On
  // the current week itself the back arrow is off, as week > current is false.
  const current = useThisWeek();
  const next = useMealPlan((known) => nextWeek(known));
  return (
    <View style={styles.strip}>
      <Arrow label="This week" enabled={week > current} onPress={() => onWeek(current)} />
      {mealWeekOrder(mealWeekday(week)).map((day) => {
        const date = mealDate(week, day);
        // An empty list disables the day, greys its face and makes its spoken label end in
        // "nothing planned".
        const names = mealsOn(meals, day).map(({ name }) => name);
        const isToday = date === today;
        // The shown day stays enabled, but pressing it gives no tick and doesn't call onPick.
        const isShown = day === picked;
        // Today comes before the empty case, because its cell is filled with the accent colour
        // even when nothing is planned, and the faint ink is meant for an unfilled one.
        const ink = isToday ? styles.onToday : names.length === 0 ? styles.faint : undefined;
        return (
          <Press
            key={day}
            aria-label={`${MEAL_DAY_LABEL[day]} ${monthDay(date)}: ${names.join(', ') || 'nothing planned'}`}
            selected={isShown}
            disabled={names.length === 0}
            feedback={isShown ? null : 'tick'}
            onPress={() => !isShown && onPick(day)}
            style={[
              styles.day,
              names.length > 0 && styles.planned,
              isShown && styles.shown,
              isToday && styles.today,
            ]}
            pressedStyle={styles.pressed}
          >
            <DayFace weekday={day} date={date} ink={ink} />
          </Press>
        );
      })}
      <Arrow next label="Next week" enabled={week < next} onPress={() => onWeek(next)} />
    </View>
  );
}

interface ArrowProps {
  next?: boolean;
  label: string;
  enabled: boolean;
  onPress: () => void;
}

/**
 * The touch area reaches 10 outwards but only 2 towards the days: half of the strip's gap of 4, so
 * it ends before the neighbouring day.
 */
const Arrow = ({ next, label, enabled, onPress }: ArrowProps) => (
  <Press
    aria-label={label}
    disabled={!enabled}
    feedback="tick"
    hitSlop={{ top: 8, bottom: 8, left: next ? 2 : 10, right: next ? 10 : 2 }}
    onPress={onPress}
    style={styles.arrow}
    pressedStyle={styles.pressed}
  >
    <BrovikIcon name={next ? 'chev' : 'back'} size={18} color={enabled ? light.text : light.text3} />
  </Press>
);

/**
 * Each day has a border of 2 that is transparent until it is shown, so picking one doesn't move
 * the layout. In the day's style array today comes last, and its background replaces the planned
 * one.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  arrow: { width: 20, height: 44, alignItems: 'center', justifyContent: 'center' },
  day: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 7,
    borderRadius: 13,
    borderCurve: 'continuous',
    borderWidth: 2,
    borderColor: 'transparent',
  },
  planned: { backgroundColor: light.surface },
  shown: { borderColor: light.accent },
  today: { backgroundColor: light.accent, borderColor: light.accent },
  pressed: { opacity: 0.6 },
  faint: { color: light.text3 },
  onToday: { color: light.onAccent },
});

/*
 * Lets the user pick days of an unplanned week and start planning them. The picked days live in
 * local state, begin as the days of the settings, and are narrowed on every render to those that
 * haven't passed. From them follow the summary, the button label and what the callbacks receive: a
 * list of days, or undefined when the pick equals the whole week of the settings.
 */
import {
  counted,
  type DayDate,
  localDay,
  MEAL_DAY_LABEL,
  type MealPrefs,
  mealCount,
  mealPlannedDays,
  mealPrefsOn,
  mealSlots,
  mealWeekday,
  mealWeekOrder,
  toggled,
} from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Btn, Card, LinkBtn, light, Press, T } from '@/ui';

import { dayList } from '../plan/meals';
import { useMealPlan } from '../plan/plan-store';
import { mealDate, monthDay, ofPlan, unplannedRange } from '../plan/weeks';
import { DayFace } from './day-face';

interface PlanWeekCardProps {
  week: DayDate;
  prefs: MealPrefs;
  /** Without days it is the whole week of the settings. */
  onPlan: (days?: number[]) => void;
  /**
   * Gets undefined also when no day is picked, so the answers can be changed even while planning
   * is disabled.
   */
  onChange: (days?: number[]) => void;
}

/** "12 meals · $85 budget" */
export function scopeText(prefs: MealPrefs, days: readonly number[]): string {
  // Both the meal count and the budget are taken from the narrowed prefs, so they shrink together
  // with the picked days.
  const scoped = mealPrefsOn(prefs, days);
  const slots = mealSlots(scoped);
  // True when no slot but dinner has meals. Five dinners alone give 5 === 5 and read "5 dinners";
  // with two lunches added it is 7 against 5, and the text says "7 meals". A prep week says
  // "meals" in either case.
  const isDinners = prefs.style !== 'prep' && mealCount(slots) === slots.dinner.length;
  return `${counted(mealCount(slots), isDinners ? 'dinner' : 'meal')} · $${scoped.budgetUsd} budget`;
}

/** Offers to plan a week that has nothing yet, or some days of it. */
export function PlanWeekCard({ week, prefs, onPlan, onChange }: PlanWeekCardProps) {
  const range = useMealPlan(({ plans }) => unplannedRange(week, plans));
  const opening = mealWeekday(week);
  const planned = mealPlannedDays(prefs);
  // The day that localDay() returns still counts as ahead, so today can be planned.
  const isAhead = (day: number) => mealDate(week, day) >= localDay();
  const [chosen, setPicked] = useState(planned);
  // Filtered here and not just in the initial state, so a day that passes while the card is open
  // drops out at the next render.
  const picked = chosen.filter(isAhead);
  // Compares the two as sets, whatever their order. With days 0 to 4 in the settings and day 2 as
  // today, picked is [2, 3, 4]: 3 against 5, so it isn't the whole week and onPlan gets those
  // three days. If both are empty this is true, which is why the label checks for an empty pick
  // first.
  const isAll = picked.length === planned.length && planned.every((day) => picked.includes(day));
  const days = dayList(picked, false, opening);
  const label =
    picked.length === 0
      ? 'Pick a day'
      : isAll
        ? ofPlan('Plan this week', week)
        : `Plan ${days === 'Every day' ? 'every day' : days}`;
  // Starts from picked and not from chosen, so the first tap also removes passed days from the
  // state.
  const toggle = (day: number) => setPicked(toggled(picked, day));
  return (
    <Card level={2} style={styles.card}>
      <View style={styles.texts}>
        <T v="h2" center role="heading" aria-level={2}>{`Nothing planned for ${range}`}</T>
        {picked.length > 0 && (
          <T v="sub" muted center>
            {scopeText(prefs, picked)}
          </T>
        )}
      </View>
      <View style={styles.days}>
        {mealWeekOrder(opening).map((day) => (
          <DayButton
            key={day}
            day={day}
            date={mealDate(week, day)}
            isAhead={isAhead(day)}
            isOn={picked.includes(day)}
            onPress={() => toggle(day)}
          />
        ))}
      </View>
      <Btn label={label} disabled={picked.length === 0} onPress={() => onPlan(isAll ? undefined : picked)} />
      <LinkBtn
        label="Change my answers first"
        onPress={() => onChange(isAll || picked.length === 0 ? undefined : picked)}
      />
    </Card>
  );
}

/**
 * The button decides nothing itself: PlanWeekCard works out both flags and owns the pick.
 */
interface DayButtonProps {
  day: number;
  date: DayDate;
  isAhead: boolean;
  isOn: boolean;
  onPress: () => void;
}

function DayButton({ day, date, isAhead, isOn, onPress }: DayButtonProps) {
  // Undefined adds no ink of its own to DayFace. A picked day is tested first, so its ink wins.
  const ink = isOn ? styles.inkOn : isAhead ? undefined : styles.past;
  return (
    <Press
      role="checkbox"
      aria-label={`${MEAL_DAY_LABEL[day]} ${monthDay(date)}`}
      aria-checked={isOn}
      disabled={!isAhead}
      feedback="tick"
      onPress={onPress}
      style={[styles.day, isAhead && styles.ahead, isOn && styles.on]}
      pressedStyle={styles.pressed}
    >
      <DayFace weekday={day} date={date} ink={ink} />
    </Press>
  );
}

/**
 * The 2 wide transparent border reserves the room that the accent border takes when a day is
 * picked; without it the faces would shift on a tap.
 */
const styles = StyleSheet.create({
  card: { gap: 16, paddingVertical: 22 },
  texts: { gap: 4 },
  days: { flexDirection: 'row', gap: 5 },
  day: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 8,
    borderRadius: 13,
    borderCurve: 'continuous',
    borderWidth: 2,
    borderColor: 'transparent',
  },
  ahead: { backgroundColor: light.sunken },
  on: { backgroundColor: light.accentSoft, borderColor: light.accent },
  pressed: { opacity: 0.6 },
  inkOn: { color: light.tileInk },
  past: { color: light.text3 },
});

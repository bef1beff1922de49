/*
 * Lists where the cooked portions of a week go, as a timeline of rows in one group. `fridgeSteps`
 * works out the steps and their order from the plan, and each step is spread straight into a
 * `TimelineRow`, so the two share the shape of `FridgeStep`.
 */
import { type DayDate, MEAL_DAY_LABEL, type MealPlan } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, T } from '@/ui';

import { MealGroup, Overline } from '../plan/cards/meal-row';
import { prepDayOf } from '../plan/meals';
import { type FridgeStep, fridgeSteps } from './fridge-plan';
import { GroupHead } from './meal-lists';

interface FridgeFreezerCardProps {
  week: DayDate;
  plan: MealPlan;
  /**
   * Only changes the text under the thaw steps; nothing is scheduled from here.
   */
  remindersOn: boolean;
}

/** Where the week's containers go, day by day. */
export const FridgeFreezerCard = ({ week, plan, remindersOn }: FridgeFreezerCardProps) => (
  <MealGroup>
    <GroupHead icon="droplet" title="Fridge and freezer" />
    {fridgeSteps(plan, week, MEAL_DAY_LABEL[prepDayOf(plan)] ?? '', remindersOn).map((step) => (
      <TimelineRow key={step.over} {...step} />
    ))}
    <View style={styles.end} />
  </MealGroup>
);

/**
 * Rows are keyed by `over`, so no two steps of a week may share that heading. `isLit` switches
 * wash, icon colours and overline together; left out, as in the cook, fridge and freezer steps,
 * the row stays quiet.
 */
const TimelineRow = ({ icon, over, title, sub, isLit = false }: FridgeStep) => (
  <View style={[styles.row, isLit && styles.lit]}>
    <View style={[styles.icon, isLit && styles.litIcon]}>
      <BrovikIcon name={icon} size={15} color={isLit ? light.onAccent : light.accent} />
    </View>
    <View style={styles.texts}>
      <Overline quiet={!isLit} text={over} />
      <T v="sub" style={styles.title}>
        {title}
      </T>
      {sub && (
        <T v="cap" muted>
          {sub}
        </T>
      )}
    </View>
  </View>
);

/**
 * `end` is an empty spacer that leaves room below the last row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 8, paddingHorizontal: 18 },
  lit: { backgroundColor: light.accentWash },
  icon: {
    width: 28,
    height: 28,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.tileBg,
  },
  litIcon: { backgroundColor: light.accent },
  texts: { flex: 1, minWidth: 0 },
  title: { fontWeight: '600' },
  end: { height: 6 },
});

/*
 * Shows one day of a meal plan as a card: title and badge, cooking line, calories and nutrient
 * bars, micronutrient chips, meals and a footer. The wording and the figures come ready from
 * `dayPlan`; the card decides which of them to render, and hides the cooking line when the pantry
 * store says the prep was not counted. Taps go out through `onMeal` and `onMore`, so the only
 * state kept here is whether the chips are expanded.
 */
import { type DayDate, fmt, localDay, type Meal, type MealPlan } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card, HAIRLINE, light, Press, T } from '@/ui';

import { Overline } from '../plan/cards/meal-row';
import { MealTile } from '../plan/cards/meal-tile';
import { NutrientBar } from '../plan/cards/nutrient-bar';
import { prepDayOf, slotLabel } from '../plan/meals';
import { usePantry } from '../plan/pantry-store';
import { mealDate } from '../plan/weeks';
import { dayPlan, type MicroChip } from './day-plan';

interface DayPlanCardProps {
  /**
   * First date of the week; it also serves as the key of that week in the pantry store.
   */
  week: DayDate;
  plan: MealPlan;
  /**
   * Weekday index with Monday as 0 and Sunday as 6, not an offset from `week`.
   */
  day: number;
  onMeal: (meal: Meal) => void;
  /** The user wants more of the day planned. */
  onMore: () => void;
}

/** One day of the week: what is eaten, and how it adds up. */
export function DayPlanCard({ week, plan, day, onMeal, onMore }: DayPlanCardProps) {
  // `today` and the next meal are left to their defaults, so they are taken from the clock at each
  // render.
  const { meals, nutrition, title, cook, badge, chips, isFull, footer } = dayPlan(plan, week, day);
  // Without targets the calories, bars and chips are skipped as one block, while the meals still
  // show.
  const { targets } = plan;
  const { macros } = nutrition;
  // A week the store has no entry for passes as counted, so a missing entry does not hide the
  // cooking line.
  const isCounted = usePantry(({ weeks }) => weeks[week]?.counted ?? true);
  // Becomes true only once the prep date lies before today; on the prep day itself the line still
  // shows. The dates compare as ISO strings, whose order is the order of time. When true, the
  // whole cooking line goes, including what it says of meals cooked fresh.
  const isUncooked = !isCounted && mealDate(week, prepDayOf(plan)) < localDay();
  return (
    <Card style={styles.card}>
      <View>
        <View style={styles.head}>
          <T v="h2" role="heading" aria-level={2} style={styles.title}>
            {title}
          </T>
          {badge && (
            <T v="cap" style={[styles.badge, { color: badge.isOn ? light.ok : light.warnInk }]}>
              {badge.text}
            </T>
          )}
        </View>
        {cook && !isUncooked && (
          <T v="cap" muted>
            {cook}
          </T>
        )}
      </View>
      {targets && (
        <>
          <T num style={styles.kcal}>
            {fmt(macros.kcal)}
            <T v="sub" muted>{` of ${fmt(targets.kcal)} kcal${isFull ? '' : ' planned'}`}</T>
          </T>
          <View style={styles.bars}>
            <MacroBar label="Protein" grams={macros.proteinG} of={targets.proteinG} />
            <MacroBar label="Carbs" grams={macros.carbsG} of={targets.carbsG} />
            <MacroBar label="Fat" grams={macros.fatG} of={targets.fatG} />
          </View>
          <Chips key={day} chips={chips} />
        </>
      )}
      <View>
        {meals.map((meal) => (
          <MealLine key={meal.id} meal={meal} onPress={() => onMeal(meal)} />
        ))}
      </View>
      {footer && (
        <T v="cap" muted>
          {footer}
          {targets && !isFull && (
            <T v="cap" accent role="link" onPress={onMore} style={styles.link}>
              Plan more meals
            </T>
          )}
        </T>
      )}
    </Card>
  );
}

/**
 * The label rounds both numbers but the fill uses the exact ones, and it is not capped here: 180 g
 * of 150 g reads "180/150" and passes a fill of 1.2.
 */
const MacroBar = ({ label, grams, of }: { label: string; grams: number; of: number }) => (
  <NutrientBar label={label} value={`${Math.round(grams)}/${Math.round(of)}`} fill={grams / of} />
);

/**
 * How many chips show before the rest fold into the "+n more" button.
 */
const SHOWN = 5;

/**
 * Expects the chips in order of importance, since it cuts from the end: the low ones that
 * `dayPlan` puts first are the last to be hidden.
 */
function Chips({ chips }: { chips: readonly MicroChip[] }) {
  // The card gives this component the day as its key, so picking another day mounts it afresh and
  // folds the list again. Without that key an expanded list would stay open across days.
  const [isExpanded, setExpanded] = useState(false);
  // With 8 chips 3 are hidden and the button says "+3 more"; with 5 or fewer, `Math.max` keeps
  // this at 0 and no button appears. Expanding also makes it 0, which removes the button.
  const hidden = isExpanded ? 0 : Math.max(0, chips.length - SHOWN);
  return (
    <View style={styles.chips}>
      {chips.slice(0, chips.length - hidden).map(({ key, text, isLow }) => (
        <View key={key} style={[styles.chip, isLow ? styles.low : styles.enough]}>
          <T style={[styles.chipText, { color: isLow ? light.warnInk : light.ok }]}>{text}</T>
        </View>
      ))}
      {hidden > 0 && (
        <Press
          aria-label={`Show ${hidden} more`}
          hitSlop={8}
          onPress={() => setExpanded(true)}
          style={[styles.chip, styles.more]}
          hoveredStyle={styles.hovered}
          pressedStyle={styles.hovered}
        >
          <T muted style={styles.chipText}>{`+${hidden} more`}</T>
        </Press>
      )}
    </View>
  );
}

/**
 * The label on the press target joins slot, name and calories, so a screen reader gets the row as
 * one sentence.
 */
function MealLine({ meal, onPress }: { meal: Meal; onPress: () => void }) {
  // Calories of one serving, not of the whole batch; the same string goes to the label and to the
  // visible text.
  const kcal = `${fmt(meal.perServing.kcal)} kcal`;
  return (
    <Press
      onPress={onPress}
      aria-label={`${slotLabel(meal)}, ${meal.name}, ${kcal}`}
      style={styles.meal}
      hoveredStyle={styles.mealHovered}
      pressedStyle={styles.hovered}
    >
      <MealTile meal={meal} size={36} style={styles.tile} />
      <View style={styles.mealTexts}>
        <Overline text={slotLabel(meal)} />
        <T v="sub" numberOfLines={1} style={styles.name}>
          {meal.name}
        </T>
      </View>
      <T v="cap" muted num>
        {kcal}
      </T>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  title: { flex: 1 },
  badge: { fontWeight: '700' },
  kcal: { fontSize: 28, lineHeight: 34, fontWeight: '700' },
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: 14 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 8 },
  chipText: { fontSize: 12, lineHeight: 16, fontWeight: '600' },
  low: { backgroundColor: light.warnBg },
  enough: { backgroundColor: light.okBg },
  more: { backgroundColor: light.fill },
  hovered: { opacity: 0.6 },
  meal: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 9,
    borderTopWidth: HAIRLINE,
    borderColor: light.hairline,
  },
  mealHovered: { backgroundColor: light.hover },
  tile: { borderRadius: 10 },
  mealTexts: { flex: 1, minWidth: 0 },
  name: { fontWeight: '600' },
  link: { fontWeight: '600' },
});

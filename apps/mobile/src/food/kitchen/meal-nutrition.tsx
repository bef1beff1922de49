/*
 * Compares one serving with the targets of a whole day. Macros are shown as amount over target,
 * micronutrients as a percentage of the Daily Value, and both become bars laid out two to a row. A
 * micronutrient without data gets no bar, and without any the whole lower section goes.
 */
import {
  fmt,
  MEAL_MICRO_TARGETS,
  type Meal,
  type MealMacros,
  type MealPlan,
  mealSlotShares,
  microOfDv,
} from '@brovik/shared';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Group, HAIRLINE, light, ROW_INSET, T } from '@/ui';

import { NutrientBar } from '../plan/cards/nutrient-bar';
import { slotOf } from '../plan/meals';

interface MealNutritionProps {
  plan: MealPlan;
  /** Of a whole day. */
  targets: MealMacros;
  meal: Meal;
}

/**
 * `as const` keeps the keys literal, so that each can index both the serving and the targets.
 */
const MACROS = [
  { key: 'kcal', label: 'Calories', unit: '' },
  { key: 'proteinG', label: 'Protein', unit: ' g' },
  { key: 'carbsG', label: 'Carbs', unit: ' g' },
  { key: 'fatG', label: 'Fat', unit: ' g' },
] as const;

/**
 * Takes a fraction, not a percentage: 640 of 2000 kcal is 0.32 and gives "32%".
 */
const percent = (share: number) => `${Math.round(share * 100)}%`;

/** What a serving brings of the day. */
export function MealNutrition({ plan, targets, meal }: MealNutritionProps) {
  // The part of a day that this meal's slot stands for, given the slots in the plan. It is the
  // yardstick for calling a micronutrient low.
  const share = mealSlotShares(plan.meals.map(slotOf))[slotOf(meal)];
  // The key of a bar matters beyond this list: `InPairs` names each row after its first bar.
  const macros = MACROS.map(({ key, label, unit }) => {
    const [amount, target] = [meal.perServing[key], targets[key]];
    return (
      <NutrientBar
        key={key}
        label={label}
        value={`${fmt(amount)}/${fmt(target)}${unit}`}
        fill={amount / target}
      />
    );
  });
  // With a slot share of 0.3, a part below 0.15 is toned low, so 12% is and 20% isn't. Nutrients
  // with a limit are never called low, since little of them is no shortage.
  const micros = MEAL_MICRO_TARGETS.flatMap(({ key, label, limit }) => {
    const part = microOfDv(meal.micros, key);
    if (part === undefined) return [];
    return [
      <NutrientBar
        key={key}
        label={label === 'Vitamin B12' ? 'B12' : label}
        value={`${percent(part)}${limit ? ' of limit' : ''}`}
        fill={part}
        tone={limit ? 'limit' : part < share / 2 ? 'low' : undefined}
      />,
    ];
  });
  return (
    <Group header={`Nutrition per serving · ${percent(meal.perServing.kcal / targets.kcal)} of your day`}>
      <View style={styles.body}>
        <InPairs bars={macros} />
        {micros.length > 0 && (
          <>
            <View style={styles.rule} />
            <T v="cap" muted>
              Vitamins and minerals · % of the Daily Value
            </T>
            <InPairs bars={micros} />
          </>
        )}
      </View>
    </Group>
  );
}

/** Two to a row; an odd last one stands beside an empty space. */
const InPairs = ({ bars }: { bars: readonly ReactElement[] }) =>
  bars.map((bar, place) =>
    place % 2 ? null : (
      <View key={bar.key} style={styles.pair}>
        {bar}
        {bars[place + 1] ?? <View style={styles.space} />}
      </View>
    ),
  );

/**
 * `space` fills the place of a missing second bar, so an odd last bar doesn't stretch over the
 * whole row.
 */
const styles = StyleSheet.create({
  body: { gap: 12, padding: ROW_INSET },
  pair: { flexDirection: 'row', gap: 18 },
  space: { flex: 1 },
  rule: { height: HAIRLINE, backgroundColor: light.hairline },
});

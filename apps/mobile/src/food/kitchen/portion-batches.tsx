/*
 * Lists the batches of a week in one card, with what each container gets of every food.
 * PortionBatches works out the portions once per meal, drops the meals with nothing to divide and
 * hands the rest to Batch, which is pressable as a whole. Line then turns one food into an amount,
 * a name and a weight. The unit of an amount follows the choice held in the cook store, so a unit
 * switched elsewhere shows here as well.
 */
import {
  amountShown,
  type BatchPortions,
  cookFoodKey,
  cookLabel,
  cookUnit,
  cookWeight,
  foodPhotoQuery,
  type Meal,
  mealPortions,
  type PortionLine,
  portionAmount,
  portionGrams,
} from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Card, HAIRLINE, light, PressAround, T } from '@/ui';

import { Overline } from '../plan/cards/meal-row';
import { useCookUnits } from '../plan/cook-store';
import { slotLabel } from '../plan/meals';
import { aboutWord, cookedHow, foodAfter, measuredAs, weighs } from './portion-texts';

interface PortionBatchesProps {
  meals: readonly Meal[];
  onOpen: (meal: Meal) => void;
}

/** What goes into each container, of every batch of a week. */
export function PortionBatches({ meals, onOpen }: PortionBatchesProps) {
  // Portions are worked out before the filter because it needs them: a meal for one, or one
  // without any lines, has nothing to divide. With no batch left, the heading and the note go too.
  const batches = meals
    .map((meal) => ({ meal, portions: mealPortions(meal) }))
    .filter(({ portions }) => portions.serves > 1 && portions.lines.length > 0);
  if (batches.length === 0) return null;
  return (
    <View style={styles.section}>
      <T v="cap" muted role="heading" aria-level={2} style={styles.caption}>
        Portion it out
      </T>
      <Card padded={false} style={styles.card}>
        {batches.map(({ meal, portions }, index) => (
          <Batch
            key={meal.id}
            meal={meal}
            portions={portions}
            isFirst={index === 0}
            onPress={() => onOpen(meal)}
          />
        ))}
      </Card>
      <T v="cap" muted style={styles.caption}>
        Cooked weights are estimates. Tap a batch for its full card.
      </T>
    </View>
  );
}

interface BatchProps {
  meal: Meal;
  portions: BatchPortions;
  /**
   * The first batch has no divider above it, since it touches the top of the card.
   */
  isFirst: boolean;
  onPress: () => void;
}

function Batch({ meal, portions: { serves, lines, eachG }, isFirst, onPress }: BatchProps) {
  // Without a weight for each container this stays undefined, and both the spoken name and the
  // line on grams leave it out. With one, a screen reader hears "Chili, 4 containers, about 350
  // grams each".
  const grams = eachG && portionGrams(eachG);
  return (
    <PressAround
      onPress={onPress}
      named={`${meal.name}, ${serves} containers${grams ? `, about ${grams} grams each` : ''}`}
      style={[styles.batch, !isFirst && styles.divided]}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <Overline text={`${slotLabel(meal)} · ${serves} containers`} />
      <T style={styles.name}>{meal.name}</T>
      {grams && <T v="sub" muted>{`About ${grams} g in each`}</T>}
      <View style={styles.lines}>
        {lines.map((line, place) => (
          <Line key={place} line={line} />
        ))}
      </View>
    </PressAround>
  );
}

function Line({ line }: { line: PortionLine }) {
  // Read in each line, so a changed unit renders the lines again without a prop passed down from
  // the screen.
  const units = useCookUnits();
  const { ingredient } = line;
  // Amount and unit are taken from here on as portionAmount returns them. The label, the unit and
  // aboutWord must all use this pair, or "about" would be judged against another number than the
  // one shown.
  const { amount, unit } = portionAmount(line.amount, line.unit);
  // The second argument is the unit chosen for this food, found by its key; it is undefined as
  // long as none was chosen.
  const shown = amountShown(
    { text: cookLabel(amount, unit), amount, unit: cookUnit(unit), weight: cookWeight(ingredient) },
    units[cookFoodKey(ingredient)],
  );
  const as = measuredAs(line);
  // An empty photo query falls back to the ingredient's own name in lower case, as it stands in
  // the middle of a line.
  const name = foodPhotoQuery(ingredient) || ingredient.name.toLowerCase();
  return (
    <View style={styles.line}>
      <T v="sub" numberOfLines={1} style={styles.food}>
        {`${aboutWord(amount, unit)}${foodAfter(shown, name)}${as ? `, ${as}` : ''}`}
      </T>
      <T v="sub" muted num>
        {[weighs(line), cookedHow(line)].filter(Boolean).join(' ')}
      </T>
    </View>
  );
}

/**
 * The card clips its content so that the background of a pressed batch stays inside the round
 * corners. A food may shrink to nothing (minWidth 0), which lets a long name be cut off before it
 * pushes the weight out.
 */
const styles = StyleSheet.create({
  section: { gap: 6 },
  caption: { marginHorizontal: 16 },
  card: { overflow: 'hidden' },
  batch: { padding: 16, gap: 2 },
  divided: { borderTopWidth: HAIRLINE, borderColor: light.hairline },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.bg },
  name: { fontWeight: '700' },
  lines: { marginTop: 8, gap: 4 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  food: { flex: 1, minWidth: 0 },
});

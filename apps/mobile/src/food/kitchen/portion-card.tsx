/*
 * Explains how to divide one batch, by total weight where that is known and otherwise food by
 * food. PortionCard takes the portions of the meal and shows nothing if there is no more than one
 * container or no food to list. PortionRow sets the amount before cooking beside the weight in the
 * container, with the wording shared through portion-texts.
 */
import {
  cookLabel,
  type Meal,
  mealPortions,
  type PortionLine,
  portionAmount,
  portionGrams,
} from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Group, ROW_INSET, Row, T } from '@/ui';

import { FoodPic, foodPicInset } from '../plan/cards/food-pic';
import { AmountLink } from './amount-link';
import { aboutWord, cookedHow, measuredAs, weighs } from './portion-texts';

/**
 * Used for both the pictures and the inset of the group, which have to agree for the dividers to
 * start where the text does.
 */
const PICTURE = 32;

/** How to divide a batch into its containers. */
export function PortionCard({ meal }: { meal: Meal }) {
  // The default for batchG only matters to the types of the text below, which is shown when eachG
  // is known.
  const { serves, lines, water, eachG, batchG = 0 } = mealPortions(meal);
  if (serves < 2 || lines.length === 0) return null;
  // Rounded once and used twice, so the large figure and the weight to fill to are the same
  // number.
  const grams = eachG && portionGrams(eachG);
  return (
    <Group
      header={`Portion it · ${serves} containers`}
      note={`${water ? 'The water cooks in. ' : ''}Cooked weights are estimates.`}
      inset={foodPicInset(PICTURE)}
    >
      <View style={styles.top}>
        <T v="cap" muted>{`Each container · 1/${serves} of the batch`}</T>
        {grams ? (
          <>
            <T num style={styles.each}>{`about ${grams} g`}</T>
            <T v="sub" muted>
              {`Weigh the whole batch once it's cooked (about ${cookLabel(batchG, 'g')}) and fill each container to ${grams} g, or go by each food below.`}
            </T>
          </>
        ) : (
          <T v="sub" muted>{`Split each food below ${serves} ways.`}</T>
        )}
      </View>
      {lines.map((line, place) => (
        <PortionRow key={place} line={line} />
      ))}
    </Group>
  );
}

function PortionRow({ line }: { line: PortionLine }) {
  const { ingredient, rawG, cookedG } = line;
  const { amount, unit } = portionAmount(line.amount, line.unit);
  const as = measuredAs(line);
  // The weight before cooking is added only when there is a cooked one too. With rawG alone,
  // weighs already shows it at the end of the row, and it would stand there twice.
  const raw = rawG !== undefined && cookedG !== undefined ? ` · ${portionGrams(rawG)} g` : '';
  const how = cookedHow(line);
  return (
    <Row
      lead={<FoodPic food={ingredient} size={PICTURE} />}
      label={ingredient.name}
      sub={
        <T v="cap" muted>
          {aboutWord(amount, unit)}
          <AmountLink amount={amount} unit={unit} ingredient={ingredient} />
          {`${as ? ` ${as}` : ''}${raw}`}
        </T>
      }
      trail={
        <View style={styles.weight}>
          <T num style={styles.grams}>
            {weighs(line)}
          </T>
          {how && (
            <T v="cap" muted>
              {how}
            </T>
          )}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  top: { gap: 4, padding: ROW_INSET },
  each: { fontSize: 28, lineHeight: 34, fontWeight: '700' },
  weight: { alignItems: 'flex-end' },
  grams: { fontWeight: '600' },
});

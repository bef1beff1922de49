/*
 * Lists the foods of a meal, each with its energy and with buttons that step its amount. A counted
 * food shows its count between the buttons, another one a weight that can also be typed. The rows
 * keep no state of their own: steps and typed text go up to the edits, and the new items come back
 * down.
 */
import { type FuelPhotoItem, fmt } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { StepButton, T } from '@/ui';

import { useWeightUnit, weightNumber, weightText } from '../../fuel/weight-unit';
import { NumberPill } from '../../log/amount-stepper';
import { type ItemChange, isCounted } from '../../log/item-amounts';
import { stepOf } from './read-meal';
import { RowsCard } from './rows-card';
import type { Edits } from './use-edits';

/** Each food with the buttons that change how much there was of it. */
export const FoodRows = ({ edits: { items, rows, step, weight } }: { edits: Edits }) => (
  <RowsCard
    rows={items.map((item, index) => (
      <FoodRow
        key={index}
        item={item}
        kcal={rows[index]?.kcal ?? 0}
        index={index}
        weight={weight}
        onStep={(change) => step(index, change)}
      />
    ))}
  />
);

const UNIT_NAME = { g: 'grams', oz: 'ounces', lb: 'pounds' };

type FoodRowProps = {
  item: FuelPhotoItem;
  kcal: number;
  index: number;
  weight: Edits['weight'];
  onStep: (change: ItemChange) => void;
};

/**
 * One typed weight serves the whole list. A row shows that text only if the index is its own, and
 * otherwise the number worked out from its grams.
 */
function FoodRow({ item, kcal, index, weight: { typed, onFocus, onType, onDone }, onStep }: FoodRowProps) {
  const unit = useWeightUnit();
  const { name, grams } = item;
  const energy = `${fmt(kcal)} kcal`;
  const step = (up: boolean) => {
    // No change means there is no step in that direction, and the button is disabled.
    const change = stepOf(item, up, unit);
    return (
      <StepButton
        sign={up ? '+' : '−'}
        size={30}
        label={`${up ? 'More' : 'Less'} ${name}`}
        disabled={!change}
        onPress={() => change && onStep(change)}
      />
    );
  };
  // A counted food has its weight beside the energy, since no pill shows it. A food with neither a
  // count nor grams gets no buttons at all.
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <T numberOfLines={2}>{name}</T>
        <T v="cap" muted num>
          {isCounted(item) && grams ? `${weightText(grams, unit)} · ${energy}` : energy}
        </T>
      </View>
      {(isCounted(item) || !!grams) && (
        <View style={styles.steps}>
          {step(false)}
          {isCounted(item) ? (
            <T num center aria-live="polite" style={styles.count}>
              {Math.round(item.count)}
            </T>
          ) : (
            <NumberPill
              label={`${name}, ${UNIT_NAME[unit]}`}
              value={typed?.index === index ? typed.text : weightNumber(grams ?? 0, unit)}
              suffix={unit}
              decimal={unit !== 'g'}
              onFocus={() => onFocus(index)}
              onChange={onType}
              onDone={onDone}
            />
          )}
          {step(true)}
        </View>
      )}
    </View>
  );
}

/**
 * The count's least width keeps the buttons from shifting when 9 turns into 10.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingVertical: 9,
    paddingLeft: 16,
    paddingRight: 12,
  },
  texts: { flex: 1, minWidth: 0 },
  steps: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  count: { minWidth: 34, fontWeight: '600' },
});

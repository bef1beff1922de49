/*
 * Shows the meal's calories, macros and amount as fields that can be typed into. The pills hold no
 * numbers themselves: value and handlers come from `edits.top`, so typing in one changes the meal
 * and the others follow with the next render. The amount is offered alone for a meal that is just
 * looked at, or below the tiles while foods are corrected.
 */
import { StyleSheet, View } from 'react-native';

import { Group, Row } from '@/ui';

import { Amount, AmountStepper, NumberPill } from '../../log/amount-stepper';
import { MacroTile } from './photo-working';
import type { TopNumber } from './read-meal';
import type { Edits } from './use-edits';

/**
 * Has a key for each `TopNumber`, as `TopPill` looks its label up without a fallback.
 */
const LABELS = {
  kcal: 'Calories',
  proteinG: 'Protein, grams',
  carbsG: 'Carbs, grams',
  fatG: 'Fat, grams',
  amount: 'Amount',
};

/**
 * The number's name decides how its pill looks: names that end in "G" get the suffix "g", and just
 * `kcal` refuses decimals, the same rule by which `edits.top` filters what is typed.
 */
type TopPillProps = { number: TopNumber; edits: Edits; big?: boolean };

/** A number of the whole meal: typed anew it rescales all of it. */
export const TopPill = ({ number, edits, big }: TopPillProps) => (
  <NumberPill
    label={LABELS[number]}
    suffix={number.endsWith('G') ? 'g' : undefined}
    decimal={number !== 'kcal'}
    big={big}
    {...edits.top(number)}
  />
);

/** How much of the meal was eaten. */
export const AmountControl = ({ edits, disabled }: { edits: Edits; disabled: boolean }) => (
  <Amount
    value={edits.amount}
    disabled={disabled}
    onStep={edits.stepAmount}
    field={<TopPill number="amount" edits={edits} />}
  />
);

/** The totals while the foods are corrected. */
export const FixTotals = ({ edits }: { edits: Edits }) => (
  <View style={styles.column}>
    <View style={styles.tiles}>
      <View style={styles.pair}>
        <MacroTile compact label="kcal" field={<TopPill number="kcal" edits={edits} />} />
        <MacroTile compact label="Protein" field={<TopPill number="proteinG" edits={edits} />} />
      </View>
      <View style={styles.pair}>
        <MacroTile compact label="Carbs" field={<TopPill number="carbsG" edits={edits} />} />
        <MacroTile compact label="Fat" field={<TopPill number="fatG" edits={edits} />} />
      </View>
    </View>
    <Group>
      <Row
        label="Amount"
        sub="Ate half? Make it ½"
        trail={
          <AmountStepper
            value={edits.amount}
            onStep={edits.stepAmount}
            field={<TopPill number="amount" edits={edits} />}
          />
        }
      />
    </Group>
  </View>
);

const styles = StyleSheet.create({
  column: { gap: 12 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  // "137 g" needs so much room; where there is less, the second pair stands below.
  pair: { flexDirection: 'row', gap: 8, flexGrow: 1, flexBasis: 168 },
});

/*
 * Edits a logged meal and saves what was changed. EditMeal keeps one MealEdit and replaces it on
 * each input: a new amount or serving count recomputes the number fields, while a typed number
 * leaves the factors of the foods alone. On saving, changeOf compares the edit with the meal, the
 * fuel store sends the result, and onDone tells the caller. MealAmount keeps the text being typed
 * apart from the factor, so unfinished input isn't rewritten under the user's fingers.
 */
import { dotted, type FuelMealLog, type FuelSlot, fmt, mealSlot, roundTo } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Btn, Field, Group, haptic, LinkBtn, Page, Row, Seg } from '@/ui';

import { useFuel } from '../fuel/fuel-store';
import { isAmount } from '../fuel/texts';
import { useWeightUnit, weightText } from '../fuel/weight-unit';
import { alertNotSaved } from '../log/alert-not-saved';
import { AmountStepper, NumberPill } from '../log/amount-stepper';
import { ServingStepper } from '../log/serving-stepper';
import { countText, MAX_AMOUNT, stepFrom } from '../log/servings';
import { SLOT_ITEMS } from '../log/slot-items';
import {
  changeOf,
  type MealEdit,
  type MealNumber,
  scaledItems,
  startEdit,
  withAmount,
  withNumber,
  withServings,
} from './meal-edit';

export type EditedMeal = {
  meal: FuelMealLog;
  /** How much of it there was and when, where that was changed already. */
  amount?: number;
  slot?: FuelSlot;
};

type EditMealProps = EditedMeal & {
  /** Tells whether the meal was saved. */
  onDone: (saved: boolean) => void;
};

/** Changes a logged meal: its name and slot, how much of it there was, or its numbers. */
export function EditMeal({ meal, amount = 1, slot: changed = mealSlot(meal), onDone }: EditMealProps) {
  const unit = useWeightUnit();
  const [name, setName] = useState(meal.name);
  const [slot, setSlot] = useState(changed);
  // The props only give the starting values, so a later change to them doesn't reset an edit under
  // way. An amount other than 1 is applied here already, which makes the fields open with scaled
  // numbers.
  const [edit, setEdit] = useState(() => startEdit(meal, amount));
  const [saving, setSaving] = useState(false);

  const save = async () => {
    if (saving) return;
    setSaving(true);
    try {
      // onDone has to wait for this call: it reports true only after the store has taken the
      // change.
      await useFuel.getState().updateMeal(meal.id, changeOf(meal, edit, name, slot));
      haptic.success();
      onDone(true);
    } catch (error) {
      // A failure doesn't call onDone. The edit stays as it was, and the finally block frees the
      // button for another try.
      haptic.warning();
      alertNotSaved(error);
    } finally {
      setSaving(false);
    }
  };
  // The text stays exactly as typed and is read as a number only later, so an unfinished "12,"
  // isn't replaced while the user goes on.
  const field = (number: MealNumber, label: string) => (
    <View style={styles.number}>
      <Field
        label={label}
        keyboardType="decimal-pad"
        selectTextOnFocus
        value={edit.numbers[number]}
        onChangeText={(text) => setEdit(withNumber(edit, number, text))}
      />
    </View>
  );
  // In the list of foods, each stepper shows the food's own factor times that of the whole meal:
  // 0.5 at an amount of 2 reads 1. The rows are keyed by index because scales goes by index and
  // two foods may share a name.
  return (
    <Page
      title="Edit meal"
      rideKeyboard
      footer={
        <View style={styles.footer}>
          <Btn
            label="Save"
            loading={saving}
            disabled={!name.trim() || !isAmount(edit.numbers.kcal)}
            onPress={save}
          />
          <LinkBtn label="Cancel" onPress={() => onDone(false)} />
        </View>
      }
    >
      <Seg<FuelSlot> items={SLOT_ITEMS} value={slot} onChange={setSlot} />
      <Field label="What you ate" value={name} onChangeText={setName} />
      <Group header="How much">
        <Row
          label="Amount"
          sub="The whole meal, vitamins too"
          trail={<MealAmount edit={edit} onChange={(amount) => setEdit(withAmount(meal, edit, amount))} />}
        />
        {scaledItems(meal, edit).map((item, index) => (
          <Row
            key={index}
            label={item.name}
            sub={dotted(item.grams ? weightText(item.grams, unit) : '', `${fmt(item.kcal)} kcal`)}
            trail={
              <View role="group" aria-label={item.name}>
                <ServingStepper
                  compact
                  count={(edit.scales[index] ?? 1) * edit.amount}
                  onChange={(count) => setEdit(withServings(meal, edit, index, count))}
                />
              </View>
            }
          />
        ))}
      </Group>
      <View style={styles.row}>
        {field('kcal', 'kcal')}
        {field('proteinG', 'Protein g')}
      </View>
      <View style={styles.row}>
        {field('carbsG', 'Carbs g')}
        {field('fatG', 'Fat g')}
      </View>
    </Page>
  );
}

type MealAmountProps = { edit: MealEdit; onChange: (amount: number) => void };

/** The factor of the whole meal, stepped or typed. */
function MealAmount({ edit: { amount }, onChange }: MealAmountProps) {
  // Holds the text while the field is being edited. Undefined means that the field shows the
  // factor itself.
  const [typed, setTyped] = useState<string>();
  const step = (up: boolean) => {
    const next = Math.min(MAX_AMOUNT, stepFrom(amount, up));
    // At the upper limit, or where stepFrom goes no lower, the factor wouldn't move the way that
    // was asked. Then there is neither a tick nor a recompute.
    if (up ? next <= amount : next >= amount) return;
    haptic.tick();
    onChange(next);
  };
  const type = (text: string) => {
    // A decimal comma becomes a point and the rest is dropped, so "1,5 x" turns into "1.5". A
    // minus sign goes too.
    const plain = text.replace(',', '.').replace(/[^\d.]/g, '');
    setTyped(plain);
    const value = Number(plain);
    // An empty field counts as 0 and "1.2.3" as NaN. Both leave the last good factor in place, so
    // clearing the field to type anew doesn't bring the meal to nothing.
    if (Number.isFinite(value) && value > 0) onChange(Math.min(MAX_AMOUNT, value));
  };
  // On focus the text from countText gives way to a plain decimal of at most two places, which can
  // be edited digit by digit.
  return (
    <AmountStepper
      value={amount}
      onStep={step}
      field={
        <NumberPill
          decimal
          label="Amount"
          value={typed ?? countText(amount)}
          onFocus={() => setTyped(String(roundTo(amount, 2)))}
          onChange={type}
          onDone={() => {
            // The factor was passed on while typing, so all that is left is to show it again. The
            // tick marks a text that differs from it, such as an empty field or a number above
            // MAX_AMOUNT.
            if (typed !== undefined && Number(typed) !== amount) haptic.tick();
            setTyped(undefined);
          }}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  footer: { gap: 10 },
  row: { flexDirection: 'row', gap: 12 },
  number: { flex: 1 },
});

/*
 * Lets the amount of one food be set by servings, by weight or by a ready serving, then logs it as
 * a new meal or changes a logged one. The weight in grams is the one value behind it all: the
 * macros, the count of servings, the ruler and the button's label are worked out from it on each
 * render. The unit affects only what is shown. The food comes from `peekFood`, so it has to be
 * handed over before the screen opens.
 */
import {
  type DayDate,
  type FuelFood,
  type FuelSlot,
  fmt,
  macrosFor,
  roundTo,
  roundToMultiple,
  shortDate,
} from '@brovik/shared';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/store';
import { Btn, Card, Chip, Chips, Empty, haptic, LinkBtn, Page, Ring, Ruler, Seg, T, useWhenHere } from '@/ui';

import { useFuel } from '../fuel/fuel-store';
import { type FoodToMeasure, peekFood } from '../fuel/hand-over';
import { toastLogged } from '../fuel/toast-logged';
import {
  fromUnit,
  servingLabel,
  setWeightUnit,
  toUnit,
  useWeightUnit,
  WEIGHT_UNITS,
  weightNumber,
} from '../fuel/weight-unit';
import { alertNotSaved } from './alert-not-saved';
import { itemOf, mealOfFood } from './food-to-log';
import { ServingStepper } from './serving-stepper';
import { logTo } from './slot-and-date';
import { SLOT_ITEMS } from './slot-items';

const UNIT_ITEMS = WEIGHT_UNITS.map((value) => ({ value, label: value }));

/** The ruler's ticks, and every how many of them one has its number. */
const RULER = {
  g: { step: 5, major: 5, format: String },
  oz: { step: 0.25, major: 4, format: String },
  lb: { step: 0.01, major: 10, format: (value: number) => value.toFixed(2).replace(/0$/, '') },
};
/**
 * Further servings of the food get no chip.
 */
const MOST_CHIPS = 4;

/** How far the ruler goes, in grams. */
const longestWeight = ({ servings }: FuelFood) =>
  Math.max(1000, Math.ceil((2 * Math.max(...servings.map(({ grams }) => grams))) / 100) * 100);

/** Sets the exact amount of one food, before it is logged or after. */
export function FoodAmountScreen() {
  // Read once, when the screen mounts, so a later hand-over doesn't swap the food under the user's
  // edits.
  const [handed] = useState(peekFood);
  if (handed) return <FoodAmount {...handed} />;
  return (
    <Page title="Food">
      <Empty
        icon="search"
        title="Pick a food first"
        action={<Btn kind="secondary" label="Search" onPress={() => router.replace('/fuel/search')} />}
      />
    </Page>
  );
}

function FoodAmount({ food, slot: given, date, chosen, edit, weightless, details }: FoodToMeasure) {
  const unit = useWeightUnit();
  // A food without servings is counted in portions of 100 g, so the division below has a weight to
  // go by.
  const first = chosen?.serving ?? food.servings[0] ?? { label: '100 g', grams: 100 };
  // A logged weight goes first, then the one chosen before, then one whole serving. It needn't be
  // a multiple of the serving.
  const [grams, setGrams] = useState(edit?.grams ?? chosen?.grams ?? first.grams);
  const [serving, setServing] = useState(first);
  const [slot, setSlot] = useState(given);
  const { busy, run } = useSaving();
  const whenHere = useWhenHere();
  // The ruler places itself only when it is new.
  const [rulers, setRulers] = useState(0);
  const { kcal, proteinG, carbsG, fatG } = macrosFor(food, grams);
  // May be a fraction: 177 g of a serving of 118 g are 1.5.
  const servings = grams / serving.grams;

  // For changes that come from outside the ruler. The new count changes the ruler's `key`, so it
  // mounts again at the new weight. The ruler's own `onChange` calls `setGrams` directly instead,
  // as a new mount would break off the drag.
  const weigh = (next: number) => {
    setGrams(roundTo(next, 1));
    setRulers((count) => count + 1);
  };
  const add = () =>
    run(async () => {
      const meal = { ...mealOfFood({ food, weightless }, grams), source: food.source };
      // The slot is the one shown now, which may differ from the one handed over.
      const logged = await useFuel.getState().log({ ...logTo({ slot, date }), ...meal });
      haptic.success();
      // Goes back to the day that was logged to: the meals of `date` when there is one, else the
      // main fuel screen.
      whenHere(() => router.dismissTo(date ? `/fuel/meals?date=${date}` : '/fuel'));
      toastLogged(logged);
    });
  const save = (id: string) =>
    run(async () => {
      // The key is taken out here and put back below only when it is a real one; spreading `false`
      // or `undefined` adds nothing.
      const { foodKey, ...item } = itemOf({ food, weightless }, grams);
      // A food that the meal didn't know got a key only for this screen.
      const known = foodKey && !foodKey.startsWith('meal:') && { foodKey };
      // The meal's items are replaced by this single one, and its totals are those of the same
      // weight, so the two agree.
      await useFuel
        .getState()
        .updateMeal(id, { slot, kcal, proteinG, carbsG, fatG, items: [{ ...item, ...known }] });
      haptic.success();
      whenHere(router.back);
    }, alertNotSaved);

  // The ruler gets the weight rounded to its ticks, while the figure above it and `aria-valuetext`
  // keep the exact one: 118 g rests on 120 but reads 118. Its scale starts at 0, yet dragging
  // there gives 1 g, so a food never ends up without weight that way. A weightless food has no
  // ruler, units or chips, only the count of servings.
  return (
    <Page
      title={food.name}
      footer={
        edit ? (
          <Btn label={`Save · ${fmt(kcal)} kcal`} loading={busy} onPress={() => save(edit.id)} />
        ) : (
          <Btn label={addLabel(kcal, date)} loading={busy} onPress={add} />
        )
      }
    >
      <Card level={2} style={styles.card}>
        <KcalRing kcal={kcal} />
        <View style={styles.macros}>
          <Macro name="Protein" grams={proteinG} />
          <Macro name="Carbs" grams={carbsG} />
          <Macro name="Fat" grams={fatG} />
        </View>
      </Card>
      <ServingStepper
        count={servings}
        label={weightless ? 'serving' : servingLabel(serving, unit)}
        onChange={(count) => weigh(count * serving.grams)}
      />
      {!weightless && (
        <>
          <View style={styles.weight}>
            <T num style={styles.figure}>
              {weightNumber(grams, unit)}
            </T>
            <T muted>{unit}</T>
          </View>
          <Seg
            items={UNIT_ITEMS}
            value={unit}
            onChange={(next) => {
              // The grams stay as they are; only their display changes.
              setWeightUnit(next);
              setRulers((count) => count + 1);
            }}
          />
          <Ruler
            key={`${unit} ${rulers}`}
            aria-label="Weight"
            aria-valuetext={`${weightNumber(grams, unit)} ${unit}`}
            {...RULER[unit]}
            value={roundToMultiple(toUnit(grams, unit), RULER[unit].step)}
            min={0}
            max={toUnit(longestWeight(food), unit)}
            onChange={(value) => setGrams(Math.max(1, roundTo(fromUnit(value, unit), 1)))}
          />
          <Chips center>
            {food.servings.slice(0, MOST_CHIPS).map((choice) => (
              <Chip
                key={choice.label}
                label={servingLabel(choice, unit)}
                on={choice.label === serving.label}
                onPress={() => {
                  // The serving becomes the new measure of the stepper and the weight is set to
                  // one of it, so the count goes back to 1.
                  setServing(choice);
                  weigh(choice.grams);
                }}
              />
            ))}
          </Chips>
        </>
      )}
      <Seg<FuelSlot> items={SLOT_ITEMS} value={slot} onChange={setSlot} />
      {details && <LinkBtn label="Edit name and macros" onPress={() => details(servings, slot)} />}
    </Page>
  );
}

/**
 * The day is named only when a date was handed over.
 */
const addLabel = (kcal: number, date?: DayDate) =>
  `Add ${fmt(kcal)} kcal${date ? ` to ${shortDate(date)}` : ''}`;

/** Runs one change at a time; a failure leaves everything as it was typed. */
function useSaving() {
  // Goes back to false only after a failure. After a success the button stays busy while the
  // screen is being left, which keeps a second press from logging the meal again.
  const [busy, setBusy] = useState(false);
  const run = async (change: () => Promise<void>, onFailure?: (error: unknown) => void) => {
    setBusy(true);
    try {
      await change();
    } catch (error) {
      haptic.warning();
      setBusy(false);
      // Comes after the busy state has ended, so the button is ready for another try.
      onFailure?.(error);
    }
  };
  return { busy, run };
}

/** The food against what is left of the day. */
function KcalRing({ kcal }: { kcal: number }) {
  // Undefined while no day is loaded; the ring then measures against 2000 kcal.
  const day = useStore((state) => state.nutritionDay);
  // With a target of 2200 and 1900 eaten, 300 are left, and a food of 150 kcal fills half of the
  // ring. The floor of 1 keeps the division from zero and from negative numbers once the target is
  // reached.
  const left = day ? Math.max(1, day.targets.kcalTarget - day.totals.kcal) : 2000;
  return (
    <Ring aria-label="Share of what is left today" size={96} stroke={9} value={kcal / left}>
      <T v="h2" num>
        {fmt(kcal)}
      </T>
      <T v="cap" muted>
        kcal
      </T>
    </Ring>
  );
}

/**
 * Rounded for display only; what is saved keeps its own precision.
 */
const Macro = ({ name, grams }: { name: string; grams: number }) => (
  <View style={styles.macro}>
    <T muted>{name}</T>
    <T num style={styles.bold}>{`${Math.round(grams)} g`}</T>
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  macros: { flex: 1, gap: 6 },
  macro: { flexDirection: 'row', justifyContent: 'space-between' },
  bold: { fontWeight: '600' },
  weight: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'center', gap: 6 },
  figure: { fontSize: 48, lineHeight: 56, fontWeight: '700', letterSpacing: -1 },
});

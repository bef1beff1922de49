/*
 * Turns what the user types and taps into changes of the meal, which lives in `useReading`. Only
 * unfinished input is kept here: a weight, a number at the top, and which food is in the editor.
 * The foods on show are derived from the meal and the typed weight at each render, and rows and
 * sums from those, so every number follows a keystroke before the weight is stored.
 */
import type { FuelFood, FuelPhotoItem } from '@brovik/shared';
import { useState } from 'react';

import { haptic } from '@/ui';

import { useWeightUnit } from '../../fuel/weight-unit';
import { type ItemChange, recompute, rounded } from '../../log/item-amounts';
import {
  afterEditing,
  amountFor,
  byHand,
  changeItem,
  lookedUp,
  numberText,
  shownItems,
  stepAmount,
  type TopNumber,
  type Totals,
  type TypedWeight,
  topText,
  topToType,
  totalsOf,
  weightToType,
  withItems,
  withoutItem,
  withWeight,
} from './read-meal';
import type { Reading } from './use-reading';

interface TypedTop {
  number: TopNumber;
  text: string;
  /** The meal as it was when the typing began. */
  from: { amount: number; sums: Totals };
}

export type Edits = ReturnType<typeof useEdits>;

/** Everything that corrects a meal by hand. What is being typed shows everywhere at once. */
export function useEdits({ meal, setMeal, reads }: Pick<Reading, 'meal' | 'setMeal' | 'reads'>) {
  const unit = useWeightUnit();
  // `first` is the text the field began with, to tell a real change from a mere look.
  const [weight, setWeight] = useState<TypedWeight & { first: string }>();
  const [top, setTop] = useState<TypedTop>();
  /** The food in the editor. */
  const [target, setTarget] = useState<{ index: number; fresh: boolean }>();
  const [editedRead, setEditedRead] = useState(reads);
  // Set while rendering rather than in an effect, so no old index is ever shown against the new
  // foods.
  if (reads !== editedRead) {
    // A new reading has other foods in the places of those that were being corrected.
    setEditedRead(reads);
    setWeight(undefined);
    setTop(undefined);
    setTarget(undefined);
  }

  // Who only looks into a field changes nothing: it shows a rounded weight.
  const typed = weight && weight.text !== weight.first ? weight : undefined;
  const items = meal ? shownItems(meal, typed, unit) : [];
  const rows = items.map(rounded);
  const sums = totalsOf(rows);
  const amount = meal?.amount ?? 1;

  const endWeight = () => {
    // `withWeight` divides by the amount, as the meal stores foods unscaled: 300 g typed at amount
    // 2 is kept as 150 g.
    if (meal && typed) setMeal(withWeight(meal, typed, unit));
    setWeight(undefined);
  };
  /** Changes the list as it is on show. */
  const changeList = (next: FuelPhotoItem[]) => {
    // `next` is already scaled and holds the typed weight, so `withItems` puts the amount back to
    // 1; otherwise it would count twice.
    if (meal) setMeal(withItems(meal, next));
    setWeight(undefined);
  };

  return {
    items,
    rows,
    sums,
    amount,

    weight: {
      typed: weight,
      onFocus(index: number) {
        haptic.light();
        const text = weightToType(items[index]?.grams ?? 0, unit);
        setWeight({ index, text, first: text });
      },
      onType: (text: string) => setWeight((now) => now && { ...now, text: numberText(text, unit !== 'g') }),
      onDone: endWeight,
    },
    endWeight,
    step: (index: number, change: ItemChange) =>
      changeList(items.map((item, at) => (at === index ? recompute(item, change) : item))),

    /** One of the numbers at the top, as its pill takes it. */
    top: (number: TopNumber) => ({
      value: top?.number === number ? top.text : topText(number, amount, sums),
      onFocus() {
        haptic.light();
        // Stores a weight still being typed; `sums` already includes it.
        endWeight();
        setTop({ number, text: topToType(number, amount, sums), from: { amount, sums } });
      },
      onChange(raw: string) {
        if (!meal || top?.number !== number) return;
        const text = numberText(raw, number !== 'kcal');
        setTop({ ...top, text });
        // Reckoned from the start of typing, not from the last keystroke. From amount 1 and 600
        // kcal, "3", "30", "300" give 0.005, 0.05 and 0.5 without building on each other. An empty
        // field gives nothing and leaves the meal alone.
        const next = amountFor(number, text, top.from);
        if (next !== undefined) setMeal({ ...meal, amount: next });
      },
      onDone: () => setTop(undefined),
    }),
    stepAmount(up: boolean) {
      // Calls the imported function, not this method.
      const next = stepAmount(amount, up);
      if (!meal || next === undefined) return;
      haptic.tick();
      setMeal({ ...meal, amount: next });
    },

    add: (food: FuelFood, grams: number) => changeList([...items, lookedUp(food, grams)]),
    addByHand(name: string) {
      changeList([...items, byHand(name)]);
      // `items` is still the list before the addition, so its length is the new food's index.
      setTarget({ index: items.length, fresh: true });
    },

    target: target &&
      meal?.items[target.index] && { ...target, item: meal.items[target.index] as FuelPhotoItem },
    open(index: number) {
      // The editor changes the stored foods, so the amount is first worked into them: 100 g at
      // amount 2 opens as 200 g.
      if (amount !== 1) changeList(items);
      setTarget({ index, fresh: false });
    },
    change: (change: ItemChange) => meal && target && setMeal(changeItem(meal, target.index, change)),
    remove() {
      if (meal && target) setMeal(withoutItem(meal, target.index));
      setTarget(undefined);
    },
    close() {
      // Drops a food left without name, weight and calories, such as one just added by hand.
      if (meal && target) setMeal(afterEditing(meal, target.index));
      setTarget(undefined);
    },
  };
}

/*
 * Splits the text of a step into words and amounts and makes each amount a link within the line. A
 * tap moves on to another unit through the shared unit cycle, and a long press opens the amount
 * screen for the food behind it.
 */
import { amountShown, type CookFood, type DayDate, type StepAmount, stepPieces } from '@brovik/shared';
import { router } from 'expo-router';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';

import { haptic, InlineLink, light, T } from '@/ui';

import { amountHref } from '../plan/hrefs';
import { amountStyles, useUnitCycle } from './amount-link';

interface StepTextProps {
  text: string;
  /** What its amounts may be of. */
  foods: readonly CookFood[];
  week: DayDate;
  /** Names the step where one of its amounts is changed. */
  where: string;
  isDone?: boolean;
}

/** A step whose amounts can be pressed for another unit, and held to change how much. */
export function StepText({ text, foods, week, where, isDone = false }: StepTextProps) {
  const { units, cycle } = useUnitCycle();
  // Kept between renders, since a switched unit changes how an amount is written but not where the
  // text is split.
  const pieces = useMemo(() => stepPieces(text, foods), [text, foods]);
  // Returns a handler only for an amount matched to a food. Otherwise there is no long press, and
  // the hint leaves it out as well. An amount without a unit takes that of the ingredient.
  const change = ({ food, amount, unit }: StepAmount) =>
    food &&
    (() => {
      haptic.medium();
      router.push(
        amountHref({
          week,
          meal: food.mealId,
          food: food.ingredient.name,
          amount,
          unit: unit || food.ingredient.unit,
          where,
        }),
      );
    });
  return (
    <T muted={isDone} style={isDone && styles.done}>
      {pieces.map(({ text: words, amount }, place) =>
        amount ? (
          <InlineLink
            key={place}
            hint={amount.food ? 'Switches the unit. Hold it to change how much.' : 'Switches the unit'}
            onPress={() => cycle(amount)}
            onLongPress={change(amount)}
            style={isDone ? amountStyles.done : amountStyles.link}
          >
            {amountShown(amount, units[amount.key])}
          </InlineLink>
        ) : (
          words
        ),
      )}
    </T>
  );
}

/**
 * Tells in plain sight what the links otherwise give only as a hint.
 */
export const StepsHint = () => (
  <T v="cap" muted center>
    Tap an amount to switch its unit. Hold it to change how much.
  </T>
);

const styles = StyleSheet.create({
  done: { textDecorationLine: 'line-through', textDecorationColor: light.text2 },
});

/*
 * Shows an ingredient's amount as a link whose press switches it to another unit. The choice is
 * kept in the cook store under the food's key, so it isn't local to one link: whatever reads the
 * same key shows the new unit. The link builds a `LinkedAmount` once per render and uses it both
 * for the text and for working out the next unit, which keeps the two in step.
 */
import {
  amountShown,
  cookFoodKey,
  cookLabel,
  cookUnit,
  cookWeight,
  type MealIngredient,
} from '@brovik/shared';
import { StyleSheet } from 'react-native';

import { haptic, InlineLink, light, showToast, T } from '@/ui';

import { useCook, useCookUnits } from '../plan/cook-store';
import { type LinkedAmount, unitSwitch } from './unit-switch';

/** The preferred units, and what shows an amount in its next one from now on. */
export function useUnitCycle() {
  // Subscribes to the preferences, so a switch renders the caller again with the new unit.
  const units = useCookUnits();
  const cycle = (amount: LinkedAmount) => {
    // Read before the store changes, because Undo needs the earlier choice.
    const current = units[amount.key];
    const { unit, said } = unitSwitch(amount, current);
    const { setUnit } = useCook.getState();
    setUnit(amount.key, unit);
    haptic.tick();
    showToast({
      text: said,
      actionLabel: 'Undo',
      // A food without an earlier choice has no entry; `null` is what `setUnit` takes to put it
      // back to that.
      onAction: () => setUnit(amount.key, current ?? null),
    });
  };
  return { units, cycle };
}

interface AmountLinkProps {
  amount: number;
  unit: string;
  ingredient: MealIngredient;
  /** Less prominent than the links in a step. */
  quiet?: boolean;
}

/** An amount of an ingredient; a press switches its unit. */
export function AmountLink({ amount, unit, ingredient, quiet }: AmountLinkProps) {
  const { units, cycle } = useUnitCycle();
  // The amount as the recipe has it, never as it is currently shown. Each switch therefore starts
  // from the original number, and rounding in a label can't add up over several presses.
  const linked: LinkedAmount = {
    text: cookLabel(amount, unit),
    amount,
    unit: cookUnit(unit),
    weight: cookWeight(ingredient),
    key: cookFoodKey(ingredient),
  };
  return (
    <InlineLink
      hint={`Switches the unit of ${ingredient.name}`}
      onPress={() => cycle(linked)}
      style={quiet ? amountStyles.quiet : amountStyles.link}
    >
      {amountShown(linked, units[linked.key])}
    </InlineLink>
  );
}

export const IngredientAmount = ({ ingredient }: { ingredient: MealIngredient }) => (
  <T v="cap" muted>
    <AmountLink quiet amount={ingredient.amount} unit={ingredient.unit} ingredient={ingredient} />
  </T>
);

/**
 * Underline and strike-through share one style property, so `done` has to name both; a second
 * style with only `line-through` would replace the underline.
 */
export const amountStyles = StyleSheet.create({
  link: {
    color: light.accent,
    fontWeight: '600',
    textDecorationLine: 'underline',
    textDecorationStyle: 'dotted',
    textDecorationColor: light.accent,
  },
  quiet: {
    color: light.text2,
    textDecorationLine: 'underline',
    textDecorationStyle: 'dotted',
    textDecorationColor: light.text3,
  },
  /** In a step that is done. */
  done: {
    color: light.text2,
    fontWeight: '600',
    textDecorationLine: 'underline line-through',
    textDecorationStyle: 'dotted',
    textDecorationColor: light.text2,
  },
});

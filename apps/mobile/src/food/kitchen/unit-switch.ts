import {
  amountShown,
  capitalized,
  cookUnit,
  foodPhotoQuery,
  nextUnit,
  type StepAmount,
} from '@brovik/shared';

/** An amount that can be shown in another unit, in a step or beside its food. */
export type LinkedAmount = Omit<StepAmount, 'start' | 'end'>;

/** The unit that the next press brings, null for the amount's own, and how to say so. */
export function unitSwitch(
  amount: LinkedAmount,
  current: string | undefined,
): { unit: string | null; said: string } {
  const next = nextUnit(amount, current);
  const unit = cookUnit(next) === amount.unit ? null : next;
  const { food, key } = amount;
  const name = food ? foodPhotoQuery(food.ingredient) || food.ingredient.name : key;
  const unitName = amountShown(amount, unit ?? '').replace(/^[^a-z]+/i, '');
  return {
    unit,
    said: `${capitalized(name) || 'This amount'} in ${unitName || 'its own unit'} from now on`,
  };
}

import type { FuelRecipe, FuelSlot } from '@brovik/shared';

import { failureText } from '@/api/req';
import { DOUBLE_PRESS_MS, haptic, showToast } from '@/ui';

import { useFuel } from '../fuel/fuel-store';
import { toastLogged } from '../fuel/toast-logged';
import { isToCome } from '../fuel/underway';

/** A double click eats one serving. */
const underWay = new Set<string>();

/** Whether a serving of a recipe is on its way into the day. */
export const useIsEating = (id: string) =>
  useFuel(({ underway }) => underway.some((meal) => meal.prepId === id && isToCome(meal)));

/** Logs a serving of what is ready. Answers whether that worked. */
export async function eatServing({ id, name }: FuelRecipe, slot: FuelSlot): Promise<boolean> {
  if (underWay.has(id)) return false;
  underWay.add(id);
  try {
    const meal = await useFuel.getState().log({ prepId: id, slot });
    haptic.success();
    toastLogged(meal);
    return true;
  } catch (error) {
    haptic.warning();
    showToast({ text: failureText(error, `Couldn't log ${name}.`) });
    return false;
  } finally {
    setTimeout(() => underWay.delete(id), DOUBLE_PRESS_MS);
  }
}

import type { FuelRecipe, FuelSlot } from '@brovik/shared';

import { failureText } from '@/api/req';
import { haptic, showToast } from '@/ui';

import { useFuel } from '../fuel/fuel-store';
import { toastLogged } from '../fuel/toast-logged';

/** A double click eats one serving. */
const underWay = new Set<string>();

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
    underWay.delete(id);
  }
}

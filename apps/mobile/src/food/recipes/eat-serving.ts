import type { FuelRecipe, FuelSlot } from '@brovik/shared';

import { haptic, showToast } from '@/ui';

import { useFuel } from '../fuel/fuel-store';
import { toastLogged } from '../fuel/toast-logged';

/** Logs a serving of what is ready. Answers whether that worked. */
export async function eatServing({ id, name }: FuelRecipe, slot: FuelSlot): Promise<boolean> {
  try {
    const meal = await useFuel.getState().log({ prepId: id, slot });
    haptic.success();
    toastLogged(meal);
    return true;
  } catch {
    haptic.warning();
    showToast({ text: `Couldn't log ${name}` });
    return false;
  }
}

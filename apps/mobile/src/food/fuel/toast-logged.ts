import {
  dotted,
  FUEL_SLOT_LABEL,
  type FuelMealLog,
  fmt,
  localDay,
  mealSlot,
  shortDate,
} from '@brovik/shared';

import { failureText, isUnanswered } from '@/api/req';
import { haptic, hideToast, showToast } from '@/ui';

import { keepTogether } from '../log/item-amounts';
import { useFuel } from './fuel-store';

/** "Lunch" for a meal of today, else "Mar 3 · Lunch". */
export function whereLogged(meal: FuelMealLog): string {
  const slot = FUEL_SLOT_LABEL[mealSlot(meal)];
  return meal.date && meal.date !== localDay() ? `${shortDate(meal.date)} · ${slot}` : slot;
}

/** Confirms a logged meal, says when friends see it, and offers to take it back. */
export function toastLogged(
  meal: FuelMealLog,
  text = `Added to ${whereLogged(meal)} · ${fmt(meal.kcal)} kcal`,
  afterUndo?: () => void,
) {
  const undo = async () => {
    try {
      await useFuel.getState().unlog(meal);
    } catch (error) {
      haptic.warning();
      const next = isUnanswered(error) ? 'Check your connection, then remove' : 'Remove';
      showToast({ text: `Couldn't undo. ${next} it from Meals.` });
      return;
    }
    afterUndo?.();
    showToast({ text: `Removed ${meal.name}` });
  };
  showToast({
    text: dotted(text, meal.postId && keepTogether('Friends see it')),
    ...(meal.id && { actionLabel: 'Undo', onAction: () => void undo() }),
  });
}

let lastFailure = 0;

/** Logs from a row, which has no room to say how it went: a toast does. Gives nothing when it failed. */
export async function logFromRow(
  send: () => Promise<FuelMealLog>,
  text?: (logged: FuelMealLog) => string,
  afterUndo?: () => void,
): Promise<FuelMealLog | undefined> {
  // The meal shows at once: that the try before failed must not stand beside it.
  hideToast(lastFailure);
  try {
    const logged = await send();
    haptic.success();
    toastLogged(logged, text?.(logged), afterUndo);
    return logged;
  } catch (error) {
    haptic.warning();
    lastFailure = showToast({ text: failureText(error, "Couldn't log it.") });
    return undefined;
  }
}

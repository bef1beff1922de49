import { type FuelCheckin, fmt } from '@brovik/shared';
import { useState } from 'react';

import { failureText, isRefusal } from '@/api/req';
import { haptic, showToast } from '@/ui';

import { useFuel } from '../fuel/fuel-store';

async function undoCheckin({ id, fromKcal }: FuelCheckin) {
  try {
    await useFuel.getState().answerCheckin(id, 'undo');
    showToast({ text: `Back to ${fmt(fromKcal)} kcal` });
  } catch (error) {
    haptic.warning();
    showToast({ text: failureText(error, "Couldn't undo.") });
  }
}

/** Sends the user's answer to a check-in and confirms what has become of it. `busy` is the answer under way. */
export function useCheckinAnswer() {
  const [busy, setBusy] = useState<'approve' | 'keep'>();
  const answer = async (checkin: FuelCheckin, choice: 'approve' | 'keep') => {
    setBusy(choice);
    try {
      // Its numbers may have changed since it was shown.
      const answered = await useFuel.getState().answerCheckin(checkin.id, choice);
      if (choice === 'approve') {
        haptic.success();
        showToast({
          text: `Target is now ${fmt(answered.toKcal)} kcal`,
          actionLabel: 'Undo',
          onAction: () => void undoCheckin(answered),
        });
      } else showToast({ text: `Keeping ${fmt(answered.fromKcal)} kcal` });
    } catch (error) {
      haptic.warning();
      showToast({ text: failureText(error, "That didn't save.") });
      // A newer one has taken its place.
      if (isRefusal(error))
        void useFuel
          .getState()
          .refreshCheckin()
          .catch(() => {});
    } finally {
      setBusy(undefined);
    }
  };
  return { busy, answer };
}

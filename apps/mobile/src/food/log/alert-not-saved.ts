import { apiErrorMessage } from '@/api/req';
import { showAlert, TRY_AGAIN } from '@/ui';

import { FuelEditUnavailable } from '../fuel/fuel-store';

/** Says why a logged meal stayed as it was. */
export function alertNotSaved(error: unknown) {
  if (error instanceof FuelEditUnavailable) {
    showAlert("Editing isn't available yet", 'Remove the meal and log it again for now.');
  } else {
    // Another device may have removed it.
    showAlert("Couldn't save", apiErrorMessage(error, TRY_AGAIN));
  }
}

import { showAlert, showFailure } from '@/ui';

import { FuelEditUnavailable } from '../fuel/fuel-store';

/** Says why a logged meal stayed as it was. */
export function alertNotSaved(error: unknown) {
  if (error instanceof FuelEditUnavailable) {
    showAlert("Editing isn't available yet", 'Remove the meal and log it again for now.');
  } else {
    // Another device may have removed it.
    showFailure("Couldn't save", error);
  }
}

import { apiErrorMessage } from '@/api/req';

import { showAlert } from './show-alert';

/** Says what didn't work, and why. */
export const showFailure = (title: string, error: unknown) => showAlert(title, apiErrorMessage(error));

/** Tells when a setting couldn't be saved. By then its store has put the old value back. */
export const tellIfNotSaved = (change: Promise<unknown>) =>
  void change.catch((error) => showFailure("Couldn't save that", error));

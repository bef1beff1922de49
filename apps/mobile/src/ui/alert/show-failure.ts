import { showAlert } from './show-alert';

export const TRY_AGAIN = 'Check your connection and try again.';

/** Says what didn't work, where most likely the connection is to blame. */
export const showFailure = (title: string) => showAlert(title, TRY_AGAIN);

/** Tells when a setting couldn't be saved. By then its store has put the old value back. */
export const tellIfNotSaved = (change: Promise<unknown>) =>
  void change.catch(() => showFailure("Couldn't save that"));

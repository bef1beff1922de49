import { retryHint } from '@/api/req';

import { showAlert } from './show-alert';

/** Says what didn't work, where the backend has no words of its own for it. */
export const showFailure = (title: string) => showAlert(title, retryHint());

/** Tells when a setting couldn't be saved. By then its store has put the old value back. */
export const tellIfNotSaved = (change: Promise<unknown>) =>
  void change.catch(() => showFailure("Couldn't save that"));

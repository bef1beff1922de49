import { showFailure } from '@/ui';

/** Tells when a setting couldn't be saved. By then its store has put the old value back. */
export const tellIfNotSaved = (change: Promise<unknown>) =>
  void change.catch(() => showFailure("Couldn't save that"));

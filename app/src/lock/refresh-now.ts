import type { Companion } from '../companion';

/** Catches up with the account at once: the lock, and the task that the tray shows. */
export async function refreshNow(app: Companion) {
  await app.enforcement.refresh();
  await app.tray.refreshTask();
}

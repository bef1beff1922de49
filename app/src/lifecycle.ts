import { within } from '@brovik/shared';
import type { Companion } from './companion';

const CHECK_IN_MS = 5 * 60_000;
const FIRST_CHECK_IN_MS = 5000;
const TASK_POLL_MS = 15_000;
const MEAL_WEEKS_MS = 5 * 60_000;
const OFFER_AFTER_MS = 1500;
/** A silent backend may hold the quit no longer than this. */
const LAST_BATCH_MS = 4000;

/** Keeps this computer on the account's list: an older system service polls without naming it. */
export function startCheckIn(app: Companion) {
  const checkIn = () => void app.requests.apiAuthed('GET', '/lock');
  setTimeout(() => {
    checkIn();
    setInterval(checkIn, CHECK_IN_MS);
  }, FIRST_CHECK_IN_MS);
}

/** What the tray shows of the account beside its lock. */
export function startTaskPoll(app: Companion) {
  void app.tray.refreshTask();
  setInterval(() => void app.tray.refreshTask(), TASK_POLL_MS);
  void app.mealWeeks.refresh();
  setInterval(() => void app.mealWeeks.refresh(), MEAL_WEEKS_MS);
}

export function offerServiceSoon(app: Companion) {
  setTimeout(() => void app.enforcement.offerDaemonSetup(), OFFER_AFTER_MS);
}

/** The quit waits for the last activity and until what this app blocks itself is taken back. */
export function quitInOrder(app: Companion) {
  async function finish() {
    await Promise.allSettled([within(LAST_BATCH_MS, app.tracker.stop()), app.enforcement.stop()]);
  }
  app.shell.onQuit(finish, () => {
    app.enforcement.setupMode();
    app.tracker.sync();
  });
}

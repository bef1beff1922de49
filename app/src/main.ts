import { setupActivity } from './activity/activity';
import { setupTracker } from './activity/tracker';
import { createCompanion } from './companion';
import { setupEnforcement } from './enforcement/enforcement';
import { offerServiceSoon, quitInOrder, startCheckIn, startTaskPoll } from './lifecycle';
import { setupLockIn } from './lock/lock-in';
import { setupMealWeeks } from './meals/meal-weeks';
import { setupPageActions } from './page-actions';
import type { Actions } from './pages/tarnwick';
import { setupPairing } from './pairing/pairing';
import { createShell } from './shell';
import { startTerminal } from './terminal';
import { setupRecorder } from './timelapse/recorder';
import { setupTimelapseList } from './timelapse/timelapse-list';
import { setupTray } from './tray/tray';
import { setupAutoUpdate } from './updates';
import { setupWindows } from './windows/windows';

async function main() {
  const shell = await createShell(__dirname);
  if (!(await shell.claimSingleInstance())) return shell.quit();

  const app = createCompanion(shell);
  shell.onActivate(() => void shell.ready().then(() => app.windows.openPrimary()));
  const actions: Actions = {
    ...setupPageActions(app),
    ...setupPairing(app),
    ...setupLockIn(app),
    ...setupTimelapseList(app),
    ...setupActivity(app),
    ...setupMealWeeks(app),
    ...setupWindows(app, () => actions),
    ...setupEnforcement(app),
  };
  setupTracker(app);
  quitInOrder(app);

  await shell.ready();
  setupRecorder(app);
  startCheckIn(app);
  setupTray(app, actions);
  app.enforcement.setupMode();
  setupAutoUpdate(app);
  if (shell.attended) app.windows.openPrimary();
  else startTerminal(app, actions);
  app.tracker.sync();
  startTaskPoll(app);
  offerServiceSoon(app);
}

// Who reads along may leave: the lock goes on.
for (const output of [process.stdout, process.stderr]) output.on('error', () => {});
process.on('unhandledRejection', (error) => console.error('[main]', error));
main().catch((error: Error) => {
  console.error('[main]', error);
  process.exit(1);
});

/*
 * Draws the tray item and wires its menu to the actions of the app. Every render reads the latest
 * lock result, task, recorder, meal and update states anew and rebuilds image, title, tooltip and
 * menu from them, so other parts only have to call render after a change. Two pieces of state live
 * here: the label of the action under way and whether the emergency question is open. Setup ends
 * by publishing render and the task's refresh as app.tray.
 */
import { join } from 'node:path';
import { unlockEffect } from '@brovik/shared';
import type { Companion } from '../companion';
import { timeOf } from '../lock/lock-result';
import { refreshNow } from '../lock/refresh-now';
import type { Actions } from '../pages/tarnwick';
import { trayMenu } from './menu';
import { setupTask } from './task';
import { statusText, trayTitle } from './texts';

/** The tray item: status, time left and task at a glance, and the menu. */
export function setupTray(app: Companion, actions: Actions) {
  const { shell, store } = app;
  const item = shell.createTray();
  // The task gets app before app.tray is set at the end of this function. That works because it
  // looks app.tray up only when refresh or markDone runs.
  const task = setupTask(app);
  // For work that nobody awaits: a rejection is logged here instead of becoming an unhandled one.
  const quietly = (work: Promise<unknown>) =>
    void work.catch((error: Error) => console.error('[tray]', error.message));

  let underWay: string | null = null;
  /** Shows in the menu that it is under way, and tells of a failure; what succeeds shows in the tray itself. */
  const attempt = async (label: string, work: unknown) => {
    // The action is already running at this point, since callers start it in the argument; the
    // label only covers the wait for its result.
    underWay = label;
    render();
    // Whatever is passed as work has to resolve to an object with ok, and with error as text fit
    // for a notification. A failure without error text is not announced.
    const { ok, error } = (await work) as { ok: boolean; error?: string };
    underWay = null;
    render();
    if (!ok && error) shell.notify({ title: 'Brovik', body: error });
  };

  let asking = false;
  /** There are few of them, and a menu is quickly clicked. */
  async function emergencyUnlock() {
    // While the question is open, further clicks do nothing. The flag falls as soon as the box
    // closes or fails, before the unlock itself is sent.
    if (asking) return;
    asking = true;
    const { last } = app.lock;
    const choice = await shell
      .messageBox({
        type: 'warning',
        message: 'Use an emergency unlock?',
        detail: `${unlockEffect(last.settings, timeOf(last))}, and you have one less. You can't undo this.`,
        buttons: ['Unlock', 'Stay locked in'],
        defaultId: 1,
        cancelId: 1,
      })
      .finally(() => {
        asking = false;
      });
    // 0 is the index of "Unlock". The default button and cancelling both give 1, so closing the
    // box changes nothing.
    if (choice === 0) await attempt('Unlocking…', actions.emergencyUnlock());
  }

  function image(locked: boolean) {
    const name = locked ? 'trayLockedTemplate.png' : 'trayTemplate.png';
    // macOS colours a template image itself to suit the menu bar. Elsewhere the same icon.png is
    // shown whether locked or not, so there the image doesn't tell the state.
    const template = process.platform === 'darwin';
    return { path: join(shell.files, 'assets', template ? name : 'icon.png'), template };
  }

  function render() {
    // Taken once, so that status, title and menu describe the same poll.
    const result = app.lock.last;
    const { line, locked } = statusText(result);
    const title = trayTitle(result, task.title());
    const menu = trayMenu(
      {
        result,
        config: store.load(),
        filming: app.recorder.status(),
        task: task.title(),
        underWay,
        meals: app.mealWeeks.choices,
        service: app.enforcement.service,
        update: app.updates.state,
      },
      {
        pause: (on) => attempt(on ? 'Pausing…' : 'Resuming…', actions.pauseLockIn(on)),
        start: () => attempt('Locking in…', actions.startLockIn()),
        end: () => attempt('Ending…', actions.endLockIn()),
        // Goes through quietly and not attempt, because markDone hides the task, renders and
        // notifies by itself.
        markTaskDone: () => quietly(task.markDone()),
        changeTask: () => void app.windows.openMainWindow('/squad/task'),
        emergencyUnlock: () => quietly(emergencyUnlock()),
        refresh() {
          app.enforcement.askAgain();
          quietly(refreshNow(app));
        },
        turnServiceOn: () => void actions.enableDaemon(),
        turnServiceOff: () => void actions.disableDaemon(),
        openPrimary: () => app.windows.openPrimary(),
        openGroceryList: (week) => void actions.openGroceryList(week),
        openFullApp: () => void actions.openFullApp(),
        openSettings: () => void actions.openSettings(),
        installUpdate: () => app.updates.install(),
        checkForUpdates: () => app.updates.check(),
        quit: () => shell.quit(),
      },
    );
    // The blank sets the title off from the glyph; an empty title stays empty, without the blank.
    item.update({ image: image(!!locked), title: title && ` ${title}`, tooltip: `Brovik: ${line}`, menu });
  }

  // Fixed values instead of a call to render, which needs the lock, recorder, updates and other
  // parts of app to be in place.
  item.update({ image: image(false), title: '', tooltip: 'Brovik', menu: [] });
  app.tray = { render, refreshTask: task.refresh };
}

/*
 * Builds the tray menu from a set of facts and the actions to call, keeping nothing between one
 * build and the next. `trayMenu` sets the order, and helpers supply the groups that depend on the
 * facts, giving an empty list where a group has nothing to show. An item without a `click` is
 * there to be read, or stands for something that can't be done just now.
 */
import { FREE } from '../enforcement/blocking';
import { canTurnOff, serviceText, turnOnText } from '../enforcement/service-text';
import { accountText, endsAnytime, isRefused, type LockPollResult, phoneHint } from '../lock/lock-result';
import type { GroceryWeeks, ServiceStatus } from '../pages/tarnwick';
import type { MenuItem } from '../shell/shell';
import type { DesktopConfig } from '../store';
import { ellipsize, statusText } from './texts';

/**
 * The first weeks in the given order are kept. If the picked week comes later, no item is checked.
 */
const MAX_WEEKS = 8;

/** All that the menu shows. */
export interface MenuFacts {
  /**
   * The state, the settings, the error and the blocking may each be missing, and the groups below
   * allow for that.
   */
  result: LockPollResult;
  /**
   * An empty token means that no account is linked.
   */
  config: Pick<DesktopConfig, 'token'>;
  /** What is being filmed, as a line. */
  filming: string | null;
  task: string | null;
  /** What was chosen for the lock and isn't answered yet. */
  underWay: string | null;
  meals: GroceryWeeks;
  service: ServiceStatus;
  /**
   * 'ready' offers the restart, 'can check' the search for an update, and 'none' leaves the item
   * out.
   */
  update: 'none' | 'can check' | 'ready';
}

/** All that the menu does. */
export interface MenuActions {
  /**
   * True pauses the lock-in, false resumes it.
   */
  pause(on: boolean): void;
  start(): void;
  end(): void;
  markTaskDone(): void;
  changeTask(): void;
  emergencyUnlock(): void;
  refresh(): void;
  turnServiceOn(): void;
  turnServiceOff(): void;
  openPrimary(): void;
  /**
   * Called without a week when the menu has fewer than two to choose from.
   */
  openGroceryList(week?: string): void;
  openFullApp(): void;
  openSettings(): void;
  installUpdate(): void;
  checkForUpdates(): void;
  quit(): void;
}

/**
 * One object stands at every break in the menu, so it must not be changed in place.
 */
const separator: MenuItem = { separator: true };

/**
 * A choice still under way replaces the whole group, so that no second one can be made meanwhile.
 * A lock that isn't manual, such as a routine's, gets no items here.
 */
function lockInItems({ result, config, underWay }: MenuFacts, act: MenuActions): MenuItem[] {
  if (underWay) return [{ label: underWay }];
  const { state, settings, error } = result;
  if (!state?.manualLock) {
    // An error rules out starting even when a state came with it, since that state may not be
    // current.
    const free = config.token && state && !state.shouldLock && !error;
    return free ? [{ label: 'Lock in', click: act.start }] : [];
  }
  return [
    settings?.manualLockPausedAt
      ? { label: 'Resume lock-in', click: () => act.pause(false) }
      : { label: 'Pause lock-in', click: () => act.pause(true) },
    endsAnytime(result) ? { label: 'End lock-in', click: act.end } : { label: phoneHint(result) },
  ];
}

function taskItems({ task }: MenuFacts, act: MenuActions): MenuItem[] {
  if (!task) return [];
  return [
    { label: `Working on: ${ellipsize(task, 60)}` },
    { label: 'Mark done', click: act.markTaskDone },
    { label: 'Change task…', click: act.changeTask },
  ];
}

/**
 * Both an unlinked and a refused computer are led to Settings, the first by the text, the second
 * by an item to click.
 */
function accountItems({ result, config }: MenuFacts, act: MenuActions): MenuItem[] {
  const linked = config.token ? accountText(result) : 'Not linked. Open Settings for a code';
  return [
    { label: linked },
    ...(isRefused(result) ? [{ label: 'Re-link this computer…', click: act.openSettings }] : []),
  ];
}

/**
 * The number left is shown even when the unlock can't be used: with 3 left and nothing locked, the
 * item reads '3 left' but has no click.
 */
function unlockItem({ result: { state }, underWay }: MenuFacts, act: MenuActions): MenuItem {
  if (!state) return { label: 'Emergency unlock' };
  const left = state.emergencyUnlocksRemaining;
  const possible = !underWay && state.shouldLock && left > 0 && !state.activeUnlockUntil && !state.strict;
  return { label: `Emergency unlock · ${left} left`, click: possible ? act.emergencyUnlock : undefined };
}

/**
 * Where the result has no blocking, `FREE` stands in, and the service can then be turned off. A
 * service that needs an update may have both items, one to update it and one to turn it off.
 */
function serviceItems({ service, result: { blocking = FREE } }: MenuFacts, act: MenuActions): MenuItem[] {
  const items: MenuItem[] = [{ label: `System-level blocking ${serviceText(service).state}` }];
  const turnOn = turnOnText(service);
  if (turnOn) items.push({ label: `${turnOn} system-level blocking…`, click: act.turnServiceOn });
  if (!canTurnOff(service)) return items;
  // Turning off a managed service would lift the blocking in the middle of a session, so a plain
  // line takes the item's place. A service that isn't managed can be turned off even then.
  if (service.managed && blocking.now !== 'free') items.push({ label: 'Locked during a Brovik session' });
  else items.push({ label: 'Turn off system-level blocking…', click: act.turnServiceOff });
  return items;
}

function groceryItems({ config, meals }: MenuFacts, act: MenuActions): MenuItem[] {
  if (!config.token) return [];
  const label = 'Grocery list';
  if (meals.weeks.length < 2) return [{ label, click: () => act.openGroceryList() }];
  // The inner `label` is the week's own and hides the outer 'Grocery list', which names the
  // submenu.
  const submenu = meals.weeks.slice(0, MAX_WEEKS).map(({ week, label }) => ({
    label,
    checked: week === meals.pick,
    click: () => act.openGroceryList(week),
  }));
  return [{ label, submenu }];
}

function updateItems({ update }: MenuFacts, act: MenuActions): MenuItem[] {
  if (update === 'ready') return [{ label: 'Restart to update Brovik', click: act.installUpdate }];
  return update === 'can check' ? [{ label: 'Check for updates…', click: act.checkForUpdates }] : [];
}

/**
 * Each stretch between separators has at least one item that is always there, so empty groups
 * never leave two separators side by side. Keep it so when moving items.
 */
export function trayMenu(facts: MenuFacts, act: MenuActions): MenuItem[] {
  return [
    { label: statusText(facts.result).line },
    ...(facts.filming ? [{ label: facts.filming }] : []),
    ...lockInItems(facts, act),
    ...taskItems(facts, act),
    ...accountItems(facts, act),
    separator,
    unlockItem(facts, act),
    { label: 'Refresh now', click: act.refresh },
    separator,
    ...serviceItems(facts, act),
    separator,
    { label: 'Blocklists are set in the full app' },
    { label: 'Open Brovik', click: act.openPrimary },
    ...groceryItems(facts, act),
    { label: 'Open full app…', click: act.openFullApp },
    { label: 'Settings…', click: act.openSettings },
    ...updateItems(facts, act),
    separator,
    { label: 'Quit Brovik', click: act.quit },
  ];
}

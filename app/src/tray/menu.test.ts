/*
 * Checks the tray menu as lines of text. `base` describes an unlinked computer, and most tests lay
 * their own facts over it before `read` turns the menu into strings. Two tests compare a whole
 * menu, order included; the table of cases names just the items that must or must not be there. No
 * action is run: what counts is whether an item has a click at all.
 */
import type { LockSettings, LockState } from '@brovik/shared';
import { expect, it } from 'vitest';
import type { Blocking } from '../enforcement/blocking';
import type { MenuItem } from '../shell/shell';
import { type MenuActions, type MenuFacts, trayMenu } from './menu';

/** Each action answers its own name. */
const act = new Proxy({} as MenuActions, { get: (_, name) => () => name });

/** The menu as text: disabled items in brackets, submenus with their checked items starred. */
const read = (items: MenuItem[]): string[] =>
  items.map((item) => {
    // First, because a separator has no label to read.
    if (item.separator) return '-';
    const { label, click, submenu, checked } = item;
    // Comes before the look at `click`: the parent of a submenu has none of its own and would
    // otherwise read as disabled.
    if (submenu) return `${label}: ${read(submenu).join(', ')}`;
    return click ? `${checked ? '*' : ''}${label}` : `(${label})`;
  });

/**
 * With an empty token and no state in the result, the menu has neither a lock to offer nor a
 * number of emergency unlocks to show.
 */
const base: MenuFacts = {
  result: { error: 'Not linked yet.' },
  config: { token: '' },
  filming: null,
  task: null,
  underWay: null,
  meals: { weeks: [] },
  service: { supported: false, installed: false, managed: false },
  update: 'none',
};
/**
 * A service that is installed and managed. Together with a blocking that isn't 'free', it takes
 * away the item for turning it off; cases spread over it to change one trait at a time.
 */
const ON = { supported: true, installed: true, managed: true };
const BLOCKING: Blocking = { now: 'blocking', sites: ['a.test'], apps: [] };
const linked = { token: 'a.b.c', userId: 'kim' };
/**
 * By default a linked account's state with nothing locked and three emergency unlocks left.
 * `change` is spread last, so a case names just what differs.
 */
const state = (change: Partial<LockState> = {}) => ({
  enabled: true,
  shouldLock: false,
  manualLock: false,
  reason: 'Locked in',
  emergencyUnlocksRemaining: 3,
  ...change,
});
/**
 * The cast lets a case give only the settings it is about; the others are undefined when the menu
 * reads them.
 */
const settings = (change: Partial<LockSettings>) => change as LockSettings;
/**
 * Good for one-digit days only, as the 0 is written into the date: `week(2)` gives '2026-11-02',
 * the week picked in the test of the full menu.
 */
const week = (day: number) => ({
  week: `2026-11-0${day}`,
  label: `Week ${day}`,
  dishes: '',
  items: 0,
  left: 0,
  totalUsd: 0,
  store: '',
  createdAt: '',
});

// '(Emergency unlock)' stands without a number because there is no state to take it from.
it('of an unlinked computer offers the code, but no lock and no groceries', () => {
  expect(read(trayMenu(base, act))).toEqual([
    '(Not linked yet.)',
    '(Not linked. Open Settings for a code)',
    '-',
    '(Emergency unlock)',
    'Refresh now',
    '-',
    '(System-level blocking off)',
    '-',
    '(Blocklists are set in the full app)',
    'Open Brovik',
    'Open full app…',
    'Settings…',
    '-',
    'Quit Brovik',
  ]);
});

it('of a locked computer has every item at its place', () => {
  // Fills every group at once. Nine weeks are given to show that the submenu stops at eight, and
  // the pick is the second, so that the star can't be there merely for being first.
  const facts: MenuFacts = {
    result: {
      state: state({ shouldLock: true, manualLock: true }),
      settings: settings({ manualLockAnytime: true }),
      blocking: BLOCKING,
    },
    config: linked,
    filming: 'Filming a timelapse: screen',
    task: 'Essay',
    underWay: null,
    meals: { weeks: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(week), pick: '2026-11-02' },
    service: ON,
    update: 'ready',
  };
  expect(read(trayMenu(facts, act))).toEqual([
    '(Locked in)',
    '(Filming a timelapse: screen)',
    'Pause lock-in',
    'End lock-in',
    '(Working on: Essay)',
    'Mark done',
    'Change task…',
    '(Synced with your account)',
    '-',
    'Emergency unlock · 3 left',
    'Refresh now',
    '-',
    '(System-level blocking on)',
    '(Locked during a Brovik session)',
    '-',
    '(Blocklists are set in the full app)',
    'Open Brovik',
    'Grocery list: Week 1, *Week 2, Week 3, Week 4, Week 5, Week 6, Week 7, Week 8',
    'Open full app…',
    'Settings…',
    'Restart to update Brovik',
    '-',
    'Quit Brovik',
  ]);
});

/**
 * Both flags are set, as the menu offers pausing and ending by `manualLock` while the emergency
 * unlock goes by `shouldLock`.
 */
const manual = state({ shouldLock: true, manualLock: true });
/**
 * `has` and `lacks` hold whole lines as `read` writes them, so brackets matter: lacking 'End
 * lock-in' says nothing against '(End it on your phone)'. Cases without a `config` keep the empty
 * token of `base`, and a manual lock shows its items all the same. The service of a former user is
 * tried with blocking on, because only a managed service is held during a session.
 */
const cases: [name: string, facts: Partial<MenuFacts>, has: string[], lacks: string[]][] = [
  ['free', { config: linked, result: { state: state() } }, ['Lock in', 'Grocery list'], ['Pause lock-in']],
  [
    'locked by a routine',
    { config: linked, result: { state: state({ shouldLock: true }) } },
    [],
    ['Lock in'],
  ],
  [
    'a paused lock-in that the Block ends',
    { result: { state: manual, settings: settings({ manualLockPausedAt: '2026-12-31T12:00:00Z' }) } },
    ['Resume lock-in', '(End it on your phone with your Block)'],
    ['End lock-in'],
  ],
  [
    'a lock-in that a routine started',
    {
      result: { state: { ...manual, routineId: 'r1' }, settings: settings({ manualLockAnytime: true }) },
    },
    ['(End it on your phone)'],
    ['End lock-in'],
  ],
  [
    'a lock-in that is being ended',
    {
      result: { state: manual, settings: settings({ manualLockAnytime: true }) },
      underWay: 'Ending…',
    },
    ['(Ending…)', '(Emergency unlock · 3 left)'],
    ['Pause lock-in', 'End lock-in'],
  ],
  ['nothing locked', { result: { state: state() } }, ['(Emergency unlock · 3 left)'], []],
  [
    'no emergency unlock left',
    { result: { state: state({ shouldLock: true, emergencyUnlocksRemaining: 0 }) } },
    ['(Emergency unlock · 0 left)'],
    [],
  ],
  [
    'a strict mode',
    { result: { state: state({ shouldLock: true, strict: true }) } },
    ['(Emergency unlock · 3 left)'],
    [],
  ],
  [
    'an emergency unlock running',
    { result: { state: state({ shouldLock: true, activeUnlockUntil: '2026-12-31T12:00:00Z' }) } },
    ['(Emergency unlock · 3 left)'],
    [],
  ],
  [
    'a refused session',
    { config: { token: 'a.b.c' }, result: { unauthorized: true } },
    ['(No longer synced with your account)', 'Re-link this computer…'],
    ['Lock in'],
  ],
  [
    'the service off',
    { service: { ...ON, installed: false, managed: false }, update: 'can check' },
    ['Turn on system-level blocking…', 'Check for updates…'],
    ['Turn off system-level blocking…'],
  ],
  [
    'a lock that the last poll could not read',
    { result: { error: 'Offline', blocking: BLOCKING }, service: ON },
    ['(Locked during a Brovik session)'],
    ['Turn off system-level blocking…'],
  ],
  ['the service on', { service: ON }, ['Turn off system-level blocking…'], ['Update system-level blocking…']],
  [
    'a service older than the app',
    { service: { ...ON, needsUpdate: true } },
    ['Update system-level blocking…', 'Turn off system-level blocking…'],
    [],
  ],
  [
    'a service that has stopped',
    { service: { ...ON, managed: false, trouble: 'stopped' } },
    ['(System-level blocking stopped)', 'Turn on system-level blocking…'],
    ['Turn off system-level blocking…'],
  ],
  [
    'the service of a user who is gone',
    { service: { ...ON, managed: false, trouble: 'of a former user' }, result: { blocking: BLOCKING } },
    ['(System-level blocking on for a user who is gone)', 'Turn off system-level blocking…'],
    ['Turn on system-level blocking…'],
  ],
  [
    'the service of another user',
    { service: { ...ON, managed: false, trouble: 'of another user' } },
    ['(System-level blocking on for another user)'],
    ['Turn on system-level blocking…', 'Turn off system-level blocking…'],
  ],
];

// The first entry of each case fills the `%s` in the test's name.
it.each(cases)('with %s', (_name, facts, has, lacks) => {
  // The spread is shallow: a case that gives a `result` replaces the one in `base` whole, so 'Not
  // linked yet.' is gone and can't hide 'Lock in'.
  const items = read(trayMenu({ ...base, ...facts }, act));
  // Passes whatever the order and whatever else is in the menu; order is checked by the two full
  // menus above.
  expect(items).toEqual(expect.arrayContaining(has));
  for (const item of lacks) expect(items).not.toContain(item);
});

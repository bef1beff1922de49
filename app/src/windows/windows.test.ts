/*
 * Checks which windows are opened, reused, loaded and closed, by means of a fake shell that writes
 * each step to a log. The tests compare the whole log, so the order of the steps counts as much as
 * the steps. Every test gets a new app and an empty log, while the temporary folder is shared. The
 * full app's window goes through the real web server, which therefore really starts in these
 * tests.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import type { Companion } from '../companion';
import type { Actions } from '../pages/tarnwick';
import { setupWindows } from './windows';

/**
 * The web server keeps its list of ports in this folder.
 */
const userData = mkdtempSync(join(tmpdir(), 'windows-'));
afterAll(() => rmSync(userData, { recursive: true, force: true }));

let app: Companion;
let actions: ReturnType<typeof setupWindows>;
/** What the windows did, in order. */
let log: string[];
/**
 * Closes the window that was created last, since each new one overwrites it.
 */
let close: () => void;

beforeEach(() => {
  log = [];
  // Logged addresses lose everything up to the port or the last folder, because the port differs
  // between runs.
  const createWindow = ({ title }: { title: string }) => {
    log.push(`make ${title}`);
    return {
      load: async (url: string) => void log.push(url.replace(/^.*:\d+|^file:.*\//, '')),
      show: () => log.push('show'),
      push: (name: string) => log.push(`${name} to ${title}`),
      onClosed(listener: () => void) {
        close = listener;
      },
    };
  };
  // The week that the grocery list falls back to when none is asked for or the one given is no
  // date.
  const saved = { weeks: [], pick: '2026-11-02' };
  app = {
    shell: {
      userData,
      files: '/app',
      openFiles: '/app',
      createWindow,
      clearPages: async () => void log.push('clear'),
    },
    store: { load: () => ({ token: '' }) },
    mealWeeks: { choices: saved, refresh: async () => saved, pick: vi.fn() },
  } as unknown as Companion;
  actions = setupWindows(app, () => ({}) as Actions);
});

it('opens each window once, and anew after it was closed', () => {
  // The token is empty, so the primary window is the settings window. The next call finds it open
  // and only shows it; after close it is made anew.
  app.windows.openPrimary();
  app.windows.openSettings();
  close();
  app.windows.openSettings();
  expect(log).toEqual([
    'make Brovik Settings',
    'settings.html',
    'show',
    'make Brovik Settings',
    'settings.html',
  ]);
});

it('speaks to every page that has the bridge, and to the full app not at all', async () => {
  app.windows.openSettings();
  app.windows.openDashboard();
  await app.windows.openMainWindow();
  log = [];
  app.windows.push('onTimelapsesChanged');
  // The dashboard and the full app share the title "Brovik", so a single line for that name shows
  // that only one of them was spoken to.
  expect(log).toEqual(['onTimelapsesChanged to Brovik Settings', 'onTimelapsesChanged to Brovik']);
});

it('opens the full app only at the pages meant for it', async () => {
  await app.windows.openMainWindow('/lock');
  await app.windows.openMainWindow('/fuel/plan-grocery?week=2026-11-09');
  await app.windows.openMainWindow('//evil.example');
  // "/lock" is not among the known routes and opens the home page. The grocery route is loaded in
  // the same window, which is then shown. The last address matches nothing, so the open window is
  // shown without loading anything.
  expect(log).toEqual(['make Brovik', '/', '/fuel/plan-grocery?week=2026-11-09', 'show', 'show']);
});

it("closes the last account's page before it clears what that kept", async () => {
  await app.windows.openMainWindow();
  log = [];
  await app.windows.signOutFullApp();
  // The blank page has to come first, as an open page could take up its storage again during the
  // clearing. The home page is loaded only after that.
  expect(log).toEqual(['about:blank', 'clear', '/']);
});

it.each([
  ['2026-11-09', '2026-11-09'],
  ['next', '2026-11-02'],
  [undefined, '2026-11-02'],
])('opens the grocery list asked for as %s at %s', async (week, opened) => {
  await actions.openGroceryList(week);
  expect(log).toEqual(['make Brovik', `/fuel/plan-grocery?week=${opened}`]);
  expect(app.mealWeeks.pick).toHaveBeenCalledWith(opened);
});

it('opens the grocery list also while the backend is silent', async () => {
  vi.useFakeTimers();
  // This promise never settles, so only the time limit of 1500 ms can let the list open, with the
  // week from the saved choices.
  app.mealWeeks.refresh = () => new Promise(() => {});
  const opened = actions.openGroceryList();
  await vi.advanceTimersByTimeAsync(1500);
  // Real timers return before the rest is awaited, since opening the window waits for a real
  // server to listen.
  vi.useRealTimers();
  await opened;
  expect(log).toEqual(['make Brovik', '/fuel/plan-grocery?week=2026-11-02']);
});

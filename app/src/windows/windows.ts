import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { within } from '@brovik/shared';
import type { Companion } from '../companion';
import { type Actions, PUSHES } from '../pages/tarnwick';
import { settings } from '../settings';
import type { ShellWindow, WindowOptions } from '../shell/shell';
import { createWebServer } from './web-server';

const WEEK = /^\d{4}-\d{2}-\d{2}$/;
/** The pages at which the companion may open the full app; any other route opens its home. */
const WEB_ROUTE = /^(\/|\/squad\/task|\/fuel\/plan-grocery(\?week=\d{4}-\d{2}-\d{2})?)$/;

/** Whoever clicks on the grocery list does not wait longer for the backend. */
const WEEKS_MS = 1500;

/** The settings window, the dashboard and the full app's window: each at most once. */
export function setupWindows(app: Companion, actions: () => Actions) {
  const { shell, store } = app;
  const open = new Map<string, ShellWindow>();
  /** Those of the companion's own pages, which have the bridge. */
  const listening = new Set<ShellWindow>();
  const webServer = createWebServer(
    settings.webBuild(shell.openFiles),
    join(shell.userData, 'web-ports.json'),
  );

  function create(name: string, options: Omit<WindowOptions, 'title'> & { title?: string }) {
    const window = shell.createWindow({ title: 'Brovik', ...options });
    open.set(name, window);
    if (options.bridge) listening.add(window);
    window.onClosed(() => {
      listening.delete(window);
      if (open.get(name) === window) open.delete(name);
    });
    return window;
  }

  /** A page of the companion's own, with the bridge. */
  function openPage(name: 'settings' | 'dashboard', size: { width: number; height: number; title?: string }) {
    const shown = open.get(name);
    if (shown) return shown.show();
    const home = pathToFileURL(join(shell.files, `${name}.html`)).href;
    const bridge = { name: 'tarnwick', methods: actions(), pushes: [...PUSHES] };
    create(name, { ...size, resizable: false, home, bridge })
      .load(home)
      .catch((error: Error) => console.error(`[${name}]`, error.message));
  }

  const openSettings = () => openPage('settings', { width: 460, height: 680, title: 'Brovik Settings' });
  const openDashboard = () => openPage('dashboard', { width: 400, height: 620 });

  /** Where the full app is served, once its server runs. */
  const startHome = () =>
    webServer.start().then(
      (port) => `http://127.0.0.1:${port}`,
      () => null,
    );

  async function openMainWindow(route?: string) {
    const known = route !== undefined && WEB_ROUTE.test(route) ? route : null;
    const home = await startHome();
    if (!home) {
      shell.notify({ title: 'Brovik', body: "Couldn't open the app window." });
      return;
    }
    const shown = open.get('full-app');
    const window =
      shown ??
      create('full-app', {
        width: 440,
        height: 860,
        resizable: true,
        home,
        global: {
          name: '__brovik',
          read() {
            const { token, apiUrl } = store.load();
            return { token: token || '', apiUrl: apiUrl || '' };
          },
          fallback: { token: '', apiUrl: '' },
        },
        trace: shell.packaged ? undefined : trace,
        devTools: !shell.packaged && settings.debugWindow,
      });
    if (known || !shown) window.load(home + (known ?? '/')).catch(() => {});
    if (shown) window.show();
  }

  /** At its home: the screen that is open belongs to the last account, or asks to sign in. */
  async function reloadFullApp() {
    const window = open.get('full-app');
    const home = window && (await startHome());
    if (home && !window.closed) window.load(`${home}/`).catch(() => {});
  }

  async function openGroceryList(week?: string) {
    let chosen = typeof week === 'string' && WEEK.test(week) ? week : undefined;
    if (!chosen) {
      const saved = (await within(WEEKS_MS, app.mealWeeks.refresh())) ?? app.mealWeeks.choices;
      chosen = 'pick' in saved ? saved.pick : undefined;
    }
    if (chosen) app.mealWeeks.pick(chosen);
    await openMainWindow(`/fuel/plan-grocery${chosen ? `?week=${chosen}` : ''}`);
  }

  app.windows = {
    get dashboard() {
      return open.get('dashboard');
    },
    openPrimary: () => (store.load().token ? openDashboard() : openSettings()),
    openSettings,
    openDashboard,
    openMainWindow,
    push(name, ...args) {
      for (const window of listening) window.push(name, ...args);
    },
    reloadFullApp,
    async signOutFullApp(forGood = false) {
      // An open page takes its database up again while that is cleared, and the next page can wait for it forever.
      const blank = open.get('full-app')?.load('about:blank');
      await blank?.catch(() => {});
      await shell.clearPages(forGood);
      await reloadFullApp();
    },
  };
  return {
    openSettings,
    openFullApp: () => openMainWindow('/'),
    openGroceryList,
  } satisfies Partial<Actions>;
}

const TAGS = { console: '[web]', 'did-fail-load': '[web did-fail-load]', 'render-gone': '[web render-gone]' };
const trace: WindowOptions['trace'] = (event, detail) => console.log(TAGS[event], detail);

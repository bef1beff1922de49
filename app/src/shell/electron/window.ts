/*
 * Opens the companion's windows and its hidden pages, and answers what the pages in those windows
 * ask. Each ElectronWindow enters itself in a map under the id of its web contents; the IPC
 * handlers look a message's sender up there and serve only a main frame that is at the window's
 * home. Navigation away from home is stopped and offered to the system browser instead. Hidden
 * pages stay outside that map, so they get no bridge, and are driven by running script in them.
 */
import { join } from 'node:path';
import {
  app,
  BrowserWindow,
  type IpcMainEvent,
  type IpcMainInvokeEvent,
  ipcMain,
  shell as system,
} from 'electron';
import { isAtHome, isWebAddress } from '../address';
import { answer, outlineOfBridge } from '../bridge';
import type { HiddenPage, HiddenPageOptions, ShellWindow, WindowOptions } from '../shell';
import { CALL, type PageSpec, PUSH, SPEC } from './channels';

/**
 * Open windows by the id of their web contents; an entry lives from the constructor to the
 * window's 'closed' event.
 */
const windows = new Map<number, ElectronWindow>();

/** The window that a message comes from, when its main frame sent it at its home address. */
function senderOf({ sender, senderFrame }: IpcMainEvent | IpcMainInvokeEvent) {
  const window = windows.get(sender.id);
  // The main frame's parent is null. A frame that is already gone has no senderFrame, which gives
  // undefined here and so fails too.
  const isMainFrame = senderFrame?.parent === null;
  return isMainFrame && window && isAtHome(senderFrame.url, window.home) ? window : undefined;
}

/**
 * Registers the handlers for all windows at once. Call it a single time, since ipcMain.handle
 * throws on a second handler for the same channel.
 */
export function answerPages() {
  ipcMain.on(SPEC, (event) => {
    // The page asks synchronously and stands still until returnValue is set, so a sender that is
    // refused gets null rather than silence.
    event.returnValue = senderOf(event)?.spec() ?? null;
  });
  ipcMain.handle(CALL, (event, method: string, args: unknown[]) => {
    const window = senderOf(event);
    // The throw reaches the page as a rejection of the promise it got from its call.
    if (!window) throw new Error('This page has no bridge.');
    return window.call(method, args);
  });
}

/** On macOS a click in the tray's menu leaves another app in front, and the new window behind it. */
const comeForward = () => process.platform === 'darwin' && app.focus({ steal: true });

export class ElectronWindow implements ShellWindow {
  readonly native: BrowserWindow;
  readonly home: string;
  #options: WindowOptions;

  constructor(files: string, options: WindowOptions) {
    const { title, width, height, resizable, home, trace, devTools } = options;
    this.home = home;
    this.#options = options;
    this.native = new BrowserWindow({
      title,
      width,
      height,
      resizable,
      maximizable: resizable,
      fullscreenable: resizable,
      autoHideMenuBar: true,
      webPreferences: {
        preload: join(files, 'preload.js'),
        contextIsolation: true,
        sandbox: true,
        nodeIntegration: false,
        // The menu would open them: one line in a page's console lifts a lock, or gives the session away.
        devTools: !app.isPackaged,
      },
    });
    const { webContents } = this.native;
    // Read while the window lives: by the time 'closed' fires, its web contents can no longer be
    // asked.
    const { id } = webContents;
    windows.set(id, this);
    this.native.once('closed', () => windows.delete(id));
    // The window keeps its own title, whatever its page is called.
    this.native.on('page-title-updated', (event) => event.preventDefault());
    comeForward();

    // No page gets a second window: the address goes to the browser, if it is a web address, and
    // the request is denied.
    webContents.setWindowOpenHandler(({ url }) => {
      this.#outside(url);
      return { action: 'deny' };
    });
    webContents.on('will-navigate', (event) => this.#stayHome(event));
    // Redirects are reported for subframes as well, and those may go where they like; only the
    // main frame is bound to its home.
    webContents.on('will-redirect', (event) => event.isMainFrame && this.#stayHome(event));
    webContents.on('will-attach-webview', (event) => event.preventDefault());

    if (trace) {
      webContents.on('console-message', ({ message }) => trace('console', message));
      webContents.on('did-fail-load', (_event, code, description, url) =>
        trace('did-fail-load', `${code} ${description} ${url}`),
      );
      webContents.on('render-process-gone', (_event, details) =>
        trace('render-gone', JSON.stringify(details)),
      );
    }
    if (devTools) webContents.openDevTools({ mode: 'detach' });
  }

  #stayHome(event: { url: string; preventDefault(): void }) {
    if (isAtHome(event.url, this.home)) return;
    event.preventDefault();
    this.#outside(event.url);
  }

  /**
   * Hands an address to the system's browser. One that isWebAddress turns down is dropped without
   * a word, so a page cannot start other programs through their own URL schemes.
   */
  #outside(url: string) {
    if (isWebAddress(url)) void system.openExternal(url);
  }

  /**
   * What the page is to be given, put together at each request, so a reload sees the global's
   * present value.
   */
  spec(): PageSpec {
    const { bridge, global } = this.#options;
    return {
      bridge: bridge && outlineOfBridge(bridge),
      global: global && { name: global.name, value: this.#readGlobal() },
    };
  }

  /**
   * A read that throws must not leave the page without its global, so the fallback takes its
   * place.
   */
  #readGlobal() {
    const { global } = this.#options;
    try {
      return global?.read() ?? {};
    } catch {
      return global?.fallback ?? {};
    }
  }

  call(method: string, args: unknown[]) {
    return answer(this.#options.bridge, method, args);
  }

  get closed() {
    return this.native.isDestroyed();
  }

  load(url: string) {
    return this.native.loadURL(url);
  }

  /**
   * A minimized window is restored first, and only then shown and focused. After closing, this
   * does nothing, as with push and close.
   */
  show() {
    if (this.closed) return;
    if (this.native.isMinimized()) this.native.restore();
    this.native.show();
    this.native.focus();
    comeForward();
  }

  push(name: string, ...args: unknown[]) {
    if (!this.closed) this.native.webContents.send(PUSH, name, args);
  }

  close() {
    if (!this.closed) this.native.close();
  }

  /**
   * Runs after the constructor's own 'closed' listener, so the window has left the map by then.
   */
  onClosed(listener: () => void) {
    this.native.once('closed', listener);
  }
}

export function createHiddenPage({ width, height, readsFiles }: HiddenPageOptions): HiddenPage {
  const window = new BrowserWindow({
    width,
    height,
    show: false,
    webPreferences: {
      contextIsolation: true,
      sandbox: true,
      nodeIntegration: false,
      backgroundThrottling: false,
      // What a page drew from local files can be read back only without the same-origin policy.
      webSecurity: !readsFiles,
    },
  });
  window.webContents.setWindowOpenHandler(() => ({ action: 'deny' }));
  window.webContents.on('will-navigate', (event) => event.preventDefault());
  // A crashed page would leave its calls hanging. Destroying the window fires 'closed', which
  // rejects them.
  window.webContents.on('render-process-gone', () => window.destroy());
  /** How to fail what the page has yet to answer: once it is gone it never will. */
  const unanswered = new Set<(why: Error) => void>();
  window.once('closed', () => {
    for (const fail of unanswered) fail(new Error('The page is closed.'));
  });
  return {
    get closed() {
      return window.isDestroyed();
    },
    load: (url) => window.loadURL(url),
    call(name, ...args) {
      // The name goes into the script as it stands, so it must be a plain function name; arguments
      // are written as JSON. For example, call('draw', 1, 'a') runs draw(1,"a").
      const code = `${name}(${args.map((arg) => JSON.stringify(arg)).join(',')})`;
      return new Promise((resolve, reject) => {
        const answer = window.webContents.executeJavaScript(code);
        unanswered.add(reject);
        // Whichever comes first settles the promise, the page's answer or the window's end; a
        // later one has no effect.
        answer.then(resolve, reject).finally(() => unanswered.delete(reject));
      });
    },
    close: () => {
      // Unlike close, destroy does not let the page's unload handlers hold it up.
      if (!window.isDestroyed()) window.destroy();
    },
  };
}

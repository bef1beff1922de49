import { type ChildProcess, spawn } from 'node:child_process';
import { existsSync, mkdirSync, rmSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { DevTools } from './devtools';
import { Page } from './page';
import { trustFlags } from './trust';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
];

/** An installed browser of the Chromium family, or null. */
export function findChromium(): string | null {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const candidates = [
    process.env.BROVIK_CHROMIUM ?? '',
    ...folders.flatMap((folder) => NAMES.map((name) => join(folder, name))),
    ...PLACES,
  ];
  return candidates.find((path) => path && existsSync(path)) ?? null;
}

/** Without it, each window keeps pages ready for suggestions in an address bar that it doesn't have. */
export const NO_SUGGESTIONS = '--disable-features=WebUIOmniboxPopup,WebUIOmniboxAimPopup';

const FLAGS = [
  NO_SUGGESTIONS,
  '--remote-debugging-pipe',
  '--no-first-run',
  '--no-default-browser-check',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--password-store=basic',
  '--use-mock-keychain',
  '--disable-background-timer-throttling',
  '--disable-backgrounding-occluded-windows',
  '--disable-renderer-backgrounding',
  '--autoplay-policy=no-user-gesture-required',
];

/** Whether windows can be shown. */
export const hasDisplay =
  process.platform !== 'linux' || !!(process.env.DISPLAY || process.env.WAYLAND_DISPLAY);

/** As root, as in a container, a browser starts only without its sandbox. */
export const ROOT_FLAGS = process.getuid?.() === 0 ? ['--no-sandbox', '--test-type'] : [];

/** A row of windows begins anew before it gets wider: `npm start` puts its phone beside it. */
export const ROW_WIDTH = 820;
/** The next row leaves the upper edge of the one behind it free to be clicked. */
const ROW_STEP = 64;

export interface ChromiumOptions {
  profile: string;
  headless: boolean;
  /** All its pages are hidden. */
  hidden?: boolean;
  flags?: string[];
}

export interface PageSize {
  width: number;
  height: number;
}

/** One running Chromium and the pages that were opened in it. */
export class Chromium {
  readonly devtools: DevTools;
  readonly pages = new Map<string, Page>();
  #headless: boolean;
  #hidden: boolean;
  #nextLeft = 0;
  #top = 0;
  #process: ChildProcess;
  #binary: string;
  #identity: string[];
  #opening: ((page: Page) => void) | null = null;
  #queue: Promise<unknown> = Promise.resolve();

  constructor({ profile, headless, hidden = false, flags = [] }: ChromiumOptions) {
    const binary = findChromium();
    if (!binary) throw new Error('No Chromium found. Install it, or name one in BROVIK_CHROMIUM.');
    mkdirSync(profile, { recursive: true });
    rmSync(join(profile, 'DevToolsActivePort'), { force: true });
    this.#headless = headless;
    this.#hidden = hidden;
    this.#binary = binary;
    this.#identity = [`--user-data-dir=${profile}`, ...ROOT_FLAGS];
    const look = [
      ...(headless ? ['--headless', '--disable-gpu'] : []),
      // A browser opens hidden pages only while it has a window.
      ...(hidden ? [] : ['--no-startup-window']),
    ];
    this.#process = spawn(binary, [...this.#identity, ...FLAGS, ...trustFlags(), ...look, ...flags], {
      stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'],
      // In a group of its own: Ctrl-C is for the companion, which still needs its pages to quit in order.
      detached: process.platform !== 'win32',
    });
    this.devtools = new DevTools(this.#process);
    this.devtools.on('Target.attachedToTarget', (event) => this.#attached(event));
    this.devtools.on('Target.detachedFromTarget', ({ sessionId }: { sessionId: string }) => {
      this.pages.get(sessionId)?.detached();
      this.pages.delete(sessionId);
    });
    this.devtools.once('gone', () => {
      for (const page of this.pages.values()) page.detached();
    });
    this.#queue = this.devtools.send('Target.setAutoAttach', {
      autoAttach: true,
      waitForDebuggerOnStart: true,
      flatten: true,
      filter: [{ type: 'page' }, { type: 'other' }],
    });
  }

  /** Opens a blank page. One at a time, so that the new page is surely the one asked for. */
  open(size: PageSize): Promise<Page> {
    const opened = this.#queue.then(async () => {
      const attached = new Promise<Page>((resolve) => {
        this.#opening = resolve;
      });
      if (this.#hidden) await this.devtools.send('Target.createTarget', { url: 'about:blank', hidden: true });
      else if (this.#headless) {
        await this.devtools.send('Target.createTarget', { url: 'about:blank', newWindow: true, ...size });
      } else {
        // Handed to the running browser, which opens a window without tabs and address bar.
        spawn(this.#binary, [...this.#identity, '--app=data:text/html,'], { stdio: 'ignore' });
      }
      const page = await attached;
      if (!this.#hidden) await this.#resize(page, size);
      return page;
    });
    this.#queue = opened.catch(() => {});
    return opened;
  }

  async #resize(page: Page, size: PageSize) {
    if (this.#headless) {
      await page.send('Emulation.setDeviceMetricsOverride', { ...size, deviceScaleFactor: 0, mobile: false });
      return;
    }
    const { windowId } = await this.devtools.send<{ windowId: number }>('Browser.getWindowForTarget', {
      targetId: page.targetId,
    });
    // Side by side, and whole on a small screen.
    if (this.#nextLeft + size.width > ROW_WIDTH) {
      this.#nextLeft = 0;
      this.#top = this.#top ? 0 : ROW_STEP;
    }
    const bounds = { ...size, left: this.#nextLeft, top: this.#top };
    this.#nextLeft += size.width;
    await this.devtools.send('Browser.setWindowBounds', { windowId, bounds });
  }

  #attached(event: {
    sessionId: string;
    targetInfo: { targetId: string; openerId?: string };
    waitingForDebugger: boolean;
  }) {
    const { sessionId, targetInfo, waitingForDebugger } = event;
    const ours = [...this.pages.values()].some((page) => page.targetId === targetInfo.openerId);
    if (this.#opening && waitingForDebugger && !targetInfo.openerId) {
      const page = new Page(this.devtools, sessionId, targetInfo.targetId);
      this.pages.set(sessionId, page);
      page.start().then(this.#opening, () => {});
      this.#opening = null;
    } else if (ours) {
      // A page of ours opened a window: its address goes to the browser (see DevWindow).
      this.devtools.send('Target.closeTarget', { targetId: targetInfo.targetId }).catch(() => {});
    } else {
      this.devtools.send('Runtime.runIfWaitingForDebugger', {}, sessionId).catch(() => {});
    }
  }

  async clearPages(everything: boolean) {
    const [page] = this.pages.values();
    const storageTypes = everything ? 'all' : 'indexeddb';
    await page?.send('Storage.clearDataForOrigin', { origin: '*', storageTypes });
    await page?.send('Network.clearBrowserCache');
  }

  /** What the newest window shows, in place of a picture of the screen. */
  async picture(quality: number): Promise<Buffer | null> {
    // One that is about to load its document would never answer.
    const page = [...this.pages.values()].findLast(({ url }) => url !== 'about:blank');
    const options = { format: 'jpeg', quality };
    const picture = await page?.send<{ data: string }>('Page.captureScreenshot', options).catch(() => null);
    return picture ? Buffer.from(picture.data, 'base64') : null;
  }

  async close() {
    const ended = new Promise((resolve) => this.#process.once('exit', resolve));
    if (this.#process.exitCode !== null || this.#process.signalCode !== null) return;
    this.devtools.send('Browser.close').catch(() => {});
    const late = setTimeout(() => this.#process.kill('SIGKILL'), 3000);
    await ended;
    clearTimeout(late);
  }
}

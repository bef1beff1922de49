/*
 * Builds the shell that the companion runs on in development. Two browsers start on first need:
 * one for windows and dialogs, the other for hidden pages, each with its own profile in the
 * user-data folder. Message boxes become dialog pages when somebody can answer, else the default
 * is taken and logged. A signal, the end of the windows' browser or a call of `quit` leads through
 * the registered quit work to closing both browsers and ending the process.
 */
import { execFile, spawn } from 'node:child_process';
import { existsSync, mkdirSync } from 'node:fs';
import { homedir, tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import type { HiddenPage, HiddenPageOptions, Shell, WindowOptions } from '../shell';
import { unelevated } from '../unelevated';
import { Chromium, hasDisplay } from './chromium';
import { ask } from './dialog';
import { claimInstance } from './instance-lock';
import type { Page } from './page';
import { DevTray } from './tray';
import { DevWindow } from './window';

const run = promisify(execFile);

/** After Ctrl-C the companion may take this long to quit in order. */
const SIGNAL_QUIT_MS = 5000;

/** Pages may use the camera, as under Electron; a Linux machine without one gets a test picture. */
const CAMERA = [
  '--use-fake-ui-for-media-stream',
  ...(existsSync('/dev/video0') || process.platform !== 'linux'
    ? []
    : ['--use-fake-device-for-media-stream']),
];

/**
 * The development shell: the whole companion on an installed Chromium, with windows on a display, or headless
 * without one or with `BROVIK_HEADLESS`. `BROVIK_SHELL_DEBUG_PORT` lets Playwright into the windows (0: a free
 * port, written to `chromium/DevToolsActivePort` in the user-data folder).
 */
export function createDevShell(files: string): Shell {
  const userData = resolve(process.env.BROVIK_USER_DATA ?? join(homedir(), '.brovik-dev'));
  mkdirSync(userData, { recursive: true });

  const headless = !hasDisplay || !!process.env.BROVIK_HEADLESS;
  const debugPort = process.env.BROVIK_SHELL_DEBUG_PORT;
  // A debug port makes even a headless run attended, since Playwright can then click in the
  // dialogs.
  const attended = !headless || !!debugPort;

  let front: Chromium | null = null;
  let back: Chromium | null = null;
  let quitting = false;
  let onActivate = () => {};
  const quitWork: (() => Promise<void>)[] = [];

  const windows = () => {
    if (front) return front;
    const flags = [...CAMERA, ...(debugPort ? [`--remote-debugging-port=${debugPort}`] : [])];
    front = new Chromium({ profile: join(userData, 'chromium'), headless, flags });
    // Without its browser the companion has no tray: it ends as if the user had quit.
    front.devtools.once('gone', () => quit());
    return front;
  };
  /** Hidden pages have a browser of their own: a visible one opens none while it has no window. */
  const hiddenPages = () => {
    if (back) return back;
    back = new Chromium({
      profile: join(userData, 'chromium-hidden'),
      headless: true,
      hidden: true,
      flags: ['--allow-file-access-from-files', ...CAMERA],
    });
    return back;
  };

  const openUrl = async (url: string) => {
    console.log('[shell] open', url);
    if (headless) return;
    const opener = { darwin: 'open', win32: 'explorer' }[process.platform as string] ?? 'xdg-open';
    // Without the listener, a missing opener would raise an uncaught error and end the companion.
    spawn(opener, [url], { stdio: 'ignore', detached: true }).on('error', () => {});
  };
  const createWindow = (options: WindowOptions) => new DevWindow(windows(), files, options, openUrl);
  const tray = new DevTray(files, createWindow);
  const messageBox: Shell['messageBox'] = async (options) => {
    if (attended) return (await ask(createWindow, files, options)).index;
    const { message, buttons, defaultId } = options;
    console.log(`[computer] ${message} Nobody can answer here, so: ${buttons[defaultId]}.`);
    return defaultId;
  };

  async function quit() {
    // Closing the front browser emits "gone", which calls quit again; the flag lets the work run
    // only once.
    if (quitting) return;
    quitting = true;
    // A rejected piece of work keeps neither the others from finishing nor the browsers from being
    // closed.
    await Promise.allSettled(quitWork.map((work) => work()));
    await end();
  }
  async function end() {
    await front?.close();
    // Last, because a film that has just begun may only now have opened it.
    await back?.close();
    process.exit();
  }
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
    process.on(signal, () => {
      // A second signal doesn't wait for the work: the process ends at once with code 1.
      if (quitting) process.exit(1);
      // If the quit work hangs, the browsers are closed after 5000 ms anyway, and `process.exit()`
      // then reports the exit code set here.
      setTimeout(() => {
        process.exitCode = 1;
        void end();
      }, SIGNAL_QUIT_MS);
      quit();
    });
  }

  return {
    packaged: false,
    attended,
    userData,
    files,
    openFiles: files,
    scriptRunner: {
      executable: process.execPath,
      variable: 'BROVIK_SCRIPT_RUNNER',
      version: process.version,
    },

    // The arrow looks up `onActivate` at each later start, so a listener that is set after the
    // claim is still called.
    claimSingleInstance: () => claimInstance(userData, () => onActivate()),
    // Starts the windows' browser right away, before any window is asked for.
    ready: async () => void windows(),
    onActivate(listener) {
      onActivate = listener;
    },
    onQuit: (finish) => void quitWork.push(finish),
    quit,
    focus: () => {},

    createTray: () => tray,
    createWindow,
    createHiddenPage: (options) => new DevHiddenPage(hiddenPages(), options),
    clearPages: (everything) => windows().clearPages(everything),

    messageBox,
    async saveDialog({ fileName }) {
      const folder = existsSync(join(homedir(), 'Downloads')) ? join(homedir(), 'Downloads') : tmpdir();
      const { index, text } = await ask(createWindow, files, {
        message: 'Save the file as',
        buttons: ['Save', 'Cancel'],
        defaultId: 0,
        cancelId: 1,
        field: join(folder, fileName),
      });
      // Null stands for Cancel, for a closed dialog, which answers with `cancelId`, and for an
      // emptied field. A relative name is taken from the working directory.
      return index === 0 && text ? resolve(text) : null;
    },
    notify(notification) {
      tray.notify(notification);
      if (!attended) console.log(`[computer] ${notification.body}`);
    },

    openUrl,
    revealFile: (path) => void console.log('[shell] reveal', path),
    // The terminal tells what becomes of these.
    runElevated: unelevated(attended ? messageBox : async () => 0),

    idleSeconds: () => tray.idleSeconds,
    onAway(listener) {
      tray.onAway = listener;
    },

    async captureScreen({ width, height, quality }) {
      // On an X display, ImageMagick's `import` takes the whole screen, scaled to fit within the
      // given size. If it is not installed or fails, the newest window's picture is used, as it is
      // in a headless run.
      if (process.env.DISPLAY && !headless) {
        const args = [
          '-window',
          'root',
          '-resize',
          `${width}x${height}`,
          '-quality',
          String(quality),
          'jpg:-',
        ];
        // The JPEG must stay bytes, not become text. Node stops a child whose output exceeds
        // `maxBuffer`, and its default of 1 MiB is little for a large screen.
        const options = { encoding: 'buffer', maxBuffer: 64 * 1024 * 1024 } as const;
        const picture = await run('import', args, options).catch(() => null);
        if (picture) return picture.stdout;
      }
      return windows().picture(quality);
    },
    screenPermission: () => 'granted',
    askForCamera: async () => true,

    updater: null,
  };
}

/**
 * A page whose opening is still under way when the constructor returns. `load` and `call` wait for
 * it, and reject if it could not be opened.
 */
class DevHiddenPage implements HiddenPage {
  closed = false;
  #page: Promise<Page>;

  constructor(browser: Chromium, options: HiddenPageOptions) {
    this.#page = browser.open(options);
    // A page closed before it was open is closed as soon as it exists. Otherwise its own end, such
    // as the browser's, marks this object closed too, as does a failed opening.
    this.#page.then(
      (page) => (this.closed ? page.close() : page.once('closed', () => this.close())),
      () => this.close(),
    );
  }

  async load(url: string) {
    await (await this.#page).load(url);
  }

  async call(name: string, ...args: unknown[]) {
    return (await this.#page).call(name, ...args);
  }

  close() {
    if (this.closed) return;
    this.closed = true;
    // The page's "closed" event calls this method again, where the flag ends the circle.
    this.#page.then((page) => page.close()).catch(() => {});
  }
}

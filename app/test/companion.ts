import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { chromium, type Locator, type Page } from 'playwright-core';

export interface RunningCompanion {
  /** Its folder: config, films, and the hosts file that stands in for the system's. */
  userData: string;
  /** The page whose file or address ends in this, once it is open: "tray.html", "dashboard.html", "dialog.html". */
  page(address: string | RegExp): Promise<Page>;
  pages(): string[];
  /** Presses a button of the open dialog, which closes with it. */
  answer(button: string): Promise<void>;
  /** What the main process printed. */
  output(): string;
  /** Asks it to quit as its user would, and gives its exit code. */
  quit(): Promise<number | null>;
  /** Ends it whatever it is doing. */
  stop(): Promise<void>;
  /** Ends it as a crash would. */
  kill(): Promise<void>;
}

/** A busy machine takes its time to start a browser and to open a window. */
const PATIENCE_MS = 60_000;

const portFile = (userData: string) => join(userData, 'chromium', 'DevToolsActivePort');

/** What `look` finds, as soon as it finds something. */
async function waitFor<T>(look: () => T | undefined | Promise<T | undefined>): Promise<T | undefined> {
  for (const until = Date.now() + PATIENCE_MS; Date.now() < until; ) {
    const found = await look();
    if (found !== undefined) return found;
    await sleep(20);
  }
  return undefined;
}

/** Lets Playwright into the companion's browser. */
async function connect(userData: string, companion: ChildProcess) {
  const port = await waitFor(async () => {
    if (companion.exitCode !== null) throw new Error('The companion ended.');
    const [port, path] = (await readFile(portFile(userData), 'utf8').catch(() => '')).split('\n');
    return path ? port : undefined;
  });
  if (!port) throw new Error('The companion started no browser.');
  const browser = await chromium.connectOverCDP(`http://127.0.0.1:${port}`);
  const [context] = browser.contexts();
  if (!context) throw new Error('The companion has no windows.');
  return { browser, context };
}

/** Clicks what closes its own page, which may be gone before the click has settled. */
const clickAway = (target: Locator) =>
  target
    .click({ noWaitAfter: true })
    .catch((error) => /has been closed/.test(error) || Promise.reject(error));

/** Starts the built companion, headless. One that doesn't open its windows is ended. */
export async function startCompanion(
  build: string,
  userData: string,
  env: Record<string, string> = {},
): Promise<RunningCompanion> {
  await rm(portFile(userData), { force: true });
  const companion = spawn(process.execPath, [join(build, 'main.cjs')], {
    env: {
      ...process.env,
      BROVIK_USER_DATA: userData,
      BROVIK_HEADLESS: '1',
      BROVIK_SHELL_DEBUG_PORT: '0',
      ...env,
    },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const ended = once(companion, 'exit');
  let printed = '';
  for (const stream of [companion.stdout, companion.stderr]) {
    stream.on('data', (chunk) => {
      printed += chunk;
    });
  }
  const { browser, context } = await connect(userData, companion).catch((error: Error) => {
    companion.kill('SIGKILL');
    throw new Error(`${error.message} It printed:\n${printed}`);
  });
  const isAt = (page: Page, address: string | RegExp) =>
    typeof address === 'string' ? page.url().endsWith(address) : address.test(page.url());

  async function page(address: string | RegExp) {
    const found = await waitFor(() => context.pages().find((open) => isAt(open, address)));
    if (!found) throw new Error(`No window at ${address}. The companion printed:\n${printed}`);
    await found.waitForLoadState('domcontentloaded');
    return found;
  }

  return {
    userData,
    page,
    pages: () => context.pages().map((open) => open.url()),
    output: () => printed,
    async answer(button) {
      const dialog = await page('dialog.html');
      // Gone before the next one is looked for.
      const closed = dialog.waitForEvent('close');
      await clickAway(dialog.getByRole('button', { name: button }));
      await closed;
    },
    async quit() {
      await clickAway((await page('tray.html')).getByText('Quit Brovik'));
      const [code] = await ended;
      return code;
    },
    async stop() {
      if (companion.exitCode === null) companion.kill('SIGTERM');
      await ended;
    },
    async kill() {
      // Its browser notices, and gives the profile free.
      const closed = new Promise((resolve) => browser.once('disconnected', resolve));
      companion.kill('SIGKILL');
      await Promise.all([ended, closed]);
    },
  };
}

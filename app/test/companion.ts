import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';

export interface RunningCompanion {
  /** Its folder: config, films, and the hosts file that stands in for the system's. */
  userData: string;
  /** The page whose file or address ends in this, once it is open: "tray.html", "dashboard.html", "dialog.html". */
  page(address: string | RegExp): Promise<Page>;
  pages(): string[];
  /** What the main process printed. */
  output(): string;
  /** Asks it to quit as its user would, and gives its exit code. */
  quit(): Promise<number | null>;
  /** Ends it whatever it is doing. */
  stop(): Promise<void>;
  /** Ends it as a crash would. */
  kill(): Promise<void>;
}

const portFile = (userData: string) => join(userData, 'chromium', 'DevToolsActivePort');

async function debugPort(userData: string, process: ChildProcess, output: () => string) {
  for (;;) {
    if (process.exitCode !== null) throw new Error(`The companion ended:\n${output()}`);
    const [port, path] = (await readFile(portFile(userData), 'utf8').catch(() => '')).split('\n');
    if (path) return port;
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}

/** Starts the built companion, headless, and lets Playwright into its windows. */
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
  const output = () => printed;
  const port = await debugPort(userData, companion, output);
  const browser: Browser = await chromium.connectOverCDP(`http://127.0.0.1:${port}`);
  const [context] = browser.contexts();
  if (!context) throw new Error('The companion has no windows.');
  const isAt = (page: Page, address: string | RegExp) =>
    typeof address === 'string' ? page.url().endsWith(address) : address.test(page.url());

  async function page(address: string | RegExp) {
    for (let left = 1500; left > 0; left--) {
      const found = context?.pages().find((open) => isAt(open, address));
      if (found) {
        await found.waitForLoadState('domcontentloaded');
        return found;
      }
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
    throw new Error(`No window at ${address}. The companion printed:\n${printed}`);
  }

  return {
    userData,
    page,
    pages: () => context.pages().map((open) => open.url()),
    output,
    async quit() {
      const item = (await page('tray.html')).getByText('Quit Brovik');
      // The page may go before the click has settled.
      await item
        .click({ noWaitAfter: true })
        .catch((error) => /has been closed/.test(error) || Promise.reject(error));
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

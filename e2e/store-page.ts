/*
 * Runs the app's store in a real browser without its screens. The store is bundled once in memory
 * and served from a local port with a bare page, and each device is a browser context with storage
 * of its own. Tests work on it through act, state and token, which reach into the page by the
 * global that the bundle sets there.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { build } from 'esbuild';
import type { BrowserContext, BrowserContextOptions } from 'playwright-core';
import { launchBrowser } from '../app/test/browser';

declare global {
  /** What apps/mobile/test/store-page.ts puts into the page. */
  var page: {
    token(): string;
    state(): Record<string, unknown>;
    run(action: string, values: unknown[]): unknown;
  };
}

/** Bundles the full app's store as the page build does: web files first. */
async function bundle(): Promise<string> {
  // With write off the result stays in memory, and one entry point gives one script. The longer
  // names under define win over 'process.env', so any other variable reads as undefined from an
  // empty object.
  const { outputFiles } = await build({
    entryPoints: ['apps/mobile/test/store-page.ts'],
    tsconfig: 'apps/mobile/tsconfig.json',
    bundle: true,
    write: false,
    resolveExtensions: ['.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    mainFields: ['browser', 'module', 'main'],
    alias: { 'react-native': 'react-native-web' },
    loader: { '.js': 'jsx' },
    define: {
      __DEV__: 'false',
      global: 'globalThis',
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_OS': '"web"',
      'process.env': '{}',
    },
  });
  return outputFiles[0]?.text ?? '';
}

/** Serves a page that holds the store alone, from another origin than the backend's, as the companion does. */
export async function openStorePages(backendUrl: string) {
  const script = await bundle();
  const html = `<!DOCTYPE html><meta name="brovik-api-url" content="${backendUrl}"><script src="/store.js"></script>`;
  const server = createServer((request, response) => {
    // Any other path gets the page, whatever it is.
    const isScript = request.url === '/store.js';
    response.setHeader(
      'content-type',
      isScript ? 'text/javascript; charset=utf-8' : 'text/html; charset=utf-8',
    );
    response.end(isScript ? script : html);
  });
  // Port 0 lets the system pick a free one, so the address can be read only once the server
  // listens.
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
  const browser = await launchBrowser();
  return {
    /** A device of its own; `start` loads the app anew on it. */
    async device(options: BrowserContextOptions = {}) {
      // The options come last, so a caller can override the default before them.
      const context = await browser.newContext({ ignoreHTTPSErrors: true, ...options });
      return { context, start: () => startStore(context, url) };
    },
    async close() {
      // The browser goes first: a closing server waits for connections that are still open.
      await browser.close();
      server.close();
    },
  };
}

export type StorePage = Awaited<ReturnType<typeof startStore>>;

async function startStore(context: BrowserContext, url: string) {
  // Only the pages close. The context keeps its storage, so the next start finds what the last one
  // saved, as on a device where the app was shut.
  for (const old of context.pages()) await old.close();
  const page = await context.newPage();
  await page.goto(url);

  // evaluate passes a single argument, so name and values travel as one pair and have to be
  // serialisable. The function runs in the browser, where globalThis.page is the store's global
  // and not Playwright's page.
  const act = <T = unknown>(action: string, ...values: unknown[]) =>
    page.evaluate<T, [string, unknown[]]>(
      ([name, args]) => globalThis.page.run(name, args) as T,
      [action, values],
    );
  const state = () => page.evaluate(() => globalThis.page.state());
  const token = () => page.evaluate(() => globalThis.page.token());

  // Done before the handles are returned, so callers meet a store that has already started up.
  await act('bootstrap');
  return { page, act, state, token };
}

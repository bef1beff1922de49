import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { isAtHome, isWebAddress } from '../address';
import { answer, outlineOfBridge } from '../bridge';
import type { ShellWindow, WindowOptions } from '../shell';
import type { Chromium } from './chromium';
import type { BridgeSpec, ToPage } from './dev-bridge.page';
import type { Page } from './page';

const BINDING = '__shellSend';

interface PausedRequest {
  requestId: string;
  frameId: string;
  resourceType: string;
  request: { url: string };
}

/** A window with its bridge, kept at its home address. */
export class DevWindow implements ShellWindow {
  closed = false;
  #options: WindowOptions;
  #page: Promise<Page>;
  #openUrl: (url: string) => void;
  #closedListeners: (() => void)[] = [];
  /** Where the page asks for its global; nobody else knows the address. */
  #globalPath = `/.shell-${randomUUID()}`;

  constructor(browser: Chromium, files: string, options: WindowOptions, openUrl: (url: string) => void) {
    this.#options = options;
    this.#openUrl = openUrl;
    this.#page = browser.open(options).then((page) => this.#prepare(page, files));
    this.#page.catch(() => this.#ended());
  }

  async #prepare(page: Page, files: string) {
    const { bridge, global, trace } = this.#options;
    page.once('closed', () => this.#ended());
    if (this.closed) page.close();
    page.on('Fetch.requestPaused', (event) => this.#requested(page, event));
    page.on('Page.windowOpen', ({ url }) => this.#outside(url));
    page.on('Runtime.bindingCalled', (event) => this.#asked(page, event));
    page.on('Runtime.consoleAPICalled', ({ args }: { args: { value?: unknown; description?: string }[] }) =>
      trace?.('console', args.map((arg) => arg.value ?? arg.description).join(' ')),
    );
    page.on('Runtime.exceptionThrown', ({ exceptionDetails: { text, exception } }) =>
      trace?.('console', exception?.description ?? text),
    );
    page.on('Inspector.targetCrashed', () => trace?.('render-gone', JSON.stringify({ reason: 'crashed' })));
    const spec: BridgeSpec = {
      binding: BINDING,
      bridge: bridge && outlineOfBridge(bridge),
      global: global && { name: global.name, path: this.#globalPath, fallback: global.fallback },
    };
    const script = readFileSync(join(files, 'dev-bridge.js'), 'utf8');
    await Promise.all([
      page.send('Runtime.addBinding', { name: BINDING }),
      page.send('Page.addScriptToEvaluateOnNewDocument', {
        source: `{ const bridgeSpec = ${JSON.stringify(spec)};\n${script} }`,
      }),
      page.send('Fetch.enable', {
        patterns: [{ urlPattern: '*', resourceType: 'Document' }, { urlPattern: `*${this.#globalPath}` }],
      }),
    ]);
    return page;
  }

  async #requested(page: Page, { requestId, frameId, resourceType, request }: PausedRequest) {
    const reply = (method: string, params: object = {}) =>
      page.send(`Fetch.${method}`, { requestId, ...params }).catch(() => {});
    const mainFrame = frameId === page.targetId;
    const atHome = isAtHome(request.url, this.#options.home);
    if (request.url.endsWith(this.#globalPath)) {
      // Always answered: the page stands still until then.
      const body = mainFrame && atHome ? this.#readGlobal() : null;
      return reply('fulfillRequest', {
        responseCode: body ? 200 : 403,
        responseHeaders: [{ name: 'cache-control', value: 'no-store' }],
        body: Buffer.from(body ?? '').toString('base64'),
      });
    }
    if (resourceType === 'Document' && mainFrame && !atHome) {
      this.#outside(request.url);
      return reply('failRequest', { errorReason: 'Aborted' });
    }
    return reply('continueRequest');
  }

  #readGlobal() {
    try {
      return JSON.stringify(this.#options.global?.read());
    } catch {
      return null;
    }
  }

  #outside(url: string) {
    if (isWebAddress(url)) this.#openUrl(url);
  }

  async #asked(page: Page, event: { name: string; payload: string; executionContextId: number }) {
    if (event.name !== BINDING || !isAtHome(page.url, this.#options.home)) return;
    const { id, method, args } = JSON.parse(event.payload) as { id: number; method: string; args: unknown[] };
    try {
      const value = await answer(this.#options.bridge, method, args);
      this.#give(page, { id, value }, event.executionContextId);
    } catch (error) {
      this.#give(page, { id, error: (error as Error).message }, event.executionContextId);
    }
  }

  #give(page: Page, message: ToPage, contextId?: number) {
    const expression = `globalThis.__shellTake?.(${JSON.stringify(message)})`;
    page.send('Runtime.evaluate', { expression, contextId }).catch(() => {});
  }

  #ended() {
    if (this.closed) return;
    this.closed = true;
    for (const listener of this.#closedListeners) listener();
  }

  async load(url: string) {
    const page = await this.#page;
    try {
      await page.load(url);
    } catch (error) {
      this.#options.trace?.('did-fail-load', `${(error as Error).message} ${url}`);
      throw error;
    }
  }

  show() {
    this.#page.then((page) => page.send('Page.bringToFront')).catch(() => {});
  }

  push(name: string, ...args: unknown[]) {
    this.#page.then((page) => this.#give(page, { push: name, args })).catch(() => {});
  }

  close() {
    this.#ended();
    this.#page.then((page) => page.close()).catch(() => {});
  }

  onClosed(listener: () => void) {
    this.#closedListeners.push(listener);
  }
}

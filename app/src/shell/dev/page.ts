import { EventEmitter, once } from 'node:events';
import type { DevTools } from './devtools';

/** One page of the browser, spoken to over its DevTools session. Emits the session's events by method, and "closed". */
export class Page extends EventEmitter {
  readonly targetId: string;
  closed = false;
  /** Address of the document in the main frame. */
  url = 'about:blank';
  #devtools: DevTools;
  #sessionId: string;
  /** The last load whose document was parsed. */
  #parsed = '';

  constructor(devtools: DevTools, sessionId: string, targetId: string) {
    super();
    this.#devtools = devtools;
    this.#sessionId = sessionId;
    this.targetId = targetId;
    devtools.on(sessionId, (method: string, params: unknown) => this.emit(method, params));
    this.on('Page.frameNavigated', ({ frame }: { frame: { parentId?: string; url: string } }) => {
      if (!frame.parentId) this.url = frame.url;
    });
    this.on('Page.lifecycleEvent', ({ name, loaderId }: { name: string; loaderId: string }) => {
      if (name !== 'DOMContentLoaded') return;
      this.#parsed = loaderId;
      this.emit('parsed');
    });
  }

  async start() {
    await Promise.all([
      this.send('Page.enable'),
      this.send('Page.setLifecycleEventsEnabled', { enabled: true }),
      this.send('Runtime.enable'),
      this.send('Runtime.runIfWaitingForDebugger'),
    ]);
    return this;
  }

  send<Result = unknown>(method: string, params?: object): Promise<Result> {
    return this.#devtools.send<Result>(method, params, this.#sessionId);
  }

  /** Resolves when the page's document is parsed and its scripts have run. */
  async load(url: string) {
    const { errorText, loaderId } = await this.send<{ errorText?: string; loaderId?: string }>(
      'Page.navigate',
      { url },
    );
    if (errorText) throw new Error(errorText);
    if (!this.closed && loaderId && loaderId !== this.#parsed) await once(this, 'parsed');
    if (this.closed) throw new Error('The page is closed.');
  }

  /** Calls a global function of the page and waits for its answer. */
  async call(name: string, ...args: unknown[]): Promise<unknown> {
    const { result, exceptionDetails } = await this.send<{
      result: { value?: unknown };
      exceptionDetails?: { text: string; exception?: { description?: string } };
    }>('Runtime.evaluate', {
      expression: `${name}(${args.map((arg) => JSON.stringify(arg)).join(',')})`,
      awaitPromise: true,
      returnByValue: true,
    });
    if (exceptionDetails) throw new Error(exceptionDetails.exception?.description ?? exceptionDetails.text);
    return result.value;
  }

  close() {
    if (!this.closed) this.#devtools.send('Target.closeTarget', { targetId: this.targetId }).catch(() => {});
  }

  detached() {
    if (this.closed) return;
    this.closed = true;
    this.#devtools.removeAllListeners(this.#sessionId);
    // Nothing more is coming for a load that is under way.
    this.emit('parsed');
    this.emit('closed');
  }
}

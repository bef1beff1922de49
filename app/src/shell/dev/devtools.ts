import type { ChildProcess } from 'node:child_process';
import { EventEmitter } from 'node:events';
import type { Readable, Writable } from 'node:stream';

interface Waiting {
  method: string;
  sessionId?: string;
  resolve: (result: never) => void;
  reject: (error: Error) => void;
}

interface Message {
  id?: number;
  method: string;
  params: { sessionId?: string };
  sessionId?: string;
  result?: unknown;
  error?: { message: string };
}

/**
 * A client of the browser's DevTools protocol over its pipe (file descriptors 3 and 4). Emits each event
 * under its method, the events of a page under its session id, and "gone" when the browser ends.
 */
export class DevTools extends EventEmitter {
  #lastId = 0;
  #waiting = new Map<number, Waiting>();
  #toBrowser: Writable;
  /** Pieces of the message that is arriving: joined once, so that a large answer costs no copying. */
  #pieces: Buffer[] = [];
  #gone = false;

  constructor(browser: ChildProcess) {
    super();
    this.#toBrowser = browser.stdio[3] as Writable;
    const fromBrowser = browser.stdio[4] as Readable;
    const gone = () => this.#end();
    this.#toBrowser.on('error', gone);
    fromBrowser.on('error', gone).on('close', gone);
    fromBrowser.on('data', (chunk: Buffer) => this.#read(chunk));
    browser.on('error', gone).on('exit', gone);
  }

  send<Result = unknown>(method: string, params: object = {}, sessionId?: string): Promise<Result> {
    if (this.#gone) return Promise.reject(new Error(`${method}: the browser is closed`));
    const id = ++this.#lastId;
    return new Promise<Result>((resolve, reject) => {
      this.#waiting.set(id, { method, sessionId, resolve, reject });
      this.#toBrowser.write(`${JSON.stringify({ id, method, params, sessionId })}\0`);
    });
  }

  /** Messages are JSON texts that end in a zero byte. */
  #read(chunk: Buffer) {
    let from = 0;
    for (let end = chunk.indexOf(0); end >= 0; end = chunk.indexOf(0, from)) {
      this.#pieces.push(chunk.subarray(from, end));
      from = end + 1;
      const message = Buffer.concat(this.#pieces).toString('utf8');
      this.#pieces = [];
      this.#take(JSON.parse(message));
    }
    if (from < chunk.length) this.#pieces.push(chunk.subarray(from));
  }

  #take({ id, method, params, sessionId, result, error }: Message) {
    if (id !== undefined) {
      const waiting = this.#waiting.get(id);
      this.#waiting.delete(id);
      if (error) waiting?.reject(new Error(`${waiting.method}: ${error.message}`));
      else waiting?.resolve(result as never);
      return;
    }
    // The browser never answers what a closed page was asked.
    if (method === 'Target.detachedFromTarget') this.#reject('the page is closed', params.sessionId);
    this.emit(method, params);
    if (sessionId) this.emit(sessionId, method, params);
  }

  #reject(reason: string, sessionId?: string) {
    for (const [id, waiting] of this.#waiting) {
      if (sessionId && waiting.sessionId !== sessionId) continue;
      this.#waiting.delete(id);
      waiting.reject(new Error(`${waiting.method}: ${reason}`));
    }
  }

  #end() {
    if (this.#gone) return;
    this.#gone = true;
    this.#reject('the browser is closed');
    this.emit('gone');
  }
}

/** Runs in a window's page before any script of it: puts the companion's bridge or global in place. */

export interface BridgeSpec {
  /** The page's raw line to the shell; taken away from the page's own scripts. */
  binding: string;
  bridge?: { name: string; methods: string[]; pushes: string[] };
  global?: { name: string; path: string; fallback: Record<string, string> };
}

export type ToPage =
  { push: string; args: unknown[] } | { id: number; value?: unknown; error?: string; push?: never };

/** The shell writes this value in front of the script. */
declare const bridgeSpec: BridgeSpec;

const page = globalThis as unknown as Record<string, unknown>;
const { binding, bridge, global } = bridgeSpec;
const send = page[binding] as (message: string) => void;
delete page[binding];

const expose = (name: string, value: object, enumerable = true) =>
  Object.defineProperty(page, name, { value: Object.freeze(value), enumerable });

if (window === window.top) {
  if (global) expose(global.name, readNow(global.path) ?? global.fallback);
  if (bridge) connect(bridge);
}

/** The one question that must be answered before any script runs: the shell itself answers this request. */
function readNow(path: string): object | null {
  try {
    const request = new XMLHttpRequest();
    request.open('GET', path, false);
    request.send();
    return request.status === 200 ? JSON.parse(request.responseText) : null;
  } catch {
    return null;
  }
}

function connect({ name, methods, pushes }: NonNullable<BridgeSpec['bridge']>) {
  const waiting = new Map<number, { resolve: (value: unknown) => void; reject: (error: Error) => void }>();
  const listeners = new Map<string, ((...args: unknown[]) => void)[]>(pushes.map((push) => [push, []]));
  let lastId = 0;

  const ask = (method: string, args: unknown[]) =>
    new Promise((resolve, reject) => {
      const id = ++lastId;
      waiting.set(id, { resolve, reject });
      send(JSON.stringify({ id, method, args }));
    });

  const take = (message: ToPage) => {
    if (message.push !== undefined) {
      for (const listener of listeners.get(message.push) ?? []) listener(...message.args);
      return;
    }
    const answer = waiting.get(message.id);
    waiting.delete(message.id);
    if (message.error === undefined) answer?.resolve(message.value);
    else answer?.reject(new Error(message.error));
  };

  expose(
    name,
    Object.fromEntries([
      ...methods.map((method) => [method, (...args: unknown[]) => ask(method, args)]),
      ...pushes.map((push) => [
        push,
        (listener: (...args: unknown[]) => void) => void listeners.get(push)?.push(listener),
      ]),
    ]),
  );
  expose('__shellTake', take, false);
}

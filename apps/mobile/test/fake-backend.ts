import { vi } from 'vitest';

export type FakeRequest = {
  method: string;
  path: string;
  token?: string;
  body?: unknown;
  /** What tells a repeat; it stands in the body. */
  requestId?: string;
};
type Route = object | ((request: FakeRequest) => object | Promise<object>);

class Reply {
  constructor(
    readonly text: string,
    readonly status: number,
    readonly headers: Record<string, string>,
  ) {}
}

/** An answer with a status or headers of its own; a text stands as it is. */
export const reply = (body: object | string, status = 200, headers: Record<string, string> = {}): object =>
  new Reply(typeof body === 'string' ? body : JSON.stringify(body), status, headers);

/** A refusal with its sentence for the user. */
export const refuse = (status: number, error = 'No.') => reply({ error }, status);

/** An answer that arrives when the test says so, be it the one given here or another. */
export function lateAnswer(answer: object = {}) {
  let give = (_: object) => {};
  return {
    route: () =>
      new Promise<object>((resolve) => {
        give = resolve;
      }),
    arrive: (now = answer) => give(now),
  };
}

/**
 * Answers the app's requests from a table of "METHOD /path" (GET may be left out; a path ends at its query).
 * `away` plays a backend out of reach.
 */
export function fakeBackend(routes: Record<string, Route>) {
  const backend = { routes, requests: [] as FakeRequest[], away: false };
  vi.stubGlobal('fetch', async (url: string, options: RequestInit = {}) => {
    const { pathname, search } = new URL(url);
    const method = options.method ?? 'GET';
    const { requestId, ...body } = options.body ? JSON.parse(String(options.body)) : {};
    const request: FakeRequest = {
      method,
      path: pathname + search,
      token: (options.headers as Record<string, string>).authorization?.replace('Bearer ', ''),
      body: options.body ? body : undefined,
      requestId,
    };
    backend.requests.push(request);
    if (backend.away) throw new TypeError('Failed to fetch');
    const route =
      routes[`${method} ${pathname}`] ??
      (method === 'GET' ? routes[pathname] : undefined) ??
      refuse(404, `${method} ${pathname} is not answered in this test.`);
    const answer = typeof route === 'function' ? await route(request) : route;
    const { text, status, headers } = answer instanceof Reply ? answer : (reply(answer) as Reply);
    // Not a Response: its body takes turns of the event loop that tests with a clock of their own would miss.
    return {
      ok: status >= 200 && status < 300,
      status,
      headers: new Headers(headers),
      text: async () => text,
      json: async () => JSON.parse(text),
    };
  });
  return backend;
}

import { vi } from 'vitest';

export type FakeRequest = { method: string; path: string; token?: string; body?: unknown };
type Answer = object | ((request: FakeRequest) => object | Promise<object>);

/** A refusal with its sentence for the user. */
export const refuse = (status: number, error = 'No.') => Response.json({ error }, { status });

/**
 * Answers the app's requests from a table of "METHOD /path" (GET may be left out; a path ends at its query).
 * `away` plays a backend out of reach.
 */
export function fakeBackend(routes: Record<string, Answer>) {
  const backend = { routes, requests: [] as FakeRequest[], away: false };
  vi.stubGlobal('fetch', async (url: string, options: RequestInit = {}) => {
    const { pathname, search } = new URL(url);
    const method = options.method ?? 'GET';
    const headers = options.headers as Record<string, string>;
    const request: FakeRequest = {
      method,
      path: pathname + search,
      token: headers.authorization?.replace('Bearer ', ''),
      body: options.body ? JSON.parse(String(options.body)) : undefined,
    };
    backend.requests.push(request);
    if (backend.away) throw new TypeError('Failed to fetch');
    const route = routes[`${method} ${pathname}`] ?? (method === 'GET' ? routes[pathname] : undefined);
    if (!route) return refuse(404, `${method} ${pathname} is not answered in this test.`);
    const answer = typeof route === 'function' ? await route(request) : route;
    return answer instanceof Response ? answer : Response.json(answer);
  });
  return backend;
}

/*
 * Checks how failed reads are asked again, against a fake backend and fake timers. Two reads fail,
 * either unanswered or with server errors, and the requests recorded after that show the order and
 * pace of the retries. Once the backend answers again, the listener must hear of it one time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { fakeBackend, refuse } from '../../test/fake-backend';
import { get } from './calls';
import { setToken } from './req';
import { onReconnect } from './until-answered';

beforeEach(() => {
  vi.useFakeTimers();
  setToken('a.b.c');
});
afterEach(() => void vi.useRealTimers());

test.each([
  ['silence', 1000],
  ['errors', 2000],
])('after %s one request at a time asks on, and the first answer is told once', async (what, pauseMs) => {
  const backend = fakeBackend({ '/feed': {}, '/stats': {}, '/gone': refuse(404) });
  const { routes } = backend;
  const tell = vi.fn();
  // Without a listener nothing is asked again, so this must stand before the reads fail.
  const stop = onReconnect(tell);
  await get('/gone').catch(() => {});
  await vi.advanceTimersByTimeAsync(11_000);
  if (what === 'silence') backend.away = true;
  else Object.assign(routes, { '/feed': refuse(500), '/stats': refuse(503) });
  for (const path of ['/feed', '/stats']) await get(path).catch(() => {});
  backend.requests = [];
  await vi.advanceTimersByTimeAsync(4 * pauseMs);
  expect(backend.requests.map(({ path }) => path)).toEqual(['/feed', '/stats', '/feed', '/stats']);
  expect(tell).not.toHaveBeenCalled();
  backend.away = false;
  Object.assign(routes, { '/feed': {}, '/stats': {} });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(tell).toHaveBeenCalledOnce();
  // Four vain requests and one answered: the first answer empties the list, so '/stats' isn't
  // asked again by itself.
  expect(backend.requests).toHaveLength(5);
  stop();
});

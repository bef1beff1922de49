/*
 * Runs the dashboard's list against a local HTTP stub and checks which posters it attaches and
 * when it refuses to answer. Each test puts its own handler in `backend.answer`, and `listOf`
 * builds just enough of an app around the stub's address for the list to work.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { startStubBackend } from '../../test/stub-backend';
import type { Companion } from '../companion';
import { createRequests } from '../requests';
import { DEFAULTS, type Store } from '../store';
import { setupTimelapseList } from './timelapse-list';

let backend: Awaited<ReturnType<typeof startStubBackend>>;
beforeEach(async () => {
  backend = await startStubBackend();
});
afterEach(() => backend.close());

/**
 * `load` spreads `linked` anew at each call, so a test that changes the object's token changes the
 * account under a running request.
 */
function listOf(linked: { token: string }) {
  const store = { load: () => ({ ...DEFAULTS, apiUrl: backend.url, ...linked }) } as Store;
  const app = { store, requests: createRequests(store) } as Companion;
  return setupTimelapseList(app).timelapses;
}

it('shows each timelapse with its poster, where there is one to be had, fetches it once and keeps it when an answer is lost', async () => {
  const items = [
    { tl: '1', poster: true },
    { tl: '2', poster: true },
    { tl: '3', poster: false },
  ];
  const answers: Record<string, string> = {
    '/v2/lock/timelapse/recent': JSON.stringify({ items }),
    '/me': JSON.stringify({ profile: { id: 'kim' } }),
    '/v2/media/timelapse/kim/1.jpg': 'picture',
  };
  const sent: string[] = [];
  let away = false;
  backend.answer = ({ url = '', headers }, response) => {
    if (away && url.endsWith('.jpg')) return void response.destroy();
    // Answered before the address is noted, so `sent` holds just the requests that got a full
    // answer or a 404.
    if (headers['if-none-match'] === '"1"') return void response.writeHead(304).end();
    sent.push(url);
    response.writeHead(url in answers ? 200 : 404, { etag: '"1"' }).end(answers[url]);
  };
  const timelapses = listOf({ token: 'a.b.c' });
  // The loop assigns the outer `away` that the handler reads: round one fetches the picture, round
  // two gets a 304, round three has its connection cut. The list must come out the same each time.
  for (away of [false, false, true]) {
    expect(await timelapses()).toEqual({
      items: [{ ...items[0], posterUrl: `data:image/jpeg;base64,${btoa('picture')}` }, items[1], items[2]],
    });
  }
  expect(sent.filter((url) => url.endsWith('/1.jpg'))).toHaveLength(1);
  expect(sent).not.toContain('/v2/media/timelapse/kim/3.jpg');
});

it('gives no list whose account was unlinked while the posters came', async () => {
  const linked = { token: 'a.b.c', userId: 'kim' };
  backend.answer = ({ url = '' }, response) => {
    // By now the list has noted the old token, so its comparison at the end must fail.
    if (url.endsWith('.jpg')) linked.token = '';
    response.end(JSON.stringify({ items: [{ tl: '1', poster: true }] }));
  };
  expect(await listOf(linked)()).toHaveProperty('error');
});

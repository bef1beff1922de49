/*
 * Drives a real installed browser through Chromium and Page, and is skipped where none is found.
 * One browser, started beforehand with its profile in a temporary folder, serves all the tests,
 * and each test opens its own pages in it. Page functions are called by name, so the two inline
 * pages declare theirs at the top level of a script.
 */
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { Chromium, findChromium } from './chromium';

const PAGE = `<title>Hidden</title><script>
  const twice = async (n) => ({ n: n * 2 });
  const fail = () => { throw new Error('no picture'); };
  const large = (length) => 'x'.repeat(length);
  const forever = () => new Promise(() => {});
</script>`;

const STORING_PAGE = `<title>Storing</title><script>
  const answer = (request) => new Promise((resolve) => { request.onsuccess = () => resolve(request.result); });
  const store = async (mode) => {
    const request = indexedDB.open('protected', 1);
    request.onupgradeneeded = () => request.result.createObjectStore('secrets');
    return (await answer(request)).transaction('secrets', mode).objectStore('secrets');
  };
  const keep = async (value) => {
    localStorage.setItem('x', value);
    await answer((await store('readwrite')).put(value, 'x'));
  };
  const kept = async () => [(await answer((await store('readonly')).get('x'))) ?? null, localStorage.getItem('x')];
</script>`;

const SIZE = { width: 400, height: 300 };

describe.skipIf(!findChromium())('a hidden page', { timeout: 30_000 }, () => {
  const folder = mkdtempSync(join(tmpdir(), 'chromium-'));
  const url = pathToFileURL(join(folder, 'page.html')).href;
  let chromium: Chromium;

  beforeAll(() => {
    writeFileSync(join(folder, 'page.html'), PAGE);
    chromium = new Chromium({ profile: join(folder, 'profile'), headless: true, hidden: true });
  });
  // The browser writes to its profile inside this folder, so it has to end before the folder is
  // removed.
  afterAll(async () => {
    await chromium.close();
    rmSync(folder, { recursive: true, force: true });
  });

  it('answers calls, small and large, and tells of failures', async () => {
    const page = await chromium.open(SIZE);
    await page.load(url);
    expect(await page.call('twice', 21)).toEqual({ n: 42 });
    // An answer this long comes through the pipe in many chunks, which DevTools must join before
    // parsing.
    expect(await page.call('large', 5_000_000)).toHaveLength(5_000_000);
    await expect(page.call('fail')).rejects.toThrow('no picture');
    // The expectation is attached before the page closes, so the rejection finds a handler
    // waiting.
    const pending = expect(page.call('forever')).rejects.toThrow('closed');
    page.close();
    await pending;
  });

  it('forgets the databases of its pages, and their local storage only when asked', async () => {
    const server = createServer((_, response) => void response.end(STORING_PAGE));
    await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
    const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
    // clearPages sends its commands through the first open page, while the test looks at the
    // second: clearing must reach beyond the page that carries it out.
    const [, page] = [await chromium.open(SIZE), await chromium.open(SIZE)];
    await page.load(origin);
    await page.call('keep', 'secret');
    expect(await page.call('kept')).toEqual(['secret', 'secret']);
    // The first round drops only the databases, so local storage still holds 'secret'; the second
    // drops that too and reads null.
    for (const [everything, stays] of [
      [false, 'secret'],
      [true, null],
    ] as const) {
      await chromium.clearPages(everything);
      await page.load(origin);
      expect(await page.call('kept')).toEqual([null, stays]);
    }
    // Connections that the browser keeps alive would hold the server open.
    server.closeAllConnections();
    server.close();
  });

  it('keeps nothing of earlier loads and closed pages', async () => {
    const warning = vi.spyOn(process, 'emitWarning');
    const lasting = await chromium.open(SIZE);
    // Eleven rounds, because Node warns once an emitter has more than ten listeners for one event:
    // a listener left by each load would show here.
    for (let n = 0; n <= 10; n++) {
      await lasting.load(url);
      const page = await chromium.open(SIZE);
      page.close();
      await once(page, 'closed');
    }
    expect(warning).not.toHaveBeenCalled();
  });

  it('fails to load what is not there', async () => {
    const page = await chromium.open(SIZE);
    await expect(page.load(`${url}.missing`)).rejects.toThrow('ERR_FILE_NOT_FOUND');
  });
});

/*
 * Starts the real web server on a temporary folder and reads from it over HTTP. The folder holds a
 * small build in "web" and, next to it, files that must never be served. The tests cover which
 * file or status a path gets, how long browsers may keep an answer, and how the port is found
 * again. The first start happens once for the whole file, and its port serves the reading tests.
 */
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { createServer, get } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { createWebServer } from './web-server';

let folder: string;
let port: number;
/**
 * Builds a new server object at each call, which acts like another run of the app; earlier ones
 * keep listening.
 */
const start = () => createWebServer(join(folder, 'web'), join(folder, 'ports.json')).start();

/** A plain request: other clients resolve dot segments themselves. */
const read = (path: string) =>
  new Promise<[status?: number, type?: string, body?: string]>((resolve, reject) => {
    get({ port, path }, (answer) => {
      let body = '';
      answer.on('data', (chunk) => {
        body += chunk;
      });
      answer.on('end', () => resolve([answer.statusCode, answer.headers['content-type'], body]));
    }).on('error', reject);
  });

beforeAll(async () => {
  folder = mkdtempSync(join(tmpdir(), 'web-'));
  // The name "web-secret" begins with "web" on purpose: a plain prefix test would take it for a
  // part of the build, so the check has to include the separator.
  for (const name of ['web/folder', 'web/_expo/static/js', 'web-secret'])
    mkdirSync(join(folder, name), { recursive: true });
  writeFileSync(join(folder, 'web/_expo/static/js/entry-1a2b.js'), 'app');
  writeFileSync(join(folder, 'web/index.html'), 'app');
  writeFileSync(join(folder, 'web/other.HTML'), 'other');
  writeFileSync(join(folder, 'web/my file.js'), 'script');
  writeFileSync(join(folder, 'web/data.bin'), 'bytes');
  writeFileSync(join(folder, 'web-secret/key.js'), 'secret');
  writeFileSync(join(folder, 'outside.js'), 'secret');
  // The path of this link lies inside the build but its target outside, so only comparing real
  // paths can refuse it.
  symlinkSync(join(folder, 'outside.js'), join(folder, 'web/link.js'));
  // No ports.json exists yet, so the system picks a free port and the server writes the file.
  port = await start();
});
afterAll(() => rmSync(folder, { recursive: true, force: true }));

// The query is cut off first, so dots in it do no harm. Dot segments are resolved after decoding:
// "/folder/../data.bin" stays inside and is served, while "/..%2Fweb-secret/key.js" becomes a
// sibling of the build and gets 403. Missing files and folders get the index page, as they may be
// routes of the client.
it.each([
  ['/', 200, 'text/html', 'app'],
  ['/?a=/../..', 200, 'text/html', 'app'],
  ['/fuel/plan-grocery?week=2026-11-02', 200, 'text/html', 'app'],
  ['/missing.js', 200, 'text/html', 'app'],
  ['/folder', 200, 'text/html', 'app'],
  ['/other.HTML', 200, 'text/html', 'other'],
  ['/my%20file.js', 200, 'text/javascript', 'script'],
  ['/data.bin', 200, 'application/octet-stream', 'bytes'],
  ['/folder/../data.bin', 200, 'application/octet-stream', 'bytes'],
  ['/../outside.js', 403, undefined, ''],
  ['/%2e%2e/outside.js', 403, undefined, ''],
  ['/..%2Fweb-secret/key.js', 403, undefined, ''],
  ['/link.js', 403, undefined, ''],
])('answers %s', async (path, status, type, body) => {
  expect(await read(path)).toEqual([status, type, body]);
});

// The missing script has a path that looks hashed, but is answered with the index page. The header
// follows the file that is sent, or a browser would keep that page in the script's place for a
// year.
it.each([
  ['/_expo/static/js/entry-1a2b.js', 'max-age=31536000, immutable'],
  ['/_expo/static/js/entry-gone.js', 'no-cache'],
  ['/', 'no-cache'],
])('tells the browser for how long %s holds', async (path, told) => {
  const { headers } = await fetch(`http://127.0.0.1:${port}${path}`);
  expect(headers.get('cache-control')).toBe(told);
});

it('survives a path that cannot be decoded', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Decoding "%zz" throws inside the request's promise, which ends in a logged 500 instead of a
  // crash.
  expect((await read('/%zz'))[0]).toBe(500);
  expect(log).toHaveBeenCalledWith('[web-server]', expect.any(String));
  log.mockRestore();
});

it('comes back at the port of an earlier run, also after a run at which that was taken', async () => {
  const blocker = createServer().listen(0, '127.0.0.1');
  await new Promise((resolve) => blocker.once('listening', resolve));
  const taken = (blocker.address() as AddressInfo).port;
  // Replaces the list of the earlier start, so the blocked port is the only one known.
  writeFileSync(join(folder, 'ports.json'), JSON.stringify([taken]));
  // The known port fails to open, so a free one is chosen and appended; the list now holds the
  // taken port first and this one second.
  const other = await start();
  expect(other).not.toBe(taken);
  await new Promise((resolve) => blocker.close(resolve));
  // Ports are tried in the order of the list, so the older one wins once it is free again.
  expect(await start()).toBe(taken);
});

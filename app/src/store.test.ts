/*
 * Tests the config store on real files, with a fresh temporary folder and store for each test.
 * They cover what load fills in or overrules, when it writes the file back, and that neither an
 * unreadable file nor a failed write loses what was stored.
 */
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { settings } from './settings';
import { createStore, DEFAULTS, type Store } from './store';

let folder: string;
let store: Store;
/**
 * A string is written as it is, so that a test can store broken JSON; anything else is serialized.
 */
const write = (content: unknown) =>
  writeFileSync(store.configPath, typeof content === 'string' ? content : JSON.stringify(content));
const written = () => JSON.parse(readFileSync(store.configPath, 'utf8'));

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'store-'));
  store = createStore(folder);
});
afterEach(() => rmSync(folder, { recursive: true, force: true }));

it('gives the defaults without a file, and writes none', () => {
  expect(store.load()).toEqual(DEFAULTS);
  expect(existsSync(store.configPath)).toBe(false);
});

it('completes a file once, keeps the computer id and fields it does not know', () => {
  write({ token: 'a.b.c', later: [1] });
  const cfg = store.load();
  expect(cfg).toEqual({
    ...DEFAULTS,
    token: 'a.b.c',
    later: [1],
    computerId: expect.stringMatching(/^[\da-f-]{36}$/),
  });
  expect(written()).toEqual(cfg);
  // An equal second load shows that the computer id came from the file and was not made anew.
  expect(store.load()).toEqual(cfg);
  // Only the owner may read and write the file, as it holds the session token. Windows has no such
  // mode bits.
  if (process.platform !== 'win32') expect(statSync(store.configPath).mode & 0o777).toBe(0o600);
});

// A token counts only with exactly three parts between dots: 'a.b' has two and 'a.b.c.d' four, so
// both read as empty.
it.each([
  ['', ''],
  ['plain', ''],
  ['a.b', ''],
  ['a.b.c.d', ''],
  [5, ''],
  [null, ''],
  ['a.b.c', 'a.b.c'],
])('reads the token %j as %j', (token, read) => {
  // With a computer id present, load has no reason to save, so the file must still hold the token
  // as written.
  write({ computerId: 'id', token });
  expect(store.load().token).toBe(read);
  expect(written().token).toBe(token);
});

it('reads an address of an earlier release as the present one', () => {
  write({ computerId: 'id', apiUrl: settings.legacyApiUrls[0] });
  expect(store.load().apiUrl).toBe(settings.apiUrl);
});

// Three ways to be unreadable: JSON that breaks off, and valid JSON that is null or a list instead
// of an object.
it.each(['{"token":"a.b.c", "userId"', 'null', '[]'])(
  'never loses a config that it cannot read: %s',
  (content) => {
    write(content);
    // The load finds the file unreadable and gives the defaults; the save then moves that file
    // aside before it writes.
    store.save({ ...store.load(), lockAnytime: true });
    expect(written()).toEqual({ ...DEFAULTS, lockAnytime: true });
    expect(readFileSync(`${store.configPath}.unreadable`, 'utf8')).toBe(content);
  },
);

it('keeps the old file when the new one cannot be written', () => {
  write({ computerId: 'id', token: 'a.b.c' });
  const cfg = store.load();
  // A folder where the temporary file should go makes the write fail before the config itself is
  // touched.
  mkdirSync(`${store.configPath}.tmp`);
  expect(() => store.save({ ...cfg, token: '' })).toThrow();
  expect(written().token).toBe('a.b.c');
});

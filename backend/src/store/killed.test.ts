/*
 * Starts the real backend as a child process on a temporary data folder, kills it in the middle of
 * writes, starts it again and looks at what is left. `start` sets the `child` and `url` that
 * `kill` and `call` rely on, so it has to finish before any request. Four loops send tasks, meals,
 * an avatar and scan changes until each kill; unanswered tasks and meals are repeated after the
 * restart. The feed then must hold no title twice, and at the end each photo on disk must be
 * reachable at its address.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { request as ask } from 'node:https';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import type { AuthSession, BodyScanResult, FeedResult } from '@brovik/shared';
import { afterAll, expect, test } from 'vitest';

const KILLS = Number(process.env.BROVIK_KILLS || 2);
const TODAY = new Date().toISOString().slice(0, 10);

const data = mkdtempSync(join(tmpdir(), 'brovik-killed-'));
let child: ChildProcess | undefined;
let url = '';
afterAll(async () => {
  await kill();
  rmSync(data, { recursive: true, force: true });
});

async function start() {
  const root = fileURLToPath(new URL('../../..', import.meta.url));
  const env = { ...process.env, BROVIK_DATA: data, BROVIK_WEB: data, BROVIK_PORT: '0' };
  child = spawn(process.execPath, ['--import', 'tsx', 'backend/src/main.ts'], { cwd: root, env });
  for await (const text of child.stdout ?? []) {
    // Port 0 leaves the choice to the system, so the address is read anew from the output at each
    // start.
    [url = ''] = /https:\S+/.exec(String(text)) ?? [];
    if (url) return;
  }
  throw new Error('The backend did not start.');
}

async function kill() {
  // A child that has already ended won't emit 'exit' again, so waiting for it would hang. After
  // SIGKILL `exitCode` stays null and only `signalCode` is set, hence both checks.
  if (!child || child.exitCode !== null || child.signalCode) return;
  const ended = once(child, 'exit');
  child.kill('SIGKILL');
  await ended;
}

/** Answers nothing when the backend ends before it has answered. */
const call = <Answer>(method: string, path: string, token = '', body?: object) =>
  new Promise<{ status: number; body: Answer } | undefined>((resolve) => {
    const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json' };
    // `agent: false` opens a new connection for each request, so none is reused from a backend
    // that was killed.
    const sent = ask(
      url + path,
      { method, headers, rejectUnauthorized: false, agent: false },
      async (answer) => {
        const parts: Buffer[] = [];
        try {
          for await (const part of answer) parts.push(part);
          const text = Buffer.concat(parts).toString();
          const isJson = answer.headers['content-type']?.includes('json');
          resolve({ status: answer.statusCode ?? 0, body: isJson ? JSON.parse(text) : text });
        } catch {
          resolve(undefined);
        }
      },
    );
    sent.on('error', () => resolve(undefined));
    sent.end(body && JSON.stringify(body));
  });

/** A JPEG of 48 × 64 that takes its time to be written. */
const photo = (mark: string) =>
  Buffer.concat([Buffer.from('ffd8ffc0000b0800400030010111', 'hex'), Buffer.alloc(300_000, mark)]).toString(
    'base64',
  );

const PLACES: Record<string, string> = {
  checkin: 'checkins',
  meal: 'meals',
  task: 'tasks',
  avatar: 'avatars',
};

/** Each file's address for the people who may see it: a check-in's ends with the pose. */
const addressOf = (userId: string, file: string) => {
  // 'checkin-7-front.jpg' gives the id '7-front', which ends the address as '7/front': only the
  // last hyphen is replaced.
  const [, kind = '', id = ''] = /^(\w+)-(.*)\.jpg$/.exec(file) ?? [];
  return `/v2/media/${PLACES[kind]}/${userId}/${kind === 'checkin' ? id.replace(/-(?=\w+$)/, '/') : id}`;
};

test('killed at any moment, it keeps no photo without its record, and nothing twice', async () => {
  await start();
  const signedIn = await call<AuthSession>('POST', '/auth/device', '', { deviceId: 'killed' });
  const { userId = '', token = '' } = signedIn?.body ?? {};
  const body = { front: photo('f'), back: photo('b') };
  const scored = await call<BodyScanResult>('POST', '/v2/gym/scans', token, { date: TODAY, ...body });
  const scanPath = `/v2/gym/scans/${scored?.body.scan.id}`;

  const wishes: { path: string; body: { requestId: string } }[] = [];
  let isUp = true;
  /** Goes on until the backend is gone; what it didn't answer is sent again, as the app does. */
  async function add(path: string, make: (requestId: string) => object) {
    while (isUp) {
      // A task takes this id as its title too, so one that was saved twice shows up as a double
      // title in the feed.
      const requestId = `wish ${wishes.length}`;
      const wish = { path, body: { ...make(requestId), requestId } };
      wishes.push(wish);
      // Any answer ends this loop, whatever its status; only silence has the same id sent again.
      while (!(await call('POST', wish.path, token, wish.body))) {
        if (isUp) await wait(5);
        else return left.push(wish);
      }
    }
  }
  async function change(method: string, path: string, bodies: object[]) {
    for (let turn = 0; isUp; turn++) await call(method, path, token, bodies[turn % bodies.length]);
  }
  const left: typeof wishes = [];

  for (let round = 0; round < KILLS; round++) {
    isUp = true;
    const macros = { kcal: 90, proteinG: 3, carbsG: 17, fatG: 1 };
    const busy = [
      add('/v2/squad/tasks', (title) => ({ title, photo: photo('t') })),
      add('/v2/fuel/meals', (name) => ({ date: TODAY, name, ...macros, photo: photo('m') })),
      change('PUT', '/v2/you/avatar', [{ image: photo('a') }]),
      change('PATCH', scanPath, [{ share: 'photos', ...body }, { share: 'private' }]),
    ];
    await wait(20 + Math.random() * 300);
    // Set before the kill, so that a wish without an answer goes to `left` rather than being
    // retried against a backend that is gone.
    isUp = false;
    await kill();
    // Only once all four loops are done is `left` complete.
    await Promise.all(busy);
    await start();
    // The repeat must succeed whether or not the first attempt was saved before the kill.
    // `splice(0)` empties the list for the next round.
    for (const wish of left.splice(0))
      expect((await call('POST', wish.path, token, wish.body))?.status).toBe(200);
    const feed = await call<FeedResult>('GET', '/v2/squad/feed', token);
    const titles = feed?.body.items.map(({ post }) => post.summary.title) ?? [];
    expect([titles.length > 0, new Set(titles).size]).toEqual([true, titles.length]);
  }

  const files = readdirSync(join(data, 'media', userId));
  // With hardly any files the loop below would prove little.
  expect(files.length).toBeGreaterThan(2);
  for (const file of files)
    expect([file, (await call('GET', addressOf(userId, file), token))?.status]).toEqual([file, 200]);
}, 600_000);

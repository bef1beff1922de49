/*
 * Follows a filmed lock-in from the first picture on the computer to the posted video, and to its
 * removal if discarded. The backend switches the lock, the companion records into a folder under
 * its userData, and the tests count frames in that folder to know when to go on. One key, made
 * from the time the lock began, names the film in the folder, in the backend's list and in the
 * video's address.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type AuthSession, type LockResult, type Timelapse, tlKeyOf } from '@brovik/shared';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { TimelapseMeta } from '../app/src/timelapse/film';
import type { RunningCompanion } from '../app/test/companion';
import { type Brovik, startBrovik } from './harness';

/** The computer reads each moment's pause as one of ten minutes. */
const CLOCK_LAG_MS = 10 * 60_000;
/** A picture every 50 ms, in place of two seconds. */
const env = { BROVIK_FILM_SPEED: '40' };

let brovik: Brovik;
beforeAll(async () => {
  brovik = await startBrovik({ now: () => Date.now() - CLOCK_LAG_MS });
});
afterAll(() => brovik?.close());

const films = ({ userData }: RunningCompanion) => join(userData, 'timelapse');

function recorded(computer: RunningCompanion, tl: string): TimelapseMeta['frames'] {
  // Until the first pictures are noted there is no such file. An empty list then lets the polling
  // go on where a read would throw.
  const path = join(films(computer), tl, 'meta.json');
  return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')).frames : [];
}

/**
 * At least, not exactly, since the film grows between two looks. At 50 ms a picture, 20 frames
 * take about a second.
 */
const hasRecorded = (computer: RunningCompanion, tl: string, frames: number) =>
  expect.poll(() => recorded(computer, tl).length, { timeout: 30_000 }).toBeGreaterThanOrEqual(frames);

/** An account that films its lock-ins, and a computer that blocks nothing. */
async function filmedAccount() {
  const account = await brovik.createAccount();
  const macTimelapse = { screen: true, camera: true };
  await brovik.call('PATCH /lock/settings', { macTimelapse }, account.token);
  return account;
}

/**
 * The computer has to be linked and running already, as it is the one that asks whether to film.
 * Nothing is recorded before that answer.
 */
async function lockIn({ token }: AuthSession, computer: RunningCompanion) {
  const { state } = await brovik.call<LockResult>('POST /lock/toggle', { locked: true }, token);
  await computer.answer('Film');
  return tlKeyOf(state.lockedSince ?? '');
}

/** What a player makes of the video: its size, its length, and the times of the first frames it shows. */
async function play(video: Buffer) {
  // The video goes over as base64 because evaluate can't pass a Buffer, and is turned back into a
  // blob inside the page.
  const page = await brovik.browser.newPage();
  const played = await page.evaluate(async (base64) => {
    const bytes = await (await fetch(`data:video/mp4;base64,${base64}`)).blob();
    // Muted, a video may start without a click. At a fifth of the speed each frame stays up five
    // times as long, so fewer are skipped between callbacks.
    const player = Object.assign(document.createElement('video'), { muted: true, playbackRate: 0.2 });
    player.src = URL.createObjectURL(bytes);
    document.body.append(player);
    await player.play();
    const times: number[] = [];
    while (times.length < 6) {
      times.push(
        await new Promise((resolve) => {
          // Fires once per request, so each turn of the loop asks again. mediaTime is the frame's
          // own time in the video, in seconds, not the time on the clock.
          player.requestVideoFrameCallback((_, { mediaTime }) => resolve(mediaTime));
        }),
      );
    }
    // The size of the picture in the file, whatever size the element has on the page.
    return { size: [player.videoWidth, player.videoHeight], seconds: player.duration, times };
  }, video.toString('base64'));
  await page.close();
  return played;
}

test('a lock-in is filmed through a pause and a crash, and posted', async () => {
  const account = await filmedAccount();
  const call = <Answer>(request: string, body?: object) => brovik.call<Answer>(request, body, account.token);
  const first = await brovik.startLinkedComputer(account, { enabled: false }, env);
  const tl = await lockIn(account, first);
  // Enough film before the pause, so that the video has a part from either side of it.
  await hasRecorded(first, tl, 20);
  await call('POST /v2/lock/pause', {});
  const controls = await first.page('dashboard.html');
  await controls.getByRole('button', { name: 'Resume' }).click();
  // The backend has heard of it, and the film goes on.
  await controls.getByRole('button', { name: 'Pause' }).waitFor();
  // Counted from what is there now: with 24 frames recorded it waits for 35. Frames from before
  // the pause can't satisfy it.
  await hasRecorded(first, tl, recorded(first, tl).length + 11);
  // Ends the companion in the middle of filming, with the lock still on.
  await first.kill();

  // The same userData, so the new process finds the film begun by the old one. More frames under
  // the same key show that it carries on with it.
  const computer = await brovik.startComputer(first.userData, env);
  const before = recorded(computer, tl).length;
  await hasRecorded(computer, tl, before + 10);
  await call('POST /lock/toggle', { locked: false });

  const dashboard = await computer.page('dashboard.html');
  // The video is put together and sent only after the lock has ended, hence the long wait.
  await dashboard.getByText('Not posted · Only you').waitFor({ timeout: 120_000 });
  await dashboard.getByText('11-second video').waitFor();
  await dashboard.getByRole('button', { name: 'Post' }).click();
  await dashboard.getByText('Posted', { exact: true }).waitFor();
  expect(await call('GET /v2/lock/timelapse/recent')).toMatchObject({
    items: [{ tl, state: 'ready', posted: true, poster: true, sources: ['mac'], durationSec: 11 }],
  });
  // Once the film is posted, the computer keeps no copy of it.
  await expect.poll(() => readdirSync(films(computer))).toEqual([]);

  // inject hands the request to the backend without a network, and rawPayload gives the bytes as
  // they are, where text would spoil them.
  const { rawPayload: video } = await brovik.backend.app.inject({
    url: `/v2/media/timelapse/${account.userId}/${tl}.mp4`,
    headers: { authorization: `Bearer ${account.token}` },
  });
  // avc1 stands in the index of an MP4 and mdat holds the pictures. With the index in front, a
  // player can start before it has the whole file.
  expect(video.indexOf('avc1')).toBeLessThan(video.indexOf('mdat'));
  const { size, seconds, times } = await play(video);
  expect([size, Math.round(seconds)]).toEqual([[1080, 1920], 11]);
  // At 30 frames a second each time must fall on a whole frame: 0.0667 s gives 2.0. The check
  // below allows 0.05 of a frame either way.
  const numbers = times.map((time) => time * 30);
  for (const number of numbers) expect(number).toBeCloseTo(Math.round(number), 1);
  // More than one frame number among the six, so the picture really moves on.
  expect(new Set(numbers.map(Math.round)).size).toBeGreaterThan(1);
});

test('a film that is discarded is gone everywhere', async () => {
  const account = await filmedAccount();
  const computer = await brovik.startLinkedComputer(account, { enabled: false }, env);
  const tl = await lockIn(account, computer);
  // There has to be a film on the disk first, or its disappearance would mean nothing.
  await hasRecorded(computer, tl, 30);
  const dashboard = await computer.page('dashboard.html');
  // Loads the window anew, now that the film exists.
  await dashboard.reload();
  await dashboard.getByText('Still on its way').waitFor();
  await dashboard.getByRole('button', { name: 'Discard' }).click();
  await computer.answer('Discard');
  await dashboard.getByText('Still on its way').waitFor({ state: 'hidden' });
  // Nothing more is filmed of the lock-in that goes on.
  await expect.poll(() => readdirSync(films(computer))).toEqual(['discarded.json']);

  // The end of a lock-in is when a film is otherwise finished and sent. The backend's list has to
  // stay empty even then.
  await brovik.call('POST /lock/toggle', { locked: false }, account.token);
  const { items } = await brovik.call<{ items: Timelapse[] }>(
    'GET /v2/lock/timelapse/recent',
    undefined,
    account.token,
  );
  expect(items).toEqual([]);
});

/*
 * Tests who can watch a lock-in's film, and what the player says when it fails. A real browser
 * records one short MP4 before the tests, and both upload it for lock-ins of their own. Requests
 * sent straight to the backend set the scene, then pages opened as different accounts show what
 * each may see. Both tests share the backend and the film, but make fresh accounts.
 */
import { type AuthSession, type LockResult, TIMELAPSE_APPROVAL_SINCE, tlKeyOf } from '@brovik/shared';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Brovik, pressEnter, startBrovik } from './harness';

let brovik: Brovik;
let film: Buffer;

beforeAll(async () => {
  // Older films count as posted without their owner's answer.
  brovik = await startBrovik({
    // Takes the later of the real time and the approval date. Adding `performance.now()` keeps the
    // clock running even while the date is ahead, where a constant would stand still.
    now: () => Math.max(Date.now(), TIMELAPSE_APPROVAL_SINCE + performance.now()),
  });
  film = await recordFilm();
});
// `brovik` is still undefined if the start failed, and closing must not hide that error.
afterAll(() => brovik?.close());

/** Half a second of a moving square, as a phone would send it. */
async function recordFilm(): Promise<Buffer> {
  const page = await brovik.browser.newPage();
  const bytes = await page.evaluate(async () => {
    // `plays` looks for this width of 90 to recognise the film.
    const canvas = Object.assign(document.createElement('canvas'), { width: 90, height: 160 });
    const pen = canvas.getContext('2d');
    const recorder = new MediaRecorder(canvas.captureStream(30), {
      mimeType: 'video/mp4;codecs=avc1.42E01E',
    });
    const parts: Blob[] = [];
    recorder.ondataavailable = ({ data }) => parts.push(data);
    recorder.start();
    // The stream is captured in real time, so the drawing has to wait: 15 steps of 33 ms make
    // about 495 ms.
    for (let x = 0; x < 15; x++) {
      pen?.fillRect(x * 4, 40, 20, 20);
      await new Promise((next) => setTimeout(next, 33));
    }
    // Started without a time slice, the recorder hands over its data when it stops, just before
    // `onstop`. Reading `parts` earlier would find nothing.
    await new Promise((stopped) => {
      recorder.onstop = stopped;
      recorder.stop();
    });
    // What `evaluate` returns is serialised, so the bytes travel as plain numbers and become a
    // Buffer outside.
    return [...new Uint8Array(await new Blob(parts).arrayBuffer())];
  });
  await page.close();
  return Buffer.from(bytes);
}

/** Locks in and out again; answers the name of the lock-in's film. */
async function lockIn({ token }: AuthSession): Promise<string> {
  // The name comes from the start of the lock, so it is taken from this answer and not from the
  // one that ends it.
  const { state } = await brovik.call<LockResult>('POST /lock/toggle', { locked: true }, token);
  await brovik.call('POST /lock/toggle', { locked: false }, token);
  return tlKeyOf(state?.lockedSince ?? '');
}

async function upload({ token }: AuthSession, tl: string, video: Buffer) {
  const answer = await brovik.backend.app.inject({
    method: 'PUT',
    url: `/v2/lock/timelapse/${tl}/video`,
    headers: { authorization: `Bearer ${token}`, 'content-type': 'video/mp4', 'x-duration-sec': '1' },
    payload: video,
  });
  expect(answer.statusCode).toBe(200);
}

/**
 * Without `exact`, "Discard" would also match "Discard timelapse".
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const says = (page: Page, text: string) => page.getByRole('alert').getByText(text).waitFor();
const plays = (page: Page) =>
  page.waitForFunction(() => {
    // A width is known once the film is decoded, and a time above 0 shows that it has really moved
    // on.
    const video = document.querySelector('video');
    return video && video.videoWidth === 90 && !video.paused && video.currentTime > 0;
  });

test('a film belongs to its owner until it is posted, and to nobody once it is discarded', async () => {
  const owner = await brovik.createAccount();
  const friend = await brovik.createAccount();
  const stranger = await brovik.createAccount();
  // Each asks the other, which makes them friends without a separate acceptance.
  await brovik.call('POST /friends/request', { friendUserId: friend.userId }, owner.token);
  await brovik.call('POST /friends/request', { friendUserId: owner.userId }, friend.token);
  const tl = await lockIn(owner);
  await upload(owner, tl, film);
  const url = `/timelapse/${owner.userId}/${tl}`;
  const asFriend = await brovik.openAs(friend, url);
  const asStranger = await brovik.openAs(stranger, url);
  await says(asFriend, 'Not shared with you');
  await says(asStranger, 'Not shared with you');

  // No address is given: the app itself asks the owner about the film that waits for an answer.
  const page = await brovik.openAs(owner);
  await page.getByLabel('Caption').fill('Chapter two');
  await button(page, 'Post').click();
  // The friend may reload once the button is gone; sooner, the post might not have arrived.
  await button(page, 'Post').waitFor({ state: 'detached' });

  await asFriend.reload();
  await plays(asFriend);
  // `count` doesn't wait, so it comes after the film plays and the page is complete.
  expect(await button(asFriend, 'More').count()).toBe(0);
  await asStranger.reload();
  await says(asStranger, 'Not shared with you');

  await page.goto(new URL(url, page.url()).href);
  await plays(page);
  await button(page, 'Pause timelapse').press('Space');
  await page.waitForFunction(() => document.querySelector('video')?.paused);
  // Noted while the player still exists, to test after the discard whether the film was let go.
  const address = await page.evaluate(() => document.querySelector('video')?.src ?? '');
  const more = button(page, 'More');
  await more.press('Enter');
  await pressEnter(button(page, 'Edit caption'));
  await page.getByRole('textbox', { name: 'Caption' }).press('Escape');
  // Escape has to give the focus back to the button that opened the menu.
  await more.and(page.locator(':focus')).waitFor();
  await more.press('Enter');
  await button(page, 'Discard timelapse').click();
  await button(page, 'Discard').click();
  await page.waitForURL(/\/squad$/);
  expect(address).toMatch(/^blob:/);
  // Fetching a revoked blob address is rejected, so "released" means that the page no longer holds
  // the film.
  expect(
    await page.evaluate(
      (url) =>
        fetch(url).then(
          () => 'held',
          () => 'released',
        ),
      address,
    ),
  ).toBe('released');
  await asFriend.reload();
  await says(asFriend, 'Not shared with you');
});

test('a damaged film, and one that cannot be reached, say so', async () => {
  const owner = await brovik.createAccount();
  const tl = await lockIn(owner);
  // The backend accepts these bytes with a 200, so the fault first shows in the player.
  await upload(owner, tl, Buffer.from('not a film'));
  const page = await brovik.openAs(owner, `/timelapse/${owner.userId}/${tl}`);
  await says(page, "This video can't be played");

  // Replaces the damaged film under the same name, so what fails next is the connection alone.
  await upload(owner, tl, film);
  await page.route('**/*.mp4', (route) => route.abort());
  await page.reload();
  await says(page, "Couldn't load the video");
  // Lifted before the retry, which has to load the film without a reload of the page.
  await page.unroute('**/*.mp4');
  await button(page, 'Try again').click();
  await plays(page);
});

/*
 * Runs the finishing of films against a fake recorder and a fake backend, from the export to the
 * question put to the user. A test changes the phone or a route, then checks what was asked, what
 * was uploaded and which films are left. Within a test, phone and backend outlive start, so
 * calling it twice plays a restart of the app.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes } from '../../../test/account';
import { fakeBackend, refuse } from '../../../test/fake-backend';
import { fakeRecorder } from '../../../test/fake-recorder';
import { signedInApp } from '../../../test/fresh-app';
import type { TimelapsePostParams } from './finish-film';

let phone = fakeRecorder();
vi.mock('@/native/timelapse', () => ({
  // A getter, so that a read takes the recorder of the current phone. A plain value would be fixed
  // when the mock is built, while beforeEach replaces phone.
  get timelapse() {
    return phone.recorder;
  },
}));

const startedAt = '2026-12-30T09:00:00.000Z';
/**
 * A film's key is the start of its lock-in in milliseconds, as text. lockOf finds the session by
 * it.
 */
const TL = String(Date.parse(startedAt));
const lockIn = { id: startedAt, startedAt, minutes: 95, modeName: 'Deep work', title: 'Chapter two' };
const waiting = (...films: object[]) => ({ items: films });

let backend: ReturnType<typeof fakeBackend>;
beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Three hours after startedAt. The film's age decides how many days of sessions lockOf asks for:
  // it rounds up to 1 day, and max(3, 1 + 1) gives 3.
  vi.setSystemTime('2026-12-30T12:00:00.000Z');
  phone = fakeRecorder();
  phone.films.set(TL, 95);
  backend = fakeBackend({
    ...accountRoutes('ann'),
    '/v2/lock/sessions': { sessions: [lockIn] },
    '/v2/lock/timelapse/pending': waiting({ tl: TL, state: 'soon' }),
    [`DELETE /v2/lock/timelapse/${TL}`]: {},
    'POST /events': {},
  });
});

/** Starts the app anew, signed in. What the phone has filmed is still there. */
async function start() {
  const { useStore } = await signedInApp();
  const films = await import('./local-films');
  // Without this listener the end of an upload would delete nothing from the phone.
  films.followUploads();
  const { finishFilm, finishLeftOvers } = await import('./finish-film');
  const leftOvers = async (current?: string) => {
    const asked: TimelapsePostParams[] = [];
    await finishLeftOvers(current, (film) => asked.push(film));
    return asked;
  };
  return { ...films, useStore, finishFilm, leftOvers };
}

test('a film is sent, asked about once, and stays on the phone for as long as its sheet shows it', async () => {
  const { finishFilm, releaseSheet } = await start();
  // The clip's 27.6 seconds round to 28. The 95 minutes come from the session, not from the three
  // hours since its start.
  expect(await finishFilm(TL)).toEqual({
    tl: TL,
    clip: `file:///${TL}.mp4`,
    poster: `file:///${TL}.jpg`,
    sec: '28',
    min: '95',
    mode: 'Deep work',
    title: 'Chapter two',
    shared: '1',
  });
  expect(phone.labels).toEqual(['1 h 35 min locked in']);
  expect(phone.uploads.get(TL)).toEqual({
    videoUrl: expect.stringMatching(new RegExp(`^https?://.*/v2/lock/timelapse/${TL}/video$`)),
    posterUrl: expect.stringMatching(/\/poster$/),
    token: 'ann.t.1',
    durationSec: 27.6,
    ratio: 0.75,
  });
  // The key stays in takenUp once the film was handed out, so a second call answers nothing.
  expect(await finishFilm(TL)).toBeUndefined();
  // The upload has ended, but the sheet still holds the film, so its deletion waits for
  // releaseSheet.
  phone.endUpload(TL);
  expect([...phone.films.keys()]).toEqual([TL]);
  releaseSheet(TL);
  expect(phone.films.size).toBe(0);
});

// In each row, asked is whether finishFilm answers with params, upload the status the upload ends
// with, and kept whether the film is still on the phone. 200 and 410 both delete it; 500 keeps it
// for a later start.
test.each<[string, () => void, { asked: boolean; upload?: number; kept: boolean }]>([
  ['posted or discarded elsewhere', () => answer(waiting()), { asked: false, upload: 200, kept: false }],
  ['discarded before it arrived', () => answer(waiting()), { asked: false, upload: 410, kept: false }],
  ['refused by the backend', () => answer(waiting()), { asked: false, upload: 500, kept: true }],
  ['not to be asked about', () => answer(refuse(500)), { asked: true, kept: true }],
  ['of a lock-in under a minute', () => phone.films.set(TL, 0), { asked: false, kept: false }],
  ['that cannot be exported', () => Object.assign(phone, { broken: true }), { asked: false, kept: true }],
])('a film %s', async (_name, happen, { asked, upload, kept }) => {
  const { finishFilm } = await start();
  happen();
  expect(!!(await finishFilm(TL))).toBe(asked);
  if (upload) phone.endUpload(TL, upload);
  // The upload listener doesn't wait for the deletion it starts, so the check is repeated until it
  // holds.
  await vi.waitFor(() => expect(phone.films.has(TL)).toBe(kept));
});

/**
 * The table above can use this although it is defined later, as its functions run only once the
 * tests do.
 */
const answer = (pending: object) => {
  backend.routes['/v2/lock/timelapse/pending'] = pending;
};

test('a start finishes what an earlier one left, and finds the films that are ready elsewhere', async () => {
  phone.broken = true;
  const { finishFilm } = await start();
  expect(await finishFilm(TL)).toBeUndefined();

  phone.broken = false;
  // Passed as current below, so it is skipped although it is on the phone. Of the backend's list
  // only '1' is added: TL was already finished from the phone, and '2' is not ready.
  phone.films.set('1798700000000', 3);
  answer(waiting({ tl: TL, state: 'soon' }, { tl: '1', state: 'ready' }, { tl: '2', state: 'soon' }));
  const { leftOvers } = await start();
  const asked = await leftOvers('1798700000000');
  expect(asked.map(({ tl, min }) => [tl, min])).toEqual([
    [TL, '95'],
    ['1', ''],
  ]);
  expect([...phone.uploads.keys()]).toEqual([TL]);
});

test('a film that no lock-in of the account tells about waits for a later start', async () => {
  backend.routes['/v2/lock/sessions'] = { sessions: [] };
  expect(await (await start()).leftOvers()).toEqual([]);
  // No label means that the export was never reached.
  expect([phone.labels, phone.uploads.size, phone.films.size]).toEqual([[], 0, 1]);
  backend.routes['/v2/lock/sessions'] = { sessions: [lockIn] };
  expect(await (await start()).leftOvers()).toHaveLength(1);
});

test('a film is never sent to the account that signs in while it is being made', async () => {
  const { finishFilm, useStore } = await start();
  const { exportClip } = phone.recorder;
  // The other account signs in during the export, so it is the session check right after it that
  // stops the upload.
  phone.recorder.exportClip = async (key, options) => {
    Object.assign(backend.routes, accountRoutes('bea'));
    await useStore.getState().phoneVerify('5550101', '123456');
    return exportClip(key, options);
  };
  expect(await finishFilm(TL)).toBeUndefined();
  expect([phone.uploads.size, phone.films.size]).toEqual([0, 1]);
});

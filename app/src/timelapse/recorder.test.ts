/*
 * Runs the TimelapseRecorder through lock-ins with a fake shell and backend, while its pictures
 * and records go to a real temporary folder. Time stands still until a test moves it: `poll` hands
 * the recorder one poll result per second and advances the clock, which fires the recorder's own
 * timer. Variables such as `config`, `idle`, `answer`, `refused`, `statuses` and `record` are read
 * at the moment of each call, so a test changes the world under a running recorder by assigning to
 * them. `start` stands for a restart of the app: it stops the recorder before it and makes a new
 * one on the same folder. What came of it is read from the folder, the logged requests and the
 * composed jobs.
 */
import {
  cpSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { LockSettings, LockState, Timelapse } from '@brovik/shared';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LockPollResult } from '../lock/lock-result';
import type { MessageBoxOptions } from '../shell/shell';
import type { ComposeJob, TimelapseMeta } from './film';
import { TimelapseRecorder } from './recorder';

const START = Date.parse('2026-12-31T12:00:00Z');
/**
 * The film's folder and the request paths carry this key, so it has to match what the recorder
 * derives from the `lockedSince` that `live` gives.
 */
const KEY = String(START);

/**
 * Emptied after each test, so that the first `start` of the next one doesn't sync a recorder whose
 * folder is gone.
 */
let running: TimelapseRecorder | undefined;
let userData: string;
let config: { token: string; userId?: string };
/**
 * Seconds without input. The recorder counts the computer as in use below 120.
 */
let idle: number;
/**
 * The button that is pressed in the question: 0 films, 1 declines.
 */
let answer: number;
/** What the system keeps from the companion. Windows asks nobody, and may refuse the camera all the same. */
let refused: Set<'asked camera' | 'camera' | 'screen'>;
/** How the backend answers each request; 200 when it isn't named. */
let statuses: Record<string, number>;
/**
 * The backend's record of the film, sent with each response. A test may replace it or change it in
 * place, and the next response shows it.
 */
let record: Partial<Timelapse>;
let minutes: number;
/**
 * Each entry reads "account: METHOD path", with the account that was linked when the request was
 * made.
 */
let requests: string[];
let composed: ComposeJob[];
/** Pages that were open at one time. */
let mostOpen: number;
let open: number;

const shell = {
  files: '/companion',
  onAway: vi.fn(),
  focus: vi.fn(),
  notify: vi.fn(),
  messageBox: vi.fn(async (_box: MessageBoxOptions) => answer),
  idleSeconds: () => idle,
  captureScreen: async () => Buffer.from('screen'),
  screenPermission: () => (refused.has('screen') ? 'denied' : 'granted'),
  askForCamera: async () => !refused.has('asked camera'),
  // One fake serves for both uses of a hidden page: `grab` is the camera's, and a call by another
  // name is taken as a job to compose.
  createHiddenPage: () => ({
    closed: false,
    async load() {
      mostOpen = Math.max(mostOpen, ++open);
    },
    async call(name: string, job: ComposeJob) {
      if (name === 'grab') return refused.has('camera') ? null : btoa('person');
      composed.push(job);
      // `setImmediate` isn't faked, so this gives up a real turn of the event loop. Were two films
      // composed side by side, the second page could open here and raise `mostOpen` to 2.
      await new Promise(setImmediate);
      return { mp4: btoa('video'), poster: btoa('poster'), durationSec: 10 };
    },
    close() {
      this.closed = true;
      open--;
    },
  }),
};
const onReady = vi.fn();

/** A new run of the app. */
const start = (speed?: number) => {
  // The one before ends: without its session it films no more.
  running?.sync({ error: 'Signed out', unauthorized: true });
  // Only the timelapse prefix is cut off, so a request elsewhere keeps its whole path, as in "GET
  // /v2/lock/sessions?days=2". The same text, without the account, is the key into `statuses`.
  const fetchAuthed = async (path: string, { method = 'GET' }: RequestInit) => {
    const request = `${method} ${path.replace('/v2/lock/timelapse/', '')}`;
    requests.push(`${config.userId}: ${request}`);
    const sessions = [{ startedAt: new Date(START).toISOString(), minutes }];
    return new Response(JSON.stringify({ timelapse: record, sessions }), {
      status: statuses[request] ?? 200,
    });
  };
  // `load` returns whatever `config` is at that moment: assigning another one links another
  // account without a restart.
  const app = { shell: { ...shell, userData }, store: { load: () => config }, requests: { fetchAuthed } };
  running = new TimelapseRecorder(app as never, onReady, speed);
  return running;
};

beforeEach(() => {
  userData = mkdtempSync(join(tmpdir(), 'brovik-films-'));
  config = { token: 'a.b.c', userId: 'ana' };
  // Unless a test says otherwise, somebody is at the computer and agrees to be filmed.
  [idle, answer] = [0, 0];
  refused = new Set();
  [open, mostOpen] = [0, 0];
  [statuses, record, requests, composed] = [{}, {}, [], []];
  minutes = 3;
  // `setTimeout` and `setImmediate` stay real, since file work and `expect.poll` have to go on
  // while the fake clock stands still.
  vi.useFakeTimers({ now: START, toFake: ['Date', 'setInterval', 'clearInterval'] });
  vi.spyOn(console, 'log').mockReturnValue();
  // Forgets the calls of the test before but keeps the implementations, so `messageBox` still
  // gives `answer`.
  vi.clearAllMocks();
});
afterEach(() => {
  running = undefined;
  vi.useRealTimers();
  rmSync(userData, { recursive: true });
});

const SCREEN = { screen: true, camera: false };

const live = (settings: Partial<LockSettings> = {}): LockPollResult => ({
  state: { manualLock: true, lockedSince: new Date(START).toISOString() } as LockState,
  settings: { macTimelapse: SCREEN, ...settings } as LockSettings,
});
/**
 * The state has to be there, though it holds no lock: with none at all, `sync` returns before it
 * looks at whether the film is over.
 */
const ended: LockPollResult = { state: { manualLock: false } as LockState, settings: {} as LockSettings };

/** Polls once a second, as long as said. */
async function poll(recorder: TimelapseRecorder, result: LockPollResult, seconds: number) {
  // The first poll comes at second 0 and each later one a second on, so n polls reach n - 1
  // seconds past the first, and the clock then stands at n.
  for (let i = 0; i < seconds; i++) {
    recorder.sync(result);
    await vi.advanceTimersByTimeAsync(1000);
  }
}

const folder = () => join(userData, 'timelapse', KEY);
/**
 * The record on disk lags behind the one in memory: while filming, it is written at every tenth
 * picture.
 */
const meta = (): TimelapseMeta => JSON.parse(readFileSync(join(folder(), 'meta.json'), 'utf8'));
/**
 * Folders are deleted in the background, so this waits in real time.
 */
const isGone = () => expect.poll(() => existsSync(folder())).toBe(false);
const uploads = () => requests.filter((request) => request.includes('/video'));

test('a lock-in is filmed but for its pause, and its video is uploaded once it is surely over', async () => {
  const recorder = start();
  // A picture every two seconds, from second 2 to second 20, makes ten: indexes 0 to 9 of the
  // frames.
  await poll(recorder, live(), 21);
  expect(recorder.status()).toBe('Filming a timelapse: screen');
  expect(statSync(folder()).mode & 0o777).toBe(0o700);
  expect(statSync(join(folder(), 's1.jpg')).mode & 0o777).toBe(0o600);
  await poll(recorder, live({ manualLockPausedAt: new Date().toISOString() }), 60);
  expect([recorder.state, recorder.status()]).toEqual(['paused', null]);
  // A result without a state neither ends the film nor its pause. The pause thus runs from second
  // 21 to second 91, the 70 seconds expected below.
  await poll(recorder, { error: 'Offline' }, 10);
  await poll(recorder, live(), 40);
  await poll(recorder, ended, 1);
  // One live poll between two ended ones starts the six seconds of confirmation anew.
  await poll(recorder, live(), 1);
  // The sixth poll comes 5 seconds after the first, which is too early. The seventh, at 6 seconds,
  // ends the film.
  await poll(recorder, ended, 6);
  expect(uploads()).toEqual([]);
  await poll(recorder, ended, 1);
  await isGone();
  expect(recorder.status()).toBeNull();
  expect(requests).toEqual([
    `ana: POST ${KEY}/start`,
    `ana: GET ${KEY}`,
    'ana: GET /v2/lock/sessions?days=2',
    `ana: PUT ${KEY}/video`,
    `ana: PUT ${KEY}/poster`,
    `ana: GET ${KEY}`,
  ]);
  expect(onReady).toHaveBeenCalledWith(KEY, false);
  const [job] = composed;
  expect(job?.frames[10]).toEqual({ pause: 70 });
  // The pause takes an index but no picture number, so the eleventh picture follows it at index
  // 11.
  expect(job?.frames[11]).toEqual({ s: join(folder(), 's11.jpg'), c: null });
});

test('the film of a lock-in that ends without a connection is made once there is one', async () => {
  const recorder = start();
  // 62 seconds make 31 pictures, enough for a film. The case that is too short, further down,
  // stops at 40 seconds.
  await poll(recorder, live(), 62);
  await poll(recorder, { ...ended, error: 'Offline' }, 60);
  expect(recorder.status()).toBeNull();
  expect(composed).toEqual([]);
  // One poll will do: the film was ended while offline, and the error left a note that leftovers
  // are due, which the first poll without one acts on.
  await poll(recorder, ended, 1);
  await isGone();
  expect(uploads()).toEqual([`ana: PUT ${KEY}/video`]);
});

test('the next run carries on without asking, or finishes what has ended meanwhile', async () => {
  await poll(start(), live(), 42);
  const second = start();
  await poll(second, live(), 42);
  expect(shell.messageBox).toHaveBeenCalledTimes(1);
  // Each run takes some 21 pictures. The second carries on from the 20 that the first had written
  // down, and its own last write is at 40.
  expect(meta()).toMatchObject({ seq: 40, startedAt: new Date(START).toISOString() });

  const third = start();
  third.sync(ended);
  // This run never had the film as its current one, so there are no six seconds to wait: the film
  // is ended as of its last recorded picture.
  third.resumeLeftovers(null);
  await isGone();
  expect(uploads()).toEqual([`ana: PUT ${KEY}/video`]);
});

test('the next run asks before it films what was turned off in this one', async () => {
  const recorder = start();
  await poll(recorder, live(), 8);
  // The choice is written to disk at once. The next run finds a film without the screen, is told
  // to film it, and so has to ask.
  await poll(recorder, live({ macTimelapse: { screen: false, camera: false } }), 2);
  answer = 1;
  const next = start();
  await poll(next, live(), 5);
  expect([next.state, shell.messageBox.mock.calls.length]).toEqual(['declined', 2]);
});

test('a film goes to nobody but the account that was filmed', async () => {
  const recorder = start();
  await poll(recorder, live(), 62);
  config = { token: '', userId: '' };
  // Without a token the capture stops even though no state comes along. The film stays on disk,
  // not yet marked as ended.
  recorder.sync({ state: null, error: 'Not linked yet.' });
  expect(recorder.status()).toBeNull();

  config = { token: 'd.e.f', userId: 'ben' };
  await poll(recorder, ended, 10);
  start().resumeLeftovers(null);
  expect(uploads()).toEqual([]);

  config = { token: 'g.h.i', userId: 'ana' };
  start().resumeLeftovers(null);
  await isGone();
  expect(uploads()).toEqual([`ana: PUT ${KEY}/video`]);
});

test('the films of a deleted account go at once, those of another stay', async () => {
  const recorder = start();
  await poll(recorder, live(), 42);
  // Whichever account is named, the capture stops, but only folders whose record names that
  // account, or names none, are deleted.
  await recorder.forget('ben');
  expect(existsSync(folder())).toBe(true);
  await recorder.forget('ana');
  expect([existsSync(folder()), recorder.status()]).toEqual([false, null]);
});

test.each([
  ['no other is linked', { token: '' }],
  ['another is linked that never locks in', { token: 'd.e.f', userId: 'ben' }],
])(
  'films that wait for an account are deleted after a week, also while the app runs and %s',
  async (_, now) => {
    await poll(start(), live(), 62);
    config = now;
    const week = 7 * 24 * 60 * 60_000;
    // A minute short of the week, the check that a new run makes at its start leaves the film
    // alone. The hourly one, fired below, finds it too old.
    vi.setSystemTime(Date.now() + week - 60_000);
    start();
    expect(existsSync(folder())).toBe(true);
    vi.advanceTimersByTime(60 * 60_000);
    await isGone();
  },
);

test('a film of the linked account waits longer than a week for its upload', async () => {
  await poll(start(), live(), 62);
  vi.setSystemTime(Date.now() + 8 * 24 * 60 * 60_000);
  start().resumeLeftovers(null);
  await isGone();
  expect(uploads()).toEqual([`ana: PUT ${KEY}/video`]);
});

test.each([
  ['of a deletion that the end of the app broke off', `gone-${KEY}`],
  ['of a film whose record is gone', KEY],
])('pictures %s are deleted at the next start', async (_, name) => {
  const left = join(userData, 'timelapse', name);
  mkdirSync(left, { recursive: true });
  writeFileSync(join(left, 's7.jpg'), 'screen');
  start();
  await expect.poll(() => existsSync(left)).toBe(false);
});

test('films left from earlier runs are composed one after another', async () => {
  await poll(start(), live(), 62);
  const other = String(START + 1);
  cpSync(folder(), join(userData, 'timelapse', other), { recursive: true });
  // The record names the folder it belongs to, so the copy needs its own key.
  writeFileSync(join(userData, 'timelapse', other, 'meta.json'), JSON.stringify({ ...meta(), key: other }));
  start().resumeLeftovers(null);
  await expect.poll(() => readdirSync(join(userData, 'timelapse'))).toEqual([]);
  expect([composed.length, mostOpen]).toEqual([2, 1]);
});

test.each([
  ['its lock-in has ended', ended],
  ['nothing is to be filmed any more', live({ macTimelapse: { screen: false, camera: false } })],
])('the question is taken back, not answered, once %s', async (_, over) => {
  // This box stays open until it is aborted and then answers with `cancelId`, the same number as a
  // refusal. The recorder has to look at the signal first, or it would note the lock-in as
  // declined and not ask again.
  shell.messageBox.mockImplementationOnce(
    ({ signal, cancelId }) =>
      new Promise((resolve) => signal?.addEventListener('abort', () => resolve(cancelId))),
  );
  const recorder = start();
  await poll(recorder, live(), 3);
  expect(recorder.state).toBe('asking');
  await poll(recorder, over, 1);
  expect(recorder.state).toBe('off');
  await poll(recorder, live(), 1);
  expect([recorder.state, shell.messageBox.mock.calls.length]).toEqual(['on', 2]);
});

test('after a day nothing is filmed any more, and it no longer says that it films', async () => {
  const recorder = start();
  await poll(recorder, live(), 10);
  // Exactly a day counts as past the limit.
  vi.setSystemTime(START + 24 * 60 * 60_000);
  const taken = readdirSync(folder()).length;
  await poll(recorder, live(), 10);
  expect([readdirSync(folder()).length, recorder.state, recorder.status()]).toEqual([taken, 'ended', null]);
});

test('who declines is not asked again, and nobody is asked at an idle computer or after a day', async () => {
  // 120 is the first value that counts as idle.
  idle = 120;
  await poll(start(), live(), 2);
  vi.setSystemTime(START + 24 * 60 * 60_000);
  idle = 0;
  await poll(start(), live(), 2);
  expect(shell.messageBox).not.toHaveBeenCalled();

  vi.setSystemTime(START);
  answer = 1;
  await poll(start(), live(), 2);
  // A new run, which knows of the refusal only from disk.
  await poll(start(), live(), 2);
  expect(shell.messageBox).toHaveBeenCalledTimes(1);
  expect(existsSync(folder())).toBe(false);
});

test('Return, typed while the box comes up, films nothing; the switch asks again, but not once the film is discarded', async () => {
  shell.messageBox.mockImplementationOnce(async ({ defaultId }) => defaultId);
  const recorder = start();
  await poll(recorder, live(), 5);
  expect([recorder.state, shell.messageBox.mock.calls.length]).toEqual(['declined', 1]);
  recorder.reconsider();
  await poll(recorder, live(), 5);
  expect([recorder.state, shell.messageBox.mock.calls.length]).toEqual(['on', 2]);
  recorder.discard(KEY);
  // `reconsider` takes back a refusal, not a discard.
  recorder.reconsider();
  await poll(recorder, live(), 5);
  expect([recorder.state, shell.messageBox.mock.calls.length]).toEqual(['discarded', 2]);
  const kept = () => readdirSync(join(userData, 'timelapse')).sort();
  await expect.poll(kept).toEqual(['declined.json', 'discarded.json']);

  const restarted = start();
  // `reconsider` needs to know the running lock-in, which the recorder learns from its first poll.
  await poll(restarted, live(), 2);
  restarted.reconsider();
  await poll(restarted, live(), 5);
  expect([restarted.state, shell.messageBox.mock.calls.length]).toEqual(['discarded', 2]);
});

test('a film is as long as its lock-in, though the computer slept through its end', async () => {
  const recorder = start();
  await poll(recorder, live(), 62);
  vi.setSystemTime(Date.now() + 14 * 60 * 60_000);
  await poll(recorder, ended, 8);
  await isGone();
  // The three minutes are those of the backend's session, not the 14 hours until the end was
  // noticed.
  expect(composed[0]?.label).toBe('BROVIK · 3m locked in');
});

test('the sources follow the choice: with both off nothing is filmed until one is on again', async () => {
  const recorder = start();
  const both = live({ macTimelapse: { screen: true, camera: true } });
  await poll(recorder, both, 8);
  expect(recorder.status()).toBe('Filming a timelapse: screen + you');
  // The first tick just opens the camera and takes no picture, so picture 1 already has both
  // sources.
  expect(readdirSync(folder())).toContain('c1.jpg');
  await poll(recorder, live({ macTimelapse: { screen: false, camera: false } }), 2);
  const frames = readdirSync(folder());
  await poll(recorder, live({ macTimelapse: { screen: false, camera: false } }), 8);
  expect([recorder.status(), recorder.state, readdirSync(folder())]).toEqual([null, 'off', frames]);
  // The film was kept as the current one while both sources were off, so it goes on without
  // another question.
  await poll(recorder, live({ macTimelapse: { screen: false, camera: true } }), 2);
  expect(recorder.status()).toBe('Filming a timelapse: you');
  await poll(recorder, live(), 2);
  expect(recorder.status()).toBe('Filming a timelapse: screen');
});

test('the camera is off while the computer is locked', async () => {
  const recorder = start();
  const onCamera = live({ macTimelapse: { screen: false, camera: true } });
  await poll(recorder, onCamera, 8);
  expect(open).toBe(1);
  // The handler that the newest recorder gave to `onAway`; true means that the computer is locked.
  shell.onAway.mock.lastCall?.[0](true);
  await poll(recorder, onCamera, 8);
  expect(open).toBe(0);
  shell.onAway.mock.lastCall?.[0](false);
  await poll(recorder, onCamera, 8);
  expect(open).toBe(1);
});

test('without leave for the camera nothing is filmed', async () => {
  refused.add('asked camera');
  const recorder = start();
  // Long enough for a film to be announced, if pictures were taken. The camera is opened before
  // any picture, so its refusal holds back the screen's too.
  await poll(recorder, live({ macTimelapse: { screen: true, camera: true } }), 70);
  expect(readdirSync(folder())).toEqual(['meta.json']);
  expect(shell.notify).toHaveBeenCalledTimes(1);
  expect(recorder.state).toBe('without camera');
  // Friends would wait for a film that never comes.
  expect(requests).toEqual([]);
});

test.each([
  ['screen', SCREEN],
  ['camera', { screen: false, camera: true }],
] as const)(
  'without leave for the %s it does not claim to film, until the user allows it',
  async (source, macTimelapse) => {
    refused.add(source);
    const recorder = start();
    await poll(recorder, live({ macTimelapse }), 8);
    expect([recorder.state, recorder.status()]).toEqual([
      `without ${source}`,
      expect.stringMatching(/^Brovik can't film you/),
    ]);
    const told = shell.notify.mock.calls.length;
    recorder.reconsider();
    await poll(recorder, live({ macTimelapse }), 8);
    // As many notices again as before: `reconsider` makes the recorder tell the user anew, but not
    // at each tick.
    expect(shell.notify).toHaveBeenCalledTimes(2 * told);
    refused.clear();
    await poll(recorder, live({ macTimelapse }), 4);
    expect(recorder.state).toBe('on');
  },
);

test.each([
  ['is kept when the upload fails', { [`PUT ${KEY}/video`]: 500 }, 62, true],
  ['is deleted when it was discarded', { [`PUT ${KEY}/video`]: 410 }, 62, false],
  ['is uploaded though its poster fails', { [`PUT ${KEY}/poster`]: 500 }, 62, false],
  ['is deleted when it is too short', {}, 40, false],
])('a film %s', async (_, answers, seconds, kept) => {
  statuses = answers;
  const recorder = start();
  await poll(recorder, live(), seconds);
  await poll(recorder, ended, 7);
  // The first line is logged when filming begins. Waiting for the second keeps the next check from
  // passing early, while the folder is there in any case.
  await expect.poll(() => vi.mocked(console.log).mock.calls.length).toBe(2);
  await expect.poll(() => existsSync(folder())).toBe(kept);
  expect(uploads()).toHaveLength(seconds > 60 ? 1 : 0);
  expect(requests.some((request) => request.endsWith('/start'))).toBe(seconds > 60);

  // The film that was kept after the failed upload is sent by the next run. In the other cases the
  // folder is gone already.
  statuses = {};
  start().resumeLeftovers(null);
  await isGone();
});

test.each([
  [
    'takes the phone’s clip in once it is there',
    () => Object.assign(record, { phoneClip: true }),
    'phone.mp4',
  ],
  ['waits four minutes for it', () => vi.setSystemTime(Date.now() + 4 * 60_000), null],
])('a film that the phone shares %s', async (_, change, phone) => {
  await poll(start(), live(), 62);
  record = { sources: ['phone', 'mac'], posted: true };
  // At 60 times the speed, the recorder's waits between its questions to the backend are short
  // enough for a test.
  start(60).resumeLeftovers(null);
  // A second look at the record shows that the film is held back for the clip, not composed after
  // the first.
  await expect.poll(() => requests.filter((request) => request.endsWith(`GET ${KEY}`)).length).toBe(2);
  expect(composed).toEqual([]);
  change();
  await isGone();
  expect(composed[0]?.phone).toBe(phone && join(folder(), phone));
  expect(onReady).toHaveBeenCalledWith(KEY, true);
});

/*
 * Runs the recorder, the film button, the lock-end hook and the post sheet together on a fake
 * camera, a fake backend and a fake clock. Each test sets the lock-in through the account store
 * with `hold`, opens a route with `open`, and then reads the outcome from `phone`, the requests or
 * the path. The fakes and the stores are shared by the tests, so they are put back before each
 * one. `hold` may be called again while screens are open, which is how a lock-in ends in mid-test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Stack } from 'expo-router';
import { beforeEach, expect, test, vi } from 'vitest';

import { setToken } from '@/api/req';
import { useStore } from '@/store';
import { AlertHost, ToastHost } from '@/ui';

import { lockOf } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { fakeRecorder } from '../../../test/fake-recorder';
import { renderRoutes } from '../../../test/routes';
import { FilmButton } from './film-button';
import { PostSheet } from './post-sheet';
import { RecorderScreen } from './recorder-screen';
import { useTimelapseStore } from './timelapse-store';
import { useTimelapseLockEnd } from './use-timelapse-lock-end';

/** One for all tests: the app listens to its uploads once. */
const phone = fakeRecorder();
// A getter, since the mock is set up before `phone` has its value: the recorder is looked up only
// when a hook uses it.
vi.mock('@/native/timelapse', () => ({
  get timelapse() {
    return phone.recorder;
  },
}));

const HOUR = 3_600_000;
let backend: ReturnType<typeof fakeBackend>;

beforeEach(() => {
  // The clock starts at a fixed time but still moves along with real time, without which `waitFor`
  // and the hooks' timers would stand still between explicit advances.
  vi.useFakeTimers({ shouldAdvanceTime: true, now: new Date('2026-12-30T12:00:00.000Z') });
  phone.films.clear();
  phone.labels.length = 0;
  Object.assign(phone, { allowed: true, broken: false, filming: undefined, dimmed: false });
  backend = fakeBackend({
    '/v2/lock/timelapse/pending': { items: [] },
    '/v2/lock/sessions': { sessions: [] },
  });
  setToken('ann.t.1');
  useStore.setState({ userId: 'ann' });
  useTimelapseStore.setState(useTimelapseStore.getInitialState());
});

/** Holds the account's lock-in as it stands; null: none runs. */
function hold(lockedSince: string | null, settings: object = {}) {
  // One argument decides the whole lock: with null, `manualLock` and `shouldLock` are false and
  // `lockedSince` is undefined.
  const manualLock = lockedSince !== null;
  const lock = lockOf('ann', settings, {
    manualLock,
    shouldLock: manualLock,
    lockedSince: lockedSince ?? undefined,
  });
  act(() => useStore.setState({ lockSettings: lock.settings, lockState: lock.state }));
}

function Home() {
  // The lock-end hook has to stay mounted beneath the recorder, since it compares the key it saw
  // last with the present one to notice an end.
  const state = useStore(({ lockState }) => lockState);
  useTimelapseLockEnd(!!state?.manualLock, state?.lockedSince, !!state);
  return <FilmButton lockedSince={state?.lockedSince} />;
}

function open(path: string) {
  // The anchor puts the home beneath a screen that is opened by its path, so closing the recorder
  // can land on '/'.
  const layout = () => (
    <>
      <Stack />
      <AlertHost />
      <ToastHost />
    </>
  );
  renderRoutes(
    {
      './_layout.tsx': { default: layout, unstable_settings: { anchor: 'index' } },
      './index.tsx': { default: Home },
      './lock/timelapse.tsx': { default: RecorderScreen },
      './lock/timelapse-post.tsx': { default: PostSheet },
    },
    path,
  );
}

const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
const calls = () =>
  backend.requests
    .filter(({ method }) => method !== 'GET')
    .map((call) => [call.method, call.path, call.body]);
/**
 * Counts back from the fake clock, so `ago(HOUR)` at the start of a test is about 11:00 UTC.
 */
const ago = (ms: number) => new Date(Date.now() - ms).toISOString();

test('a lock-in is filmed in two visits, finished when it ends, and posted', async () => {
  const lockedSince = ago(HOUR);
  const tl = String(Date.parse(lockedSince));
  const path = `/v2/lock/timelapse/${tl}`;
  backend.routes[`POST ${path}/start`] = {};
  backend.routes[`PUT ${path}/caption`] = {};
  backend.routes['/v2/lock/timelapse/pending'] = { items: [{ tl, state: 'soon' }] };
  hold(lockedSince);
  open('/');

  // The button's name tells the visits apart: the second finds footage of the same lock-in and
  // offers to resume it.
  for (const name of ['Start timelapse', 'Resume timelapse']) {
    await waitFor(() => press(name));
    await waitFor(() => expect(phone.filming).toBe(tl));
    press('Hide');
    await waitFor(() => expect(phone.filming).toBeUndefined());
  }
  // Two visits, one request: the second finds its key among the films already announced.
  expect(calls()).toEqual([['POST', `${path}/start`, { startedAt: lockedSince }]]);

  hold(null);
  // As long as the lock-end hook waits before it finishes a film; any less and the sheet would not
  // open yet.
  await act(() => vi.advanceTimersByTimeAsync(4000));
  await screen.findByText('Post your timelapse');
  expect(phone.labels).toEqual(['1 h locked in']);
  phone.endUpload(tl);
  fireEvent.change(screen.getByLabelText('Caption'), { target: { value: ' Done. ' } });
  press('Post');
  await waitFor(() => expect(phone.films.size).toBe(0));
  expect(calls().at(-1)).toEqual(['PUT', `${path}/caption`, { caption: 'Done.' }]);
});

test.each<[string, () => void, string | null]>([
  ['began a day ago', () => hold(ago(24 * HOUR)), 'Timelapse stops at 24 hours. Your lock-in is still on.'],
  [
    'may not be seen by the camera',
    () => Object.assign(phone, { allowed: false }),
    "Timelapse is off: Brovik can't use the camera. Your lock is still on.",
  ],
  [
    'meets a broken camera',
    () => Object.assign(phone, { broken: true }),
    "The camera didn't start. Your lock is still on.",
  ],
  ['is paused', () => hold(ago(HOUR), { manualLockPausedAt: ago(1000) }), null],
  ['is over', () => hold(null), null],
])('a lock-in that %s is not filmed, and the camera closes', async (_name, happen, toast) => {
  // Every row starts from a lock-in that could be filmed, and `happen` then changes one thing
  // before the screen opens. A null toast means that the screen closes without a word.
  hold(ago(HOUR));
  happen();
  open('/lock/timelapse');
  await waitFor(() => expect(window.location.pathname).toBe('/'));
  if (toast) await screen.findByText(toast);
  expect(phone.filming).toBeUndefined();
});

test('an untouched phone goes dark while it films, and wakes at a tap', async () => {
  hold(ago(HOUR));
  open('/lock/timelapse');
  await waitFor(() => expect(phone.filming).toBeDefined());
  // The full delay after which `useDimming` turns the display dark.
  await act(() => vi.advanceTimersByTimeAsync(20_000));
  expect(phone.dimmed).toBe(true);
  press('Tap to wake');
  expect([phone.dimmed, !!phone.filming]).toEqual([false, true]);
});

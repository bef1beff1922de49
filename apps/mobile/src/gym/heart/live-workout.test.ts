/*
 * Drives the start, handover and end of the measuring, with the native workout spied on and health
 * access replaced. The module under test remembers one holder at a time, and that memory lasts
 * from test to test. Sessions therefore use different start times, and each test begins with the
 * holder released. What counts is mostly how often the native start and end are called, and with
 * which answer to saving.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { useLive } from '@/gym/live/live-store';
import { Workout } from '@/native/workout';
import { useToasts } from '@/ui/toast/toasts';

import { useHeartRate } from './heart-rate';
import { endCardioLive, endLive, sendCardioWatch, startCardioLive, startLive } from './live-workout';

/**
 * vi.mock is lifted above the imports, so the flag its factory reads has to be created by
 * vi.hoisted.
 */
const access = vi.hoisted(() => ({ reads: true }));
vi.mock('@/health/access', () => ({
  healthConnectedHere: async () => true,
  healthHeartRateAsked: async () => true,
  healthReadsHeartRate: async () => access.reads,
  askHeartRate: async () => true,
}));

const start = vi.spyOn(Workout, 'start');
const end = vi.spyOn(Workout, 'end');
const onState = vi.spyOn(Workout, 'onState');
const session = (startedAt: number) => ({
  date: '2026-03-09',
  title: 'Push',
  startedAt,
  current: 0,
  savedAt: 0,
  exercises: [],
});

beforeEach(async () => {
  vi.spyOn(Workout, 'available').mockReturnValue(true);
  access.reads = true;
  // Cardio is ended first because endLive refuses to end it. The mocks are reset only afterwards,
  // so these calls don't count in the test.
  await endCardioLive();
  await endLive(false);
  start.mockReset().mockResolvedValue('phone');
  end.mockReset().mockResolvedValue(true);
});

test('each session starts the phone’s workout once, and ends it unsaved when it is discarded', async () => {
  useLive.getState().start(session(1));
  // The first call becomes the holder before it awaits anything, so the second finds the session
  // held and returns.
  await Promise.all([startLive(session(1)), startLive(session(1))]);
  expect(start).toHaveBeenCalledOnce();
  await useLive.getState().discard();
  expect(end.mock.calls).toEqual([[false]]);
});

test('a saved session ends it before it leaves', async () => {
  useLive.getState().start(session(2));
  await startLive(session(2));
  expect(await endLive(true)).toBe(true);
  // endLive has already released the holder, so the store's listener ignores the discard and no
  // unsaved end follows the saved one.
  await useLive.getState().discard();
  expect(end.mock.calls).toEqual([[true]]);
});

test('a workout that was still starting when its session ended is ended too', async () => {
  let started = (_source: 'phone') => {};
  start.mockReturnValue(
    new Promise((answer) => {
      started = answer;
    }),
  );
  const starting = startLive(session(3));
  // Several awaited checks come before the native start, so the session may only be ended once
  // that call is really pending.
  await vi.waitFor(() => expect(start).toHaveBeenCalled());
  await endLive(false);
  started('phone');
  await starting;
  // One end comes from endLive, the other from the late start, which finds no holder left.
  expect(end).toHaveBeenCalledTimes(2);
});

test('without access to the heart rate nothing runs', async () => {
  access.reads = false;
  await startLive(session(4));
  expect(start).not.toHaveBeenCalled();
});

test('one thing at a time is measured: a lifting session takes it over from a run, and keeps it', async () => {
  await startCardioLive(10);
  expect(useHeartRate.getState().startedAt).toBe(10);
  useLive.getState().start(session(11));
  await startLive(session(11));
  expect(useHeartRate.getState().startedAt).toBe(11);

  // The lifting session holds the measuring, so neither the start nor the end of this run has an
  // effect; the two starts counted below are those of 10 and 11.
  await startCardioLive(12);
  await endCardioLive();
  expect(end).not.toHaveBeenCalled();
  expect(useHeartRate.getState().startedAt).toBe(11);
  expect(start).toHaveBeenCalledTimes(2);
});

test('the watch shows the cardio of a lifting session in its place, and the lifting again afterwards', async () => {
  const shown = vi.spyOn(Workout, 'sendWorkoutState');
  const lifts = [{ name: 'Bench press', restSec: 90, sets: [{ weight: '62,5', reps: '8', done: false }] }];
  useLive.getState().start({ ...session(20), exercises: lifts });
  await startLive(session(20));
  sendCardioWatch({ title: 'Easy run', lift: 'Steady' });
  // The cardio is shown under the lifting session's start time, 20, as it is measured within that
  // session.
  expect(shown).toHaveBeenLastCalledWith({ title: 'Easy run', lift: 'Steady', startedAt: 20 });
  sendCardioWatch();
  expect(shown).toHaveBeenLastCalledWith({
    title: 'Push',
    startedAt: 20,
    lift: 'Bench press',
    ei: 0,
    si: 0,
    set: 'Set 1 of 1 · 62.5 × 8',
  });
});

test('a watch that leaves the measuring to the phone for want of access is spoken of once', async () => {
  const status = { ...Workout.status(), watchAsksHealth: true };
  vi.spyOn(Workout, 'status').mockReturnValue(status);
  start.mockResolvedValue('watch');
  await startCardioLive(30);
  // The listener is registered once for the whole module, in an earlier test. Its spy is not reset
  // between tests, so the first call still holds it.
  const report = onState.mock.calls[0]?.[0];
  const toast = () => useToasts.getState().current?.text;
  report?.({ state: 'running', source: 'watch' });
  expect(toast()).toBeUndefined();
  report?.({ state: 'running', source: 'phone' });
  expect(toast()).toBe('Open Brovik on your Watch to see your heart rate');
  useToasts.setState({ current: undefined });
  // The first report from the phone cleared the mark that the watch was measuring, so a repeated
  // one stays quiet.
  report?.({ state: 'running', source: 'phone' });
  expect(toast()).toBeUndefined();
});

import { beforeEach, expect, test, vi } from 'vitest';

import { useLive } from '@/gym/live/live-store';
import { Workout } from '@/native/workout';

import { endLive, startLive } from './live-workout';

const access = vi.hoisted(() => ({ reads: true }));
vi.mock('@/health/access', () => ({
  healthConnectedHere: async () => true,
  healthHeartRateAsked: async () => true,
  healthReadsHeartRate: async () => access.reads,
  askHeartRate: async () => true,
}));

const start = vi.spyOn(Workout, 'start');
const end = vi.spyOn(Workout, 'end');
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
  await endLive(false);
  start.mockReset().mockResolvedValue('phone');
  end.mockReset().mockResolvedValue(true);
});

test('each session starts the phone’s workout once, and ends it unsaved when it is discarded', async () => {
  useLive.getState().start(session(1));
  await Promise.all([startLive(session(1)), startLive(session(1))]);
  expect(start).toHaveBeenCalledOnce();
  await useLive.getState().discard();
  expect(end.mock.calls).toEqual([[false]]);
});

test('a saved session ends it before it leaves', async () => {
  useLive.getState().start(session(2));
  await startLive(session(2));
  expect(await endLive(true)).toBe(true);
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
  await vi.waitFor(() => expect(start).toHaveBeenCalled());
  await endLive(false);
  started('phone');
  await starting;
  expect(end).toHaveBeenCalledTimes(2);
});

test('without access to the heart rate nothing runs', async () => {
  access.reads = false;
  await startLive(session(4));
  expect(start).not.toHaveBeenCalled();
});

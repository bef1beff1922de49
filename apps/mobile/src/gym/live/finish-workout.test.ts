/*
 * Saves and discards workouts through the real stores, with spies in place of the backend calls.
 * Before each test a user signs in anew and starts a workout with one checked set; the tests then
 * look at what was sent and at what is left in the stores.
 */
import { DEFAULT_PRIVACY, type GymWorkoutInput } from '@brovik/shared';
import { beforeEach, expect, test, vi } from 'vitest';

import { youApi } from '@/api/you';
import { gymApi, useGymData } from '@/gym/data';
import { appState } from '@/store/state';

import { discardWorkout } from './discard-workout';
import { saveWorkout } from './finish-workout';
import { useLive } from './live-store';

const create = vi.spyOn(gymApi, 'create');
const privacy = vi.spyOn(youApi, 'getPrivacy');
const live = () => useLive.getState();
/**
 * Reads the session afresh on each call, so a second try sends what the failed one left in the
 * store.
 */
const finish = () => {
  const { session } = live();
  if (!session) throw new Error('No workout');
  return saveWorkout(session);
};

beforeEach(() => {
  // Going through null makes this a change of user even when the last test left the same one
  // signed in.
  appState.setState({ userId: null });
  appState.setState({ userId: 'sam', ready: true });
  create
    .mockReset()
    .mockImplementation(async (input: GymWorkoutInput) => ({ ...input, id: 'w1', createdAt: '' }));
  // By default the user's choice is unknown; a test that needs one sets it itself.
  privacy.mockReset().mockRejectedValue(new Error('offline'));
  live().start({
    date: '2026-03-09',
    title: 'Push',
    startedAt: Date.now(),
    current: 0,
    savedAt: 0,
    exercises: [
      { name: 'Dips', restSec: 60, sets: [{ weight: '', reps: '8', done: true, doneAt: Date.now() }] },
    ],
  });
});

test('who may see a workout is left to the backend unless it told the user’s choice', async () => {
  await finish();
  expect(create.mock.lastCall?.[0]).not.toHaveProperty('private');

  // The first finish ended the workout, so there must be another to save.
  live().start({ date: '2026-03-09', title: 'Push', startedAt: 1, current: 0, savedAt: 0, exercises: [] });
  privacy.mockResolvedValue({ privacy: { ...DEFAULT_PRIVACY, workouts: 'me' } });
  await finish();
  expect(create.mock.lastCall?.[0]).toMatchObject({ private: true });
});

test('a workout ends only once it is saved', async () => {
  // Fails once only: the second finish gets the answer set up before each test.
  create.mockRejectedValueOnce(new Error('offline'));
  await expect(finish()).rejects.toThrow();
  expect(live().session).not.toBeNull();
  expect((await finish())?.id).toBe('w1');
  expect(live().session).toBeNull();
  expect(useGymData.getState().workouts).toMatchObject([{ id: 'w1', title: 'Push' }]);
});

test('a discarded workout leaves the backend too when a lost answer had saved it', async () => {
  const remove = vi.spyOn(gymApi, 'remove').mockResolvedValue({ ok: true });
  // The saved copy is found by its start to the millisecond, which the ISO text keeps.
  const startedAt = new Date(live().session?.startedAt ?? 0).toISOString();
  const saved = { id: 'w1', date: '2026-03-09', createdAt: '', title: 'Push', startedAt, exercises: [] };
  vi.spyOn(gymApi, 'workouts').mockResolvedValue([saved]);
  // The failed save leaves the finish time in the session, and that is what makes `discardWorkout`
  // look for a saved copy.
  create.mockRejectedValueOnce(new Error('offline'));
  await expect(finish()).rejects.toThrow();
  discardWorkout();
  // The removal runs on after `discardWorkout` has returned, so the test has to wait for it.
  await vi.waitFor(() => expect(remove).toHaveBeenCalledWith('w1'));
});

/*
 * Checks that callers of createWorkout need no guard of their own against a missing or failing
 * module, and what text the watch is sent.
 */
import { expect, test, vi } from 'vitest';

import { createWorkout, type WorkoutModule } from './workout';

/**
 * The undefined lift is there on purpose: JSON.stringify leaves such a key out.
 */
const state = { title: 'Push', startedAt: 1, lift: undefined };

test('without the module, or with one that fails, every answer is neutral', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Any member read from it fails the way the real one would: start and end reject, the others
  // throw at once.
  const broken = new Proxy({} as WorkoutModule, {
    get: (_module, name) =>
      name === 'start' || name === 'end'
        ? () => Promise.reject(new Error('gone'))
        : () => {
            throw new Error('gone');
          },
  });
  for (const workout of [createWorkout(undefined), createWorkout(broken)]) {
    expect(workout.status()).toMatchObject({ watchPaired: false, running: false, source: null });
    expect([await workout.start(), await workout.end(true)]).toEqual(['none', false]);
    workout.sendWorkoutState(state);
    // Even the neutral subscription must have a remove that can be called.
    workout.onHeartRate(() => {}).remove();
  }
});

test('records cross to the watch as text without empty fields', () => {
  const sendWorkoutState = vi.fn();
  createWorkout({ sendWorkoutState } as unknown as WorkoutModule).sendWorkoutState(state);
  expect(sendWorkoutState).toHaveBeenCalledWith('{"title":"Push","startedAt":1}');
});

/*
 * Follows the store of readings through its life: refusing and thinning samples, saving them,
 * taking them up again and ending. The store, its timer and the session asked for outlive a single
 * test, so each one begins by clearing them.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { appState } from '@/store/state';

import { addSample, beginHeartRate, clearHeartRate, useHeartRate } from './heart-rate';

const start = 1_000_000;
const samples = () => useHeartRate.getState().samples;

beforeEach(() => {
  localStorage.clear();
  appState.setState({ userId: 'ann' });
  clearHeartRate();
});

test('readings are kept at most every five seconds, and only those that can be the session’s', async () => {
  addSample({ bpm: 90, at: start });
  expect(useHeartRate.getState().latest).toBeUndefined();

  await beginHeartRate(start);
  // 29.6 is refused before rounding could make it 30, while 30.4 is kept as 30. The reading at
  // 4900 ms comes too soon to be a sample, yet its device name stays.
  for (const [bpm, after] of [
    [29.6, 0],
    [250.2, 0],
    [Number.NaN, 0],
    [100, -1],
    [30.4, 0],
    [101, 4900],
    [102, 5000],
  ] as const)
    addSample({ bpm, at: start + after, device: after === 4900 ? 'Band' : undefined });
  expect(samples()).toEqual([
    [start, 30],
    [start + 5000, 102],
  ]);
  expect(useHeartRate.getState()).toMatchObject({ latest: { bpm: 102, at: start + 5000 }, device: 'Band' });
});

test('an app that is started again in the same workout has its readings back; the next workout begins empty', async () => {
  vi.useFakeTimers();
  await beginHeartRate(start);
  addSample({ bpm: 100, at: start });
  addSample({ bpm: 110, at: start + 6000 });
  // Ten seconds let the delayed save run, so the storage holds both samples.
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  const kept = samples();
  // Emptying only the store stands for the restart; clearHeartRate would remove the saved readings
  // too.
  useHeartRate.setState({ samples: [] }, true);

  await beginHeartRate(start);
  expect(samples()).toEqual(kept);
  await beginHeartRate(start + 60_000);
  expect(samples()).toEqual([]);
});

test('a workout that ended while its readings were being read stays ended', async () => {
  const begun = beginHeartRate(start);
  // This withdraws the wanted session during the storage read, so the answer is dropped.
  clearHeartRate();
  await begun;
  expect(useHeartRate.getState().startedAt).toBeUndefined();
});

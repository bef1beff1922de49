/*
 * Checks the timing of the two composed haptic effects on a fake clock, with the haptics library
 * replaced by a recorder that notes each call in `felt`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { slam, startHum } from './haptic.ts';

const felt: string[] = [];
// Vitest moves this call above the imports, so the factory can run before `felt` exists. That
// works because `felt` is read only when `play` is called, inside a test.
vi.mock('expo-haptics', () => {
  // As on a phone without the service.
  const play = (kind: string) => {
    felt.push(kind);
    // Each call fails, so the tests also cover the swallowing of the error: a rejection left
    // unhandled would make the run fail.
    return Promise.reject(new Error('unavailable'));
  };
  return {
    impactAsync: play,
    notificationAsync: play,
    ImpactFeedbackStyle: { Heavy: 'heavy', Soft: 'soft' },
    NotificationFeedbackType: { Success: 'success' },
  };
});

beforeEach(() => {
  vi.useFakeTimers();
  // Emptied in place, because the mock writes to this same array.
  felt.length = 0;
});
afterEach(() => void vi.useRealTimers());

test('a completed hold is felt as a blow, then as a success', () => {
  slam();
  vi.advanceTimersByTime(79);
  // At 79 ms the second effect is still due; the next millisecond completes the delay of 80.
  expect(felt).toEqual(['heavy']);
  vi.advanceTimersByTime(1);
  expect(felt).toEqual(['heavy', 'success']);
});

test('a hum ends with the hold, or as soon as it is stopped', () => {
  startHum(330);
  vi.advanceTimersByTime(5000);
  // Pulses at 0, 110, 220 and 330 ms. The last falls together with the end of the hold and still
  // counts, as its timer was set first.
  expect(felt).toHaveLength(4);
  const stop = startHum(1200);
  vi.advanceTimersByTime(110);
  stop();
  vi.advanceTimersByTime(5000);
  // The second hum adds its pulse at the start and the one at 110 ms to the earlier 4; none
  // follows the stop.
  expect(felt).toHaveLength(6);
});

/*
 * Tests the texts and bars made from a recorded run: its line, its shared message and the heights
 * of its splits.
 */
import type { GymWorkout } from '@brovik/shared';
import { expect, test } from 'vitest';

import { shareText, splitBars } from './run-detail-screen';
import { runLine } from './run-lines';

/**
 * Fills in what each workout must have, so a case names just the fields it is about.
 */
const run = (fields: Partial<GymWorkout>): GymWorkout => ({
  id: 'r',
  createdAt: '',
  date: '2026-03-09',
  title: 'Run',
  exercises: [],
  activity: 'running',
  ...fields,
});

// The first pace is 27.5 × 60 / 3.14, about 525 seconds or 8:45. In the last case 0 minutes leave
// no pace, so the distance stands alone.
test.each<[Partial<GymWorkout>, string]>([
  [
    { distanceMi: 3.14, durationMin: 27.5, source: 'healthkit:Apple Watch' },
    '3.1 mi · 8:45 /mi · from Apple Watch',
  ],
  [{ durationMin: 29.6, source: 'HealthKit:' }, '30 min · from Apple Health'],
  [{ durationMin: 0, distanceMi: 2 }, '2.0 mi'],
])('%o: %s', (fields, line) => {
  expect(runLine(run(fields))).toBe(line);
});

test('a run is shared with what is known of it', () => {
  expect(shareText(run({ distanceMi: 3.1, durationMin: 24.8 }))).toBe('Run: 3.1 mi · 24:48 · 8:00 /mi');
  expect(shareText(run({ durationMin: 20 }))).toBe('Run: 20:00');
});

test('faster miles stand taller', () => {
  expect(splitBars([540, 600, 510]).map(Math.round)).toEqual([150, 90, 180]);
});

/*
 * Checks that usePast leaves out the workout in progress when it is already among the saved ones.
 * Both workouts share a date and title, so the start time alone tells them apart.
 */
import type { GymWorkout } from '@brovik/shared';
import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useGymData } from '@/gym/data';

import { useLive } from './live-store';
import { usePast } from './use-past';

test('a workout that is saved without its answer is no past of itself', () => {
  const lifted = (startedAt: number, weightLb: number) => ({
    id: String(startedAt),
    date: '2026-03-09',
    createdAt: new Date(startedAt).toISOString(),
    startedAt: new Date(startedAt).toISOString(),
    title: 'Push',
    exercises: [{ name: 'Bench press', sets: [{ weightLb, reps: 5 }] }],
  });
  useGymData.setState({ workouts: [lifted(2000, 200), lifted(1000, 100)] as GymWorkout[] });
  // Renders the hook afresh on each call, so it reads the stores as they stand.
  const best = () => renderHook(usePast).result.current.records.prs.get('bench_press')?.bestWeightLb;
  expect(best()).toBe(200);
  const session = {
    date: '2026-03-09',
    title: 'Push',
    startedAt: 2000,
    current: 0,
    savedAt: 0,
    exercises: [],
  };
  useLive.setState({ session });
  // The session started at 2000, like the workout with 200, which leaves the 100.
  expect(best()).toBe(100);
});

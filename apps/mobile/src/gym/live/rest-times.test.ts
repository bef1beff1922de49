/*
 * Checks how rests are rounded, and how a lift's own rest and a day's rest replace each other in
 * the live session and the preferences.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { gymApi, useGymData } from '@/gym/data';
import type { LiveSession } from '@/gym/session';

import { useLive } from './live-store';
import { clampRest, saveDayRestTime, saveRestTime } from './rest-times';

const lift = (name: string) => ({ name, restSec: 75, sets: [] });

beforeEach(() => {
  // Saving to the server fails, so the expectations hold for what is kept on the device.
  vi.spyOn(gymApi, 'putPrefs').mockRejectedValue(new Error('offline'));
  useGymData.setState(useGymData.getInitialState(), true);
});

test('a rest is a multiple of 15 seconds', () => {
  // 7 rounds to 0 and is raised to 15; 22 and 23 lie on either side of 22.5.
  expect([0, 7, 22, 23, 75, 100, 599, 900].map(clampRest)).toEqual([15, 15, 15, 30, 75, 105, 600, 600]);
});

test('a lift keeps its own rest until the whole day gets one', () => {
  const session: LiveSession = {
    date: '2026-03-09',
    title: 'Push',
    templateId: 'push',
    startedAt: 1,
    current: 0,
    savedAt: 1,
    exercises: [{ ...lift('Chest thing'), swappedFrom: lift('Other thing') }, lift('Arm thing')],
  };
  useLive.getState().start(session);
  const rests = () => useLive.getState().session?.exercises.map(({ restSec }) => restSec);
  const prefs = () => useGymData.getState().prefs;

  useGymData.setState({ prefs: { ...prefs(), restSec: { squat: 180, 'custom:other thing': 200 } } });
  saveRestTime(0, 97);
  expect(rests()).toEqual([90, 75]);
  // `sort` compares as text, so 90 comes last.
  expect(Object.values(prefs().restSec).sort()).toEqual([180, 200, 90]);

  saveDayRestTime(120);
  expect(rests()).toEqual([120, 120]);
  // The swapped-out lift loses its own rest too; `squat` isn't in the session and keeps it.
  expect(prefs().restSec).toEqual({ squat: 180 });
  expect(prefs().dayRestSec).toEqual({ push: 120 });
});

/*
 * Drives the Gym home with the real stores against a fake backend, and checks that it follows the
 * program of whoever is signed in. The single test is one chain of states, each resting on the one
 * before: a program, another program, a user without one, a workout under way, and a user whose
 * workouts fail to load.
 */
import { GymPrefsSchema, localDay } from '@brovik/shared';
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { accountRoutes } from '../../../test/account';
import { fakeBackend, refuse } from '../../../test/fake-backend';
import { renderRoutes } from '../../../test/routes';
import { useLive } from '../live/live-store';
import { GymScreen } from './gym-screen';

/**
 * The program starts on the current day, so the fixture doesn't age. Without a programId the
 * summary has no program key at all.
 */
const routes = (id: string, programId?: string) => ({
  ...accountRoutes(id),
  '/v2/gym/workouts': { workouts: [] },
  '/v2/gym/summary': {
    prefs: GymPrefsSchema.parse({}),
    ...(programId && { program: { programId, startedOn: localDay(), weeks: 8 } }),
  },
});

// Emptied storage keeps one run's saved state out of the next.
beforeEach(() => {
  localStorage.clear();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

test('the home shows whose program it is, also when the program or the user changes under it', async () => {
  const backend = fakeBackend(routes('ann', 'ppl'));
  await useStore.getState().bootstrap();
  await useStore.getState().phoneVerify('5550100', '123456');
  renderRoutes({ './gym/index.tsx': { default: GymScreen } }, '/gym');
  await screen.findByRole('button', { name: 'Start Push' });

  // Another program was picked on the computer while the phone lay there with the Gym open.
  Object.assign(backend.routes, routes('ann', 'upper_lower'));
  // Stands for coming back to the app. The routes object was changed in place before it, so the
  // reload that follows meets the new program.
  document.dispatchEvent(new Event('visibilitychange'));
  await screen.findByRole('button', { name: 'Start Upper A' });

  Object.assign(backend.routes, routes('ben'));
  await useStore.getState().phoneVerify('5550101', '123456');
  await screen.findByText('Pick a program');
  // queryByText gives null where getByText would throw, so absence can be checked.
  expect(screen.queryByText('Start Upper A')).toBeNull();
  screen.getByText('Empty workout');
  const session = { date: localDay(), title: 'Legs', startedAt: 1, current: 0, savedAt: 0, exercises: [] };
  // act lets React render the store's change before the next line looks for it without waiting.
  act(() => useLive.setState({ session }));
  screen.getByText('Resume Legs');
  expect(screen.queryByText('Empty workout')).toBeNull();
  // Cleared again because the last check expects "Empty workout", a row hidden while a session
  // exists.
  act(() => useLive.setState({ session: null }));

  // A third one whose records can't be had is told so.
  Object.assign(backend.routes, routes('eve', 'ppl'), { '/v2/gym/workouts': refuse(500) });
  await useStore.getState().phoneVerify('5550102', '123456');
  await screen.findByText("Couldn't load your workouts");
  screen.getByText('Empty workout');
});

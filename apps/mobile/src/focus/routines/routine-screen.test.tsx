/*
 * Renders the routine's screen and the list under one test router and follows a deletion from the
 * first to the second. The delete command is replaced by a promise that the test rejects by hand,
 * so the list can be looked at while the deletion is under way and again after it has failed.
 */
import { LockScheduleSchema } from '@brovik/shared';
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { plainLayout, renderRoutes } from '../../../test/routes';
import { RoutineScreen } from './routine-screen';
import { RoutinesScreen } from './routines-screen';

test('a deleted routine is off the list at once, and back when it couldn’t be deleted', async () => {
  fakeBackend({});
  const schedule = LockScheduleSchema.parse({
    id: 'r1',
    name: 'Evenings',
    startMinutes: 1260,
    endMinutes: 1380,
  });
  const { settings: lockSettings, state: lockState } = lockOf('u1', { schedules: [schedule] });
  // Replaced once `deleteSchedule` runs; until it is called, the deletion stays open.
  let refuse = () => {};
  useStore.setState({
    lockSettings,
    lockState,
    refreshAlarm: async () => true,
    deleteSchedule: () =>
      new Promise((_, reject) => {
        refuse = () => reject(new Error('Failed to fetch'));
      }),
  });
  const routes = {
    './_layout.tsx': plainLayout,
    './lock/schedule/[id].tsx': { default: RoutineScreen },
    './lock/schedules.tsx': { default: RoutinesScreen },
  };
  renderRoutes(routes, '/lock/schedule/r1');
  fireEvent.click(await screen.findByRole('button', { name: 'Delete routine' }));
  fireEvent.click(await screen.findByRole('button', { name: 'Delete' }));
  await screen.findByText('No routines yet');
  await act(async () => refuse());
  await screen.findByText("Couldn't delete the routine");
  fireEvent.click(screen.getByRole('button', { name: 'OK' }));
  // The store's schedules were not touched in between, so the row comes back as soon as it is no
  // longer hidden.
  expect(screen.getByText('Evenings')).toBeTruthy();
});

/*
 * Opens the question sheet above the lock screen and then changes the lock state in the store.
 * Either kind of new lock has to lead back to `/lock`.
 */
import type { LockState } from '@brovik/shared';
import { act, screen, waitFor } from '@testing-library/react';
import { router, Stack } from 'expo-router';
import { beforeEach, expect, test } from 'vitest';

import { markTokenResolved } from '@/api/req';
import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { fakeBackend } from '../../../test/fake-backend';
import { renderRoutes } from '../../../test/routes';
import { TaskDoneSheet } from './task-done-sheet';

/**
 * The anchor names the lock screen as the one beneath the sheet.
 */
const routes = {
  './_layout.tsx': { default: () => <Stack />, unstable_settings: { anchor: 'lock/index' } },
  './lock/index.tsx': { default: () => null },
  './lock/task-done.tsx': { default: TaskDoneSheet },
};

/**
 * The async `act` lets the effects that follow a store change finish before the test goes on.
 */
const setLock = (state: Partial<LockState>) =>
  act(async () => useStore.setState({ lockState: lockOf('u1', {}, state).state }));

beforeEach(() => markTokenResolved());

test.each<[string, Partial<LockState>]>([
  ['the next has begun elsewhere', { shouldLock: true, manualLock: true }],
  ['a routine locks', { shouldLock: true, scheduledOn: true }],
])('the question of a lock-in is gone once %s', async (_, next) => {
  // The current task has the same id as the one asked about, so the regular check finds no reason
  // to close the sheet and the lock alone can.
  fakeBackend({ '/v2/squad/tasks/current': { task: { id: 't', kind: 'task', summary: {} } } });
  // It has to start unlocked, since a sheet that opens during a lock closes at once.
  await setLock({});
  renderRoutes(routes, '/lock');
  await act(async () => router.push('/lock/task-done?id=t&title=Taxes&minutes=4'));
  await screen.findByRole('heading', { name: 'Did you finish "Taxes"?' });
  await setLock(next);
  await waitFor(() => expect(window.location.pathname).toBe('/lock'));
});

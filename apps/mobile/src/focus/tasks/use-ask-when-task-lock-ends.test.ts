/*
 * Runs the hook with a fake router, focus flag and backend. A rerender plays both the end of the
 * lock-in and a change of screen, since the hook reads the focus flag anew each time. The requests
 * sent and the routes pushed show whether and when it asks.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { markTokenResolved } from '@/api/req';

import { fakeBackend, refuse } from '../../../test/fake-backend';
import { useAskWhenTaskLockEnds } from './use-ask-when-task-lock-ends';

const home = vi.hoisted(() => ({ isFocused: true, push: vi.fn() }));
// The same parts are also given as the default export, so either way of importing finds the fakes.
vi.mock('expo-router', () => {
  const parts = { router: { push: home.push }, useIsFocused: () => home.isFocused };
  return { ...parts, default: parts };
});

/**
 * One string serves as the start of the lock-in and as the session id that the task carries; the
 * hook matches the two.
 */
const LOCK = '2026-12-31T08:00:00.000Z';
const task = (lockSessionId: string) => ({
  task: { id: 't', kind: 'task', summary: { title: 'Taxes', status: 'doing', lockSessionId } },
});

/** The home with a running lock-in that `end` ends. */
function lockedHome(lockSessionId: string) {
  const backend = fakeBackend({
    '/v2/squad/tasks/current': task(lockSessionId),
    '/v2/lock/sessions': refuse(404),
  });
  const hook = renderHook(({ manual }) => useAskWhenTaskLockEnds(manual, manual ? LOCK : undefined), {
    initialProps: { manual: true },
  });
  return { backend, end: () => hook.rerender({ manual: false }) };
}

beforeEach(() => {
  markTokenResolved();
  home.isFocused = true;
  home.push.mockClear();
});

test('a lock-in that ends while another screen shows is asked about on the return, once', async () => {
  // Half an hour after the start, which gives the '30' in the pushed parameters.
  vi.spyOn(Date, 'now').mockReturnValue(Date.parse(LOCK) + 30 * 60_000);
  home.isFocused = false;
  const { backend, end } = lockedHome(LOCK);
  end();
  // While another screen shows, the end is only remembered; nothing is fetched yet.
  expect(backend.requests).toEqual([]);
  home.isFocused = true;
  end();
  await waitFor(() => expect(home.push).toHaveBeenCalled());
  // A further render must not ask again, because the remembered end was cleared with the first
  // question.
  end();
  expect(home.push.mock.calls).toEqual([
    [{ pathname: '/lock/task-done', params: { id: 't', title: 'Taxes', minutes: '30' } }],
  ]);
});

test('who leaves before the answer is there is asked on the return', async () => {
  const { backend, end } = lockedHome(LOCK);
  end();
  home.isFocused = false;
  end();
  // Both requests have gone out although the user has left; their result is dropped, and the
  // return fetches it afresh.
  await waitFor(() => expect(backend.requests).toHaveLength(2));
  // Gives a wrong push the time to happen, as its absence can't be waited for.
  await new Promise((turn) => setTimeout(turn, 20));
  expect(home.push).not.toHaveBeenCalled();
  home.isFocused = true;
  end();
  await waitFor(() => expect(home.push).toHaveBeenCalledOnce());
});

test('a task of another lock-in is not asked about', async () => {
  const { backend, end } = lockedHome('2026-12-30T08:00:00.000Z');
  end();
  // One request is enough: the session ids differ, so the list of sessions isn't asked for.
  await waitFor(() => expect(backend.requests).toHaveLength(1));
  await new Promise((turn) => setTimeout(turn, 20));
  expect(home.push).not.toHaveBeenCalled();
});

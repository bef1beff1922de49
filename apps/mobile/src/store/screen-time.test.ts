import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { accountRoutes } from '../../test/account';
import { fakeBackend, refuse } from '../../test/fake-backend';
import { signedInApp } from '../../test/fresh-app';

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 3, 12) }));
afterEach(() => {
  vi.useRealTimers();
  vi.doUnmock('@/native/app-blocker');
});

/** Signs in on a phone that counts screen time: each day's minutes, over some app categories. */
async function phone(minutes: Record<string, number>, categories: number) {
  const counter = { minutes, categories, reportsAs: null as string | null };
  vi.doMock('@/native/app-blocker', async (original) => {
    const { createAppBlocker } = await original<typeof import('@/native/app-blocker')>();
    const module = {
      startScreenTimeCounting: async () => true,
      getScreenTimeCoverage: async () => ({ categories: counter.categories }),
      getScreenTimeMinutes: async (day: string) => counter.minutes[day] ?? null,
      setScreenTimeReporter: async (_url: string | null, token: string | null) => {
        counter.reportsAs = token;
      },
    };
    return { AppBlocker: createAppBlocker(module as never, 'ios') };
  });
  const backend = fakeBackend({ ...accountRoutes('ann'), 'POST /screentime': {} });
  const app = await signedInApp();
  const reports = () =>
    backend.requests.splice(0).flatMap(({ path, body }) => (path === '/screentime' ? [body] : []));
  return { ...(await import('./screen-time')), app, backend, counter, reports };
}

test('each day is reported once for each change, across the end of the month', async () => {
  const { syncScreenTime, hasUnsentScreenTime, backend, counter, reports } = await phone(
    { '2026-02-25': 10, '2026-03-02': 50, '2026-03-03': 20, '2026-02-24': 99 },
    13,
  );
  expect(await syncScreenTime()).toBe(true);
  expect(reports()).toEqual([
    { day: '2026-02-25', screenMinutes: 10, screenCategories: 13 },
    { day: '2026-03-02', screenMinutes: 50, screenCategories: 13 },
    { day: '2026-03-03', screenMinutes: 20, screenCategories: 13 },
  ]);
  expect(await syncScreenTime()).toBe(false);
  counter.minutes['2026-03-03'] = 30;
  backend.routes['POST /screentime'] = refuse(500);
  expect(await syncScreenTime()).toBe(false);
  expect(await hasUnsentScreenTime()).toBe(true);
  backend.routes['POST /screentime'] = {};
  expect(await syncScreenTime()).toBe(true);
  expect(await hasUnsentScreenTime()).toBe(false);
});

test('days that were not counted over every app are never reported as minutes', async () => {
  const { syncScreenTime, counter, reports } = await phone({ '2026-03-02': 50, '2026-03-03': 20 }, 7);
  await syncScreenTime();
  await syncScreenTime();
  expect(reports()).toEqual([{ day: '2026-03-03', screenCategories: 7 }]);
  vi.setSystemTime(new Date(2026, 2, 4, 12));
  counter.categories = 13;
  counter.minutes['2026-03-04'] = 5;
  await syncScreenTime();
  expect(reports()).toEqual([{ day: '2026-03-04', screenMinutes: 5, screenCategories: 13 }]);
});

test('the phone itself reports for the user, and for nobody after the sign-out', async () => {
  const { useScreenTimeSync, app, counter } = await phone({}, 13);
  renderHook(useScreenTimeSync);
  await vi.waitFor(() => expect(counter.reportsAs).toMatch(/^ann/));
  await app.useStore.getState().signOut();
  expect(counter.reportsAs).toBeNull();
});

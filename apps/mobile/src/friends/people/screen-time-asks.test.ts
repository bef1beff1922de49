/*
 * Exercises the check for friends' screen-time asks: when it opens the sheet, and when it stops
 * before asking the server. The mocks read one shared `phone` object, so a test describes a phone
 * by assigning to that object. Requests go to a fake backend that names Ben as the asker.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { setToken } from '@/api/req';

import { fakeBackend } from '../../../test/fake-backend';
import { checkScreenTimeAsks, screenTimeAskClosed, screenTimeAskers } from './screen-time-asks';

/**
 * Hoisted because vitest lifts `vi.mock` above the imports, and the factories need this object by
 * then.
 */
const phone = vi.hoisted(() => ({ canCount: true, state: 'setUp', push: vi.fn() }));
vi.mock('expo-router', () => {
  const router = { router: { push: phone.push } };
  return { ...router, default: router };
});
vi.mock('@/native/app-blocker', () => ({ AppBlocker: { canCountScreenTime: () => phone.canCount } }));
vi.mock('../week/own-screen-time', () => ({ readOwnScreenTime: async () => phone.state }));

const ben = { userId: 'ben', name: 'Ben Osei' };
let backend: ReturnType<typeof fakeBackend>;
beforeEach(() => {
  setToken('ana.b.c');
  phone.push.mockClear();
  Object.assign(phone, { canCount: true, state: 'setUp' });
  backend = fakeBackend({ '/v2/squad/screen-time-asks': { askers: [ben] } });
  // A check returns at once while `shown` is true, so it has to be false before a test starts.
  screenTimeAskClosed();
});

test('one sheet at a time shows who asks', async () => {
  // The second call meets `running`; the one after it meets `shown`.
  await Promise.all([checkScreenTimeAsks(), checkScreenTimeAsks()]);
  await checkScreenTimeAsks();
  expect(phone.push).toHaveBeenCalledTimes(1);
  expect(screenTimeAskers()).toEqual([ben]);
  screenTimeAskClosed();
  await checkScreenTimeAsks();
  expect(phone.push).toHaveBeenCalledTimes(2);
});

// The first phone stops before anything is read, the second once its own state is read.
test.each([{ canCount: false }, { state: 'on' }])('nobody is asked on a phone with %j', async (how) => {
  Object.assign(phone, how);
  await checkScreenTimeAsks();
  expect([phone.push.mock.calls, backend.requests]).toEqual([[], []]);
});

/*
 * Runs `useAppLife` inside a small route tree and checks what pushes, a lost connection and a
 * return to the app set off. The notification module is replaced by one that hands its listeners
 * to `phone`, so a test delivers a push by calling them. Each test first fills the store with its
 * own actions and then calls `openApp`, which registers the listeners.
 */
import { act, screen } from '@testing-library/react';
import { Redirect, router, Slot } from 'expo-router';
import { Text } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';

import { get } from '@/api/calls';
import { setToken } from '@/api/session';
import type { NotificationData } from '@/native/notifications';
import { useStore } from '@/store';

import { fakeBackend } from '../../test/fake-backend';
import { renderRoutes } from '../../test/routes';
import { useAppLife } from './app-life';

type Listener = (push: { data: NotificationData }) => void;
/**
 * Hoisted because the mock's factory runs before the module's ordinary constants exist.
 */
const phone = vi.hoisted(() => ({}) as Record<'receive' | 'tap', Listener>);

vi.mock('@/native/notifications', () => {
  const listen = (event: keyof typeof phone) => (listener: Listener) => {
    phone[event] = listener;
    // Start-up calls whatever it got back when it unmounts, so this has to be a function.
    return () => {};
  };
  return {
    showSquadPushesInForeground: () => {},
    addNotificationReceivedListener: listen('receive'),
    addNotificationResponseListener: listen('tap'),
  };
});

function Layout() {
  useAppLife();
  return <Slot />;
}

function Launch() {
  // Leaving '/' for the lock screen is what counts as landed, and a tapped push waits for that
  // before it navigates.
  return useStore((state) => state.ready) ? <Redirect href="/lock" /> : <Text>Splash</Text>;
}

const openApp = (path: string) =>
  renderRoutes(
    {
      './_layout.tsx': { default: Layout },
      './index.tsx': { default: Launch },
      './lock.tsx': { default: () => <Text>Home</Text> },
      './fuel/weight.tsx': { default: () => <Text>Weigh in</Text> },
    },
    path,
  );

test('a push acts for a signed-in user only', async () => {
  const opened = vi.spyOn(router, 'navigate').mockReturnValue();
  const [refreshLock, refreshAudit] = [vi.fn(), vi.fn()];
  useStore.setState({
    userId: null,
    ready: true,
    online: true,
    // Start-up picks `bootstrap` out of the store when its effect runs, so it must be replaced
    // before `openApp`.
    bootstrap: async () => {},
    refreshLock,
    refreshAudit,
  });
  openApp('/lock');

  const data = { type: 'lock', alarmId: 'a1' };
  phone.receive({ data });
  phone.tap({ data });
  // A tap refreshes the audit before it asks who is signed in; the rest waits for a user.
  expect(refreshAudit).toHaveBeenCalledOnce();
  // Lets pending promises run, so that a late refresh or navigation would show up below.
  await act(async () => {});
  expect(refreshLock).not.toHaveBeenCalled();
  expect(opened).not.toHaveBeenCalled();

  useStore.setState({ userId: 'u1' });
  phone.receive({ data });
  phone.tap({ data: { type: 'lock', route: '/fuel' } });
  // The received push navigates at once, the tapped one only after its waits, hence this order.
  // Both are of type 'lock', which makes two refreshes.
  await vi.waitFor(() => expect(opened.mock.calls).toEqual([['/alarm-ringing?alarmId=a1'], ['/fuel']]));
  expect(refreshLock).toHaveBeenCalledTimes(2);
  opened.mockRestore();
});

test('a tap that opens the app leads to its screen, once start-up knows the user', async () => {
  const quiet = async () => {};
  useStore.setState({
    userId: null,
    ready: false,
    bootstrap: quiet,
    refreshLock: quiet,
    refreshAudit: quiet,
  });
  openApp('/');
  phone.tap({ data: { route: '/fuel/weight' } });
  await act(async () => {});
  expect(screen.getByText('Splash')).toBeTruthy();
  // User and readiness arrive together: the launch redirects to the lock screen, and the waiting
  // tap then goes on to its own.
  act(() => useStore.setState({ userId: 'u1', ready: true }));
  expect(await screen.findByText('Weigh in')).toBeTruthy();
});

test('a start without a connection is made up for at the first answer, not every few seconds', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const [bootstrap, refreshLock] = [vi.fn(async () => {}), vi.fn(async () => {})];
  useStore.setState({ userId: 'u1', ready: true, online: false, bootstrap, refreshLock });
  openApp('/lock');
  const backend = fakeBackend({ '/feed': {} });
  backend.away = true;
  setToken('a.b.c');
  await get('/feed').catch(() => {});
  await vi.advanceTimersByTimeAsync(10_000);
  // The page looks at the lock every 3 seconds, so at 3, 6 and 9. While offline such a look only
  // refreshes the lock, and the one `bootstrap` is that of start-up.
  expect(refreshLock).toHaveBeenCalledTimes(3);
  expect(bootstrap).toHaveBeenCalledTimes(1);
  backend.away = false;
  await vi.advanceTimersByTimeAsync(1000);
  // The store still says offline, so the return reads the lock and then runs `bootstrap` again.
  expect(bootstrap).toHaveBeenCalledTimes(2);
});

test('an app that comes back arms the alarms as they are now', () => {
  const [refreshAlarm, quiet] = [vi.fn(), async () => {}];
  useStore.setState({
    userId: 'u1',
    bootstrap: quiet,
    refreshLock: quiet,
    refreshAudit: quiet,
    refreshAlarm,
  });
  // Coming back calls these two as well for a signed-in user.
  useStore.setState({ refreshNutrition: async () => true, sendReinstall: quiet });
  openApp('/lock');
  expect(refreshAlarm).not.toHaveBeenCalled();
  document.dispatchEvent(new Event('visibilitychange'));
  expect(refreshAlarm).toHaveBeenCalled();
});

import { render } from '@testing-library/react';
import { router } from 'expo-router';
import { expect, test, vi } from 'vitest';

import type { NotificationData } from '@/native/notifications';
import { useStore } from '@/store';

import { useAppLife } from './app-life';

type Listener = (push: { data: NotificationData }) => void;
const phone = vi.hoisted(() => ({}) as Record<'receive' | 'tap', Listener>);

vi.mock('@/native/notifications', () => {
  const listen = (event: keyof typeof phone) => (listener: Listener) => {
    phone[event] = listener;
    return () => {};
  };
  return {
    showSquadPushesInForeground: () => {},
    addNotificationReceivedListener: listen('receive'),
    addNotificationResponseListener: listen('tap'),
  };
});

function Life() {
  useAppLife();
  return null;
}

test('a push acts for a signed-in user only', () => {
  const opened = vi.spyOn(router, 'navigate').mockReturnValue();
  const [refreshLock, refreshAudit] = [vi.fn(), vi.fn()];
  useStore.setState({ userId: null, bootstrap: async () => {}, refreshLock, refreshAudit });
  render(<Life />);

  const data = { type: 'lock', alarmId: 'a1' };
  phone.receive({ data });
  phone.tap({ data });
  expect(refreshAudit).toHaveBeenCalledOnce();
  expect(refreshLock).not.toHaveBeenCalled();
  expect(opened).not.toHaveBeenCalled();

  useStore.setState({ userId: 'u1' });
  phone.receive({ data });
  phone.tap({ data: { type: 'lock', route: '/fuel' } });
  expect(refreshLock).toHaveBeenCalledTimes(2);
  expect(opened.mock.calls).toEqual([['/alarm-ringing?alarmId=a1'], ['/fuel']]);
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
  useStore.setState({ refreshNutrition: quiet, sendReinstall: quiet });
  render(<Life />);
  expect(refreshAlarm).not.toHaveBeenCalled();
  document.dispatchEvent(new Event('visibilitychange'));
  expect(refreshAlarm).toHaveBeenCalled();
});

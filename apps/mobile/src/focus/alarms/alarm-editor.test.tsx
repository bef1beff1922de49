/*
 * Runs the alarm editor on test routes with the store's backend calls replaced by stubs. The first
 * two tests hold a request open and settle it by hand, which lets them look at the screen and act
 * on it before the answer comes. The last one moves a fake clock instead.
 */
import { type Alarm, AlarmSchema } from '@brovik/shared';
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { plainLayout, renderRoutes } from '../../../test/routes';
import { AlarmEditor } from './alarm-editor';
import { AlarmList } from './alarm-list';

// Runs after a failed test too, so the fake clock can't leak into the next one.
afterEach(() => void vi.useRealTimers());

test('a deleted alarm is off the list at once, and back when it couldn’t be deleted', async () => {
  const at = '2026-03-02T06:00:00.000Z';
  const alarm = AlarmSchema.parse({ id: 'a1', hour: 6, minute: 30, createdAt: at, updatedAt: at });
  // Does nothing until `deleteAlarm` is called, which swaps in the function that rejects the
  // pending request.
  let refuse = () => {};
  useStore.setState({
    alarmSettings: { userId: 'ann', alarms: [alarm], updatedAt: at },
    refreshAlarm: async () => true,
    refreshLock: async () => {},
    deleteAlarm: () =>
      new Promise((_, reject) => {
        refuse = () => reject(new Error('Failed to fetch'));
      }),
  });
  const editor = { default: () => <AlarmEditor id="a1" /> };
  const list = { default: AlarmList };
  renderRoutes({ './_layout.tsx': plainLayout, './alarm.tsx': editor, './lock.tsx': list }, '/alarm');
  fireEvent.click(await screen.findByRole('button', { name: 'Delete alarm' }));
  // A string name must match in full, so this finds the button of the confirmation and not "Delete
  // alarm".
  fireEvent.click(await screen.findByRole('button', { name: 'Delete' }));
  // The request is still open here, yet the list already stands without the alarm.
  await screen.findByText('Add an alarm');
  await act(async () => refuse());
  await screen.findByText("Couldn't delete the alarm");
  fireEvent.click(screen.getByRole('button', { name: 'OK' }));
  // getByText throws when nothing matches, so this line is the check that the alarm is back.
  screen.getByText('6:30 am');
});

test('a new alarm that was half saved is not made twice', async () => {
  const at = '2026-03-02T06:00:00.000Z';
  const made = AlarmSchema.parse({ id: 'a1', hour: 6, minute: 30, createdAt: at, updatedAt: at });
  let answer = (_: Alarm) => {};
  // The first call waits for `answer`; each later one is refused.
  const upsertAlarm = vi
    .fn(async (_: object): Promise<Alarm> => Promise.reject(new Error('Failed to fetch')))
    .mockImplementationOnce(
      () =>
        new Promise((resolve) => {
          answer = resolve;
        }),
    );
  useStore.setState({
    alarmSettings: { userId: 'ann', alarms: [], updatedAt: at },
    refreshAlarm: async () => true,
    refreshLock: async () => {},
    upsertAlarm,
  });
  const editor = { default: () => <AlarmEditor id="new" /> };
  renderRoutes({ './_layout.tsx': plainLayout, './alarm.tsx': editor }, '/alarm');

  fireEvent.click(await screen.findByRole('button', { name: 'Save alarm' }));
  // Set while the first save is on its way; the second one, with it, fails.
  fireEvent.click(screen.getByRole('button', { name: 'Sunday' }));
  // The answer brings id a1, and the changed draft goes out at once in a second request, which
  // fails and opens the alert.
  await act(async () => answer(made));
  fireEvent.click(await screen.findByRole('button', { name: 'OK' }));
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Save alarm' })));
  // Only the first request may lack an id. The retry must carry a1 as well, or the backend would
  // be asked for a second alarm.
  expect(upsertAlarm.mock.calls.map(([alarm]) => alarm)).toMatchObject([
    { id: undefined },
    { id: 'a1' },
    { id: 'a1' },
  ]);
});

test('the time until it rings goes on while the editor stands open', () => {
  // Timers are faked along with the date, so the editor's redraw each minute runs only when the
  // test moves the clock.
  vi.useFakeTimers({ now: new Date(2026, 2, 2, 22, 0) });
  const at = new Date().toISOString();
  useStore.setState({
    alarmSettings: { userId: 'ann', alarms: [], updatedAt: at },
    refreshAlarm: async () => true,
    refreshLock: async () => {},
  });
  const editor = { default: () => <AlarmEditor id="new" /> };
  renderRoutes({ './_layout.tsx': plainLayout, './alarm.tsx': editor }, '/alarm');
  // Looked up at once, since findByText would wait on timers that stand still. From 22:00 to 6:30
  // is 8 h 30 m.
  screen.getByText('Tomorrow · rings in 8 h 30 m');
  act(() => void vi.advanceTimersByTime(20 * 60_000));
  screen.getByText('Tomorrow · rings in 8 h 10 m');
});

/*
 * Drives the sheet through the mounted host, the way a user does, while fake timers stand in for
 * the closing delay. The request store and the waiting action are module state that outlives a
 * render, so each test has to end with nothing open and nothing pending. The tests fix the order
 * that callers rely on: the sheet leaves first, then the chosen action runs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { SafeArea } from '../../../test/safe-area';
import { ActionSheetHost, showActionSheet } from '.';

beforeEach(() => {
  vi.useFakeTimers();
  render(<ActionSheetHost />, { wrapper: SafeArea });
});
// Some tests end on a press, whose closing timer is still running. It has to fire before real
// timers return, or the open request would carry over into the next test.
afterEach(() => {
  act(() => vi.runAllTimers());
  vi.useRealTimers();
});

const open = (request: Parameters<typeof showActionSheet>[0]) => act(() => showActionSheet(request));
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

test('runs only the first choice, and only once the sheet has left', () => {
  const [first, second, cancel] = [vi.fn(), vi.fn(), vi.fn()];
  open({
    options: [
      { label: 'First', onPress: first },
      { label: 'Second', onPress: second },
    ],
    onCancel: cancel,
  });
  press('First');
  // The buttons are still drawn while the sheet leaves, so these presses do reach `choose`. It
  // ignores them because `open` is already false.
  press('Second');
  press('Cancel');
  // The closing delay is 200 ms: at 199 nothing has run, and one more millisecond removes the
  // sheet and runs the action.
  pass(199);
  expect(first).not.toHaveBeenCalled();
  pass(1);
  expect(screen.queryByRole('dialog')).toBeNull();
  expect([first, second, cancel].map((action) => action.mock.calls.length)).toEqual([1, 0, 0]);
});

test('cancels by its button and by Escape, and a disabled option cannot be chosen', () => {
  const [cancel, off] = [vi.fn(), vi.fn()];
  const request = {
    title: 'Delete?',
    options: [{ label: 'Off', disabled: true, onPress: off }],
    cancelLabel: 'Keep',
    onCancel: cancel,
  };
  open(request);
  press('Off');
  press('Keep');
  pass(200);
  open(request);
  fireEvent.keyDown(screen.getByRole('dialog'), { key: 'Escape' });
  pass(200);
  expect(cancel).toHaveBeenCalledTimes(2);
  expect(off).not.toHaveBeenCalled();
});

test('a new request drops the open one, but keeps the choice already made in a closing one', () => {
  const [dropped, chosen] = [vi.fn(), vi.fn()];
  open({ options: [], onCancel: dropped });
  open({ options: [{ label: 'Go', onPress: chosen }] });
  press('Go');
  // Halfway through the 200 ms the next request arrives. It cancels the closing timer and runs the
  // waiting choice at once.
  pass(100);
  open({ title: 'Next', options: [], cancelLabel: 'OK' });
  expect(chosen).toHaveBeenCalledOnce();
  // Long enough for the first sheet's timer to have fired. Had it not been cleared, it would have
  // taken "Next" off the screen.
  pass(1000);
  expect(screen.getByRole('heading').textContent).toBe('Next');
  expect(dropped).not.toHaveBeenCalled();
  press('OK');
});

// The waiting action is cleared before it is called, so a choice that shows another sheet does not
// run itself again.
test('a choice can open the next sheet', () => {
  open({ options: [{ label: 'Report', onPress: () => showActionSheet({ title: 'Why?', options: [] }) }] });
  press('Report');
  pass(200);
  expect(screen.getByRole('heading').textContent).toBe('Why?');
  press('Cancel');
});

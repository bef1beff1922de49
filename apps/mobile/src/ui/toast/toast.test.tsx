/*
 * Runs the toast store and its host together on a fake clock: toasts are shown and hidden through
 * the module's functions, then checked in the store and in what is drawn. The two can differ, as a
 * hidden toast leaves the store at once but the page a moment later. The store and its timer
 * belong to the module, so a toast left by one test would reach the next.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { SafeArea } from '../../../test/safe-area';
import { ActionSheetHost, showActionSheet } from '../action-sheet';
import { useTellFoot } from '../page/shown-foot';
import { InModal } from '../top-host';
import { hideToast, showToast, ToastHost } from '.';
import { useToasts } from './toasts';

vi.mock('expo-router', () => import('../../../test/focused-screen'));

beforeEach(() => {
  vi.useFakeTimers();
});
// Hiding comes first, while the fake clock that set the toast's timer is still there to clear it.
afterEach(() => {
  act(() => hideToast());
  vi.useRealTimers();
});

const show = (request: Parameters<typeof showToast>[0]) => act(() => showToast(request));
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
/** How high over the bottom each toast stands. */
const heights = () => screen.queryAllByRole('alert').map(({ parentElement }) => parentElement?.style.bottom);
/**
 * Includes a toast on its way out, which the store no longer holds.
 */
const texts = () => screen.queryAllByRole('alert').map((toast) => toast.textContent);

test('a newer toast stays its own full time', () => {
  render(<ToastHost />, { wrapper: SafeArea });
  show({ text: 'First' });
  const first = useToasts.getState().current?.id;
  pass(3000);
  // The first toast was due at 3500. This one, shown at 3000, clears that timer and is due at
  // 6500; hiding by the first's id then does nothing.
  show({ text: 'Second' });
  act(() => hideToast(first));
  pass(3499);
  expect(useToasts.getState().current?.text).toBe('Second');
  pass(1);
  expect(useToasts.getState().current).toBeUndefined();
  expect(texts()).toEqual(['Second']);
  pass(200);
  expect(texts()).toEqual([]);
});

test('its action runs after it is gone, so that the action can show a toast itself', () => {
  render(<ToastHost />, { wrapper: SafeArea });
  show({ text: 'No action', actionLabel: 'Undo' });
  expect(screen.queryByRole('button')).toBeNull();
  // Only the new toast may be left: hiding without an id after the action would take that one
  // away.
  show({ text: 'Removed', actionLabel: 'Undo', onAction: () => showToast({ text: 'Back again' }) });
  fireEvent.click(screen.getByRole('button', { name: 'Undo' }));
  expect(texts()).toEqual(['Back again']);
});

test('it stays while the keyboard is at its button', () => {
  render(<ToastHost />, { wrapper: SafeArea });
  show({ text: 'Removed', actionLabel: 'Undo', onAction: () => {} });
  const button = screen.getByRole('button', { name: 'Undo' });
  act(() => button.focus());
  pass(20_000);
  expect(texts()).toEqual(['RemovedUndo']);
  // Focus cleared the timer, so leaving the button starts a whole new 3500.
  act(() => button.blur());
  pass(3500);
  expect(useToasts.getState().current).toBeUndefined();
});

test('a double click runs its action once', () => {
  render(<ToastHost />, { wrapper: SafeArea });
  const undo = vi.fn();
  show({ text: 'Removed', actionLabel: 'Undo', onAction: undo });
  const button = screen.getByRole('button', { name: 'Undo' });
  fireEvent.click(button);
  fireEvent.click(button);
  expect(undo).toHaveBeenCalledOnce();
});

// 157 is the 100 told here on top of the 57 where a toast stands once no foot is told.
test.each([
  ['a tab', true, '157px'],
  ['a page without tabs', false, '108px'],
])('it stands above the buttons at the foot of %s', (_, aboveTabs, height) => {
  render(<ToastHost />, { wrapper: SafeArea });
  const page = renderHook(() => useTellFoot(100, aboveTabs));
  show({ text: 'Saved' });
  expect(heights()).toEqual([height]);
  act(() => page.unmount());
  expect(heights()).toEqual(['57px']);
});

test('the host mounted last shows the toast, and gives it back when it goes', () => {
  render(<ToastHost />, { wrapper: SafeArea });
  // Inside InModal a host joins the end of the list, whose last one is on top; outside it, a host
  // joins the front.
  const sheet = render(
    <InModal value>
      <ToastHost bottom={12} />
    </InModal>,
    { wrapper: SafeArea },
  );
  show({ text: 'Saved' });
  expect(heights()).toEqual(['12px']);
  sheet.unmount();
  expect(heights()).toEqual(['57px']);
});

test('a toast outlives the dialog whose choice showed it, and the one it was shown in', () => {
  render(
    <>
      <ToastHost />
      <ActionSheetHost />
    </>,
    { wrapper: SafeArea },
  );
  const choose = (label: string, onPress?: () => void) => {
    act(() => showActionSheet({ options: [{ label, onPress }] }));
    // A choice without a handler shows nothing itself, so this toast comes while the sheet is open
    // and must survive its closing.
    if (!onPress) show({ text: 'Saved' });
    fireEvent.click(screen.getByRole('button', { name: label }));
    pass(200);
  };
  choose('Report', () => showToast({ text: 'Reported' }));
  expect(texts()).toEqual(['Reported']);
  act(() => hideToast());
  pass(200);
  choose('Close');
  expect(texts()).toEqual(['Saved']);
});

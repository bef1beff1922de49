/*
 * Drives Verav with pointer and key events on fake timers and records which callbacks fire, in
 * order. The helper block keeps the lock and tap promises open until answer is called, so the
 * tests can look at the time in between, when further presses must do nothing.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { HOLD_MS, Verav } from './verav';

// Verav compares Date.now() with a deadline to tell a tap, so the clock has to move along with the
// timers.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function press(ms: number) {
  const block = screen.getByRole('button');
  fireEvent.pointerDown(block, { button: 0 });
  act(() => vi.advanceTimersByTime(ms));
  fireEvent.pointerUp(block);
}

function block(locked: boolean) {
  const called: string[] = [];
  let answer = () => {};
  const answered = () =>
    new Promise<void>((resolve) => {
      answer = resolve;
    });
  const onLock = () => {
    called.push('lock');
    return answered();
  };
  const props = {
    locked,
    hasBlock: false,
    onLock,
    onTap: () => {
      called.push('tap');
      return answered();
    },
    onPair: () => called.push('pair'),
  };
  render(<Verav {...props} />);
  // Wrapped in a function because the variable is reassigned with each call; returning it directly
  // would hand out the first, empty one.
  return { called, answer: () => answer() };
}

test('a locked Block takes a tap, and is busy until it has unlocked; a long press does nothing', async () => {
  const { called, answer } = block(true);
  // 700 ms is past the 500 ms limit for a tap, and a locked Block starts no hold.
  press(HOLD_MS + 100);
  expect(called).toEqual([]);
  press(80);
  // The second tap falls while the first is unanswered, so the list keeps a single entry.
  press(80);
  expect(called).toEqual(['tap']);
  screen.getByRole('button', { busy: true });
  await act(async () => answer());
  screen.getByRole('button', { busy: false });
});

test('while the backend locks, no further press locks again or goes off to pair', async () => {
  const { called, answer } = block(false);
  // 590 ms falls between the two limits: too long for a tap at 500 and too short for the hold at
  // 600.
  press(HOLD_MS - 10);
  expect(called).toEqual([]);
  press(HOLD_MS + 10);
  press(HOLD_MS + 10);
  press(80);
  // The keyboard takes another path than the pointer, so it needs its own check against a second
  // lock.
  fireEvent.keyDown(screen.getByRole('button'), { key: 'Enter' });
  fireEvent.keyUp(screen.getByRole('button'), { key: 'Enter' });
  expect(called).toEqual(['lock']);
  await act(async () => answer());
  // The locked prop is still false here, so once the promise has settled a short press pairs
  // again.
  press(80);
  expect(called).toEqual(['lock', 'pair']);
});

test.each([
  [true, 'Tap to unlock with your Block'],
  [false, 'Tap to unlock'],
])('locked, with a Block paired: %s, it says what a tap does', (hasBlock, hint) => {
  render(<Verav locked hasBlock={hasBlock} onLock={async () => {}} onTap={async () => {}} />);
  expect(screen.getByRole('button').getAttribute('aria-description')).toBe(hint);
});

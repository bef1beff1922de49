/*
 * Drives the block by keyboard under fake timers, checking both sides of the default 500 ms hold.
 * The hold flag lives in a shared store, so the tests read it directly to see whether a hold is in
 * progress.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { useHoldInProgress } from '../hold-in-progress';
import { BrovikBlock } from './brovik-block';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * `act` lets React apply state set by the timers before the next check.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
const setup = () => {
  const done = vi.fn();
  render(<BrovikBlock onHoldComplete={done} />);
  const block = screen.getByRole('button');
  return {
    done,
    press: () => fireEvent.keyDown(block, { key: 'Enter' }),
    letGo: () => fireEvent.keyUp(block, { key: 'Enter' }),
  };
};

test('a hold completes once, at its full time, and stops the page only meanwhile', () => {
  const { done, press, letGo } = setup();
  press();
  pass(499);
  expect(useHoldInProgress.getState().holding).toBe(true);
  expect(done).not.toHaveBeenCalled();
  // Reaches 500 ms exactly; the release and the extra second after it must not complete the hold
  // again.
  pass(1);
  letGo();
  pass(1000);
  expect(done).toHaveBeenCalledOnce();
  expect(useHoldInProgress.getState().holding).toBe(false);
});

test('a hold let go early does nothing', () => {
  const { done, press, letGo } = setup();
  press();
  pass(499);
  letGo();
  pass(1000);
  expect(done).not.toHaveBeenCalled();
  expect(useHoldInProgress.getState().holding).toBe(false);
});

/*
 * Runs the splash on fake timers and checks that it leaves at the later of two moments: the app
 * being ready, or 1700 ms on show. A start of 200 ms waits for the second, one of 5000 ms for the
 * first.
 */
import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { useStore } from '@/store';

import { Splash } from './splash';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  [200, 1700],
  [5000, 5000],
])('a start that takes %i ms shows the splash for %i ms, then fades it out', (start, shown) => {
  useStore.setState({ ready: false });
  setTimeout(() => useStore.setState({ ready: true }), start);
  render(<Splash />);
  // With the text gone the chain gives undefined, not null, so a removed splash doesn't count as
  // covering.
  const covers = () => screen.queryByText('BROVIK')?.closest('[aria-hidden="true"]') === null;
  const after = (ms: number) => act(() => vi.advanceTimersByTime(ms));
  after(shown - 1);
  expect(covers()).toBe(true);
  after(1);
  expect(covers()).toBe(false);
  after(500);
  expect(screen.queryByText('BROVIK')).toBeNull();
});

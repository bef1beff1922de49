/*
 * Checks what a failed load tells the user: when it is announced, how long its button is busy, and
 * which advice it gives. The last test goes through real `get` calls to a fake backend, as the
 * advice follows from how those ended.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { get } from '@/api/calls';
import { markTokenResolved } from '@/api/req';

import { fakeBackend, reply } from '../../../test/fake-backend';
import { LoadError } from './empty';

afterEach(() => void vi.useRealTimers());

test('a screen reader hears of a failure that stays, and not of one that the next moment mends', () => {
  vi.useFakeTimers();
  render(<LoadError what="today" onRetry={() => {}} />);
  // The alert role comes after 1500 ms: not yet at 1000, there at 2000.
  act(() => vi.advanceTimersByTime(1000));
  expect(screen.queryByRole('alert')).toBeNull();
  act(() => vi.advanceTimersByTime(1000));
  expect(screen.getByRole('alert').textContent).toBe("Couldn't load today");
});

test('the button is busy until what it tries again has come', async () => {
  let answer = () => {};
  const load = () =>
    new Promise<void>((resolve) => {
      answer = resolve;
    });
  render(<LoadError onRetry={load} />);
  const button = screen.getByRole('button', { name: 'Try again' });
  fireEvent.click(button);
  expect(button.getAttribute('aria-busy')).toBe('true');
  // Resolving the promise that `load` returned is what ends the busy state.
  await act(async () => answer());
  expect(button.getAttribute('aria-busy')).not.toBe('true');
});

test('a page that could not load says why nothing comes now', async () => {
  markTokenResolved();
  const backend = fakeBackend({ '/bell': {}, '/lock': reply('', 401), '/week': reply('', 500) });
  const read = (path: string) => act(() => get(path).catch(() => {}));
  backend.away = true;
  await read('/week');
  render(<LoadError onRetry={() => {}} />);
  backend.away = false;
  // Neither a success elsewhere nor a 401 replaces the advice left by the failed `/week`; its own
  // 500 does.
  await read('/bell');
  await read('/lock');
  screen.getByText('Check your connection and try again.');
  await read('/week');
  screen.getByText('Brovik has a problem. Try again in a moment.');
});

/*
 * Renders the length sheet as a route and checks two of its texts: where the End button is, and
 * the end time as the clock moves on.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, test, vi } from 'vitest';

import { useStore } from '@/store';

import { lockOf } from '../../../test/account';
import { renderRoutes } from '../../../test/routes';
import { LengthSheet } from './length-sheet';

// Keeps the fake clock of one test out of the next.
afterEach(() => void vi.useRealTimers());

test.each([
  [true, 'An End button on Focus and on your computer ends it. No Block needed.'],
  [false, 'An End button on Focus ends it. No Block needed.'],
])('with a computer linked: %s, it tells where the End button is', (desktopLinked, where) => {
  // The tag id is there because the sheet offers the choice of endings only with a Block.
  const { settings, state } = lockOf('u', { tagId: 'block-1' }, { desktopLinked });
  useStore.setState({ lockSettings: settings, lockState: state });
  renderRoutes({ './index.tsx': { default: LengthSheet } }, '/');
  fireEvent.click(screen.getByRole('tab', { name: 'When you say' }));
  screen.getByText(where);
});

test('the end it tells goes on while it stands open', () => {
  // The sheet opens at 60 minutes, so 7:01 gives 8:01, and 20 minutes later 8:21.
  vi.useFakeTimers({ now: new Date(2026, 2, 2, 7, 1) });
  renderRoutes({ './index.tsx': { default: LengthSheet } }, '/');
  screen.getByText('Ends at 8:01 am');
  act(() => void vi.advanceTimersByTime(20 * 60_000));
  screen.getByText('Ends at 8:21 am');
});

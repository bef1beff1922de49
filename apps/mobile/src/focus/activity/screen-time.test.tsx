/*
 * Drives the chart of `Counted` through its slider role and reads the picked day from the value
 * text, first in the week and then in the month.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { Counted } from './screen-time';

vi.mock('expo-router', () => import('../../../test/focused-screen'));

const chart = () => screen.getByRole('slider');
const shown = () => chart().getAttribute('aria-valuetext');

test('keys pick a day, and another range shows in place, from its latest day', () => {
  const days = {
    '2026-12-04': { total: 45, blocked: 0 },
    '2026-12-07': { total: 125, blocked: 30 },
    '2026-12-09': { total: 60, blocked: 0 },
  };
  render(<Counted days={days} at={new Date('2026-12-10T09:05')} />);
  const first = chart();
  expect(shown()).toBe('Wed, Dec 9: 1h');
  // One step goes from the 9th to the 7th, as the 8th has no total. The next stays put, because
  // the 4th belongs to the week before.
  fireEvent.keyDown(chart(), { key: 'ArrowLeft' });
  expect(shown()).toBe('Mon, Dec 7: 2h 5m, 30m in blocked apps');
  fireEvent.keyDown(chart(), { key: 'ArrowLeft' });
  expect(shown()).toBe('Mon, Dec 7: 2h 5m, 30m in blocked apps');

  fireEvent.click(screen.getByRole('tab', { name: 'Month' }));
  // The same element must survive the change of range, not a new one in its place.
  expect(chart()).toBe(first);
  expect(shown()).toBe('Wed, Dec 9: 1h');
  fireEvent.keyDown(chart(), { key: 'Home' });
  expect(shown()).toBe('Fri, Dec 4: 45m');
  expect(screen.getByText('This iPhone only · updated 9:05 am')).toBeTruthy();
});

/*
 * Drives the picker by keyboard in a rendered page and checks what reaches `onChange`. The
 * parent's value stays fixed in these tests, so each expected time follows from the first one and
 * the keys pressed.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { TimePicker } from '.';

test('the keyboard turns a wheel, within its rows', async () => {
  const user = userEvent.setup();
  const onChange = vi.fn();
  render(<TimePicker value={11 * 60 + 58} onChange={onChange} label="Alarm" />);
  const hour = screen.getByRole('spinbutton', { name: 'Alarm, hour' });
  expect(hour.getAttribute('aria-valuetext')).toBe('11:58 am');
  hour.focus();
  await user.keyboard('{ArrowDown}');
  // Hour 11 is the last row, so a step down is clamped to the row already chosen.
  expect(onChange).not.toHaveBeenCalled();
  await user.keyboard('{ArrowUp}');
  // Minute 58 rounds to row 12, is capped at row 11 and so counts as 55.
  expect(onChange).toHaveBeenCalledExactlyOnceWith(10 * 60 + 55);
});

test('a typed time is taken once, and a text that is none changes nothing', async () => {
  const user = userEvent.setup();
  const onChange = vi.fn();
  render(<TimePicker value={1140} onChange={onChange} />);
  const type = async (text: string) => {
    screen.getByRole('spinbutton', { name: 'hour' }).focus();
    await user.keyboard(`{Enter}${text}{Enter}`);
  };
  await type('11:58');
  await type('soon');
  await type('9:30{Escape}');
  // In the afternoon 11:58 means 23:58, or 1438; that rounds to 1440, which is past the day, and
  // steps back to 1435.
  expect(onChange).toHaveBeenCalledExactlyOnceWith(23 * 60 + 55);
});

test('two wheels that settle together are both taken', async () => {
  const user = userEvent.setup();
  const onChange = vi.fn();
  // The screen has yet to draw the first wheel's time.
  render(<TimePicker value={10 * 60} onChange={onChange} />);
  for (const wheel of ['hour', 'minute']) {
    screen.getByRole('spinbutton', { name: wheel }).focus();
    await user.keyboard('{ArrowDown}');
  }
  // The second call keeps hour 11 although `value` still says 10:00.
  expect(onChange.mock.calls).toEqual([[11 * 60], [11 * 60 + 5]]);
});

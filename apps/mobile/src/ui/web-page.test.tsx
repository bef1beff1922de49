/*
 * Presses real key sequences on the app's controls in a page that web-page has prepared. Its
 * listeners sit on the window from the import on, so they serve all the tests here, and the mark
 * for the keyboard stays once it is set.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { Field, IconChip, InlineLink, Row } from '@/ui';

import './web-page';

type Presses = Record<'onPress' | 'onLongPress', () => void>;

test('the focus shows from the first key on, also when a field takes it', async () => {
  render(<Field label="Phone number" />);
  await userEvent.type(screen.getByRole('textbox'), '5');
  expect(document.documentElement.hasAttribute('data-keyboard')).toBe(true);
});

test('Enter leaves the focus in a field, where more may be typed', async () => {
  render(<Field aria-label="Food" />);
  const field = screen.getByRole('textbox');
  field.focus();
  await userEvent.keyboard('eggs{Enter}');
  // One turn of the event loop, so that a blur put off by a timer would have happened before the
  // check.
  await new Promise((resolve) => setTimeout(resolve));
  expect(document.activeElement).toBe(field);
});

test('a space ticks a row, once', async () => {
  const onPress = vi.fn();
  render(<Row checked={false} label="Rice" onPress={onPress} />);
  screen.getByRole('checkbox', { name: 'Rice' }).focus();
  await userEvent.keyboard(' ');
  expect(onPress).toHaveBeenCalledTimes(1);
  await userEvent.keyboard('{Enter}');
  expect(onPress).toHaveBeenCalledTimes(2);
});

test.each([
  ['link', (presses: Presses) => <InlineLink {...presses} children="2 cups" />],
  ['button', (presses: Presses) => <IconChip {...presses} icon="laptop" label="2 cups" caption="" />],
])('Enter presses a %s, and held it holds it', async (role, part) => {
  const [onPress, onLongPress] = [vi.fn(), vi.fn()];
  // One shared session remembers between the calls that Enter is still down.
  const keys = userEvent.setup();
  render(part({ onPress, onLongPress }));
  await keys.tab();
  expect(document.activeElement).toBe(screen.getByRole(role, { name: '2 cups' }));
  await keys.keyboard('{Enter}');
  expect([onPress, onLongPress].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  await keys.keyboard('{Enter>}');
  // The hold takes 500 ms of real time, so this waits for it.
  await vi.waitFor(() => expect(onLongPress).toHaveBeenCalledTimes(1));
  await keys.keyboard('{/Enter}');
  // Still the one press from before: letting go after a hold must not press as well.
  expect(onPress).toHaveBeenCalledTimes(1);
});

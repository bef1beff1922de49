/*
 * Checks how `Group` and `Row` behave in a rendered DOM: separators between rows, which role a row
 * takes, and which handler a click reaches. Elements are mostly found by role and accessible name,
 * so the tests also hold the rows to what a screen reader gets.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { Group, Row } from './lists';

test('a group separates only the rows that are there', () => {
  const absent = false;
  const { container } = render(
    <Group>
      <Row label="One" />
      {absent && <Row label="Two" />}
      {null}
      <Row label="Three" value={0} />
    </Group>,
  );
  // The 0 must appear: a row's value counts as text when it is a number, even a falsy one.
  expect(container.textContent).toBe('OneThree0');
  // Without a header the group's first child is the card. Its three children are two rows and one
  // separator; the `false` and `null` children add nothing.
  expect(container.firstElementChild?.firstElementChild?.children).toHaveLength(3);
});

test('a row with an action is a button; one that is not available yet takes nothing', async () => {
  const user = userEvent.setup();
  const [press, flip] = [vi.fn(), vi.fn()];
  const { rerender } = render(<Row label="Modes" value="Deep work" onPress={press} />);
  // With neither switch nor button the whole row is the button, so its name comes from the label
  // and value inside it.
  await user.click(screen.getByRole('button', { name: 'Modes Deep work' }));
  expect(press).toHaveBeenCalledOnce();

  // The action and the switch are still passed here, to show that `soon` wins over both.
  rerender(
    <Row soon label="Modes" value="Deep work" onPress={press} toggle={{ value: true, onChange: flip }} />,
  );
  expect(screen.getByText('Coming soon')).toBeTruthy();
  expect([
    screen.queryByRole('button'),
    screen.queryByRole('switch'),
    screen.queryByText('Deep work'),
  ]).toEqual([null, null, null]);
});

test('the switch in a row flips without pressing the row', async () => {
  const [press, flip] = [vi.fn(), vi.fn()];
  render(<Row label="Reminders" onPress={press} toggle={{ value: false, onChange: flip }} />);
  // The switch lies beside the row's button, not inside it, so its click does not pass through the
  // row's press.
  await userEvent.click(screen.getByRole('switch', { name: 'Reminders', checked: false }));
  expect(flip).toHaveBeenCalledExactlyOnceWith(true);
  expect(press).not.toHaveBeenCalled();
});

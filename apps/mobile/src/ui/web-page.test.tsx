import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { Field, Row } from '@/ui';

test('the focus shows from the first key on, also when a field takes it', async () => {
  render(<Field label="Phone number" />);
  await userEvent.type(screen.getByRole('textbox'), '5');
  expect(document.documentElement.hasAttribute('data-keyboard')).toBe(true);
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

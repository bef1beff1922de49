import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';

import { Field } from '@/ui';

test('the focus shows from the first key on, also when a field takes it', async () => {
  render(<Field label="Phone number" />);
  await userEvent.type(screen.getByRole('textbox'), '5');
  expect(document.documentElement.hasAttribute('data-keyboard')).toBe(true);
});

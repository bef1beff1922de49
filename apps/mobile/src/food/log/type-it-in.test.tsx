/*
 * Drives the form through the keyboard as a user would, starting with a name already given, so
 * that it is open from the first render.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { TypeItIn } from './type-it-in';

test('a typed meal waits for a number of calories', async () => {
  const onAdd = vi.fn();
  render(<TypeItIn name="Wrap" slot="lunch" busy={false} onOpen={() => {}} onAdd={onAdd} />);
  // The first keys land in the calories without a click.
  await userEvent.keyboard('abc{Enter}');
  expect(onAdd).not.toHaveBeenCalled();
  await userEvent.clear(screen.getByLabelText('kcal'));
  await userEvent.type(screen.getByLabelText('kcal'), '350{Enter}');
  expect(onAdd).toHaveBeenCalledWith(expect.objectContaining({ name: 'Wrap', kcal: 350 }));
});

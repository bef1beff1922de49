/*
 * Checks the live region of the stepper: it speaks after a press on a sign and falls silent once
 * the number field has the focus.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test } from 'vitest';

import { AmountStepper, NumberPill } from './amount-stepper';
import { countText, stepFrom } from './servings';

test('a screen reader hears the amount that a press gives, and not again what is typed', async () => {
  const user = userEvent.setup();
  const Amount = () => {
    const [amount, setAmount] = useState(1);
    const field = <NumberPill label="Amount" value={countText(amount)} onChange={() => {}} />;
    return <AmountStepper value={amount} onStep={(up) => setAmount(stepFrom(amount, up))} field={field} />;
  };
  const { container } = render(<Amount />);
  const heard = () => container.querySelector('[aria-live]')?.textContent;
  // The click also focuses the button, which is what turns the speaking on.
  await user.click(screen.getByRole('button', { name: 'More' }));
  expect(heard()).toBe(countText(stepFrom(1, true)));
  // Moving the focus blurs the button, so the region is emptied though the amount is unchanged.
  await user.click(screen.getByRole('textbox', { name: 'Amount' }));
  expect(heard()).toBe('');
});

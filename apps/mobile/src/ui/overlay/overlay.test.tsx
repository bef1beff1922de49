/*
 * Checks that a field hears of the focus that a closing overlay gives back to it. Cancel unmounts
 * the overlay, whose cleanup calls the dialog's `close`; the mock focuses the field there, and the
 * overlay then sends a `focusin` of its own.
 */
import { render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';

import { Btn } from '../controls/button';
import { Field } from '../controls/field';
import { Overlay } from './overlay';

test('a field hears that it has the focus back when a dialog closes', async () => {
  const onFocus = vi.fn();
  function Question() {
    const [isOpen, setOpen] = useState(true);
    return (
      <>
        <Field aria-label="Code" onFocus={onFocus} />
        {isOpen && (
          <Overlay onRequestClose={() => setOpen(false)}>
            <Btn label="Cancel" onPress={() => setOpen(false)} />
          </Overlay>
        )}
      </>
    );
  }
  render(<Question />);
  // As a browser does it.
  vi.spyOn(HTMLDialogElement.prototype, 'close').mockImplementation(() =>
    screen.getByLabelText('Code').focus(),
  );
  screen.getByText('Cancel').click();
  // The overlay sends that event in a microtask after its cleanup, so the call may come later than
  // the click returns.
  await waitFor(() => expect(onFocus).toHaveBeenCalled());
  vi.restoreAllMocks();
});

/*
 * Types into a rendered note field to check what Enter does to its text and focus.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test } from 'vitest';

import '@/ui/web-page';

import { NoteInput } from './notes';

test('Enter ends a note without a line more, and its writer types on', async () => {
  const Note = () => {
    // The field shows only the `value` it is given, so something must hold the text.
    const [text, setText] = useState('');
    return <NoteInput label="Note" placeholder="" value={text} onChangeText={setText} />;
  };
  render(<Note />);
  const field = screen.getByRole<HTMLTextAreaElement>('textbox');
  field.focus();
  await userEvent.keyboard('Felt good{Enter}');
  // Leaves time for a late blur. Keys go to the focused element, so the rest arrives only if the
  // field kept its focus.
  await new Promise((resolve) => setTimeout(resolve, 20));
  await userEvent.keyboard(', slept well');
  expect(field.value).toBe('Felt good, slept well');
});

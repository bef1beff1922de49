/*
 * Checks in a rendered page that clearing the search empties the field and leaves the focus in it.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { expect, test } from 'vitest';

import { SearchField } from './search-field';

/**
 * The field keeps no text of its own, so this holds the value as a screen would.
 */
function Search() {
  const [text, setText] = useState('');
  return <SearchField value={text} onChangeText={setText} />;
}

test('who clears the search goes on typing', async () => {
  render(<Search />);
  const field = screen.getByRole<HTMLInputElement>('textbox');
  await userEvent.type(field, 'leg press');
  await userEvent.click(screen.getByRole('button', { name: 'Clear search' }));
  // These keys go to whatever has the focus, so "row" arrives only if clearing gave it back.
  await userEvent.keyboard('row');
  expect(field.value).toBe('row');
});
